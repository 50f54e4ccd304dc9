using Engine;
using zub.util;

/// <summary>On an effect: ends it after some seconds, whatever its skill wanted.</summary>
public sealed class EffecEvn : Component
{
    public float destime;

    private float star_time;

    protected override void WhenEnabled() => star_time = Clock.Now;

    protected override void EachFrame()
    {
        if (Clock.Now - star_time >= destime) GameObjectUtil.DisposeGameObject(Object);
    }
}
