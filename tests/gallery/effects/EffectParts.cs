/*
 * Shows seven small components in rows, with words on the panel to the left and the moving thing
 * in the world to the right. Row writes the words and moves the shared row counter on, and what
 * follows it, be it Disc, HeightOf or Press, places itself by that counter. So each block has to
 * begin with Row. Where a row can be pressed, Press lays an unseen button over its whole width.
 */
using System.Numerics;
using zub;
using zub.util;
using zub.view;

namespace Gallery.Effects;

/// <summary>The small parts that effects and scenery are put together from, each at its work.</summary>
internal static class EffectParts
{
    private const float Left = -0.1f, RowHeight = 2.1f;

    /// <summary>
    /// Rows begun so far, so it is already one past the index of the row being filled; hence the
    /// row - 1 further down.
    /// </summary>
    private static int row;

    [GalleryScene("effect-parts")]
    private static void Show()
    {
        // The field is static and outlives the scene, so a second visit would otherwise start
        // below the last row.
        row = 0;
        var camera = Shapes.Put<Camera>("camera", new Vector3(0, 0, -10));
        camera.Object.Tag = "MainCamera";
        (camera.Orthographic, camera.OrthoSize, camera.Background) = (true, 7.5f, Shapes.Night);
        var canvas = Panel.Open().Transform;
        canvas.Child(0).Object.SetActive(false);

        Row(canvas, "one by one,\nagain and again");
        var lamps = new SceneObject("lamps");
        var delay = lamps.Add<EffectDelay>();
        delay.objs = [.. Enumerable.Range(0, 3).Select(i => Disc(Shapes.Gold, i * 1.4f, 1, lamps.Transform))];
        // Goes with objs by position: the three lamps have waits of 0, 0.4 and 0.8.
        delay.tm = [0, 0.4f, 0.8f];
        var cycle = lamps.Add<ParticleCycle>();
        (cycle.interval, cycle.endtm) = (2.6f, 2);

        Row(canvas, "floating");
        var floating = Disc(Shapes.Sea, 0, 1).Add<MoveObjectScript>();
        (floating.speed, floating.lengh, floating.isStart) = (3, 0.5f, true);

        Row(canvas, "following, upright");
        var wheel = Disc(Shapes.Dusk, 1.4f, 1.4f).Add<Sway>();
        (wheel.Turn, wheel.Move) = (new Vector3(0, 0, 60), new Vector3(1.4f, 0, 0));
        var follower = Disc(Shapes.Gold, 0, 0.7f).Add<FollowTargetPosition>();
        (follower.target, follower.lockRot) = (wheel.Transform, true);
        // The follower sits on its target, so it needs a higher order to be seen in front of it.
        follower.Object.Get<SpriteRenderer>()!.SortingOrder = 1;

        Row(canvas, "two pictures\nover each other");
        var cloth = Shapes.PutCube(Shapes.Warm, new Vector3(Left + 1.4f, HeightOf(row), 0), new Vector3(3.6f, 1.5f, 0.1f));
        cloth.Shared = new Material(Shader.Find("Effects/TwoTex")!);
        cloth.Shared.Set("_MainTex", Panel.Arrow.Texture);
        cloth.Shared.Set("_TEX2", Shapes.Disc.Texture);
        // It takes its colours when it is there.
        cloth.Object.SetActive(false);
        var moving = cloth.Object.Add<UVanimation>();
        (moving.Tex1color, moving.Tex2color) = (Color.White, Shapes.Gold with { A = 0.5f });
        (moving.Tex1speed, moving.Tex2speed) = (new Vector2(0.3f, 0), new Vector2(0, 0.4f));
        (moving.TEX1uvScale, moving.TEX2uvScale) = (new Vector2(3, 1), new Vector2(6, 2));
        cloth.Object.SetActive(true);

        Row(canvas, "another material\n(press)");
        var box = Shapes.PutCube(Shapes.Coral, new Vector3(Left + 0.2f, HeightOf(row), 0), new Vector3(1.2f)).Object.Add<ShowSwitch>();
        box.Transform.Rotation = Quaternion.CreateFromYawPitchRoll(0.6f, 0.4f, 0);
        box.showMat = new Material(Shader.Find("Scene/Lit")!) { Color = Shapes.Sea };
        Press(canvas, () => box.show = !box.show);

        Row(canvas, "the next piece\n(press)");
        var window = Panel.PutImage(canvas, Panel.Frame, 380, 60 + (row - 1) * 187, 160, 130, ImageKind.Sliced);
        window.Object.Add<ClipMask>();
        var strip = new SceneObject("strip", window.Transform, rect: true).Add<TransLateBackground>();
        // The pictures are 460 apart and the window is only 130 high, so the mask lets at most one
        // be seen when the strip rests.
        for (var i = 0; i < 3; i++) Panel.PutImage(strip.Transform, Panel.Arrow, 5, i * 460 + 5, 90, 90);
        strip.mTime = 0.6f;
        var isDown = false;
        Press(canvas, () =>
        {
            // The first press sets isMoveUp and the next isMoveDown, in turn; after a press
            // exactly one of the two is set.
            isDown = !isDown;
            (strip.isMoveUp, strip.isMoveDown) = (isDown, !isDown);
        });

        Row(canvas, "on real time\n(press: slow)");
        GameContent.Open("res/fx/common");
        foreach (var isReal in (bool[])[false, true])
        {
            var sparks = GameContent.Load<SceneObject>("res/fx/burn", "burn").Copy();
            sparks.Transform.Position = new Vector3(Left + (isReal ? 2.4f : 0), HeightOf(row) - 0.5f, 0);
            // Only the right-hand flame gets the component, so a press, which slows the game's
            // time, shows the difference between the two.
            if (isReal) sparks.Add<ParticleMeshScale>();
        }
        TimeScale.Claim? slow = null;
        Press(canvas, () =>
        {
            slow?.Dispose();
            // Still looks at the old claim, which is disposed but not yet cleared: the first press
            // takes a claim of 0.1, the second gives it back and leaves null, so the third takes
            // one again.
            slow = slow == null ? TimeScale.Take(0.1f) : null;
        });
    }

    /// <summary>A new row with its words.</summary>
    private static void Row(Transform canvas, string words) => Panel.PutText(canvas, words, 40, 60 + row++ * 187, 260, 130, 28).Alignment = 3;

    /// <summary>The row itself takes presses.</summary>
    private static void Press(Transform canvas, Action act)
    {
        // Belongs to the row begun last, so it must come after Row. It reaches from 20 above the
        // words and is 170 high, which leaves 17 free before the next row's button.
        var place = Panel.PutImage(canvas, null, 0, 40 + (row - 1) * 187, Catalogue.Width, 170);
        place.Color = default;
        place.Object.Add<Button>().Clicked.Add(act);
    }

    private static SceneObject Disc(Color color, float x, float size, Transform? parent = null)
    {
        var disc = Shapes.PutSprite(Shapes.Disc, color, new Vector3(Left + x, HeightOf(row), 0), size).Object;
        // The place is set in the world first and the parent after it; the lamps' parent has been
        // left unmoved.
        if (parent != null) disc.Transform.SetParent(parent);
        return disc;
    }

    /// <summary>
    /// The first row is at 6.1 and the seventh at -6.5. A step of 2.1 units here goes with the 187
    /// of the panel, so change both together or the words drift away from their things.
    /// </summary>
    private static float HeightOf(int row) => 7.5f - 1.4f - (row - 1) * RowHeight;
}
