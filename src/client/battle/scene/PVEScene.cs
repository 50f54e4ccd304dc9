using zub.skill;

namespace zub.battlescene;

/// <summary>The battle scene of all fights: it makes the units that scripts name and plays what happens to them.</summary>
public sealed partial class PVEScene : IBattleScene
{
    /// <summary>Reads every stage of every skill, one after the other.</summary>
    private readonly SkillActionData actionData = new();

    /// <summary>Whether bars show what happens to the units.</summary>
    public bool showHpBar { get; set; } = true;
}
