/*
 * Shows the twelve figures of Cast in two scenes: Build lets a click start any animator state on
 * all of them, and Strips lays out frozen moments of every clip. Both call Light first for camera,
 * light and floor; HeadPlates uses it too, so a change there reaches that scene as well.
 */
using System.Numerics;

namespace Gallery.Roles;

/// <summary>The six keepers and the six creatures of the dark, with all that they can do.</summary>
public static class Heroes
{
    /// <summary>Every state of the animator can be started by a click.</summary>
    [GalleryScene("heroes")]
    public static void Build()
    {
        Light(new Vector3(0, 15, -30), new Vector3(0.2f, 0, -1.4f), 27);
        var cast = new Cast();
        var animators = new List<Animator>();
        // Three figures stand in a row: i = 7 is column 1 of row 2, at x 0 and z 0.4.
        for (var i = 0; i < 12; i++) animators.Add(cast.Put(i, new Vector3(i % 3 * 2.75f - 2.75f, 0, 9.6f - i / 3 * 4.6f), 180));

        var canvas = Panel.Open().Transform;
        canvas.Child(0).Object.SetActive(false);
        // The buttons come from the first figure's graph, but their names are played on all
        // twelve, so the figures must share these states.
        var states = animators[0].Graph!.Layers[0].States;
        for (var i = 0; i < states.Count; i++)
        {
            var name = states[i].Name;
            var button = Panel.PutImage(canvas, Panel.Frame, 15 + i % 6 * 121, 1110 + i / 6 * 54, 115, 50, ImageKind.Sliced);
            Panel.PutText(button.Transform, name, 0, 0, 115, 50, 20).Alignment = 4;
            button.Object.Add<Button>().Clicked.Add(() => animators.ForEach(animator => animator.Play(name)));
        }
    }

    /// <summary>Eight moments of each clip, one clip a row, played by one figure after the other.</summary>
    [GalleryScene("motions")]
    public static void Strips()
    {
        var camera = Light(new Vector3(0, 40, -80), new Vector3(0, 0, 0), 20);
        (camera.Orthographic, camera.OrthoSize) = (true, 17.5f);
        var cast = new Cast();
        var graph = cast.Motions;
        for (var row = 0; row < graph.Clips.Count; row++)
        {
            for (var column = 0; column < 8; column++)
            {
                var animator = cast.Put(row % 12, new Vector3(column * 2.3f - 8, 0, 33 - row * 3.3f), 150);
                // First throws when no state of layer 0 plays the clip.
                var state = graph.Layers[0].States.First(s => s.Clip == graph.Clips[row].Name);
                // Speed 0 holds the figure at the moment chosen by Play.
                animator.Speed = 0;
                // The last column of a loop is 7/8, because its end would repeat its start. Other
                // clips divide by 7 and so reach 1, their final pose.
                animator.Play(state.Name, 0, column / (state.Loops ? 8f : 7f));
            }
        }
    }

    internal static Camera Light(Vector3 eye, Vector3 focus, float angle)
    {
        var camera = Shapes.Put<Camera>("camera", eye);
        camera.Object.Tag = "MainCamera";
        (camera.FieldOfView, camera.Near, camera.Background) = (angle, 5, Shapes.Dusk);
        camera.Transform.LookAt(focus, Vector3.UnitY);
        SceneLook.Samples = 4;
        Shapes.Put<Light>("moon", default).Transform.LookAt(new Vector3(0.5f, -1.6f, 0.9f), Vector3.UnitY);
        Shapes.PutCube(Shapes.From(0x4A6EA8), new Vector3(0, -0.05f, 0), new Vector3(200, 0.1f, 200));
        return camera;
    }
}
