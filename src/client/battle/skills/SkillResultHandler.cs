using System.Globalization;
using Engine;
using zub.battlescene;
using zub.config;
using zub.evt;

namespace zub.skill;

/// <summary>
/// Shows what a skill did to a unit: a number or a word over its head. What a kind of result means, scripts and the styles
/// of the texts decide.
/// </summary>
public sealed class SkillResultHandler : ISkillResultHandler
{
    private const int Damage = 4;

    /// <summary>Both have the second of the skill's looks; the latter stands over the attacker.</summary>
    private const int Second = 5, OnAttacker = 6;

    private const int FirstStyle = 1000, SpareStyle = 999;

    public IBattleScene? Scene { get; set; }

    public void OnSkillResult(SkillResult result)
    {
        if (Scene is not { } scene) return;
        var target = scene.superMainSkillRoles.GetValueOrDefault(result.Target) ?? scene.GetRoleById(result.Target);
        if (target?.body is not { } body || !body.Alive() || !body.Object.ActiveInTree || HeadOf(target) is not { } head) return;

        if (result.Timeline > 0) Messenger.Tell(BattleEventType.ADDTO_CAMERA_OBJ, body, result.Skill);
        if (ConfigAsset.Instance.GetById<SkillConfig>(result.Skill) is not { } skill
            || ConfigAsset.Instance.GetById<SkillShowConfig>(skill.skillshowid) is not { } look) return;

        var (kind, critical) = (result.Kind, result.IsCritical);
        var (style, motion) = LookOf(look, kind, result.Hit - 1);
        if (WordOf(kind) is { } word)
        {
            scene.popTextPlayer?.AddPopText("", head, word, motion, target.roleType, true, critical);
            return;
        }
        if (kind is 7 or 9 || result.Amount == 0 && kind is Damage or Second or OnAttacker) return;

        var row = ConfigAsset.Instance.GetById<NewColorTableConfig>(style) ?? ConfigAsset.Instance.GetById<NewColorTableConfig>(SpareStyle)
            ?? throw new InvalidDataException($"floating texts have neither the style {style} nor {SpareStyle}");
        var simple = kind == Damage && !critical;
        if (kind == Damage && critical) motion = row.baoji;
        if (kind == OnAttacker && scene.GetRoleById(result.Attacker) is { } attacker) head = HeadOf(attacker) ?? head;
        scene.popTextPlayer?.AddPopText(
            result.Amount.ToString(CultureInfo.InvariantCulture), head, row.id, motion, target.roleType, !simple, critical);
    }

    /// <summary>The style of a number and its motion, for one of the skill's hits, counted from 0.</summary>
    internal static (int Style, int Motion) LookOf(SkillShowConfig look, int result, int hit)
    {
        var group = result is Second or OnAttacker ? 2 : 1;
        var styles = look.skillshow(group) ?? [];
        var motions = look.section(group) ?? [];
        // The hit after the last listed one looks like the first; all later ones like the last.
        var style = styles.Length == 0 ? FirstStyle + result
            : hit < 0 || hit == styles.Length ? styles[0]
            : styles[Math.Min(hit, styles.Length - 1)];
        var motion = motions.Length == 0 ? 1 : hit >= 0 && hit < motions.Length ? motions[hit] : motions[0];
        return (style, motion);
    }

    /// <summary>The style that holds the word for a result without a number.</summary>
    private static int? WordOf(int result) => result switch
    {
        1 or 2 or 3 => FirstStyle + result,
        12 => 1016,
        _ => null,
    };

    private static Transform? HeadOf(Role role) => role.ctrl?.headTransform is { } head && head.Alive() ? head : null;
}
