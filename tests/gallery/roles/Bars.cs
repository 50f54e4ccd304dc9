/*
 * Sets up a battle of eight units, four a side, and a grid of buttons that act on all eight at
 * once. Show and Looks each hand Stage a function that lists buttons. Stage prepares camera,
 * light, floor and combat clock, and passes the function to Begin in the callback of OpenGame.
 * Begin creates the units and then calls the function with its own button maker. Change and Shield
 * write to a unit's data before redrawing its bars, while Buff goes through the unit's
 * buffManager.
 */
using System.Numerics;
using Gallery.Effects;
using Gallery.Screens;
using zub;
using zub.battlescene;
using zub.config;
using zub.model;
using zub.skill;

namespace Gallery.Roles;

/// <summary>Two sides of a battle, to whom a click on each button happens at once.</summary>
internal static class Bars
{
    /// <summary>
    /// The place in this array plus one is the buff's id in BuffConfig, so "burn" is 3. Reordering
    /// the names would put them on the wrong buffs.
    /// </summary>
    private static readonly string[] buffs = ["stun", "freeze", "burn", "shield", "change"];

    [GalleryScene("bars")]
    private static void Show() => Stage(offer =>
    {
        // A change of 0 leaves the health alone and only redraws the bars.
        offer("show", unit => Change(unit, 0));
        offer("hit", unit => Change(unit, -180));
        offer("heal", unit => Change(unit, 250));
        offer("shield", unit => Shield(unit, 400));
        offer("no shield", unit => Shield(unit, 0));
        offer("anger", unit => unit.ctrl!.ShowAnger(1));
        offer("grey anger", unit => unit.ctrl!.AshingAngerBar(true));
        offer("lost health", unit => unit.ctrl!.ShowCacheHpMaxSlider(0.25f));
        offer("combo", unit => unit.ctrl!.showTriggerFlag(true, 7));
        offer("combo over", unit => unit.ctrl!.showTriggerFlag(false, 7));
        offer("faces", unit => unit.ctrl!.showTriggerHeroIcon(1, 7));
        offer("three buffs", unit =>
        {
            for (var id = 1; id <= 3; id++) Buff(unit, id, BuffDealType.add);
        });
        offer("no buffs", unit =>
        {
            for (var id = 1; id <= 3; id++) Buff(unit, id, BuffDealType.delete);
        });
        offer("hide", unit => unit.SkillHideRole(false));
        offer("return", unit => unit.SkillHideRole(true));
    });

    /// <summary>What buffs and skills do to the surface of a unit.</summary>
    [GalleryScene("unit-looks")]
    private static void Looks() => Stage(offer =>
    {
        offer("fade out", unit => unit.SetRoleAlpha(false, 0.5f));
        offer("fade in", unit => unit.SetRoleAlpha(true, 0.5f));
        offer("dark", unit => unit.SetRoleGray(true, 0.5f));
        offer("bright", unit => unit.SetRoleGray(false, 0.5f));
        offer("ice", unit => unit.UpdateMatrialForPetrifaction(true));
        offer("no ice", unit => unit.UpdateMatrialForPetrifaction(false));
        offer("glow", unit => unit.UpdateMatrialForInvincibilityBuff(true));
        offer("no glow", unit => unit.UpdateMatrialForInvincibilityBuff(false));
        offer("hit", unit => unit.ctrl!.ShowHit("", default, 0));
        offer("flash", unit => unit.ctrl!.NeedRender().PlayHurt(1));
        offer("burn away", unit => unit.ctrl!.StartBurnEffect(1.5f));
        offer("revive", unit => unit.ctrl!.EndBurnEffect());
        for (var i = 0; i < buffs.Length; i++)
        {
            // The copy is needed because the lambdas run on a later click. They would share the
            // loop's i, which is 5 by then.
            var id = i + 1;
            offer(buffs[i] + " +", unit => Buff(unit, id, BuffDealType.add));
            offer(buffs[i] + " -", unit => Buff(unit, id, BuffDealType.delete));
        }
    });

    /// <summary>
    /// The parameter is a function that receives another: fill is called once with offer, and calls
    /// offer for each button it wants.
    /// </summary>
    private static void Stage(Action<Action<string, Action<Role>>> fill)
    {
        FirstScreens.Start();
        SceneObject.Find("UIRoot/loading")!.SetActive(false);
        new SceneObject("cameras").Add<CameraManager>();
        var camera = CameraManager.MainCamera!;
        camera.Object.Add<CameraEffect>();
        (camera.FieldOfView, camera.Near, camera.Background) = (30, 5, Shapes.Dusk);
        camera.Transform.Position = new Vector3(0, 13, -26);
        camera.Transform.LookAt(new Vector3(0, 0.2f, 0), Vector3.UnitY);
        SceneLook.Samples = 4;
        Shapes.Put<Light>("moon", default).Transform.LookAt(new Vector3(0.5f, -1.6f, 0.9f), Vector3.UnitY);
        Shapes.PutCube(Shapes.From(0x4A6EA8), new Vector3(0, -0.05f, 0), new Vector3(200, 0.1f, 200));
        CombatTime.Init();
        CombatTime.Start();
        new SceneObject("clock").Add<CombatTimeRunner>().Object.Add<EffectStage.Battle>();
        OwnPackages.OpenGame(() => Begin(fill));
    }

    private static void Begin(Action<Action<string, Action<Role>>> fill)
    {
        var field = new BattleField { Info = new CampaignSceneInfo { tp = 1 }, Bars = SceneObject.Find("BloodRoot"), Root = new SceneObject("field").Transform };
        var cast = new Cast();
        // ToArray creates the units here, once. A lazy sequence would run Put again at each
        // enumeration and add the same ids to the field twice.
        var units = Enumerable.Range(0, 8).Select(i => Put(cast, field, i)).ToArray();
        var canvas = SceneObject.Find("UIRoot")!.Transform;
        var count = 0;
        fill((name, tell) =>
        {
            // Six buttons fill a row. The eighth, with count 7, goes to column 1 of row 1, at x
            // 136 and y 1110.
            var button = Panel.PutImage(canvas, Panel.Frame, 15 + count % 6 * 121, 1056 + count / 6 * 54, 115, 50, ImageKind.Sliced);
            var words = Panel.PutText(button.Transform, name, 0, 0, 115, 50, 20);
            (button.Object.Layer, words.Object.Layer, words.Alignment) = (5, 5, 4);
            button.Object.Add<Button>().Clicked.Add(() => Array.ForEach(units, unit => tell(unit)));
            count++;
        });
    }

    /// <summary>
    /// Numbers 0 to 3 are the own side and 4 to 7 the foes, with place counting 0 to 3 within a
    /// side. Number 6 is foe place 2: id 514, config 103, figure 8, health 480, anger 600 and a
    /// shield of 500. Unit ids run from 1 to 4 and from 512 to 515, so the sides never share a key
    /// in Roles.
    /// </summary>
    private static Role Put(Cast cast, BattleField field, int number)
    {
        var (isFoe, place) = (number >= 4, number % 4);
        var unit = new Role
        {
            name = "role_" + number,
            roleType = isFoe ? battleSide.ENEMY : battleSide.SELF,
            originalDir = isFoe ? -1 : 1,
            battleScene = field,
            cfg = ConfigAsset.Instance.GetById<HeroConfig>(isFoe ? 101 + place : 1 + place),
            unitInfo = new t_BattleUnit_Client
            {
                unitID = (uint)(isFoe ? 512 + place : 1 + place), unitSide = isFoe ? 2u : 1, hero = { id = (uint)place + 1 }, modelScale = 1, isBoss = number == 7,
                hp = (ulong)(1000 - place * 260), hpMax = 1000, anger = (uint)place * 300, angerMax = 1000, shield = number is 1 or 6 ? 500u : 0,
            },
        };
        field.Roles.Add(unit.unitInfo.unitID, unit);
        unit.SetBody(cast.Put(isFoe ? 6 + place : place, default, 0).Object, false);
        // Cast hangs weapons only on figures below 6, so the hand may be empty. The pattern also
        // covers a missing bone, and Child(0) is read only when there is a child.
        if (unit.GetBone("H_weapon01") is { ChildCount: > 0 } hand) unit.SetWeapon(hand.Child(0).Object);
        // Odd places stand 1.9 further out than even ones, and the sides mirror each other: place
        // 1 is at 3.0 for a foe and at -3.0 for the own side.
        var x = 1.1f + place % 2 * 1.9f;
        unit.ctrl!.StopAt(new Vector2(isFoe ? x : -x, 3.5f - place * 2.2f));
        return unit;
    }

    private static void Change(Role unit, int health)
    {
        var info = unit.unitInfo!;
        // The sum is made in long because health is unsigned and a hit may go below zero: 40 - 180
        // gives -140, which is clamped to 0. The upper bound repeats the hpMax given in Put.
        info.hp = (ulong)Math.Clamp((long)info.hp + health, 0, 1000);
        unit.ctrl!.ShowHbar(info.HealthShare, info.shield, info.AngerShare, true, false);
    }

    private static void Shield(Role unit, uint shield)
    {
        unit.unitInfo!.shield = shield;
        Change(unit, 0);
    }

    private static void Buff(Role unit, int id, BuffDealType what)
    {
        // The id must have a row in BuffConfig. A row without an entry under key 1 yields an empty
        // list of mechanisms.
        var mechanism = ConfigAsset.Instance.GetById<BuffConfig>(id)!.mecDict.GetValueOrDefault(1) ?? [];
        var buff = new BuffData { m_nBuffID = id, layers = what == BuffDealType.add ? 1 : 0, m_listMecIds = [.. mechanism] };
        unit.buffManager.ChangeBuff(buff, what, unit.roleLay);
    }
}
