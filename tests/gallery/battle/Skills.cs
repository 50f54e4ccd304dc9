/*
 * Puts two units of the own side and three foes on a battle stage and offers a button for each
 * skill in the configuration. A click runs Cast, which stands in for the battle's scripts: it
 * picks targets and times from the skill's data, then reports start, preparation, flight, effect
 * and end to the battle scene. The first two reports go out at once, the others through delayed
 * calls on the battle. Show must start the shared Lua state before a click can use it.
 */
using System.Numerics;
using Gallery.Effects;
using Gallery.Roles;
using zub;
using zub.battlescene;
using zub.config;
using zub.model;
using zub.skill;
using zub.ui.view;

namespace Gallery.Battle;

/// <summary>Every skill of the sample game, shown as in a battle.</summary>
internal static class Skills
{
    /// <summary>
    /// Foes take the ids from 513 to 515, so comparing an id with Foe tells the sides apart.
    /// </summary>
    private const uint Me = 257, Friend = 258, Foe = 513;

    private static readonly LuaState scripts = new(new LuaReader());

    /// <summary>Each click casts a skill on the foes, or on the own side.</summary>
    [GalleryScene("skill")]
    private static void Show()
    {
        EffectStage.Open();
        GameContent.Open("res/scene/fight_lantern");
        Scenes.LoadAsync("fight_lantern", additive: true);
        SceneLook.Samples = 4;
        scripts.Start();
        InitConfig.TimeScaleLua = 1;
        var battle = new SceneObject("mainScene").Add<PVEScene>();
        battle.StartScene(new CampaignSceneInfo { tp = 1, sceneId = 1 }, null, null);
        var cast = new Cast();
        Put(Me, 2, -1, 0.9f);
        Put(Friend, 0, -1.9f, 3);
        Put(Foe, 7, 1.9f, -1);
        Put(Foe + 1, 8, 1, 0.9f);
        Put(Foe + 2, 9, 1.9f, 3);

        var canvas = Panel.Open().Transform;
        canvas.Child(0).Object.SetActive(false);
        foreach (var (i, skill) in ConfigAsset.Instance.GetAll<SkillConfig>().ToArray().Index())
        {
            // Four to a row: the tenth skill, i = 9, stands in column 1 of row 2, at x 197 and y
            // 1084.
            var button = Panel.PutImage(canvas, Panel.Frame, 15 + i % 4 * 182, 924 + i / 4 * 80, 174, 74, ImageKind.Sliced);
            Panel.PutText(button.Transform, skill.name!, 0, 0, 174, 74, 28).Alignment = 4;
            button.Object.Add<Button>().Clicked.Add(() => Cast(battle, skill));
        }

        void Put(uint id, int figure, float x, float depth)
        {
            var side = id < Foe ? battleSide.SELF : battleSide.ENEMY;
            var unit = new Role
            {
                name = "role_" + id, roleType = side, originalDir = side == battleSide.SELF ? 1 : -1, battleScene = battle.Field, isInAllRoles = true,
                unitInfo = new t_BattleUnit_Client { unitID = id, unitSide = (uint)side + 1, modelScale = 1, hp = 1000, hpMax = 1000 },
            };
            battle.allRoles[id] = unit;
            unit.SetBody(cast.Put(figure, default, 0).Object, false);
            unit.ctrl!.StopAt(new Vector2(x, depth));
        }
    }

    /// <summary>What the scripts of a battle report while a skill is cast.</summary>
    private static void Cast(PVEScene battle, SkillConfig skill)
    {
        var look = ConfigAsset.Instance.GetById<SkillShowConfig>(skill.skillshowid)!;
        // Target 1 means the own side, both units. Otherwise skillmid 1 takes all three foes, and
        // other values only the first. The first entry also serves as the main target in the
        // reports.
        uint[] targets = skill.target == 1 ? [Me, Friend] : skill.skillmid == 1 ? [Foe, Foe + 1, Foe + 2] : [Foe];
        // Something flies if there is a bullet or if at least one of the three names is set;
        // joining treats null as empty.
        var flies = skill.bulletid > 0 || !string.IsNullOrEmpty(look.fly + look.link + look.laser);
        // Seconds from the click. A flying skill is released at 0.35 and hits at 0.8, which leaves
        // 0.45 for the flight.
        var (release, hit, end) = (0.35f, flies ? 0.8f : 0.45f, skill.tp == SkillType.USESKILL_MAIN ? 2.6f : 1.5f);

        Report(eClientSkillAction.SKILLACTION_START);
        Report(eClientSkillAction.SKILLACTION_PREPARE);
        battle.Later(() =>
        {
            // A bullet takes the place of the flight report, so a skill never gets both.
            if (skill.bulletid > 0) battle.OnStartBullet(0, Me, Me, targets[0], skill.id, skill.bulletid, 1, hit - release, battle.GetRoleById(targets[0])!.Position, 0);
            else if (flies) Report(eClientSkillAction.SKILLACTION_FLY);
        }, release);
        battle.Later(() =>
        {
            Report(eClientSkillAction.SKILLACTION_EFFECT);
            // The last argument is true for foes and false for the own side. A main skill strikes
            // after 1 second, whatever its hit time says.
            foreach (var target in targets) battle.OnUnitBeAttack(Me, target, skill.id, 1, 0, false, true, target >= Foe);
        }, skill.tp == SkillType.USESKILL_MAIN ? 1 : hit);
        // Both end times, 1.5 and 2.6, lie after the matching hit, so the end is reported last.
        battle.Later(() =>
        {
            Report(eClientSkillAction.SKILLACTION_OVER);
            battle.GetRoleById(Me)!.StopAnimation(eRoleAnimaState.SKILL);
        }, end);

        void Report(int action)
        {
            // With two dollar signs single braces belong to Lua and double ones take C# values.
            // The flight time is given in thousandths: 0.45 becomes 450. Each report builds its
            // own table and releases it once the battle has handled it.
            using var stage = (LuaTable)scripts.DoString(
                $$"""
                return {
                    action = {{action}}, unitid = {{Me}}, target = {{targets[0]}}, flyid = {{Me}}, skillid = {{skill.skillid}}, level = {{skill.level}},
                    skilltype = {{skill.tp}}, isMainPause = {{(skill.tp == SkillType.USESKILL_MAIN ? 1 : 0)}}, animatorSpeed = 1,
                    realTargets = { {{string.Join(", ", targets)}} }, flyTime = {{(int)((hit - release) * 1000)}}, destPosX = 2, destPosY = 0,
                }
                """)[0]!;
            battle.OnSkillAction(stage);
        }
    }
}
