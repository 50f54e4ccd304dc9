/*
 * Shows two figures and a grid of ten buttons, each of which starts one effect. CombatTime is set
 * up first and then pushed on each frame by Pushed. The effects hang in two places: on the camera
 * that sees the figures, and on a second camera drawn over it, which carries the fades. Darken
 * also runs once without a click, so the scene opens with an effect under way. Tremble, Redden and
 * Dim keep no state here; they look at the components already on the camera.
 */
using System.Numerics;
using Gallery.Roles;
using zub.skill;
using zub.util;

namespace Gallery;

/// <summary>What the cameras of a battle and of the interface can do to their pictures.</summary>
public static class CameraEffects
{
    /// <summary>A keeper of whom a skill makes the most; a click on a word shows what it says.</summary>
    [GalleryScene("camera-effects")]
    public static void Build()
    {
        CombatTime.Init();
        CombatTime.Start();
        var camera = Heroes.Light(new Vector3(0, 9, -22), new Vector3(0, 0.2f, 0), 21);
        var cast = new Cast();
        // The two figures stand on different layers, so an effect that goes by layer can tell the
        // one on Skill from the one on Units.
        Put(cast, 2, -1.3f, 130, BattleLayers.Skill);
        Put(cast, 7, 1.1f, 230, BattleLayers.Units);
        var picture = camera.Object.Add<CameraEffect>();
        var canvas = Panel.Open();
        // Done before any button is added, while child 0 is still what came with the canvas.
        canvas.Transform.Child(0).Object.SetActive(false);
        // With a culling mask of 0 and nothing cleared, this camera adds no picture of its own;
        // its depth of 10 only puts the fades on top.
        var cover = Shapes.Put<Camera>("cover", default);
        (cover.Depth, cover.Clear, cover.CullingMask) = (10, ClearMode.Nothing, 0);
        var fade = cover.Object.Add<UICameraEffect>();
        new SceneObject("clock").Add<Pushed>();

        (string Name, Action Show)[] offers =
        [
            ("dark", Darken),
            ("surroundings", () => picture.ShowSkillEvn(0, 1, 0, 3, 1, 0, null)),
            ("slow", Slow),
            ("dissolve", () => picture.StartImgFade(null)),
            ("tremble", () => Tremble(camera)),
            ("red", () => Redden(camera)),
            ("dim", () => Dim(camera)),
            ("black", fade.StartFadeIn),
            ("white", fade.StartFadeInWhite),
            ("back", fade.StartFadeOut),
        ];
        for (var i = 0; i < offers.Length; i++)
        {
            // Four to a row: offer 5 ("red") has column 1 and row 1, so it lands at x 197, y 1150.
            var button = Panel.PutImage(canvas.Transform, Panel.Frame, 15 + i % 4 * 182, 1070 + i / 4 * 80, 174, 70, ImageKind.Sliced);
            Panel.PutText(button.Transform, offers[i].Name, 0, 0, 174, 70, 24).Alignment = 4;
            button.Object.Add<Button>().Clicked.Add(offers[i].Show);
        }
        Darken();
        Runner.Ticks(30);

        void Darken()
        {
            var frames = new SkillBlackAnimFrames();
            // Only the first and last numbers of the steps change: the last climbs to 0.8 by 0.3,
            // holds until 3 and is back at 0 by 3.3.
            frames.Parse("0,0,0,0,0|0.3,0,0,0,0.8|3,0,0,0,0.8|3.3,0,0,0,0");
            picture.ShowSkillBlack(frames, 1, 1, 0, null);
        }
    }

    private static void Slow()
    {
        var frames = new SkillTimeAnimFrames();
        frames.Parse("0,0.2|2,1");
        SkillTimeAnim.Instance.Show(frames, 1, 1, 0, false);
    }

    private static void Tremble(Camera camera)
    {
        // Reuses the shake that an earlier click left, so clicks don't pile up components.
        var shake = camera.Object.Get<CameraEffectShake>() ?? camera.Object.Add<CameraEffectShake>();
        (shake.shakeTime, shake.Enabled) = (0.5f, true);
    }

    /// <summary>As stories do; a second click takes it back.</summary>
    private static void Redden(Camera camera)
    {
        if (camera.Object.Get<ColorBloodEffect>() is { } red)
        {
            // The component is itself the switch: if it is there the camera is red, and removing
            // it ends that.
            Life.Destroy(red);
            return;
        }
        red = camera.Object.Add<ColorBloodEffect>();
        red.SetShader(Shader.Find("Custom/CameraEffect"));
        red.Color = new Color(0.8f, 0.1f, 0.05f, 0.4f);
    }

    private static void Dim(Camera camera)
    {
        var dim = camera.Object.Get<ColorAdjustEffect>() ?? camera.Object.Add<ColorAdjustEffect>();
        dim.shader = Shader.Find("Custom/ColorAdjustEffect");
        // Anything below 1 goes back to 1, and anything else drops to 0.4, so clicks alternate
        // while the component stays.
        dim.brightness = dim.brightness < 1 ? 1 : 0.4f;
    }

    private static void Put(Cast cast, int who, float x, float turn, int layer) =>
        zub.util.SceneUtil.ChangeLayers(cast.Put(who, new Vector3(x, 0, 0), turn).Object, layer);

    /// <summary>Pushes the battle's clocks, as scripts do.</summary>
    private sealed class Pushed : Component
    {
        private float now;

        protected override void EachFrame()
        {
            // Summed from real steps, so that the "slow" offer doesn't have to be undone for the
            // clock to go on; all three times get the same sum.
            now += Clock.RealStep;
            CombatTime.SetTime(now, now, now);
        }
    }
}
