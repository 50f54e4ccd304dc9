using Engine;

/// <summary>On an effect that distorts what is behind it: asks a camera of the scene for its picture while it is shown.</summary>
public sealed class CommandBufferAairDistortion : Component
{
    public CB_CustomGrabPass? cb_Grabpass;

    /// <summary>Effects go from battle to battle, and each battle has a camera of its own.</summary>
    protected override void WhenEnabled()
    {
        if (!cb_Grabpass.Alive()) cb_Grabpass = SceneObject.FindFirst<CB_CustomGrabPass>();
        if (cb_Grabpass == null) Log.Error("不能找到类：CB_CustomGrabPass；请检查错误！");
        else cb_Grabpass.EnableAirDistortion(Object.Layer);
    }

    protected override void WhenDisabled()
    {
        if (cb_Grabpass.Alive()) cb_Grabpass.DisableAirDistortion(Object.Layer);
    }
}
