/*
 * Turns a JSON text into one timed Sequence over the objects below uiRoot. Load fetches the text
 * named by savePath, and Read parses it and resolves each path to an object, so both uiRoot and
 * savePath must be set before that. Accepted steps land in loadItems, from which BuildAnimations
 * makes the sequence and ResetAllStates restores the start states. StartPlay goes through the
 * permission switch first, while a direct call of BuildAnimations does not.
 */
using System.Numerics;
using System.Text.Json;
using Engine;
using uiext;
using zub;
using zub.util;

/// <summary>
/// Plays a movement that is written in a text of the application: a JSON object with a <see cref="SingleTween"/> for each
/// path below the root. One object can have several steps: what follows "xxx" in a path only tells them apart.
/// </summary>
public sealed class SpecialUIZintel
{
    private const string Distinction = "xxx";

    /// <summary>
    /// The serializer skips public fields by default, and Vector3Object keeps x, y and z in fields.
    /// </summary>
    private static readonly JsonSerializerOptions format = new() { IncludeFields = true };

    public Transform? uiRoot;

    /// <summary>Name of the text.</summary>
    public string savePath = "";

    /// <summary>Whether <see cref="canTween"/> decides, and not the switch of all panels.</summary>
    public bool ingoreTweenCtrl;

    public bool canTween = true;
    public Action? onPlayEnd;

    /// <summary>The steps by their paths.</summary>
    public Dictionary<string, SingleTween?> loadDict { get; private set; } = [];

    /// <summary>
    /// Only the steps that passed the checks in Read and whose object was found; loadDict also
    /// keeps the rejected ones.
    /// </summary>
    public List<AnimationItem> loadItems { get; } = [];

    public Sequence? sequence { get; private set; }

    private bool MayPlay => ingoreTweenCtrl ? canTween : PanelMotion.CanTween;

    public void Load()
    {
        if (BuiltIn.Load<TextAsset>(savePath) is { } found) Read(found.Text);
        else LoggerHelper.Error($"there is no movement {savePath}", true);
    }

    /// <summary>The object at a path; also one that a panel's copy brought below "commonRoot".</summary>
    public SceneObject? PathToGo(string path)
    {
        // Cuts the marker and all behind it: "box/iconxxx2" and "box/icon" lead to the same
        // object, yet stay separate keys in the dictionary.
        var end = path.IndexOf(Distinction, StringComparison.Ordinal);
        if (end >= 0) path = path[..end];
        if (!uiRoot.Alive()) return null;
        if (uiRoot.Find(path) is { } found) return found.Object;
        var first = path.IndexOf('/');
        // The second try puts "(Clone)" behind the first segment: "shop/icon" becomes
        // "commonRoot/shop(Clone)/icon". A path without a slash gets no second try.
        return first < 0 ? null : uiRoot.Find($"commonRoot/{path[..first]}(Clone){path[first..]}")?.Object;
    }

    public void StartPlay()
    {
        if (MayPlay) BuildAnimations();
    }

    public void StopPlay(bool complete) => sequence?.Kill(complete);

    public void BuildAnimations()
    {
        // With nothing loaded, an earlier sequence is left alone and onPlayEnd is not called.
        if (loadItems.Count == 0) return;
        sequence?.Kill();
        sequence = new Sequence();
        foreach (var (target, tween) in loadItems)
        {
            if (target.Alive()) BuildAnimation(target, tween);
        }
        sequence.OnDone(() => onPlayEnd?.Invoke());
    }

    /// <summary>Adds one step to the movement.</summary>
    public void BuildAnimation(SceneObject target, SingleTween step)
    {
        if (step.isFun) AddFunction(target, step);
        else sequence?.Insert((float)step.startTime, Motion(target, step)?.Ease(step.ease));
    }

    /// <summary>
    /// The target is checked again inside the callback, because it can be destroyed between
    /// building and startTime.
    /// </summary>
    public void AddFunction(SceneObject target, SingleTween step) => sequence?.Call((float)step.startTime, () =>
    {
        if (target.Alive()) target.SetActive(step.active);
    });

    /// <summary>Brings everything back to where the movement begins.</summary>
    public void ResetAllStates()
    {
        foreach (var (target, tween) in loadItems)
        {
            if (target.Alive()) ResetTargetState(target, tween);
        }
    }

    public void ResetTargetState(SceneObject target, SingleTween step)
    {
        // Only the value 1 asks for a reset; with others the object keeps its present state.
        if (step.needResetState != 1) return;
        if (step.isFun)
        {
            // The opposite of what the step will set, so that its call has a visible effect.
            target.SetActive(!step.active);
            return;
        }
        // The start values may be dereferenced here because Read demands them from each step with
        // needResetState 1. Modes not listed have nothing to reset.
        switch (step.mode)
        {
            case TweenType.CanvasTween:
                target.GetOrAddComponent<CanvasGroup>().Alpha = (float)step.startAlph;
                break;
            case TweenType.ScaleTween:
                target.Transform.LocalScale = step.startScale!.ToVector3();
                break;
            case TweenType.MoveTween:
                target.Transform.LocalPosition = step.startPos!.ToVector3();
                break;
        }
    }

    internal void Read(string text)
    {
        // Emptied before parsing, so an unreadable text leaves no steps of the previous one
        // behind.
        loadItems.Clear();
        loadDict = Parse(text);
        foreach (var (path, step) in loadDict)
        {
            // A switching step needs neither start nor end. Others need the start only if they
            // reset, as nothing else reads it. A bad step is logged and left out, and the rest
            // still load.
            if (step == null || !step.isFun && !step.IsWhole(withStart: step.needResetState == 1)) LoggerHelper.Error($"{savePath}: the step {path} lacks its start or its end", true);
            else if (PathToGo(path) is { } target) loadItems.Add(new AnimationItem(target, step));
            else LoggerHelper.Error($"{savePath}: {path} is not found", true);
        }
    }

    private Dictionary<string, SingleTween?> Parse(string text)
    {
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, SingleTween?>>(text, format) ?? [];
        }
        catch (JsonException failure)
        {
            LoggerHelper.Error($"{savePath} can't be read: {failure.Message}", true);
            return [];
        }
    }

    private Tween? Motion(SceneObject target, SingleTween step)
    {
        // Looked up before the reset, which would add a missing group: a fade without a
        // CanvasGroup yields no tween and changes nothing. The reset itself happens while the
        // sequence is built, not at startTime.
        var group = target.Get<CanvasGroup>();
        if (step.mode == TweenType.CanvasTween && group == null) return null;
        ResetTargetState(target, step);
        var seconds = (float)step.tweenTime;
        return step.mode switch
        {
            TweenType.CanvasTween => group!.Fade((float)step.endAlph, seconds),
            TweenType.ScaleTween => target.Transform.Scale(step.endScale!.ToVector3(), seconds),
            TweenType.MoveTween => target.Transform.LocalMove(step.endPos!.ToVector3(), seconds),
            _ => null,
        };
    }

    public static Vector3 ToVector3(Vector3Object v) => v.ToVector3();

    public readonly record struct AnimationItem(SceneObject target, SingleTween tween);
}
