using System.Numerics;
using Gallery.Screens;
using zub;
using zub.battlescene;
using zub.model;
using zub.skill;

namespace Gallery.Roles;

/// <summary>Two sides of a battle with their bars, and a click for each thing that changes one.</summary>
internal static class Bars
{
    [GalleryScene("bars")]
    private static void Show()
    {
        FirstScreens.Start();
        SceneObject.Find("UIRoot/loading")!.SetActive(false);
        new SceneObject("cameras").Add<CameraManager>();
        var camera = CameraManager.MainCamera!;
        (camera.FieldOfView, camera.Near, camera.Background) = (30, 5, Shapes.Dusk);
        camera.Transform.Position = new Vector3(0, 13, -26);
        camera.Transform.LookAt(new Vector3(0, 0.2f, 0), Vector3.UnitY);
        SceneLook.Samples = 4;
        Shapes.Put<Light>("moon", default).Transform.LookAt(new Vector3(0.5f, -1.6f, 0.9f), Vector3.UnitY);
        Shapes.PutCube(Shapes.From(0x4A6EA8), new Vector3(0, -0.05f, 0), new Vector3(200, 0.1f, 200));
        CombatTime.Init();
        CombatTime.Start();
        OwnPackages.OpenGame(Begin);
    }

    private static void Begin()
    {
        var field = new BattleField { Info = new CampaignSceneInfo { tp = 1 }, Bars = SceneObject.Find("BloodRoot") };
        var cast = new Cast();
        var units = Enumerable.Range(0, 8).Select(i => Put(cast, field, i)).ToArray();
        var canvas = SceneObject.Find("UIRoot")!.Transform;
        var count = 0;
        Offer("show", unit => Change(unit, 0));
        Offer("hit", unit => Change(unit, -180));
        Offer("heal", unit => Change(unit, 250));
        Offer("shield", unit => Shield(unit, 400));
        Offer("no shield", unit => Shield(unit, 0));
        Offer("anger", unit => unit.ctrl!.ShowAnger(1));
        Offer("grey anger", unit => unit.ctrl!.AshingAngerBar(true));
        Offer("less health", unit => unit.ctrl!.ShowCacheHpMaxSlider(0.25f));
        Offer("combo", unit => unit.ctrl!.showTriggerFlag(true, 7));
        Offer("combo over", unit => unit.ctrl!.showTriggerFlag(false, 7));
        Offer("faces", unit => unit.ctrl!.showTriggerHeroIcon(units[0].unitInfo!.unitID, 7));
        Offer("hide", unit => unit.SkillHideRole(false));
        Offer("return", unit => unit.SkillHideRole(true));

        void Offer(string name, Action<Role> tell)
        {
            var button = Panel.PutImage(canvas, Panel.Frame, 15 + count % 6 * 121, 1110 + count / 6 * 54, 115, 50, ImageKind.Sliced);
            button.Object.Layer = 5;
            Panel.PutText(button.Transform, name, 0, 0, 115, 50, 20).Alignment = 4;
            button.Transform.Child(0).Object.Layer = 5;
            button.Object.Add<Button>().Clicked.Add(() =>
            {
                foreach (var unit in units) tell(unit);
            });
            count++;
        }
    }

    private static Role Put(Cast cast, BattleField field, int number)
    {
        var isFoe = number >= 4;
        var place = number % 4;
        var unit = new Role
        {
            name = "role_" + number,
            roleType = isFoe ? battleSide.ENEMY : battleSide.SELF,
            originalDir = isFoe ? -1 : 1,
            battleScene = field,
            cfg = zub.config.ConfigAsset.Instance.GetById<zub.config.HeroConfig>(place + 1),
            unitInfo = new t_BattleUnit_Client
            {
                unitID = (uint)(isFoe ? 512 + place : 1 + place), unitSide = isFoe ? 2u : 1, hero = { id = (uint)place + 1 }, modelScale = 1, isBoss = number == 7,
                hp = (ulong)(1000 - place * 260), hpMax = 1000, anger = (uint)place * 300, angerMax = 1000, shield = number is 1 or 6 ? 500u : 0,
            },
        };
        field.Roles.Add(unit.unitInfo.unitID, unit);
        unit.SetBody(cast.Put(isFoe ? 6 + place : place, default, 0).Object, false);
        var x = 1.1f + place % 2 * 1.9f;
        unit.ctrl!.StopAt(new Vector2(isFoe ? x : -x, 3.5f - place * 2.2f));
        return unit;
    }

    private static void Change(Role unit, int health)
    {
        var info = unit.unitInfo!;
        info.hp = (ulong)Math.Clamp((long)info.hp + health, 0, 1000);
        unit.ctrl!.ShowHbar(info.HealthShare, info.shield, info.AngerShare, true, false);
    }

    private static void Shield(Role unit, uint shield)
    {
        unit.unitInfo!.shield = shield;
        Change(unit, 0);
    }
}
