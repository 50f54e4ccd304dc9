using Engine;

/// <summary>Fills a slider step by step.</summary>
[LuaClass("SliderAnimation"), Stored("SliderAnimation")]
public sealed class SliderAnimation : Component
{
    private const float FirstStepAfter = 0.1f;

    [Lua, Stored] public Slider? sliderGo { get; set; }

    /// <summary>The value that the slider shows, while it fills.</summary>
    [Lua, Stored] public float minValue { get; set; }

    [Lua, Stored] public float maxValue { get; set; }

    /// <summary>The size of a step, and the seconds from one to the next.</summary>
    [Lua, Stored] public float speed { get; set; }

    /// <summary>Called with the highest value when the slider has reached it.</summary>
    [Lua] public Action<float>? OnAnimationEnd { get; set; }

    [Lua]
    public void StartAnimation(Slider? slider, float minValue, float maxValue, float speed)
    {
        (sliderGo, this.minValue, this.maxValue, this.speed) = (slider, minValue, maxValue, speed);
        CancelLater(ChangeValue);
        if (speed > 0) Later(ChangeValue, FirstStepAfter, speed);
        else OnAnimationEnd?.Invoke(maxValue);
    }

    /// <summary>A message of the pool: the next user gives the slider a value of its own.</summary>
    public void OnDespawn() => CancelLater(ChangeValue);

    [Lua]
    public void ChangeValue()
    {
        minValue += speed;
        if (minValue < maxValue)
        {
            if (sliderGo.Alive()) sliderGo.Value = minValue;
            return;
        }
        CancelLater(ChangeValue);
        OnAnimationEnd?.Invoke(maxValue);
    }
}
