using Engine;
using uiext;

namespace Teskor;

/// <summary>The movements with which panels open and close.</summary>
public static partial class LuaUtil
{
    /// <summary>Master switch of all opening and closing movements.</summary>
    [Lua]
    public static bool CanTween
    {
        get => PanelMotion.CanTween;
        set => PanelMotion.CanTween = value;
    }

    /// <summary>Lets a panel come in, and calls back when it has arrived. How long that takes, its parts say.</summary>
    [Lua] public static void PlayUIShowAnimation(SceneObject? go, Action? act, float showTime) => PanelMotion.Show(go, act);

    /// <summary>Lets a panel go out, and tells how many seconds that takes.</summary>
    [Lua] public static void PlayUIHideAnimation(SceneObject? go, Action<float>? act, float hidetime) => PanelMotion.Hide(go, act, hidetime);

    /// <summary>Seconds until the last part of a panel has arrived.</summary>
    [Lua] public static float GetUIShowAniDuration(SceneObject? go) => PanelMotion.SecondsToShow(go);

    /// <summary>Whether something at or below an object has steps that show it (1) or hide it (2).</summary>
    [Lua] public static bool CheckGameobjectHasTween(SceneObject? go, int type) => PanelMotion.HasSteps(go, type);

    /// <summary>Brings such steps to their end.</summary>
    [Lua] public static void StopZintel(SceneObject go) => PanelMotion.FinishSteps(go);
}
