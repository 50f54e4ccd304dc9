/*
 * Shows one text at a time: Show moves the label into view and starts a fade, and OnFinished parks
 * it far outside once the fade is done. A tip stands for 1 second and then fades for 1.5.
 */
using System.Numerics;
using Engine;

/// <summary>A line of text that floats over the screen, fades and waits outside of it for the next one.</summary>
[Stored("LableTips")]
public sealed class LableTips : Component
{
    private const float ShownHeight = 320;
    private const float ParkedHeight = -2000;
    private const float HoldSeconds = 1;
    private const float FadeSeconds = 1.5f;
    private const float FadedAlpha = 0.01f;

    public UiText tip = null!;
    public CanvasGroup cg = null!;
    public Transform mTf = null!;
    public Transform mParent = null!;
    public SceneObject labelGo = null!;

    private List<SceneObject> lables = [];
    private Tween? fade;

    public void Show(string? str, List<SceneObject> objs)
    {
        // The caller's own list is kept, not a copy, so OnFinished removes the first entry there
        // too.
        lables = objs;
        Show(str);
    }

    public void Show(string? str)
    {
        var place = labelGo.Rect!;
        place.anchoredPosition = place.anchoredPosition with { Y = ShownHeight };
        tip.text = str ?? "";
        if (labelGo.Get<UiText>() is { } label) label.text = str ?? "";
        foreach (var shown in lables) shown.SetActive(true);
        // Otherwise the earlier tip's fade would go on dimming the new text and park it too early.
        fade?.Kill();
        cg.Alpha = 1;
        fade = cg.Fade(FadedAlpha, FadeSeconds).Delay(HoldSeconds).Ease(EaseKind.Linear).RealTime().OnDone(OnFinished);
    }

    public void OnFinished()
    {
        if (lables.Count > 0) lables.RemoveAt(0);
        labelGo.Rect!.anchoredPosition = new Vector2(0, ParkedHeight);
        // Restored only after the label has left its shown place.
        cg.Alpha = 1;
    }
}
