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
        FollowScreen();
    }

    [Lua]
    public void Hide()
    {
        if (ri.Alive()) ri.Texture = null;
        Object.SetActive(false);
    }

    protected override void EachFrame() => FollowScreen();

    protected override void WhenDestroyed()
    {
        Life.Destroy(ri);
        Life.Destroy(rt);
    }

    private void FollowScreen()
    {
        if (rt.Alive() && (rt.Width, rt.Height) != (Screen.Width, Screen.Height)) rt.Resize(Screen.Width, Screen.Height);
    }
}
