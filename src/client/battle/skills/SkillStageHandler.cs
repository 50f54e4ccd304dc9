using System.Globalization;
using Engine;
using zub.battlescene;
using zub.config;
using zub.evt;
using zub.model;
using zub.util;

namespace zub.skill;

/// <summary>
/// Shows the stages of skills: effects, bullets and sounds, and the movements of the caster. Where a unit, its model or a row
/// of the tables is missing, a stage shows nothing.
/// </summary>
public sealed partial class SkillStageHandler : ISkillStageHandler
{
    private SkillBullet skillBullet = new();

    /// <summary>The battle rests for a skill that is cast by hand.</summary>
    private bool bMainSkill, bSuperMainSkill;

    public IBattleScene? Scene { get; set; }

    public SkillEffectBehave? EffectBehave { get; set; }

    /// <summary>The scene that is shown over the battle; null for none.</summary>
    public SkillAnimaBase? SkillAnima
    {
        get;
        set
        {
            field = value;
            if (value != null) value.m_skillStageHandle = this;
        }
    }

    public void Awake()
    {
        Messenger.AddListener<int>(BattleEventType.BATTLE_EFFECT_REMOVE, OnEffectRemove);
        Messenger.AddListener<Transform, int>(BattleEventType.ADDTO_CAMERA_OBJ, OnAddToCameraObj);
        Messenger.AddListener<Role, uint>(BattleEventType.ADDTO_CAMERA_ROLE, AddSkillCamObj);
    }

    public void Destroy()
    {
        Messenger.RemoveListener<int>(BattleEventType.BATTLE_EFFECT_REMOVE, OnEffectRemove);
        Messenger.RemoveListener<Transform, int>(BattleEventType.ADDTO_CAMERA_OBJ, OnAddToCameraObj);
        Messenger.RemoveListener<Role, uint>(BattleEventType.ADDTO_CAMERA_ROLE, AddSkillCamObj);
    }

    public void Update()
    {
        skillBullet.Update(CombatTime.selfTime, Scene?.sceneStatus.pause == true || bMainSkill || bSuperMainSkill);
        SkillAnima?.Update();
        if (SkillAnima is { m_bEnd: true }) SkillAnima = null;
    }

    public void EndBattle()
    {
        onBlackEnd(0, true);
        mapSkillEffect.Clear();
        m_listClassifyMapEffect.Clear();
        skillBullet = new SkillBullet();
        bMainSkill = bSuperMainSkill = false;
        SkillAnima = null;
    }

    /// <summary>Effects, units and bullets are paused one by one.</summary>
    public void OnBattlePause(bool pause)
    {
    }

    public void OnMainSkill(bool on, int unitID)
    {
        bMainSkill = on;
        if (!on) skillBullet.OnMainSkillEnd(CombatTime.backTime);
    }

    public void OnSuperMainSkill(bool on)
    {
        bSuperMainSkill = on;
        if (!on) skillBullet.OnMainSkillEnd(CombatTime.backTime);
    }

    /// <summary>The stage with its caster and its rows, or null if one of them is missing.</summary>
    private Stage? Find(SkillActionData info) =>
        Scene?.GetRoleById(info.unitid) is { } caster
        && RowOf<SkillConfig>((int)info.newskillid) is { } skill
        && RowOf<SkillShowConfig>(skill.skillshowid) is { } look
            ? new Stage(info, caster, skill, look)
            : null;

    /// <summary>Nothing else tells why a skill is not seen.</summary>
    private static T? RowOf<T>(int id) where T : class, IConfigObj, new()
    {
        var row = ConfigAsset.Instance.GetById<T>(id);
        if (row == null) Mistakes.Tell($"a skill is shown by row {id} of {typeof(T).Name}, which is not there");
        return row;
    }

    /// <summary>The unit, if it is there to be seen.</summary>
    private Role? Shown(uint unitId) => Scene?.GetRoleById(unitId) is { body: not null } role ? role : null;

    /// <summary>Whether the skill is one for which the scene goes dark.</summary>
    private bool checkPauseMainSkillEffect(uint skilltype) => IsMain(skilltype) && Scene?.Field.Type != eClientFightType.LEVELSHOW;

    private static bool IsMain(uint skilltype) => skilltype is SkillType.USESKILL_MAIN or SkillType.USESKILL_COMBO;

    /// <summary>The rows of a list of effects, with their places in it; what has no row is left out.</summary>
    private static IEnumerable<(int Place, EffectConfig Effect)> EffectsOf(string? ids)
    {
        if (string.IsNullOrEmpty(ids)) yield break;
        foreach (var (place, id) in ids.Split('|').Index())
        {
            if (ConfigAsset.Instance.GetById<EffectConfig>(id) is { } effect) yield return (place, effect);
        }
    }

    private static float SecondsAt(int[]? milliseconds, int place) => (milliseconds?.ElementAtOrDefault(place) ?? 0) / 1000f;

    /// <summary>Milliseconds out of a text; an empty one is 0.</summary>
    private static int Milliseconds(string? text, SkillShowConfig look) =>
        string.IsNullOrEmpty(text) ? 0
        : int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number
        : throw new InvalidDataException($"SkillShowConfig {look.id}: \"{text}\" is no number of milliseconds");

    /// <summary>The first entry of a list that every skill must have.</summary>
    private static int FirstOf(int[]? list, string column, SkillConfig skill) =>
        list is [var first, ..] ? first : throw new InvalidDataException($"SkillConfig {skill.id} has no {column}");

    /// <summary>Whose skill it is, and on which timeline it plays.</summary>
    private record Cast(Role Caster, uint UnitId, uint SkillId, int TimelineId);

    private sealed record Stage(SkillActionData Info, Role Caster, SkillConfig Skill, SkillShowConfig Look)
        : Cast(Caster, Info.unitid, Info.skillid, Info.timelineId)
    {
        public int Layer => IsMain(Info.skilltype) ? BattleLayers.Skill : Caster.roleLay;
    }
}
