using Engine;

namespace zub.view;

/// <summary>Tells scripts which thing of a place the player has touched.</summary>
[LuaClass("zub.view.MainSceneController")]
public sealed class MainSceneController : Component
{
    private Camera? camera;

    /// <summary>Hears the thing's name.</summary>
    [Lua]
    public Action<string>? onClick { get; set; }

    private Camera? Eye => camera.Alive() ? camera : camera = Transform.Find("scence/MainSceneCamera")?.Object.Get<Camera>();

    /// <summary>Forgets the script's function.</summary>
    public void Destroy() => onClick = null;

    protected override void WhenDestroyed() => Destroy();

    protected override void EachFrame()
    {
        if (onClick == null || !Input.Tapped || Hand.IsOnInterface || Eye is not { } eye) return;
        var ray = eye.ScreenRay(Input.Pointer);
        if (Physics.Ray(ray.Origin, ray.Direction, out var hit)) onClick(hit.Object.Name);
    }
}
