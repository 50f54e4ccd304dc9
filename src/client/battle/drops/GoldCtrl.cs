using System.Numerics;
using Engine;
using zub.cfgutil;
using zub.util;
using zub.view;

namespace zub;

/// <summary>On a piece of gold or experience: it bursts out of a unit, spins on the field and flies to its counter.</summary>
public sealed class GoldCtrl : Component
{
    /// <summary>Rows of the game's values, in milliseconds.</summary>
    private const int BurstTime = 20934, FlightTime = 20935;

    private const float UsualSeconds = 0.5f, SizeAtCounter = 3;

    private bool needStartFly;
    private bool isFlying;

    /// <summary>The rig that keeps its camera still for the flight.</summary>
    private CameraCtrl? held;

    /// <summary>The element of the interface to which it flies.</summary>
    public SceneObject? baoxiangGo { get; set; }

    /// <summary>How high the unit stood that dropped it.</summary>
    public float mapHeight { get; set; }

    /// <summary>Where its flight ends, in the world and on the screen.</summary>
    public Vector3 targetPos { get; private set; }

    public Vector3 targetViewPos { get; private set; }

    /// <summary>Leads it in an arc to its place on the field.</summary>
    public void Burst(Vector3 highest, Vector3 end) => Transform.Path([highest, end], SecondsOf(BurstTime));

    /// <summary>The next frame starts the flight, unless it flies already.</summary>
    public void ChangeFlyState(bool fly) => needStartFly = fly;

    /// <summary>A message of the pool.</summary>
    public void OnDespawn()
    {
        (needStartFly, isFlying, baoxiangGo) = (false, false, null);
        FreeCamera();
    }

    protected override void WhenDestroyed() => FreeCamera();

    protected override void EachFrame()
    {
        Transform.Turn(Vector3.UnitY, 360 * Clock.Step);
        if (!needStartFly) return;
        needStartFly = false;
        if (!isFlying) GoldFly();
    }

    private static float SecondsOf(int row) => int.TryParse(ConstantsConfigUtil.GetVal(row), out var milliseconds) ? milliseconds / 1000f : UsualSeconds;

    public void GoldFly()
    {
        if (CameraManager.FightCamera is not { } camera || !camera.Alive())
        {
            GameObjectUtil.DisposeGameObject(Object);
            return;
        }
        isFlying = true;
        // It may still be on its way out of the unit.
        Tweens.Kill(Transform);
        FreeCamera();
        held = camera.Object.Get<CameraCtrl>();
        held?.SetGoldFly(true);
        targetViewPos = UIToMapPos(baoxiangGo, mapHeight);
        targetPos = camera.ScreenToWorld(targetViewPos);
        var seconds = SecondsOf(FlightTime);
        new Sequence()
            .Insert(0, Transform.Move(targetPos, seconds))
            .Insert(0, Transform.Scale(SizeAtCounter, seconds))
            .Target(Transform)
            .OnDone(() => GameObjectUtil.DisposeGameObject(Object));
    }

    private void FreeCamera()
    {
        held?.SetGoldFly(false);
        held = null;
    }

    /// <summary>
    /// An element of the interface on the screen, as deep as the ground of that height behind it. Where there is sky behind it, or
    /// ground farther away than the piece, the piece keeps its own depth.
    /// </summary>
    public Vector3 UIToMapPos(SceneObject? element, float height)
    {
        if (!element.Alive() || !CameraManager.UICamera.Alive() || CameraManager.FightCamera is not { } camera || !camera.Alive()) return default;
        var counter = CameraManager.UICamera.WorldToScreen(element.Transform.Position);
        var depth = camera.WorldToScreen(Transform.Position).Z;
        var ray = camera.ScreenRay(counter);
        var way = (height - ray.Origin.Y) / ray.Direction.Y;
        if (way > 0 && float.IsFinite(way)) depth = Math.Min(depth, camera.WorldToScreen(ray.Origin + ray.Direction * way).Z);
        return counter with { Z = depth };
    }
}
