namespace Engine;

/// <summary>Toggles of which at most one is on.</summary>
public class ToggleGroup : Component
{
    /// <summary>Whether the toggle that is on can be switched off.</summary>
    [Stored] public bool MayBeEmpty { get; set; }

    internal List<Toggle> Members { get; } = [];

    internal bool AnyOtherOn(Toggle but) => Members.Exists(member => member != but && member.On);

    internal void SwitchOthersOff(Toggle chosen)
    {
        for (var i = 0; i < Members.Count; i++)
        {
            if (Members[i] != chosen) Members[i].On = false;
        }
    }
}
