using System.Numerics;
using zub;
using zub.util;

namespace Gallery;

/// <summary>The root of all dialogs on a screen with a notch: its content keeps clear of both ends, and masks cover them.</summary>
internal static class NotchMasks
{
    public const int Top = 80;
    public const int Bottom = 40;

    [GalleryScene("notch")]
    private static void Build()
    {
        var root = new SceneObject("UIRoot", new SceneObject("Root").Transform, rect: true);
        root.Add<Canvas>();
        root.Add<CanvasScale>().Reference = new Vector2(Catalogue.Width, Catalogue.Height);
        root.Add<UiRaycaster>();

        UGUIUtil.AddCommonRoot();
        GameSetting.SetScreenTop(Top);
        GameSetting.SetScreenBottom(Bottom);

        var sea = new SceneObject("sea", rect: true);
        UGUIUtil.AddToCommonRoot(sea);
        (sea.Rect!.anchorMin, sea.Rect.anchorMax, sea.Rect.sizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        sea.Add<Image>().Color = Shapes.Sea;
    }
}
