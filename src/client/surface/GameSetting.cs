using Engine;
using zub.game;

namespace zub;

/// <summary>Switches of device and display, for the scripts.</summary>
[LuaClass("zub.GameSetting")]
public static class GameSetting
{
    [Lua]
    public static bool IsVibrate
    {
        get => PlayerShareController.ClicksVibrate;
        set => PlayerShareController.ClicksVibrate = value;
    }

    [Lua]
    public static bool Ishurt { get; set; } = true;

    /// <summary>There is no separate switch for it: it is kept in <see cref="Ishurt"/>.</summary>
    [Lua]
    public static void SetHDR(bool show) => Ishurt = show;

    /// <summary>Empty by design: <see cref="GetQuality"/> never changes.</summary>
    [Lua]
    public static void SetQuality(int quality)
    {
    }

    [Lua]
    public static int GetQuality() => 1;

    /// <summary>Keeps the interface clear of the screen's top, in its own units.</summary>
    [Lua]
    public static void SetScreenTop(int top) => UIScreenFilter.FilterTop = top;

    [Lua]
    public static void SetScreenBottom(int bottom) => UIScreenFilter.FilterBottom = bottom;

    [Lua]
    public static Rect GetScreenSafeArea() => Screen.SafeArea;

    /// <summary>The light of the main scene: 0 by the time of day, 1 sun, 2 night.</summary>
    [Lua]
    public static void SetGameMainLight(int mode)
    {
        if (SceneHelper.GetTranInScene("scene_main", "Scene Prefab")?.Object.Get<MainSceneLight>() is not { } light) return;
        if (mode == 0) light.SetAuto();
        else if (mode == 1) light.SetSun();
        else if (mode == 2) light.SetNight();
    }
}
