using Engine;

namespace zub;

/// <summary>
/// Lets a model appear or vanish: the alpha of all its materials goes from one value to another, by game time. A new fade
/// takes the place of the one under way.
/// </summary>
[LuaClass("zub.ModelDisappear")]
public sealed class ModelDisappear : Component
{
    /// <summary>Materials with this shader carry their colour in a property of their own.</summary>
    private const string EffectShader = "Effects";

    private static readonly int MainColor = Shader.PropertyId("_MainColor");

    private readonly List<Renderer> renderers = [];

    /// <summary>The materials of the model, each with the alpha that its author gave it.</summary>
    private readonly Dictionary<Material, float> _matAlpha = [];

    private TaskCompletionSource<bool>? _fadeInTcs, _fadeOutTcs;
    private LuaFunction? _callback;
    private bool _start, _running;
    private float _duration, _cur;
    private float _curAlpha = 1, _startAlpha = 1, _endAlpha = 1;

    /// <summary>A fade has ended or was stopped.</summary>
    [Lua] public event Action? OnComplete;

    [Lua]
    public float alpha
    {
        get => _curAlpha;
        set
        {
            _curAlpha = value;
            foreach (var material in _matAlpha.Keys) SetAlpha(material, value);
        }
    }

    /// <summary>Fades from the present alpha to another within some seconds.</summary>
    [Lua]
    public void DOAlpha(float value, float time, LuaFunction? callback)
    {
        Keep(callback);
        Begin(_curAlpha, value, time);
    }

    /// <param name="time">In seconds.</param>
    /// <param name="reset">Whether the materials get their authored alpha back before.</param>
    [Lua]
    public void FadeIn(float time, bool reset)
    {
        if (reset) ResetAlpha();
        Begin(0, 1, time);
    }

    [Lua]
    public void FadeOut(float time, bool reset)
    {
        if (reset) ResetAlpha();
        Begin(1, 0, time);
    }

    [Lua]
    public void FadeOut(float time, bool reset, LuaFunction? callback)
    {
        Keep(callback);
        FadeOut(time, reset);
    }

    /// <summary>The task ends with the fade, with its stop, or when another such fade begins.</summary>
    [Lua]
    public Task<bool> FadeInAsync(float time)
    {
        FadeIn(time, true);
        return Renew(ref _fadeInTcs);
    }

    /// <inheritdoc cref="FadeInAsync"/>
    [Lua]
    public Task<bool> FadeOutAsync(float time)
    {
        FadeOut(time, true);
        return Renew(ref _fadeOutTcs);
    }

    /// <summary>Ends a fade where it is. Whoever waits for its end is told.</summary>
    [Lua]
    public void Stop()
    {
        if (_start) End();
    }

    [Lua] public void Pause() => _running = false;

    [Lua] public void Resume() => _running = true;

    /// <summary>Gives all materials the alpha of their author; a fade under way begins again.</summary>
    [Lua]
    public void ResetAlpha()
    {
        foreach (var (material, authored) in _matAlpha) SetAlpha(material, authored);
        _cur = 0;
    }

    protected override void WhenStarted() => Collect();

    protected override void EachFrame()
    {
        if (!_start || !_running) return;
        if (_cur < _duration) alpha = _startAlpha + (_endAlpha - _startAlpha) * _cur / _duration;
        _cur += Clock.Step;
        if (_cur < _duration) return;
        alpha = _endAlpha;
        End();
    }

    protected override void WhenDestroyed()
    {
        ResetAlpha();
        Keep(null);
        _fadeInTcs?.TrySetResult(true);
        _fadeOutTcs?.TrySetResult(true);
    }

    /// <summary>The model goes back to its pool, where nobody must find it faded.</summary>
    private void OnDespawn()
    {
        Stop();
        ResetAlpha();
        _curAlpha = 1;
        _matAlpha.Clear();
        OnComplete = null;
    }

    private void Begin(float from, float to, float time)
    {
        Collect();
        (_startAlpha, _endAlpha, _duration, _cur) = (from, to, time, 0);
        (_start, _running) = (true, true);
        // At once: no picture shows the model as it was before.
        alpha = from;
    }

    /// <summary>Takes in what hangs on the model by now.</summary>
    private void Collect()
    {
        Object.GetAllDown(renderers);
        foreach (var renderer in renderers)
        {
            foreach (var material in renderer.OwnAll) _matAlpha.TryAdd(material, ColorOf(material).A);
        }
        renderers.Clear();
    }

    /// <summary>Whoever hears of the end may begin the next fade.</summary>
    private void End()
    {
        var (fadeIn, fadeOut, callback) = (_fadeInTcs, _fadeOutTcs, _callback);
        (_fadeInTcs, _fadeOutTcs, _callback) = (null, null, null);
        _start = false;
        fadeIn?.TrySetResult(true);
        fadeOut?.TrySetResult(true);
        Listeners.Tell(OnComplete);
        callback?.Run();
        callback?.Dispose();
    }

    private void Keep(LuaFunction? callback)
    {
        _callback?.Dispose();
        _callback = callback;
    }

    private static Task<bool> Renew(ref TaskCompletionSource<bool>? source)
    {
        var before = source;
        var task = (source = new TaskCompletionSource<bool>()).Task;
        before?.TrySetResult(true);
        return task;
    }

    private static bool IsEffect(Material material) => material.Shader.Name == EffectShader;

    private static Color ColorOf(Material material) => IsEffect(material) ? material.ColorOf(MainColor) : material.Color;

    private static void SetAlpha(Material material, float value)
    {
        var color = ColorOf(material) with { A = value };
        if (IsEffect(material)) material.Set(MainColor, color);
        else material.Color = color;
    }
}
