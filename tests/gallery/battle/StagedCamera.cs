/*
 * Sits on the battle camera and shows three effects, each started by a button: a staged glide, a
 * blur and a view that follows the units. Show enters the stage of CameraMoves, which sets the
 * fight camera, and adds this component to it. WhenCreated remembers the resting pose, and Widen
 * returns to it before a glide or a framing begins. The frame methods then drive the blur and the
 * framing, while the glide is handed to a camera rig.
 */
using System.Numerics;
using zub;
using zub.BattleScene;
using zub.view;

namespace Gallery.Battle;

/// <summary>What else the camera of a battle can do: a move of stages, a blur that swells, and a view that keeps units in the picture.</summary>
internal sealed class StagedCamera : Component
{
    private const uint Keeper = 257, Foe = 513;

    private readonly CMBlurInfo blur = new();
    private readonly RenderTexture copy = new(Catalogue.Width, Catalogue.Height);
    /// <summary>
    /// Stays null until WhenCreated, which needs a camera on the same object.
    /// </summary>
    private CMLookTargetInfo look = null!;
    private (Vector3 Place, Vector3 Turn) home;

    /// <summary>Each click shows one of them.</summary>
    [GalleryScene("camera-stages")]
    private static void Show()
    {
        CameraMoves.Enter();
        var stage = CameraManager.FightCamera!.Object.Add<StagedCamera>();
        var canvas = Panel.Open().Transform;
        canvas.Child(0).Object.SetActive(false);
        (string Name, Action Act)[] offers = [("glide", stage.Glide), ("blur", () => stage.blur.Play(1)), ("frame", stage.Frame)];
        foreach (var (i, offer) in offers.Index())
        {
            var button = Panel.PutImage(canvas, Panel.Frame, 15 + i * 243, 1230, 234, 64, ImageKind.Sliced);
            Panel.PutText(button.Transform, offer.Name, 0, 0, 234, 64, 24).Alignment = 4;
            button.Object.Add<Button>().Clicked.Add(offer.Act);
        }
    }

    protected override void WhenCreated()
    {
        home = (Transform.Position, Transform.Euler);
        look = new CMLookTargetInfo(Object.Get<Camera>()!) { OriginPos = home.Place, OriginSize = 7.2f };
    }

    protected override void EachFrame()
    {
        // The blur comes before the early return, so it also runs while no framing is active.
        blur.Update();
        if (!look.IsRunning) return;
        // Refilled each frame, because units move and their positions would otherwise be out of
        // date.
        look.list.Clear();
        foreach (var unit in FightUtil.curScene!.allRoles.Values) look.list.Add(unit.Position);
        look.UpdateCameraPos();
    }

    protected override void EachLateFrame() => look.LateUpdate();

    protected override void AfterRender()
    {
        if (!blur.IsRunning || blur.material is not { } radial) return;
        // The picture is set aside first, so that the blur can read from the copy while it draws.
        Draw.CopyTarget(copy);
        Draw.Copy(copy, null, radial);
    }

    /// <summary>To the keeper, across to the foe, nearer, and home.</summary>
    private void Glide()
    {
        // The fields on which the stages agree, put into each of them below to keep the text
        // short.
        const string rest = "\"bs\":null,\"bd\":null,\"pc\":null,\"zc\":null,\"fc\":null,\"fp\":1,\"fy\":null,\"f\":null";
        var data = new SkillCameraAnimData();
        data.FromString($$"""
            {"a":{"t":0.0,"d":0.4,"sc":0.7,"z":null,{{rest}}}, "t":{"t":0.9,"d":0.35,"sc":0.9,"z":null,{{rest}}},
             "b":{"t":2.0,"d":0.5,"sc":null,"z":null,{{rest}}}, "z":{"t":0.0,"d":0.5,"sc":null,"z":0.35,{{rest}}}, "s":null}
            """);
        // Ends any framing and puts the camera back home, so that the rig reads the resting
        // direction in the next steps.
        Widen(false);
        var rig = Object.GetOrAddComponent<CameraCtrl>();
        // The distance from the camera to the world's zero point. The rig gets a point that far
        // ahead: from (0, 3, -4) it lies 5 units along the view.
        var away = home.Place.Length();
        rig.SetPos(home.Turn, home.Place + Transform.Forward * away, away, false, 0, 0, -1);
        var (battle, move) = (FightUtil.curScene!, new SkillCameraAnim());
        rig.SetCustomAnim(move);
        move.Start(Clock.Now, data, battle.GetRoleById(Keeper)!.body, battle.GetRoleById(Foe)!.body, default, 1);
    }

    /// <summary>The foe runs ahead and comes back, and stays in the picture.</summary>
    private void Frame()
    {
        Widen(true);
        var runner = FightUtil.curScene!.GetRoleById(Foe + 2)!;
        // Clicks send the foe to and fro: from 3.5 it runs to 5.5, and from there, being past 5,
        // back to 3.5. Clicked on the way out before 5, it keeps heading for 5.5.
        runner.WalkToPos(runner.Position.X > 5 ? 3.5f : 5.5f, 0.9f, 0.6f);
    }

    /// <summary>
    /// Framing and the orthographic view go on and off together. The size and the resting pose are
    /// restored in both cases, so each effect starts from the same picture.
    /// </summary>
    private void Widen(bool isFramed)
    {
        (look.IsRunning, look.Camera.Orthographic, look.Camera.OrthoSize) = (isFramed, isFramed, look.OriginSize);
        (Transform.Position, Transform.Euler) = home;
    }
}
