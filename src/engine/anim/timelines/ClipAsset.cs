namespace Engine;

/// <summary>What happens during one clip of a timeline, as its author set it up. Each kind of clip is a class of its own.</summary>
[Stored]
public abstract class ClipAsset
{
    /// <summary>Makes the behaviour that lives from the timeline's start to its stop.</summary>
    /// <param name="player">Knows what the names of the timeline stand for.</param>
    /// <param name="owner">The player's object.</param>
    public abstract ClipBehaviour Create(TimelinePlayer player, SceneObject owner);
}
