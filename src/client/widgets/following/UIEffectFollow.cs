using System.Numerics;
using Engine;
using zub;

namespace uiext;

/// <summary>
/// Keeps an effect on a part of the interface, which tells it when to move. An effect that a model's camera films stands
/// where that part lies in the camera's picture.
/// </summary>
[LuaClass("uiext.UIEffectFollow")]
public sealed class UIEffectFollow : Component
{
    /// <summary>Instead of a <see cref="depth"/>: the offset's z counts.</summary>
    private const float DepthOfOffset = -1;

    private UIEffectTarget? uitarget;
    private bool isPaused;

    [Lua]
    public Transform? target
    {
        get;
        set
        {
            Leave();
            field = value;
            if (!value.Alive()) return;
            Place();
            uitarget = value.Object.GetOrAddComponent<UIEffectTarget>();
            uitarget.AddParent(this);
        }
    }

    /// <summary>In the target's space, or in units of the image that shows the camera's picture.</summary>
    [Lua] public Vector3 offset { get; set; }

    /// <summary>The image that shows what <see cref="dest"/> films.</summary>
    [Lua] public RectTransform? targetImg { get; set; }

    /// <summary>The way from the camera to the effect.</summary>
    [Lua] public float depth { get; set; } = 11;

    /// <summary>The camera that films the effect; without one the effect stands on its target.</summary>
    public Camera? dest { get; set; }

    /// <summary>Who owns the effect.</summary>
    public IEffectContainer? parent { get; set; }

    [Lua] public void Show() => Object.SetActive(true);

    [Lua] public void Hide() => Object.SetActive(false);

    [Lua] public void Pause() => SetPaused(true);

    [Lua] public void Continue() => SetPaused(false);

    /// <summary>Asks the owner to take the effect back.</summary>
    [Lua] public void OnRemove() => parent?.RemoveByInstanceId(Object.Id);

    /// <summary>A message of the pool: what follows next on this object begins anew.</summary>
    public void OnDespawn()
    {
        Leave();
        if (isPaused) Continue();
        Life.Destroy(this);
    }

    internal void Place()
    {
        if (!target.Alive()) return;
        if (!dest.Alive()) Transform.Position = target.PointToWorld(offset);
        else if (targetImg.Alive())
        {
            var image = targetImg.Rect;
            var place = targetImg.PointToLocal(target.Position) - new Vector3(image.Min, 0) + offset;
            var film = dest.Target is { } picture ? new Vector2(picture.Width, picture.Height) / image.Size : Vector2.One;
            Transform.Position = dest.ScreenToWorld(new Vector3(place.X * film.X, place.Y * film.Y, depth == DepthOfOffset ? offset.Z : depth));
        }
    }

    protected override void EachLateFrame()
    {
        if (!target.Alive()) OnRemove();
    }

    protected override void WhenDestroyed() => Leave();

    private void Leave()
    {
        uitarget?.RemoveParent(this);
        uitarget = null;
    }

    private void SetPaused(bool paused)
    {
        isPaused = paused;
        foreach (var system in Object.GetAllDown<ParticleSystem>())
        {
            if (paused) system.Pause(children: false);
            else system.Play(children: false);
        }
        foreach (var animator in Object.GetAllDown<Animator>(inactive: true)) animator.Speed = paused ? 0 : 1;
    }
}
