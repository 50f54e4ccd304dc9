using Engine;

namespace uiext;

/// <summary>Ends or hides an effect some seconds of game time after it was last switched on.</summary>
[Stored("uiext.DestroyEffect")]
public sealed class DestroyEffect : Component
{
    private float star_time;

    /// <summary>The number of the effect's request at the <see cref="UIEffectLayer"/>.</summary>
    public uint id { get; set; }

    /// <summary>In seconds.</summary>
    [Stored] public float time { get; set; }

    /// <summary>The effect goes on for ever.</summary>
    [Stored] public bool is_loop { get; set; }

    /// <summary>Only hides the effect, which can be shown again.</summary>
    [Stored] public bool closeOnly { get; set; }

    public Action? destroyEnd { get; set; }

    /// <summary>A message of the pool: the effect's next request has its own end.</summary>
    public void OnDespawn() => (id, destroyEnd) = (0, null);

    protected override void WhenEnabled() => star_time = Clock.Now;

    protected override void EachFrame()
    {
        if (is_loop || Clock.Now - star_time < time) return;
        var ended = destroyEnd;
        // Once for each time that it is switched on.
        star_time = float.PositiveInfinity;
        if (closeOnly) Object.SetActive(false);
        else UIEffectLayer.instance?.Remove(id);
        ended?.Invoke();
    }
}
