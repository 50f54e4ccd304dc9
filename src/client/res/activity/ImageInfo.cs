using Engine;

namespace zub.game.service;

/// <summary>A picture of an activity. Players can choose not to see it again.</summary>
[LuaClass("zub.game.service.ImageInfo")]
public sealed class ImageInfo(Texture descImages, string name)
{
    [Lua] public Texture descImages { get; set; } = descImages;

    [Lua] public string name { get; set; } = name;

    /// <summary>The setting that hides a picture from the present player when it is 1.</summary>
    internal static string HiddenBy(string name) => $"ADVERT_{Settings.Text("USER_ACCNAME")}_{Settings.Text("USER_ZONE")}_{name}";
}
