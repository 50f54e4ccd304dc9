using System.Globalization;
using Engine;

/// <summary>Writes the value of a slider into its text, in percent; the template connects it with the slider.</summary>
[Stored("ShowSliderValue")]
public sealed class ShowSliderValue : Component
{
    public void UpdateLabel(float value)
    {
        if (Object.Get<UiText>() is { } label) label.text = MathF.Round(value * 100).ToString(CultureInfo.InvariantCulture) + "%";
    }
}
