using Engine;

/// <summary>On an effect: shows its parts one after the other, each after its own time in seconds.</summary>
public sealed class EffectDelay : Component
{
    public SceneObject?[] objs = [];
    public float[] tm = [];

    private float curUseTm;

    public bool bGamePause { get; set; }

    public void OnPause(bool pause) => bGamePause = pause;

    protected override void WhenEnabled()
    {
        (curUseTm, bGamePause) = (0, false);
        foreach (var part in objs)
        {
            if (part.Alive()) part.SetActive(false);
        }
    }

    protected override void EachFrame()
    {
        if (bGamePause) return;
        curUseTm += Clock.Step;
        for (var i = 0; i < Math.Min(objs.Length, tm.Length); i++)
        {
            if (curUseTm >= tm[i] && objs[i] is { } part && part.Alive() && !part.ActiveSelf) part.SetActive(true);
        }
    }
}
