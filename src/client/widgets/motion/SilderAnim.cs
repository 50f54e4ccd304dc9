using Engine;

namespace zub.ui.ext;

/// <summary>
/// Fills the slider on its object, as many times over as the player rose by levels. A value above 1 is one of the next lap.
/// </summary>
[LuaClass("zub.ui.ext.SilderAnim"), Stored("zub.ui.ext.SilderAnim")]
public sealed class SilderAnim : Component
{
    private const float LapSeconds = 0.2f;

    private Slider? target;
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

    protected override void WhenCreated() => target = Object.Get<Slider>();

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
        target.Value = looptimes > 0 ? 0 : endVal;
        if (looptimes > 0) Later(ChangeValue, loopInter);
        else OnAnimationEnd?.Invoke(endVal);
    }

    private void ChangeValue()
    {
        looptimes--;
        Fill(0, 1, LapSeconds);
    }

    private void Fill(float from, float to, float seconds) =>
        (startVal, maxValue, interval, starttime, restart) = (from, to, seconds, Clock.Now, true);

    private void ShowEffect(bool isShown)
    {
        if (effGo.Alive()) effGo.SetActive(isShown);
    }
}
