using System.Numerics;
using Engine;
using uiext;
using zub.anim;
using zub.util;

namespace Teskor;

/// <summary>Floating texts, and effects that follow parts of the interface.</summary>
public static partial class LuaUtil
{
    private static PopTextAnimationPlayer? _popTxt;

    /// <summary>Whether the kinds of floating text that the configuration lists stay hidden.</summary>
    [Lua]
    public static bool EnablePopTextBlockSetting
    {
        get => PopTextAnimationPlayer.OpenState;
        set => PopTextAnimationPlayer.OpenState = value;
    }

    private static PopTextAnimationPlayer popTxt =>
        _popTxt.Alive() ? _popTxt : _popTxt = SceneObject.Find("poptexroot")?.Get<PopTextAnimationPlayer>()
            ?? throw new InvalidOperationException("There is no player of floating texts.");

    [Lua] public static void ShowUIPopText(string txt, Vector3 pos, bool isAdd) => popTxt.AddUIPopText(txt, pos with { Z = 0 }, isAdd);

    /// <summary>Shows the effects that follow an object.</summary>
    [Lua]
    public static void ContinueEff(SceneObject obj)
    {
        if (obj.Get<UIEffectTarget>() != null) obj.Send("OnFocus");
    }

    [Lua]
    public static void HideEff(SceneObject obj)
    {
        if (obj.Get<UIEffectTarget>() != null) obj.Send("OnBlur");
    }

    [Lua]
    public static void SetBloodRootLayer(int layer)
    {
        if (SceneObject.Find("BloodRoot") is { } root) GameObjectUtil.ChangeObjLayer(root.Transform, layer);
    }
}
