namespace zub.skill;

/// <summary>What skills have lifted above the darkness. It returns when the last skill that holds it lets it go.</summary>
internal sealed class LiftedThings<T>(Action<T> restore)
{
    private readonly List<(T Thing, uint Skill)> held = [];

    /// <summary>False if the skill holds it already.</summary>
    public bool Add(T thing, uint skill)
    {
        if (held.Contains((thing, skill))) return false;
        held.Add((thing, skill));
        return true;
    }

    public bool Has(T thing) => held.Exists(pair => Equals(pair.Thing, thing));

    public bool HasAnyOf(uint skill) => held.Exists(pair => pair.Skill == skill);

    /// <summary>Lets go what one skill holds, or all.</summary>
    public void Restore(uint skill, bool all)
    {
        var released = held.FindAll(pair => all || pair.Skill == skill);
        held.RemoveAll(pair => all || pair.Skill == skill);
        foreach (var thing in released.Select(static pair => pair.Thing).Distinct())
        {
            if (!Has(thing)) restore(thing);
        }
    }
}
