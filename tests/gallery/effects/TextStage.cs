/*
 * Prepares the sample game's screen for trying out floating texts. Open comes first: it starts the
 * first screens, opens the packages and passes the text player to its callback. Inside that
 * callback a scene calls PutWalker for a moving head that texts can follow, and Offer for each
 * button. Walker moves the keeper by the clock alone and keeps no state between frames.
 */
using System.Numerics;
using Gallery.Roles;
using Gallery.Screens;
using zub;
using zub.anim;
using zub.game.service.ModelRes;

namespace Gallery.Effects;

/// <summary>The interface, the packages and the tables of the sample game, and the player of its floating texts.</summary>
public static class TextStage
{
    private const int Interface = 5;

    /// <summary>Calls back when texts can be shown.</summary>
    public static void Open(Action<PopTextAnimationPlayer> ready)
    {
        FirstScreens.Start();
        SceneObject.Find("UIRoot/loading")!.SetActive(false);
        new SceneObject("cameras").Add<CameraManager>();
        OwnPackages.OpenGame(() => ready(SceneObject.Find("poptexroot")!.Add<PopTextAnimationPlayer>()));
    }

    /// <summary>A keeper who walks to and fro, and his head.</summary>
    internal static Transform PutWalker()
    {
        // Needs the camera manager that Open has added.
        var camera = CameraManager.MainCamera!;
        (camera.FieldOfView, camera.Near, camera.Background) = (24, 5, Shapes.Dusk);
        camera.Transform.Position = new Vector3(0, 8, -22);
        camera.Transform.LookAt(new Vector3(0, 0.4f, 0), Vector3.UnitY);
        SceneLook.Samples = 4;
        Shapes.Put<Light>("moon", default).Transform.LookAt(new Vector3(0.5f, -1.6f, 0.9f), Vector3.UnitY);
        Shapes.PutCube(Shapes.From(0x4A6EA8), new Vector3(0, -0.05f, 0), new Vector3(200, 0.1f, 200));
        var keeper = new Cast().Put(2, default, 90);
        keeper.Object.Add<Walker>();
        // Returns the head bone and not the keeper, so whatever follows it also moves with the
        // walk animation.
        return ModelManager.findGuadian(keeper.Transform, "Bip01 Head")!;
    }

    /// <summary>A row of buttons in the lower part of the screen.</summary>
    internal static void Offer(int number, string name, Action click)
    {
        var canvas = SceneObject.Find("UIRoot")!.Transform;
        // Four buttons to a row: number 5 has column 1 and row 1, so it stands at x = 197 and y =
        // 974.
        var button = Panel.PutImage(canvas, Panel.Frame, 15 + number % 4 * 182, 890 + number / 4 * 84, 174, 76, ImageKind.Sliced);
        var words = Panel.PutText(button.Transform, name, 6, 0, 162, 76, 26);
        (button.Object.Layer, words.Object.Layer, words.Alignment) = (Interface, Interface, 4);
        button.Object.Add<Button>().Clicked.Add(click);
    }

    /// <summary>
    /// Walks between x = -2 and x = 2, facing the way it goes.
    /// </summary>
    private sealed class Walker : Component
    {
        private const float Reach = 2, Speed = 1.2f;

        protected override void WhenStarted() => Object.Get<Animator>()!.SetBool("walk", true);

        protected override void EachFrame()
        {
            // One round is 4 * Reach = 8 units long, about 6.7 seconds at this speed. At way = 3
            // he is at x = 1 on the way out, at way = 5 again at x = 6 - 5 = 1 on the way back.
            // Both formulas give x = 2 at the turn, so he doesn't jump.
            var way = Clock.Now * Speed % (4 * Reach);
            var isReturning = way > 2 * Reach;
            Transform.Position = new Vector3(isReturning ? 3 * Reach - way : way - Reach, 0, 0);
            Transform.LocalEuler = new Vector3(0, isReturning ? 270 : 90, 0);
        }
    }
}
