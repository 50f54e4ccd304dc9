/*
 * Fades a model's alpha by game time: every fade goes through Begin, which cancels the one under
 * way and shows the starting alpha, and EachFrame then moves it on until the task completes.
 */
using Engine;

namespace zub;

/// <summary>Lets a model appear or vanish.</summary>
public sealed class ModelDisappear : Component
{
    private readonly List<Renderer> renderers = [];
    private TaskCompletionSource? fade;
    private float from;
    private float to;
    private float seconds;
    private float passed;

    public void FadeIn(float time, bool reset) => Begin(0, 1, time);

    public void FadeOut(float time, bool reset) => Begin(1, 0, time);

    public Task FadeInAsync(float time) => Begin(0, 1, time);

    public Task FadeOutAsync(float time) => Begin(1, 0, time);

    protected override void EachFrame()
    {
        if (fade == null) return;
        passed += Clock.Step;
        // A time of 0 or less ends at the next frame; 0.5 of 2 seconds gives 0.25, so a fade out
        // shows 0.75.
        var share = seconds > 0 ? Math.Min(passed / seconds, 1) : 1;
        Show(from + (to - from) * share);
        if (share < 1) return;
        var ended = fade;
        // Cleared first, since whoever awaits the task may begin another fade inside SetResult.
        fade = null;
        ended.SetResult();
    }

    private Task Begin(float start, float end, float time)
    {
        fade?.TrySetCanceled();
        fade = new TaskCompletionSource();
        (from, to, seconds, passed) = (start, end, time, 0);
        Object.GetAllDown(renderers);
        Show(start);
        return fade.Task;
    }

    private void Show(float alpha)
    {
        foreach (var renderer in renderers)
        {
            if (renderer.Alive() && renderer.Own is { } material) material.Color = material.Color with { A = alpha };
        }
    }
}
