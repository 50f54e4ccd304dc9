using Engine;

namespace zub.ui.ext;

/// <summary>
/// Fills the slider on its object, as many times over as the player rose by levels. A value above 1 is one of the next lap.
/// </summary>
[LuaClass("zub.ui.ext.SilderAnim"), Stored("zub.ui.ext.SilderAnim")]
public sealed class SilderAnim : Component
{
    private const float LapSeconds = 0.2f;

    private SceneObject? effGo;
    private bool restart;
    private float startVal;
    private float maxValue = 1;
    private float endVal = 0.01f;
    private float interval = 0.5f;
    private float starttime;

    /// <summary>Laps that still come.</summary>
    private int looptimes;

    /// <summary>Seconds that the slider stays empty between two laps.</summary>
    [Stored] public float loopInter { get; set; } = 0.1f;

    /// <summary>Called with the value at which the slider has come to rest.</summary>
    [Lua] public Action<float>? OnAnimationEnd { get; set; }

    private Slider? target => field ??= Object.Get<Slider>();

    /// <summary>Gives an object that shows while the slider fills.</summary>
    [Lua] public void SetEffectObj(SceneObject? eff) => effGo = eff;

    /// <summary>Fills from one value to another; through the slider's end when the second is the lower.</summary>
    [Lua]
    public void UpdateStatus(float stVal, float enVal, float intVal)
    {
        if (!target.Alive()) return;
        CancelLater(ChangeValue);
        looptimes = 0;
        endVal = enVal >= 1 ? enVal - 1 : enVal;
        Fill(stVal, enVal < stVal ? enVal + 1 : enVal, intVal);
        ShowEffect(true);
    }

    /// <summary>Fills to the end a number of times, and rests at a value.</summary>
    [Lua]
    public void LoopEndVal(int times, float val)
    {
        if (!target.Alive()) return;
        CancelLater(ChangeValue);
        restart = false;
        if (times <= 0)
        {
            target.Value = val;
            ShowEffect(false);
            return;
        }
        looptimes = times - 1;
        endVal = val > 1 ? val - 1 : val;
        Fill(target.Value, 1, LapSeconds);
    }

    /// <summary>Rests at the last value at once.</summary>
    [Lua]
    public void EndLoop()
    {
        restart = false;
        CancelLater(ChangeValue);
        if (target.Alive()) target.Value = endVal;
    }

    /// <summary>Fills from one value to another as fast as a lap.</summary>
    public void showProgess(float stval, float eval) => Fill(stval, eval, LapSeconds);

    /// <summary>Empties the slider and begins the next lap a moment later.</summary>
    public void LoopStage()
    {
        if (!target.Alive()) return;
        target.Value = 0;
        Later(ChangeValue, loopInter);
    }

    /// <summary>Begins the next lap now, or the last one, which ends where the slider rests.</summary>
    public void ChangeValue()
    {
        CancelLater(ChangeValue);
        if (looptimes > 0)
        {
            looptimes--;
            showProgess(0, 1);
            return;
        }
        showProgess(0, endVal);
        ShowEffect(true);
    }

    /// <summary>A message of the pool: the next user gives the slider a value of its own.</summary>
    public void OnDespawn() => EndLoop();

    protected override void EachLateFrame()
    {
        if (!restart || !target.Alive()) return;
        var passed = Clock.Now - starttime;
        if (passed <= interval)
        {
            var value = interval > 0 ? float.Lerp(startVal, maxValue, passed / interval) : maxValue;
            target.Value = value > 1 ? value - 1 : value;
            return;
        }
        restart = false;
        ShowEffect(false);
        if (looptimes > 0)
        {
            LoopStage();
            return;
        }
        target.Value = endVal;
        OnAnimationEnd?.Invoke(endVal);
    }

    private void Fill(float from, float to, float seconds) =>
        (startVal, maxValue, interval, starttime, restart) = (from, to, seconds, Clock.Now, true);

    private void ShowEffect(bool isShown)
    {
        if (effGo.Alive()) effGo.SetActive(isShown);
    }
}
