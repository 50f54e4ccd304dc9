using System.Globalization;
using Engine;

namespace zub.ui.ctrl;

/// <summary>A dialog's settings, as its scripts or its native controller give them.</summary>
public sealed class UICtrlConfig
{
    /// <summary>The panel pops up when it opens.</summary>
    public bool canTween { get; set; }

    /// <summary>It covers the screen: what lies below is switched off, the scene's camera too.</summary>
    public bool fullscreen { get; set; }

    /// <summary>The panel slides in when it opens.</summary>
    public bool canMoveTween { get; set; }

    /// <summary>It stays open when the scene changes.</summary>
    public bool keepBetweenScene { get; set; }

    /// <summary>It leaves the camera on, and shows nothing again when it closes.</summary>
    public bool beforeBattle { get; set; }

    /// <summary>How long a closed panel is kept for the next time, in seconds.</summary>
    public float delayDestroyTm { get; set; }

    /// <summary>A fixed place in the drawing order; 0 for the next free one.</summary>
    public int orderLayerNum { get; set; }

    public int layerType { get; set; } = (int)UIStackType.NORMAL;

    /// <summary>Going back passes it over, and full-screen dialogs don't hide it.</summary>
    public bool isNoStack { get; set; }

    public bool clickSceneContinue { get; set; }

    public void Update(LuaTable table)
    {
        canTween = Flag(table["canTween"]);
        canMoveTween = Flag(table["canMoveTween"]);
        keepBetweenScene = Flag(table["keepBetweenScene"]);
        beforeBattle = Flag(table["beforeBattle"]);
        isNoStack = Flag(table["noStack"]);
        clickSceneContinue = Flag(table["clickSceneContinue"]);
        if (table["fullscreen"] is { } covers) fullscreen = Flag(covers);
        if (table["delayDestroyTm"] is { } seconds) delayDestroyTm = Number(seconds);
        orderLayerNum = (int)Number(table["orderLayerNum"]);
        var band = (int)Number(table["layerType"]);
        layerType = band > 0 ? band : (int)UIStackType.NORMAL;
    }

    private static bool Flag(object? value) => value is true || Number(value) is >= 1 and < 2;

    private static float Number(object? value) =>
        float.TryParse(Convert.ToString(value, CultureInfo.InvariantCulture), CultureInfo.InvariantCulture, out var number) ? number : 0;
}
