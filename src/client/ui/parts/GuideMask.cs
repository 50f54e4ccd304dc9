using System.Numerics;
using Engine;
using zub;
using zub.game.service.ModelRes;
using zub.util;

/// <summary>
/// Leads a new player: it dims its rectangle and takes all clicks, but for a hole around one target. A part of the
/// interface is followed; a body in the scene keeps the place on the screen where it was shown first, until the screen
/// has another size.
/// </summary>
[LuaClass("GuideMask"), Stored("GuideMask")]
public sealed class GuideMask : ClippedGraphic
{
    /// <summary>The corners of a box as seen from its middle.</summary>
    private static readonly Vector3[] corners =
        [new(-1, -1, -1), new(1, -1, -1), new(-1, 1, -1), new(1, 1, -1), new(-1, -1, 1), new(1, -1, 1), new(-1, 1, 1), new(1, 1, 1)];

    private ModelUse _target;

    /// <summary>The hole on the screen, for bodies in the scene.</summary>
    private Rect? _ScreenRect;
    private readonly List<BoxCollider> bodies = [];
    private (int, int) screenSize;

    // The hole as seen from the own pivot; both zero: none.
    private Vector2 _targetMin;
    private Vector2 _targetMax;

    /// <summary>The target was destroyed, is switched off, or serves somebody else. Nobody could click it, so nothing is dimmed and nothing is held up.</summary>
    private bool isAway;

    private bool HasHole => _targetMin != default || _targetMax != default;

    [Lua]
    public void SetTarget(RectTransform target)
    {
        Aim(target, null);
        Refresh();
    }

    [Lua]
    public void SetTarget(BoxCollider target)
    {
        if (PlaceOf(target) is not { } place) return;
        bodies.Clear();
        bodies.Add(target);
        Aim(target.Transform, place);
    }

    /// <summary>Widens the hole until a further body lies in it.</summary>
    [Lua]
    public void AddTarget(BoxCollider target)
    {
        if (_ScreenRect is not { } shown)
        {
            SetTarget(target);
            return;
        }
        if (PlaceOf(target) is not { } place) return;
        bodies.Add(target);
        Aim(_target.Held ?? target.Transform, Around(shown, place));
    }

    /// <summary>Closes the hole: nothing can be clicked.</summary>
    [Lua] public void ClearTarget() => Aim(null, null);

    public override bool IsRaycastLocationValid(Vector2 screen, Camera? camera)
    {
        if (isAway) return false;
        if (_target.Held is not { } target) return true;
        var isInHole = _ScreenRect is { } hole ? hole.Contains(screen) : UiSpace.Contains((RectTransform)target, screen, camera);
        return !isInHole && UiSpace.Contains(OwnRect, screen, camera);
    }

    protected override void EachLateFrame() => Refresh();

    protected override void FillMesh(UiMesh mesh)
    {
        if (isAway) return;
        if (!HasHole)
        {
            base.FillMesh(mesh);
            return;
        }
        var own = PixelRect();
        Add(own.X, own.Max.Y);
        Add(own.Max.X, own.Max.Y);
        Add(own.Max.X, own.Y);
        Add(own.X, own.Y);
        Add(_targetMin.X, _targetMax.Y);
        Add(_targetMax.X, _targetMax.Y);
        Add(_targetMax.X, _targetMin.Y);
        Add(_targetMin.X, _targetMin.Y);
        for (var side = 0; side < 4; side++)
        {
            var next = (side + 1) % 4;
            mesh.AddTriangle(side + 4, side, next);
            mesh.AddTriangle(side + 4, next, next + 4);
        }

        void Add(float x, float y) => mesh.Add(new UiVertex { Position = new Vector3(x, y, 0), Color = Color });
    }

    private void Aim(Transform? target, Rect? onScreen)
    {
        if (isAway) MarkMesh();
        (_target, _ScreenRect, isAway, screenSize) = (new ModelUse(target), onScreen, false, (Screen.Width, Screen.Height));
        if (onScreen is { } place) CutOut(place);
        else if (target == null) SetHole(default, default);
    }

    private void Refresh()
    {
        if (_target.Target == null) return;
        var isThere = _target.Held is { Object.ActiveInTree: true };
        if (isAway == isThere)
        {
            isAway = !isThere;
            MarkMesh();
        }
        else if (isAway && !_target.GoesOn)
        {
            // Somebody who aims in each frame has done so by now: lists give their cells away while they scroll.
            LoggerHelper.Error($"{Name}: the target of the guide is gone", true);
            _target = default;
        }
        if (isAway) return;
        if (_ScreenRect is not { } hole)
        {
            var bounds = UiSpace.BoundsIn(Transform, _target.Target);
            SetHole(new Vector2(bounds.Min.X, bounds.Min.Y), new Vector2(bounds.Max.X, bounds.Max.Y));
        }
        else if (screenSize != (Screen.Width, Screen.Height))
        {
            AimAtBodies();
        }
        else
        {
            // The canvas takes its new size after the screen.
            CutOut(hole);
        }
    }

    private void AimAtBodies()
    {
        Rect? hole = null;
        foreach (var body in bodies)
        {
            if (body.Alive() && PlaceOf(body) is { } place) hole = hole is { } others ? Around(others, place) : place;
        }
        Aim(_target.Held, hole ?? _ScreenRect);
    }

    private void CutOut(Rect onScreen)
    {
        UiSpace.ScreenToLocal(OwnRect, onScreen.Min, CameraManager.UICamera, out var min);
        UiSpace.ScreenToLocal(OwnRect, onScreen.Max, CameraManager.UICamera, out var max);
        SetHole(min, max);
    }

    private void SetHole(Vector2 min, Vector2 max)
    {
        if (min == _targetMin && max == _targetMax) return;
        (_targetMin, _targetMax) = (min, max);
        MarkMesh();
    }

    private static Rect Around(Rect one, Rect other)
    {
        var (min, max) = (Vector2.Min(one.Min, other.Min), Vector2.Max(one.Max, other.Max));
        return new Rect(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }

    /// <summary>The rectangle on the screen around a body; null, with a line in the log, when no camera shows it.</summary>
    private Rect? PlaceOf(BoxCollider target)
    {
        if (!CameraManager.MainCamera.Alive())
        {
            LoggerHelper.Error($"{Name}: no camera shows the target {target.Name}", true);
            return null;
        }
        var bounds = target.Bounds;
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var corner in corners)
        {
            var point = CameraManager.MainCamera.WorldToScreen(bounds.Center + corner * bounds.Size / 2);
            min = Vector2.Min(min, new Vector2(point.X, point.Y));
            max = Vector2.Max(max, new Vector2(point.X, point.Y));
        }
        return new Rect(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }
}
