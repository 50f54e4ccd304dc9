using Content.Art;
using Engine;

namespace Content.Screens.Login;

/// <summary>A small sign at the top of the screen while the connection is lost. It takes no presses.</summary>
internal static class Fog
{
    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("fog");
        // Above all that stands at the top of other screens.
        var sign = root.Child("Sign", 440, 40).HangsOn(0.5f, 1).At(0, -22);
        blocks.Picture(sign, "chip");
        blocks.Words(sign.Child("Words", 408, 40), "海上起雾了，正在重新连接……", 24, Palette.Gold);
        return root.Fades().LedBy(blocks, "denglujiemian/zub_ReconnectView");
    }
}
