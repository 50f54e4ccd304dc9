/*
 * Plays camera animations of skills on a battle stage with three keepers and three foes. Enter
 * loads the stage, places the units and returns a delegate that plays one move; it keeps the
 * battle, the scripts and the package of shots for later calls. Show ties that delegate to
 * buttons, while Strips plays the keeper's moves one after another, collects pictures and lays
 * them out as a sheet. StagedCamera uses the same stage through Enter.
 */
using System.Numerics;
using Gallery.Effects;
using Gallery.Roles;
using zub;
using zub.battlescene;
using zub.model;
using zub.skill;
using zub.ui.view;

namespace Gallery.Battle;

/// <summary>The camera moves of special skills on the stage of the battles: a keeper strikes three creatures, or they strike back.</summary>
public static class CameraMoves
{
    /// <summary>
    /// First ids of the two sides. The others follow on, 258 and 259, 514 and 515, and an id below
    /// Foe counts as the keeper's side.
    /// </summary>
    private const uint Keeper = 257, Foe = 513;

    /// <summary>When the blows of the skill fall, in seconds.</summary>
    private static readonly float[] blows = [1, 2, 2.4f];

    private static readonly (string Name, int Id, uint Caster)[] moves =
    [
        ("hammer", 1, Keeper), ("lanterns", 2, Keeper), ("drum", 3, Keeper), ("net", 4, Keeper), ("stars", 5, Keeper), ("storm", 6, Keeper), ("darkness", 7, Foe),
    ];

    /// <summary>Each move is played by a click.</summary>
    [GalleryScene("camera-moves")]
    private static void Show()
    {
        var play = Enter();
        var canvas = Panel.Open().Transform;
        // The first child is the full-size background that Panel.Open adds; left on, it would
        // cover the stage.
        canvas.Child(0).Object.SetActive(false);
        for (var i = 0; i < moves.Length; i++)
        {
            // A copy for each round: the click handler runs after the loop, when i has already
            // reached the end.
            var move = moves[i];
            // Four buttons to a row: the sixth, i = 5, stands in column 1 of row 1, at x 197 and y
            // 1232.
            var button = Panel.PutImage(canvas, Panel.Frame, 15 + i % 4 * 182, 1160 + i / 4 * 72, 174, 64, ImageKind.Sliced);
            Panel.PutText(button.Transform, move.Name, 0, 0, 174, 64, 24).Alignment = 4;
            button.Object.Add<Button>().Clicked.Add(() => play(move.Id, move.Caster));
        }
    }

    /// <summary>Ten moments of each move of the keeper, with the resting picture before and after it.</summary>
    [GalleryScene("camera-moves-strips")]
    private static void Strips()
    {
        // Ten pictures 11 frames apart cover 110 frames, and 20 more follow before the next move.
        const int columns = 10, step = 11;
        var play = Enter();
        Pass(10);
        var pictures = new List<Texture>();
        foreach (var (_, id, caster) in moves)
        {
            if (caster != Keeper) continue;
            for (var i = 0; i < columns; i++)
            {
                // The picture is taken before the move starts, so the first in each row shows the
                // camera at rest.
                pictures.Add(Runner.Picture());
                if (i == 0) play(id, caster);
                Pass(step);
            }
            Pass(20);
        }
        // The list is copied first, because destroying roots changes what is being walked through.
        // The pictures already taken are kept and shown on a fresh canvas.
        foreach (var root in Scenes.Open.SelectMany(static scene => scene.Roots).ToArray()) Life.DestroyNow(root);
        var canvas = Panel.Open().Transform;
        for (var i = 0; i < pictures.Count; i++)
        {
            // Each move fills one row: picture 23 stands in column 3 of row 2, at x 226.5 and y
            // 312.
            Panel.Put<RawImage>(canvas, 3 + i % columns * 74.5f, 12 + i / columns * 150, 73, 130).Texture = pictures[i];
        }

        // Only the last of these frames is drawn.
        static void Pass(int frames)
        {
            Runner.Minimise(true);
            Runner.Ticks(frames - 1);
            Runner.Minimise(false);
            Runner.Tick();
        }
    }

    /// <summary>Opens the stage with its units and gives what plays a move on it.</summary>
    public static Action<int, uint> Enter()
    {
        EffectStage.Open();
        (InitConfig.TimeScaleLua, InitConfig.CameraAnimationLevel) = (1, 10);
        GameContent.Open("res/scene/fight_lantern");
        // The loading moves on with the frames, so they must be run until it is done; the units
        // are placed only after that.
        var loading = Scenes.LoadAsync("fight_lantern", additive: true);
        while (!loading.Done) Runner.Tick();
        SceneLook.Samples = 4;

        var battle = new SceneObject("battle").Add<PVEScene>();
        battle.StartScene(new CampaignSceneInfo { tp = 1, sceneId = 1 }, null, null);
        CameraManager.FightCamera = SceneObject.FindFirst<Camera>();
        var cast = new Cast();
        Put(Keeper, 0, new Vector3(-1.5f, 0, 1.7f));
        Put(Keeper + 1, 2, new Vector3(-1.7f, 0, -1.7f));
        Put(Keeper + 2, 4, new Vector3(-3.5f, 0, 0.9f));
        Put(Foe, 8, new Vector3(1.5f, 0, 1.7f));
        Put(Foe + 1, 6, new Vector3(1.7f, 0, -1.7f));
        Put(Foe + 2, 10, new Vector3(3.5f, 0, 0.9f));

        var scripts = new LuaState(new LuaReader());
        var shots = GameContent.Open("main/data/battlecamera")!;
        return (id, caster) =>
        {
            // The first id of the other side; its three units are the targets.
            var foes = caster == Keeper ? Foe : Keeper;
            // For move 1 of the keeper the script returns unitid 257, skillid 1, target 513 and
            // realTargets 513, 514 and 515.
            using var table = (LuaTable)scripts.DoString($"return {{unitid={caster}, skillid={id}, target={foes}, realTargets={{{foes}, {foes + 1}, {foes + 2}}}, timelineId=0}}")[0]!;
            using var stage = new SkillActionData();
            stage.Reset(table);
            var manager = CameraAnimationManager.Instance;
            manager.Play(((SceneObject)shots.Load("camera_" + id, typeof(SceneObject))!).Get<CameraAnimation>()!, stage);
            var striker = battle.GetRoleById(caster)!.ctrl!;
            striker.ReleaseSkill(4, 0);
            foreach (var blow in blows)
            {
                // Each blow waits on the striker for its time in seconds, then reports the hit to
                // the camera and makes all three targets flinch.
                striker.Later(() =>
                {
                    manager.OnHurt(id, caster);
                    for (var i = 0u; i < 3; i++) battle.GetRoleById(foes + i)!.PlayAnimation(eRoleAnimaState.HURT);
                }, blow);
            }
        };

        void Put(uint id, int figure, Vector3 place)
        {
            var side = id < Foe ? battleSide.SELF : battleSide.ENEMY;
            var unit = new Role
            {
                name = "role_" + id, roleType = side, originalDir = side == battleSide.SELF ? 1 : -1, battleScene = battle.Field, isInAllRoles = true,
                unitInfo = new t_BattleUnit_Client { unitID = id, unitSide = (uint)side + 1, modelScale = 1, hp = 1000, hpMax = 1000 },
            };
            // The body comes first, as the next line already needs the unit's ctrl.
            unit.SetBody(cast.Put(figure, default, 0).Object, false);
            // The ground is flat here: X and Z become the two coordinates, and Y is dropped.
            unit.ctrl!.StopAt(new Vector2(place.X, place.Z));
            battle.allRoles[id] = unit;
        }
    }
}
