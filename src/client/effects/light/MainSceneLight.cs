using Engine;

/// <summary>The lighting of the main scene.</summary>
public sealed class MainSceneLight : Component
{
    internal string Mode { get; private set; } = "";

    public void SetAuto() => Mode = "auto";

    public void SetSun() => Mode = "sun";

    public void SetNight() => Mode = "night";
}
