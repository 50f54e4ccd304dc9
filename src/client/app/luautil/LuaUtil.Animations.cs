using Engine;

namespace Teskor;

/// <summary>The movements with which panels open and close.</summary>
public static partial class LuaUtil
{
    /// <summary>Master switch of all opening and closing movements.</summary>
    [Lua] public static bool CanTween { get; set; } = true;

    /// <summary>Plays what lies on the object and then calls back.</summary>
    [Lua]
    public static void PlayUIShowAnimation(SceneObject go, Action? act, float showTime) => act?.Invoke();

    /// <summary>Plays what lies on the object and calls back at once with its length.</summary>
    [Lua]
    public static void PlayUIHideAnimation(SceneObject go, Action<float>? act, float hidetime) => act?.Invoke(0);
}
