/*
 * Draws the fades and skill effects of a camera in a window of 64 by 64 and checks single pixels,
 * culling masks or a saved file. Runner is static, so each test closes whatever is open, opens its
 * own window and closes it in a finally. The interface fade runs on the time of the ticks, which
 * Seen passes. The skill tests set CombatTime by hand instead and then tick, so that the effects
 * can follow it.
 */
using System.Numerics;
using Engine;
using Gallery;
using zub;
using zub.skill;
using zub.util;

namespace Client.Tests.cameras;

[Collection("engine")]
public sealed class FadePictureTests
{
    /// <summary>Brightness of a half bright picture after 0, 1 and 2 seconds in, and as long out again.</summary>
    [Theory]
    [InlineData(false, new[] { 0.5f, 0.49f, 0, 0, 0.25f, 0.5f })]
    [InlineData(true, new[] { 0.5f, 0.51f, 1, 1, 0.75f, 0.5f })]
    public void The_interface_fades_to_one_colour_and_back(bool toWhite, float[] expected)
    {
        Runner.Close();
        Runner.Open(RunMode.Window, 64, 64, "");
        try
        {
            var camera = new SceneObject("CameraUI").Add<Camera>();
            camera.Background = new Color(0.5f, 0.5f, 0.5f, 1);
            var fade = camera.Object.Add<UICameraEffect>();
            if (toWhite) fade.StartFadeInWhite();
            else fade.StartFadeIn();
            // The way in is uneven: barely darker after 1 second and black after 2. The way out is
            // even, with 0.25 at its half; the fade to white mirrors both.
            List<float> seen = [Seen(0), Seen(1), Seen(1)];
            fade.StartFadeOut();
            seen.AddRange([Seen(0), Seen(1), Seen(1)]);
            Assert.Equal(expected, seen, static (a, b) => MathF.Abs(a - b) < 0.02f);
        }
        finally
        {
            Runner.Close();
        }
    }

    /// <summary>The surroundings of a skill may outlive its darkness.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void The_scene_darkens_behind_a_unit_that_stays_bright(float surroundingsEnd)
    {
        const int sceneLayers = 1 << 0 | 1 << 8 | 1 << 10 | 1 << 13 | 1 << 14 | 1 << 21;
        Runner.Close();
        Runner.Open(RunMode.Window, 64, 64, "");
        try
        {
            CombatTime.Init();
            CombatTime.Start();
            var camera = Shapes.Put<Camera>("eye", new Vector3(0, 0, -10));
            (camera.Orthographic, camera.OrthoSize, camera.CullingMask) = (true, 2, sceneLayers);
            // The view is 4 units high on 64 pixels, so one unit takes 16. The cubes at -1 and 1
            // have their centres at pixels 16 and 48, where At reads them.
            PutWhite(-1, BattleLayers.Skill);
            PutWhite(1, BattleLayers.Units);
            var picture = camera.Object.Add<CameraEffect>();
            // Adding CameraEffect has made this child with its second camera, so it can be fetched
            // just after that.
            var second = camera.Transform.Child(0).Object.Get<Camera>()!;
            var before = (camera.CullingMask, second.CullingMask, second.Enabled);

            var frames = new SkillBlackAnimFrames();
            // The first number of each group is its second and the last is the darkness. At 0.3
            // the white wall keeps 1 - 0.8 = 0.2, and halfway there, at 0.15, it keeps 0.6.
            frames.Parse("0,0,0,0,0|0.3,0,0,0,0.8|1.5,0,0,0,0.8|1.8,0,0,0,0");
            picture.ShowSkillBlack(frames, 1, 1, 0, null);
            if (surroundingsEnd > 0) picture.ShowSkillEvn(0, 1, 0, surroundingsEnd, 1, 0, null);
            (float Unit, float Wall)[] expected = [(1, 1), (1, 0.6f), (1, 0.2f), (1, 0.2f), (1, 1), (1, 1), (1, 1)];
            Assert.Equal(expected, Array.ConvertAll([0, 0.15f, 0.3f, 1, 1.8f, 2.5f, 3.5f], At), static (a, b) => MathF.Abs(a.Unit - b.Unit) + MathF.Abs(a.Wall - b.Wall) < 0.02f);
            // The last reading is at 3.5, after the surroundings have ended in both cases, so
            // masks and second camera must be as before.
            Assert.Equal(before, (camera.CullingMask, second.CullingMask, second.Enabled));
        }
        finally
        {
            Messenger.Cleanup();
            Runner.Close();
        }

        static (float Unit, float Wall) At(float seconds)
        {
            // The clock is set to a point in time, not moved on by a step; the ticks then let the
            // effects take it up and draw.
            CombatTime.SetTime(seconds, seconds, seconds);
            Runner.Ticks(3);
            var picture = Runner.Picture();
            return (picture.Pixel(16, 32).G, picture.Pixel(48, 32).G);
        }
    }

    [Fact]
    public void A_scene_with_a_camera_of_its_own_makes_room_for_skills_and_comes_back()
    {
        const int skill = 1 << BattleLayers.Skill, units = 1 << BattleLayers.Units, scene = 1 << 0 | 1 << BattleLayers.Ground;
        Runner.Close();
        Runner.Open(RunMode.Window, 64, 64, "");
        try
        {
            CombatTime.Init();
            CombatTime.Start();
            var camera = new SceneObject("eye").Add<Camera>();
            var land = new SceneObject("land").Add<Camera>();
            (camera.CullingMask, land.CullingMask) = (skill | units, scene);
            var picture = camera.Object.Add<CameraEffect_Zolt>();
            picture.sceneCam = land;
            var second = camera.Transform.Child(0).Object.Get<Camera>()!;

            var frames = new SkillBlackAnimFrames();
            frames.Parse("0,0,0,0,0.8|1,0,0,0,0.8");
            // The darkness ends at 1 and the surroundings at 2, so the readings at 0.5, 1.5 and
            // 2.5 show both, just the surroundings, and neither.
            picture.ShowSkillBlack(frames, 1, 1, 0, null);
            picture.ShowSkillEvn(0, 1, 0, 2, 1, 0, null);
            var seen = Array.ConvertAll([0.5f, 1.5f, 2.5f], seconds =>
            {
                CombatTime.SetTime(seconds, seconds, seconds);
                Runner.Ticks(3);
                return (camera.CullingMask, second.CullingMask, second.Enabled, land.CullingMask);
            });
            // In the dark the skill layer moves to the second camera. It returns to the first when
            // the darkness ends, but the land's own camera draws nothing until the surroundings
            // end as well.
            Assert.Equal([(units, skill, true, 0), (skill | units, 0, false, 0), (skill | units, 0, false, scene)], seen);
        }
        finally
        {
            Messenger.Cleanup();
            Runner.Close();
        }
    }

    [Fact]
    public void The_picture_that_fades_can_be_seen_in_a_file()
    {
        var file = Path.Combine(Folders.Data, "test111111.png");
        Runner.Close();
        Runner.Open(RunMode.Window, 64, 64, "");
        try
        {
            var camera = Shapes.Put<Camera>("eye", new Vector3(0, 0, -10));
            (camera.Orthographic, camera.OrthoSize, camera.Background) = (true, 2, new Color(0.5f, 0.25f, 0, 1));
            PutWhite(1, 0);
            var picture = camera.Object.Add<CameraEffect>();
            picture.StartImgFade(null);
            // Save needs a picture, so one frame is drawn first.
            Runner.Tick();
            picture.Save();
            var seen = Texture.Decode(File.ReadAllBytes(file))!;
            // The background has no blue, so a full blue at pixel 48 can come from the cube alone.
            // At pixel 16 the background's red is rounded, as a file of 8 bits a channel cannot
            // hold 0.5 exactly.
            Assert.Equal((64, 64, 1, 0.5f), (seen.Width, seen.Height, seen.Pixel(48, 32).B, MathF.Round(seen.Pixel(16, 32).R, 2)));
        }
        finally
        {
            Runner.Close();
            // The name is fixed and lies in the data folder, so the file is deleted even when a
            // check fails.
            File.Delete(file);
        }
    }

    private static void PutWhite(float x, int layer)
    {
        // The cube is black and glows white, so its brightness does not hang on any light in the
        // scene.
        var body = Shapes.PutCube(new Color(0, 0, 0, 1), new Vector3(x, 0, 0), new Vector3(1.5f));
        body.Own!.Set("_EmissionColor", new Color(1, 1, 1, 1));
        body.Object.Layer = layer;
    }

    private static float Seen(float afterSeconds)
    {
        // Even at 0 seconds a frame must be drawn to be read, so a thousandth passes. Longer spans
        // go in ten steps, so that the effect runs through several frames.
        if (afterSeconds == 0) Runner.Tick(0.001f);
        else Runner.Ticks(10, afterSeconds / 10);
        return Runner.Picture().Pixel(32, 32).G;
    }
}
