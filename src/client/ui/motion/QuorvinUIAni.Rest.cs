using System.Numerics;
using Engine;

namespace uiext;

/// <summary>Where the part stands at rest, and the poses in which it begins and ends to come in.</summary>
public sealed partial class QuorvinUIAni
{
    /// <summary>Whether a group of the layout that places it has done so: only then it knows its place and size.</summary>
    private bool isPlaced;

    [Lua, Stored] public Vector3 StartPosition { get; set; }

    /// <summary>Angles in degrees.</summary>
    [Lua, Stored] public Vector3 StartRotation { get; set; }

    [Lua, Stored] public Vector3 StartScale { get; set; } = Vector3.One;

    [Lua, Stored] public Vector2 StartSizeDelta { get; set; }

    [Lua, Stored] public float StartAlpha { get; set; } = 1;

    /// <summary>Takes the present pose as that at rest.</summary>
    [Lua]
    public void UpdateStartValues()
    {
        UpdateStartPosition();
        UpdateStartRotation();
        UpdateStartScale();
        UpdateStartAlpha();
        UpdateStartSizeDelta();
    }

    [Lua] public void UpdateStartPosition() => StartPosition = RectTransform.AnchoredPosition3D;

    [Lua] public void UpdateStartRotation() => StartRotation = RectTransform.LocalEuler;

    [Lua] public void UpdateStartScale() => StartScale = RectTransform.LocalScale;

    [Lua] public void UpdateStartSizeDelta() => StartSizeDelta = RectTransform.sizeDelta;

    [Lua] public void UpdateStartAlpha() => StartAlpha = Object.Get<CanvasGroup>()?.Alpha ?? 1;

    [Lua]
    public void ResetPosition()
    {
        FindPlace();
        RectTransform.AnchoredPosition3D = StartPosition;
    }

    [Lua] public void ResetRotation() => RectTransform.LocalEuler = StartRotation;

    [Lua] public void ResetScale() => RectTransform.LocalScale = StartScale;

    [Lua]
    public void ResetSizeDelta()
    {
        FindPlace();
        RectTransform.sizeDelta = StartSizeDelta;
    }

    [Lua]
    public void ResetAlpha()
    {
        if (Object.Get<CanvasGroup>() is { } group) group.Alpha = StartAlpha;
    }

    /// <summary>Back to rest, and open to the pointer.</summary>
    [Lua]
    public void ResetToStartValues()
    {
        if (Object.Get<CanvasGroup>() is { } group) group.Interactable = group.TakesHits = true;
        ResetPosition();
        ResetRotation();
        ResetScale();
        ResetAlpha();
        ResetSizeDelta();
    }

    /// <summary>The pose before the way in: each property as the first motion that has it begins.</summary>
    [Lua]
    public void SetShowAniStart()
    {
        var rect = RectTransform;
        if (First(static step => step.Move) is { } move) rect.AnchoredPosition3D = MoveFrom(move);
        if (First(static step => step.Rotate) is { } turn) rect.LocalEuler = turn.From(rect, StartRotation);
        if (First(static step => step.Scale) is { } scale) rect.LocalScale = scale.From(rect, StartScale);
        CanvasGroup.Alpha = First(static step => step.Fade)?.From(rect, StartAlpha) ?? 1;
    }

    /// <summary>The pose after the whole way in.</summary>
    public void SetShowAniEnd()
    {
        var rect = RectTransform;
        var (place, angles, scale, size, alpha) = (StartPosition, StartRotation, StartScale, StartSizeDelta, StartAlpha);
        foreach (var step in ShowBehaviors)
        {
            if (step.Move.Enabled) place = step.Move.To(rect, place);
            if (step.Rotate.Enabled) angles = step.Rotate.To(rect, angles);
            if (step.Scale.Enabled) scale = step.Scale.To(rect, scale);
            if (step.Size.Enabled) size = step.Size.To(rect, size);
            if (step.Fade.Enabled) alpha = step.Fade.To(rect, alpha);
        }
        (rect.AnchoredPosition3D, rect.LocalEuler, rect.LocalScale, rect.sizeDelta) = (place, angles, scale, size);
        CanvasGroup.Alpha = alpha;
    }

    private void FindPlace()
    {
        if (isPlaced || !Layout.HasGroup(Transform.Parent)) return;
        Canvas.UpdateAll();
        UpdateStartPosition();
        UpdateStartSizeDelta();
        isPlaced = true;
    }

    private T? First<T>(Func<MotionStep, T> channel) where T : MotionChannel =>
        ShowBehaviors.Select(channel).FirstOrDefault(static one => one.Enabled);

    /// <summary>A motion can name its own place to come from, seen from another anchor.</summary>
    private Vector3 MoveFrom(MoveChannel move)
    {
        if (!move.UsesFrom) return move.From(RectTransform, StartPosition);
        if (RectTransform.Parent is not RectTransform parent) return move.FromPosition;
        return move.FromPosition + new Vector3((move.FromAnchorMin - RectTransform.anchorMin) * parent.Rect.Size, 0);
    }
}
