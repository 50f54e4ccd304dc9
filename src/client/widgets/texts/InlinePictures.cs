using Engine;
using zub.res;
using zub.ui.common;
using zub.util;

namespace uiext;

/// <summary>Pictures that a text names. It may come from another player, so that only packages of the game are asked.</summary>
internal static class InlinePictures
{
    /// <summary>Makes the image of a text's gap; it stays off until it has a picture and a place.</summary>
    public static Image Make(UiText text)
    {
        var made = new SceneObject("subimg", text.Transform, rect: true) { Layer = text.Object.Layer }.Add<Image>();
        made.Enabled = false;
        return made;
    }

    /// <summary>Gives an image its picture as soon as that is loaded, and none when no package has it.</summary>
    public static void Show(Image image, string name)
    {
        if (AssetLoader2.Instance == null) return;
        if (image.Sprite?.Name != name) image.Sprite = null;
        var package = IsAssetName(name) ? ResUtil.GetBundleName(name + ".png") : "";
        if (package != "")
        {
            SpritePool.instance.SetSpriteNew(package, name, image, false);
            return;
        }
        SpritePool.instance.Forget(image);
        if (name != "") Mistakes.Tell($"{image.Transform.Parent?.Name}: no package has the picture \"{name}\" of the text");
    }

    /// <summary>An image lives until the end of the frame, and must not get the next text's picture until then.</summary>
    public static void Drop(Transform image)
    {
        image.Object.SetActive(false);
        image.SetParent(null);
        Life.Destroy(image.Object);
    }

    private static bool IsAssetName(string name) => name.All(static c => char.IsAsciiLetterOrDigit(c) || c is '_' or '-');
}
