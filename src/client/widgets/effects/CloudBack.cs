using Engine;

namespace uiext;

/// <summary>
/// Gives a flat image a picture as large as the screen, which a camera can fill: set it as the camera's target.
/// </summary>
[LuaClass("uiext.CloudBack"), Stored("uiext.CloudBack")]
public sealed class CloudBack : Component
{
    private const int DepthBits = 16;

    private RawImage? ri;
    private RenderTexture? rt;

    [Lua]
    public void Show()
    {
        ri ??= Object.Get<RawImage>();
        if (!ri.Alive()) return;
        Object.SetActive(true);
        ri.Texture = rt ??= new RenderTexture(Screen.Width, Screen.Height, DepthBits);
    }

    [Lua]
    public void Hide()
    {
        if (ri.Alive()) ri.Texture = null;
        Object.SetActive(false);
    }

    protected override void WhenDestroyed()
    {
        Life.Destroy(ri);
        Life.Destroy(rt);
    }
}
