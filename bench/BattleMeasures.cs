using System.Globalization;
using Engine;
using Gallery;
using Gallery.Effects;
using Gallery.Screens;
using SQLiteWrapper;
using zub;
using zub.battlescene;
using zub.config;
using zub.game.service.effect;
using zub.model;
using zub.skill;
using zub.util;

namespace Bench;

/// <summary>
/// A full battle of the sample game: twelve heroes with their bars, all blessed, every second one burning, and links between some
/// of them. It is drawn without a graphics card, on its own map.
/// </summary>
internal static class BattleMeasures
{
    private const int Units = 12, Systems = 30, Lines = 10;
    private const int SteadyFrames = 600;

    [Suite("battle")]
    private static void FullBattle()
    {
        var plainScreen = FrameCost.OfPlainScreen();
        Enter();
        var scene = new SceneObject("mainScene").Add<PVEScene>();
        scene.StartScene(new CampaignSceneInfo { tp = 1, sceneId = 1 }, null, null);
        // What the program itself needs is there once a battle has been shown.
        LoadUnits(scene, 7, 8);
        scene.DestroyAllRoles();
        Measure.AtMost("battle.longest-step-of-loading-through-frame", LoadUnits(scene, 1, 2, 3, 4, 5, 6, 101, 102, 103, 104, 105, 106) * 30, 1);

        Adorn(scene);
        FrameCost.WarmUp();
        Measure.AtLeast("battle.bars", All<CanvasGroup>().Count(static group => group.Object.Name.StartsWith("Blood_role_", StringComparison.Ordinal)), Units);
        Measure.AtLeast("battle.particle-systems", All<ParticleSystem>().Count(), Systems);
        Measure.AtLeast("battle.lines", All<LineRenderer>().Count(), Lines);
        Measure.AtMost("battle.draw-calls-through-passes", DrawCalls() / Passes(), 1);
        Measure.AtMost("battle.steady-frame-through-plain-screen", FrameCost.Now() / plainScreen, 6);

        WaitForCollection();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Runner.Ticks(SteadyFrames);
        Measure.AtMost("battle.steady-bytes", GC.GetAllocatedBytesForCurrentThread() - before, 0);
        Runner.Close();
    }

    /// <summary>The map of the first battles, with the interface over it.</summary>
    private static void Enter()
    {
        Runner.Open(RunMode.Window, 750, 1334, "");
        FirstScreens.Start();
        SceneObject.Find("UIRoot/loading")!.SetActive(false);
        new SceneObject("cameras").Add<CameraManager>();
        var isThere = false;
        OwnPackages.OpenGame(() => AssetBundleHelper.LoadScene("fight_lantern", true, _ => isThere = true));
        while (!isThere) Runner.Tick();
        // Links that stay.
        ConfigAsset.Instance.Dispose();
        var tables = new SQLiteBase(Folders.Data + "/tables.db", false);
        tables.ExecuteNonQuery("update EffectConfig set lifetime = 0 where id = 104");
        tables.CloseDatabase();
        ConfigAsset.Instance.Open(Folders.Data + "/tables.db");
        var eye = SceneObject.Find("CameraRoot/Camera")!;
        CameraManager.Instance.Show(eye.Get<Camera>()!);
        eye.SetActive(true);
        CombatTime.Init();
        CombatTime.Start();
        new SceneObject("clock").Add<EffectStage.Battle>();
    }

    /// <summary>The main thread's longest step, in seconds, until all units stand on the field.</summary>
    private static double LoadUnits(PVEScene scene, params IEnumerable<uint> heroes)
    {
        scene.ShowUnit([.. heroes.Select(Unit)], "");
        var longest = 0d;
        for (var left = 30; left > 0;)
        {
            var before = ThreadTime();
            Runner.Tick();
            longest = Math.Max(longest, ThreadTime() - before);
            if (scene.allRoles.Values.All(role => role.body != null)) left--;
        }
        return longest;
    }

    private static t_BattleUnit_Client Unit(uint hero, int number)
    {
        var (isFoe, place) = (number >= Units / 2, number % (Units / 2));
        var x = 1.1f + place % 2 * 1.9f;
        return new t_BattleUnit_Client
        {
            unitID = (uint)(isFoe ? 513 + place : 257 + place), unitSide = isFoe ? 2u : 1, hero = new t_Hero_Client { id = hero, level = 1, weaponName = isFoe ? "" : "rod" },
            pos = new t_Pos((isFoe ? x : -x) * 1000, (3 - place * 1.2f) * 1000), modelScale = 1, hp = 250, hpMax = 1000, anger = 300, angerMax = 1000,
        };
    }

    private static void Adorn(PVEScene scene)
    {
        var roles = scene.allRoles.Values.ToArray();
        for (var i = 0; i < roles.Length; i++)
        {
            var role = roles[i];
            role.ctrl!.ShowHbar(0.25f, 0, 0.3f, true, false);
            foreach (var effect in i % 2 == 0 ? (string[])["110", "113"] : ["113"])
            {
                EffectManager.GetInst().CreateEffect(
                    effect, role.GetBone("DiMian"), default, default, 1, (int)role.unitInfo!.unitID, 0, 0, 0, null, BattleLayers.Units, true, null, eEffectRenderLayer.Skill);
            }
        }
        var link = ConfigAsset.Instance.GetById<EffectConfig>("104")!;
        for (var i = 0; i < Lines / 2; i++)
        {
            scene.m_skillStageHandler.EffectBehave!.Wire(roles[i], roles[i], roles[^(i + 1)], default, link, 0, 0.2f, BattleLayers.Units, null, 0);
        }
    }

    /// <summary>Draw calls of the scene alone, without the interface over it.</summary>
    private static double DrawCalls()
    {
        CameraManager.UICamera!.Enabled = false;
        Runner.Tick();
        CameraManager.UICamera.Enabled = true;
        return Draw.Stats.DrawCalls;
    }

    /// <summary>How often the shaders of all that the camera sees want to draw.</summary>
    private static double Passes()
    {
        var eye = CameraManager.MainCamera!;
        var view = new ViewBox(eye.View, eye.View * eye.Projection);
        return All<Renderer>().Where(one => (eye.CullingMask & (1 << one.Object.Layer)) != 0 && view.Sees(one.Bounds))
            .Sum(static one => one.SharedAll.Sum(static material => material.Shader.Passes.Count(material.Shader.Draws)));
    }

    private static IEnumerable<T> All<T>() where T : Component =>
        Scenes.Open.SelectMany(static scene => scene.Roots).Concat(Scenes.Kept).SelectMany(static root => root.GetAllDown<T>())
            .Where(static one => one.IsActive());

    /// <summary>
    /// The game collects garbage every half a minute. That closes the thread's buffer, whose rest counts as taken, and
    /// would spoil the measure of a window in which it happens.
    /// </summary>
    private static void WaitForCollection()
    {
        for (var collections = GC.CollectionCount(GC.MaxGeneration); GC.CollectionCount(GC.MaxGeneration) == collections;) Runner.Tick();
        Runner.Ticks(30);
    }

    /// <summary>Seconds that the processor has spent on this thread: other programs on the machine don't count.</summary>
    private static double ThreadTime() =>
        long.Parse(File.ReadAllText("/proc/thread-self/schedstat").Split(' ')[0], CultureInfo.InvariantCulture) / 1e9;
}
