/*
 * Stages a duel in which buttons fire different kinds of shot from one figure at another, or drop
 * loot from the target. Show starts the loading and ticks the Runner until the fight scene is
 * there; then Begin starts the battle, places both figures and adds the buttons. Shoots plays the
 * cast, the shot and the hit as one timed sequence, using the Swing and Flight constants.
 * Meanwhile Pump advances the combat clock and the effects every frame.
 */
using System.Numerics;
using Gallery.Screens;
using zub;
using zub.battlescene;
using zub.config;
using zub.game.service.effect;
using zub.model;
using zub.skill;
using zub.skill.SkillAnimaShow;

namespace Gallery.Roles;

/// <summary>A keeper shoots at a creature of the dark in each way that battles know, and the creature leaves what it has.</summary>
internal static class Flights
{
    private const uint Me = 257, Foe = 513;

    /// <summary>Seconds from the beginning of a cast to the shot, and from there to the foe.</summary>
    private const float Swing = 0.34f, Flight = 0.5f;

    [GalleryScene("flights")]
    private static void Show()
    {
        FirstScreens.Start();
        SceneObject.Find("UIRoot/loading")!.SetActive(false);
        new SceneObject("cameras").Add<CameraManager>();
        var isThere = false;
        OwnPackages.OpenGame(() => SkillAnimDataRepo.LoadAllAnims(() => AssetBundleHelper.LoadScene("fight_lantern", true, _ => isThere = true)));
        // The loading ends in a callback that sets isThere, and the ticks here drive the Runner
        // while this method holds the thread. Begin needs objects of the loaded scene, such as its
        // camera, so it must wait.
        while (!isThere)
        {
            Runner.Tick();
            Thread.Sleep(1);
        }
        Begin();
    }

    private static void Begin()
    {
        var eye = SceneObject.Find("CameraRoot/Camera")!;
        CameraManager.Instance.Show(eye.Get<Camera>()!);
        eye.SetActive(true);
        CombatTime.Init();
        CombatTime.Start();
        var battle = new SceneObject("battle");
        battle.Add<Pump>();
        var scene = battle.Add<PVEScene>();
        scene.StartScene(new CampaignSceneInfo { tp = 1, sceneId = 1 }, null, null);
        var cast = new Cast();
        var (me, foe) = (Put(scene.Field, cast.Put(0, default, 0), Me, -1.7f), Put(scene.Field, cast.Put(8, default, 0), Foe, 1.7f));
        var flights = scene.m_skillStageHandler.EffectBehave!;
        var canvas = SceneObject.Find("UIRoot")!.Transform;
        var count = 0;

        Shoots("bullet", () => Bullet(0));
        Shoots("thrown bullet", () => Bullet(Names.Hash("arc")));
        // The same duration is passed twice, as 500 in thousandths and as 0.5 in seconds.
        Shoots("flight", () => flights.Fly(me, me, foe, foe.Position, Flight * 1000, Row("103"), 0, Flight, false, 13, new SkillShowConfig()));
        // A link is given half the flight time, so its hit is timed apart: 0.25 + 0.07 is 0.32
        // seconds after the shot, or 0.66 after the click.
        Shoots("link", () => flights.Wire(me, me, foe, foe.Position, Row("104"), 0, Flight / 2, 13, null, 0), Flight / 2 + 0.07f);
        Shoots("laser", Laser, Flight / 2 + 0.07f);
        // Offer returns the button's object, and Loot passes it on with the pieces it creates. It
        // must be assigned before Loot is used.
        var counter = Offer("gather", scene.StartGoldFly);
        Offer("loot", Loot);
        Offer("chest", () => scene.OnCreateBaoXiang(Foe));
        Offer("bag", () => scene.OnCreateQianDai(Foe));

        Laser();
        Loot();

        void Laser() => flights.Laser(me, me, foe, foe.Position, Row("105"), 0, Flight / 2, 13, null);

        void Loot()
        {
            foreach (var piece in (string[])["gold_skin", "gold_skin", "gold_skin", "exp_skin", "exp_skin"]) scene.OnCreateGoldAndExp(Foe, counter, piece);
        }

        void Bullet(int way) => scene.OnStartBullet(way, Me, Me, Foe, 100201, 1, 0, Flight, default, 0);

        // The cast starts at the click, the shot follows after Swing and the hit after Swing plus
        // seconds. With the default that is 0.34 and 0.84. Both delays count from the click, and
        // the hit is shown by this timer, not by the shot's arrival.
        void Shoots(string name, Action shoot, float seconds = Flight) => Offer(name, () =>
        {
            me.ctrl!.ReleaseSkill(5, 0);
            me.ctrl.Later(shoot, Swing);
            me.ctrl.Later(() =>
            {
                foe.ctrl!.ShowHit("", default, 0);
                foe.PlayAnimation(eRoleAnimaState.HURT);
                EffectManager.GetInst().CreateEffect("101", foe.GetBone("chest"), default, default, 1, 0, 0, 0, 0, null, 13, true, null, eEffectRenderLayer.HitSkill);
            }, Swing + seconds);
        });

        SceneObject Offer(string name, Action tell)
        {
            // Five buttons fill a row: count 6 gives column 1 of row 1, at x 160 and y 1202.
            var button = Panel.PutImage(canvas, Panel.Frame, 15 + count % 5 * 145, 1130 + count / 5 * 72, 138, 64, ImageKind.Sliced);
            Panel.PutText(button.Transform, name, 0, 0, 138, 64, 20).Alignment = 4;
            // The text must already be the button's child here, as Child(0) is what finds it.
            button.Object.Layer = button.Transform.Child(0).Object.Layer = 5;
            button.Object.Add<Button>().Clicked.Add(tell);
            count++;
            return button.Object;
        }
    }

    private static EffectConfig Row(string id) => ConfigAsset.Instance.GetById<EffectConfig>(id)!;

    private static Role Put(BattleField field, Animator figure, uint id, float x)
    {
        // The id alone decides the side, the direction and the role type, so any id other than Foe
        // makes a unit of the own side.
        var isFoe = id == Foe;
        var unit = new Role
        {
            name = "role_" + id,
            roleType = isFoe ? battleSide.ENEMY : battleSide.SELF,
            originalDir = isFoe ? -1 : 1,
            battleScene = field,
            unitInfo = new t_BattleUnit_Client { unitID = id, unitSide = isFoe ? 2u : 1, modelScale = 1, hp = 1000, hpMax = 1000 },
        };
        field.Roles.Add(id, unit);
        unit.SetBody(figure.Object, false);
        unit.ctrl!.StopAt(new Vector2(x, 0));
        return unit;
    }

    /// <summary>Pushes the clock as the scripts of a battle do.</summary>
    private sealed class Pump : Component
    {
        protected override void EachFrame()
        {
            // The time moves first, so that the effects are updated against the new logicTime.
            CombatTime.SetTime(CombatTime.logicTime + Clock.Step, 0, 0);
            EffectManager.GetInst().Update();
        }
    }
}
