/*
 * Gives the random fight its visible side: table rows for skills, effects, bullets, texts and
 * buffs, random orders that use them, and a check of texts, bars, camera, darkness and speed.
 * OpenPicture has to come before the orders and the check, because it makes the camera, the text
 * player and the root of the bars; ClosePicture lets go of the cameras. OrderPicture draws one
 * order, writes it to the story and notes open casts and buffs, so that EndCasts and EndBuffs can
 * later end just what was begun. CheckPicture expects a fight in which all that has already ended.
 */
using Client.Tests.res;
using Engine;
using Qelix;
using zub;
using zub.anim;
using zub.BattleScene;
using zub.model;
using zub.skill;

namespace Client.Tests.battle;

// What the player sees beside the units' ways: skills, effects, texts, buffs, and what beaten enemies leave.
internal sealed partial class RandomFight
{
    /// <summary>
    /// EndCast adds 0 to 3 to SKILLACTION_TARGETDISABLED, so this many actions, in a row from
    /// there, count as the end of a cast.
    /// </summary>
    private const int Breaks = 4;

    /// <summary>
    /// The ids are tied to the code. Views 8 and 9 repeat the poses home and aside, so a change to
    /// one needs the same change to the other. Skills 101, 201 and 301 are skillid 1, 2 and 3 at
    /// level 1, which random.Next(1, 4) * 100 + 1 draws; effects 1 to 6 and bullets 1 to 3 are
    /// drawn by number too.
    /// </summary>
    private static readonly string[] rows =
    [
        "insert into MapcameraConfig(id, cameragroup) values(1, '8')",
        "insert into ViewchangeConfig(id, time, battlefov, battleposx, battleposy, battleposz, battlerotx) values(8, 1, 45, 0, 8, -20, 20), (9, 1, 40, -15, 14, -10, 20)",
        "update DupswitchConfig set allypauseblack=1, enemypauseblack=1, allyskillspeed=1, enemyskillspeed=1, allyultimatecamera=1, enemyskillcamera=1",
        "insert into ConstantsConfig(id, val) values(20934, '200'), (20935, '300')",
        // On bones, on the ground, and one that stays until somebody removes it.
        "insert into EffectConfig(id, name, lifetime, bind) values('1', 'spark', 400, 'XueTiao'), ('2', 'spark', 1000, 'H_weapon01'), ('3', 'spark', 700, '')",
        "insert into EffectConfig(id, name, lifetime, bind, move) values('4', 'spark', 900, 'dimian', 1), ('5', 'line', 600, 'XueTiao', 0), ('6', 'spark', 0, 'XueTiao', 0)",
        "insert into EffectConfig(id, name, type) values('7', 'spark', 1)",
        "insert into EffectConfig(id, name, lifetime, bind) values('1000', 'spark', 500, 'root')",
        "insert into BulletConfig(id, pos, fx, fxmove, trace) values(1, 1, '1', 1, 0), (2, 2, '1', 1, 1), (3, 1, '1', 0, 0)",
        // A usual skill, one that is cast by hand, and one of several heroes.
        "insert into SkillConfig(id, skillid, skillshowid, tp, casttype, range2) values(101, 1, 1, 1, '1', '0')",
        "insert into SkillConfig(id, skillid, skillshowid, tp, casttype, range2, shadetime, skillscaleself, skillscaleenemy) values(201, 2, 2, 5, '1', '1', 800, 1.5, 1.5)",
        "insert into SkillConfig(id, skillid, skillshowid, tp, casttype, range2, shadetime, skillscaleself) values(301, 3, 3, 14, '1', '1', 900, 2)",
        "insert into SkillShowConfig(id, effect, effectDelay, start, startDelay, sing, fly, hit, camerashow, nametext, actidx) values(1, '1|3', '100|200', '1|2', '100', '2', '1', '1|4', '7', '1|1', 1)",
        "insert into SkillShowConfig(id, effect, start, enveffect, envType, specialhit, hit, specialtime, disappeartime, disappeartarget, camerashow, actidx) values(2, '4', '6', '3', 1, 1, '1', '0,0.5|0.4,1', '0|500', '8|0', '7', 1)",
        "insert into SkillShowConfig(id, effect, link, enveffect, hit, hitSpecialtime, camerashow) values(3, '6', '5', '4', '4', '0,0.5|0.2,2|0.3,1', '7')",
        "insert into NewColorTableConfig(id, assetPrefab, scale, type, showInDemo, showInDoor) values(999, 'text', 1, 1, 1, 1)",
        "insert into NewColorTableConfig(id, buff, scale, type) values(13, 'banner', 1, 13)",
        "insert into BuffConfig(id, buffshoweffect, buffgetfloat, buffeffect) values(1, '1', 13, 4), (2, '2', 999, 0), (3, '2|3', 0, 0)",
        "insert into BuffEffectConfig(id, effbuff, type, effnode) values(1, '4|7', 0, 0), (2, '6|7', 1, 1), (3, '6', 1, 2)",
    ];

    /// <summary>Tint, stun, hold, and the shape of a sheep.</summary>
    private static readonly int[] mechanisms = [2, 115, 116, 117, 19];

    /// <summary>The skill that each unit casts, and how it is used.</summary>
    private readonly Dictionary<uint, (int Skill, int Kind)> casts = [];

    /// <summary>The buffs that each unit has, with what they do.</summary>
    private readonly HashSet<(uint Unit, int Buff, int Mechanism)> buffs = [];

    /// <summary>A usual skill darkens the scene, until scripts end that.</summary>
    private bool isDark;

    private PopTextAnimationPlayer texts = null!;
    private SceneObject counter = null!;
    /// <summary>
    /// CheckPicture compares the names of the children here with the roles that have a bar.
    /// </summary>
    private Transform bars = null!;

    /// <summary>
    /// Loads first and builds afterwards: the second loading starts in the callback of the first,
    /// and Store.Until waits for the flag that the last callback sets.
    /// </summary>
    private void OpenPicture()
    {
        var isLoaded = false;
        CameraAnimationManager.Instance.LoadAll(() => ResUtil.Init(() => isLoaded = true));
        Store.Until(() => isLoaded);
        var eye = new SceneObject("eye").Add<Camera>();
        (CameraManager.FightCamera, CameraManager.UICamera) = (eye, new SceneObject("interface").Add<Camera>());
        (eye.Transform.LocalPosition, eye.Transform.LocalEuler, eye.FieldOfView) = (home.Place, home.Turn, home.View);
        // The eye must already stand at home, since ExpectedCamera begins with home as the place
        // where the camera has to be.
        view = new ExpectedCamera(eye);
        rig.Controller.popTextPlayer = texts = new SceneObject("texts", rect: true).Add<PopTextAnimationPlayer>();
        (counter, bars) = (new SceneObject("counter"), new SceneObject("BloodRoot", rect: true).Transform);
    }

    /// <summary>
    /// The cameras are static, so without this they would stay set after the fight.
    /// </summary>
    private void ClosePicture()
    {
        CameraAnimationManager.Instance.Clear();
        (CameraManager.FightCamera, CameraManager.UICamera) = (null, null);
    }

    /// <summary>
    /// Draws 0 to 32. Numbers 29 to 32 have no case and order a camera move, and so does a case
    /// whose guard fails: for a unit without a cast, 3 to 6 go to the camera as well.
    /// </summary>
    private void OrderPicture()
    {
        // Both are drawn from all ids, so they can be the same unit, and neither has to be in the
        // battle.
        var (id, other) = (ids[random.Next(ids.Length)], ids[random.Next(ids.Length)]);
        var what = random.Next(33);
        story += $"\n{Clock.Now:0.00} {id} picture {what} {other}";
        switch (what)
        {
            case 0 or 1 or 2:
                // A unit has one entry in casts. The old cast is ended first, or its end would
                // never be told once the entry is overwritten.
                if (casts.ContainsKey(id)) EndCast(id, other);
                casts[id] = random.Next(3) switch { 0 => (2, SkillType.USESKILL_MAIN), 1 => (3, SkillType.USESKILL_COMBO), _ => (1, SkillType.USESKILL_COMMON) };
                TellStage(id, other, eClientSkillAction.SKILLACTION_START);
                break;
            case 3 or 4 or 5 when casts.ContainsKey(id):
                // Stages come in any order and can repeat or be left out; the cast stays open
                // until EndCast.
                int[] stages = [1, 2, 3, 4, eClientSkillAction.SKILLACTION_SHOWSPECIALHIT, eClientSkillAction.SKILLACTION_SUSPEND];
                TellStage(id, other, stages[random.Next(stages.Length)]);
                break;
            case 6 when casts.ContainsKey(id):
                EndCast(id, other);
                break;
            case 7:
                FightUtil.OnUnitBeAttack(id, other, random.Next(1, 4) * 100 + 1, (uint)random.Next(1, 3), 0, random.Next(2) == 0, random.Next(2) == 0);
                break;
            case 8:
                FightUtil.OnSkillResult(id, other, random.Next(1, 4) * 100 + 1, random.Next(1, 13), random.Next(500), (uint)random.Next(2), 0);
                break;
            case 9:
                FightUtil.ShowPopText(id, "12", random.Next(2) == 0 ? 13 : 999);
                break;
            case 10:
                FightUtil.OnStartBullet(0, id, id, other, 101, random.Next(1, 4), 0, random.Next(1, 10) / 10f, default, 0);
                break;
            case 11 or 12:
                FightUtil.PlayEffect(random.Next(1, 7).ToString(), id, (int)other, 1000, 2000, 0, random.Next(5) / 10f, 1);
                break;
            case 13 or 14:
                ChangeBuff(id);
                break;
            case 15:
                FightUtil.OnCreateGoldAndExp(id, counter, "gold_skin");
                break;
            case 16:
                if (random.Next(3) == 0) FightUtil.StopGoldFly();
                else FightUtil.StartGoldAndExpFly();
                break;
            case 17 when rig.Scene.GetRoleById(id) != null:
                if (random.Next(2) == 0) FightUtil.OnCreateBaoXiang(id);
                else FightUtil.OnCreateQianDai(id);
                break;
            case 18:
                FightUtil.ClearRightUnits();
                // Ids 513 and 514 are the ones from 512 up. Without their entries in units,
                // nothing more is expected of them until Name puts them in again.
                foreach (var foe in ids.Where(static id => id >= 512)) units.Remove(foe);
                break;
            case 19:
                FightUtil.SetScale(random.Next(1, 3));
                break;
            case 20 when random.Next(4) == 0:
                // Together with the draw of 20 this is a chance of 1 in 132 for each order; the
                // other three quarters order a camera move.
                BeginNextBattle();
                break;
            case 21:
                // Scripts end the darkness of each skill.
                DarkenForUsualSkill(!isDark);
                break;
            case 22:
                rig.Scene.OnSuperMainSkill(random.Next(2) == 0);
                break;
            case 23:
                FightUtil.OnBattlePauseUnit(random.Next(2) == 0, 0, id);
                break;
            case 24:
                FightUtil.ShowWin();
                // Winning stops the living heroes of the own side that have a ctrl. One that is
                // thrown is still expected to land.
                foreach (var hero in units.Values.Where(static unit => unit.Role is { isDead: false, roleType: battleSide.SELF, ctrl: not null })) hero.StopsMoving();
                break;
            case 25:
                FightUtil.ShowRoleObjVisible((int)id, random.Next(2) == 0);
                break;
            case 26:
                FightUtil.SetRoleAlpha((int)id, random.Next(2) == 0, random.Next(10) / 10f, 0);
                break;
            case 27:
                if (random.Next(2) == 0) FightUtil.ClearAllEffect();
                else FightUtil.DisposeAllText();
                break;
            case 28:
                FightUtil.OnUnitHpMpChange(id, random.Next(1, 7), (ulong)random.Next(1000), random.Next(-500, 500), (uint)random.Next(2) * 300);
                break;
            default:
                OrderCamera();
                break;
        }
    }

    /// <summary>In the middle of everything, with or without a word to the last one.</summary>
    private void BeginNextBattle()
    {
        // Must come before the quit: it looks whether somebody still moves the camera, and in that
        // case expects it back where it last rested.
        view.BeginQuit();
        // In half the draws Begin follows the running battle directly, and the camera must be free
        // afterwards all the same.
        if (random.Next(2) == 0) FightUtil.QuitScene(random.Next(2) == 0);
        Begin();
        view.EndQuit(story);
        // Comes after the camera check, so that the units of the new battle are put in only when
        // the old one has been judged.
        Name();
    }

    /// <summary>
    /// The caster must have an entry in casts, or the lookup throws. Skill and kind come from
    /// there, so all stages of one cast name the same skill.
    /// </summary>
    private void TellStage(uint caster, uint target, int action)
    {
        var (skill, kind) = casts[caster];
        story += $" skill {skill} {action}";
        using var stage = rig.Table(
            $"{{unitid={caster}, target={target}, flyid={caster}, skillid={skill}, level=1, skilltype={kind}, animatorSpeed=1, isMainPause=1, flyTime=300, "
            + $"destPosX=1, destPosY=2, mapCenter={{0, 0}}, realTargets={{{target}}}, action={action}}}");
        rig.Scene.OnSkillAction(stage);
    }

    private void EndCast(uint caster, uint target)
    {
        // The entry is removed only after this call, because TellStage reads it.
        TellStage(caster, target, eClientSkillAction.SKILLACTION_TARGETDISABLED + random.Next(Breaks));
        casts.Remove(caster);
        // The next skill may take the camera that this one has left.
        view.See(story);
    }

    private void DarkenForUsualSkill(bool isDark)
    {
        // The parameter hides the field, hence the this. The field remembers the last order, so
        // that the next draw of this case asks for the opposite.
        this.isDark = isDark;
        FightUtil.ShowNormalSkillBlack(isDark, random.Next(-1, 3), 101);
    }

    private void EndCasts()
    {
        // The keys are copied because EndCast removes entries while the loop runs. Each caster is
        // its own target here.
        foreach (var caster in casts.Keys.ToArray()) EndCast(caster, caster);
    }

    private void ChangeBuff(uint id)
    {
        if (!units.TryGetValue(id, out var unit) || unit.Role.ctrl == null) return;
        // The result is default when the unit has no buff; no real entry can equal that, since the
        // ids of units start at 257.
        var buff = buffs.FirstOrDefault(buff => buff.Unit == id);
        var isNew = buff == default || random.Next(2) == 0;
        if (isNew) buff = (id, random.Next(1, 4), mechanisms[random.Next(mechanisms.Length)]);
        // A unit has each buff number once, whatever its mechanism: if (257, 2, 115) is noted,
        // drawing (257, 2, 19) as new tells nothing. Only a change that really altered the set is
        // told, so add and delete stay paired.
        if (isNew ? !buffs.Any(other => other.Unit == id && other.Buff == buff.Buff) && buffs.Add(buff) : buffs.Remove(buff)) TellBuff(buff, isNew);
    }

    private void EndBuffs()
    {
        // TellBuff leaves the set alone, so the loop can run over it directly; it is emptied when
        // all ends are told.
        foreach (var buff in buffs) TellBuff(buff, false);
        buffs.Clear();
    }

    /// <summary>
    /// The end of a buff is the same message with layers 0 and the type delete. For mechanism 2 the
    /// closing braces leave buffMecID={2} and the end of the table.
    /// </summary>
    private void TellBuff((uint Unit, int Buff, int Mechanism) buff, bool isNew)
    {
        using var table = rig.Table(
            $"{{unitID={buff.Unit}, buffID={buff.Buff}, skillID=1, layers={(isNew ? 1 : 0)}, tp={(int)(isNew ? BuffDealType.add : BuffDealType.delete)}, noRemoveEffect=false, buffMecID={{{buff.Mechanism}}}}}");
        rig.Scene.OnUnitBuffChange(table);
    }

    /// <summary>
    /// Counts anew at each call, as CheckPicture asks repeatedly until lines and banners are both
    /// gone.
    /// </summary>
    private int ShownTexts()
    {
        var (lines, banners) = (new List<TAGroup>(), new List<SkillNameAnimation>());
        texts.Object.GetAllDown(lines);
        texts.Object.GetAllDown(banners);
        return lines.Count + banners.Count;
    }

    private void CheckPicture()
    {
        // Templates can come late.
        Store.Until(() => ShownTexts() == 0 && rig.Scene.allRoles.Values.All(static unit => unit.ctrl is not { Object.ActiveInTree: true, onlyBloodTrans: null }));
        // Both lists are sorted, so order is free but number is not: a second Blood_role_257, or
        // one whose unit has left, fails.
        string[] owners = [.. Enumerable.Range(0, bars.ChildCount).Select(i => bars.Child(i).Name)];
        var present = rig.Scene.allRoles.Where(static unit => unit.Value.ctrl?.onlyBloodTrans != null).Select(static unit => "Blood_role_" + unit.Key);
        Assert.True(owners.Order().SequenceEqual(present.Order()), $"{story}\nThere are bars for {string.Join(' ', owners)}");
        Assert.True(view.Mover == null, $"{story}\n{view.Mover} still has the camera");
        var picture = EffectUtil.cameraCtrl!.cameraEffect!;
        // Equal to default means that all three flags are false.
        Assert.True((picture.isDark, picture.isEnvSkill, picture.IsCameraDark) == default, $"{story}\nThe picture is still dark.");
        // Both clocks must be back at the original speed, as skills can slow or hasten the fight.
        Assert.True(Clock.Scale == SkillTimeAnim.Instance.origScale && CombatTime.scale == Clock.Scale, $"{story}\nThe speed is {Clock.Scale}.");
    }
}
