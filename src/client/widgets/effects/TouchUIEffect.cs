/*
 * Keeps one copy of a particle effect and moves it to wherever the pointer goes down. WhenCreated
 * only listens: Load brings the effect when PLAY_TOUCH_SCREEN_EVENT comes, and without a living
 * copy EachFrame does nothing. With one, EachFrame looks for presses, PlayAt places the effect,
 * and its particles are advanced by real time. Restart reaches the component through own and
 * destroys the copy, so that the next event loads it anew.
 */
using System.Numerics;
using Engine;
using zub;
using zub.evt;
using zub.res;
using zub.util;

namespace uiext;

/// <summary>Plays an effect wherever the player presses.</summary>
[Stored("uiext.TouchUIEffect")]
public sealed class TouchUIEffect : Component
{
    private const string Bundle = "ui/zub_ef_ui_uaual_point.qpk";
    private const string Effect = "ZUB_EF_UI_uaual_point";

    /// <summary>Far beside the screen, until the first press.</summary>
    private static readonly Vector3 aside = new(1000, 1000, 0);

    private static TouchUIEffect? own;

    private readonly List<ParticleSystem> particles = [];
    private SceneObject? effectGameObject;

    /// <summary>At the end of a game: its packages go, and the next game brings the effect again.</summary>
    public static void Restart()
    {
        if (!own.Alive()) return;
        Life.Destroy(own.effectGameObject);
        own.particles.Clear();
        own.Listen();
    }

    /// <summary>Writes into the log what lies under the pointer, in the interface and in the scene.</summary>
    public void recordPlayerClickEvent()
    {
        const float reach = 100;
        if (PointerHits.Top()?.Object is { } part) LoggerHelper.Info("#clickObject:" + part.Name, false);
        // The part of the interface is logged even without a main camera.
        if (CameraManager.MainCamera is not { } camera) return;
        var ray = camera.ScreenRay(Input.Pointer);
        if (Physics.Ray(ray.Origin, ray.Direction, out var hit, reach)) LoggerHelper.Info("#clickBuildName:" + hit.Object.Name, false);
    }

    protected override void WhenCreated()
    {
        own = this;
        Listen();
    }

    protected override void EachFrame()
    {
        if (!effectGameObject.Alive()) return;
        if (Input.Down(0)) PlayAt(new Vector2(Input.Pointer.X, Input.Pointer.Y));
        // Players press buttons in a paused game, too.
        foreach (var system in particles) system.Advance(Clock.RealStep);
    }

    protected override void WhenDestroyed()
    {
        Messenger.RemoveListener(UILayerEvent.PLAY_TOUCH_SCREEN_EVENT, Load);
        Messenger.RemoveListener(UILayerEvent.CLOSE_TOUCH_SCREEN_EFFECT, Hide);
    }

    private void Listen()
    {
        Messenger.AddListener(UILayerEvent.PLAY_TOUCH_SCREEN_EVENT, Load);
        Messenger.AddListener(UILayerEvent.CLOSE_TOUCH_SCREEN_EFFECT, Hide);
    }

    private void Load() => AssetLoader2.Instance?.LoadAsset(Bundle, Effect, typeof(SceneObject), (asset, _) =>
    {
        // Drops an answer that is no scene object, comes while a copy lives, or finds this
        // component gone; so several events still give one copy.
        if (asset is not SceneObject template || effectGameObject.Alive() || !this.Alive()) return;
        effectGameObject = template.Copy(Transform);
        effectGameObject.Add<RectTransform>().LocalPosition = aside;
        effectGameObject.GetAllDown(particles);
    }, []);

    private void Hide()
    {
        // The copy is kept, and the next press inside the screen shows it again.
        if (effectGameObject.Alive()) effectGameObject.SetActive(false);
    }

    private void PlayAt(Vector2 pointer)
    {
        if (UGUIUtil.getUIRoot() is not { } root || root.Object.Rect is not { } screen) return;
        // The pointer's pixels become a place within the root's rectangle; a press outside it
        // plays nothing.
        if (!UiSpace.ScreenToLocal(screen, pointer, root.Camera, out var place) || !screen.Rect.Contains(place)) return;
        // Hidden while it moves and switched on afresh, even if it still shows from the press
        // before. EachFrame has already checked that it is alive.
        effectGameObject!.SetActive(false);
        effectGameObject.Rect!.anchoredPosition = place;
        effectGameObject.SetActive(true);
    }
}
