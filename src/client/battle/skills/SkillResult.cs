namespace zub.skill;

/// <summary>What one hit of a skill did to a unit.</summary>
/// <param name="Skill">The skill's row: its id and level in one number.</param>
/// <param name="Kind">What happened, as scripts and the styles of floating texts number it.</param>
/// <param name="Amount">The number to show.</param>
/// <param name="Timeline">Not 0 during a skill with a scene of its own.</param>
/// <param name="Hit">Which of the skill's hits it is, from 1 on.</param>
public readonly record struct SkillResult(uint Attacker, uint Target, int Skill, int Kind, uint Amount, bool IsCritical, int Timeline, int Hit);
