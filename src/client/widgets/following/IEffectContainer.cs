namespace uiext;

/// <summary>Owns effects that follow parts of the interface, and takes one back when its part has gone.</summary>
public interface IEffectContainer
{
    /// <param name="instanceId">The id of the effect's object.</param>
    void RemoveByInstanceId(int instanceId);
}
