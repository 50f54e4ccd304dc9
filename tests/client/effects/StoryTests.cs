/*
 * Plays timelines through TimelinePlayer and checks what their clips do to the camera, clock,
 * sound, scripts and interface, and that it is undone when a clip or the story ends. The
 * constructor serves packages from a Store, waits for ResUtil, shows the island camera as the one
 * to return to, and builds a story object with a camera and sound source of its own. Play gives
 * each clip its own track and starts them together, and Packed first sends the tracks through a
 * written package. Pass then moves the clock in small ticks.
 */
using System.Numerics;
using Client.Tests.config;
using Client.Tests.res;
using Engine;
using Qelix;
using zub;
using zub.config;
using zub.evt;
using zub.res;
using zub.Story;
using zub.util;

namespace Client.Tests.effects;

/// <summary>Stories out of templates, whose clips act on the real camera registry, clock, sounds, scripts and interface.</summary>
[Collection("engine")]
public sealed class StoryTests : IDisposable
{
    /// <summary>
    /// The path map ties each prefab key to its bundle; without it the interface parts of a story
    /// could not be found by name.
    /// </summary>
    private readonly Store store = new(
        ("ui/root.qpk", [], () => AssetEntry.Template(Root())),
        ("ui/talk.qpk", [], () => AssetEntry.Template(Bubble())),
        ("sound/waves.qpk", [], () => new AssetEntry("waves", "AudioClip", audio.AudioTests.Tone(4))),
        ("sound/wind.qpk", [], () => new AssetEntry("wind", "AudioClip", audio.AudioTests.Tone(4))),
        ("db/editorsetting.qpk", [], () => AssetEntry.Data("PathMapAsset", new PathMap
        {
            Objs = [new() { Bundle = "ui/root.qpk", Keys = ["StoryUIRoot.prefab"] }, new() { Bundle = "ui/talk.qpk", Keys = ["StoryTalkUI.prefab"] }],
        })));

    private readonly SampleDatabase tables = new(
        "insert into PangBaiConfig(id, content, wordType) values(7, 'The tower answers.', 1)",
        "insert into ConstantsConfig(id, val) values(20605, '12|0')");

    /// <summary>
    /// The camera in use before a story begins. Its being inactive or active again tells whether
    /// the story holds the view.
    /// </summary>
    private readonly Camera island = new SceneObject("island").Add<Camera>();
    private readonly SceneObject story = new("story");
    private readonly TimelinePlayer player;
    private readonly LuaState scripts = new SceneObject("scripts").Add<LuaManager>().luaState!;

    public StoryTests()
    {
        ConfigAsset.Instance.Open(tables.Path);
        var isReady = false;
        ResUtil.Init(() => isReady = true);
        Store.Until(() => isReady);
        CameraManager.Instance.Show(island);
        // The script appends every index it is called with to a global string, so that "5" at the
        // end means one call with 5 and no other.
        scripts.DoString("called = '' TimeLineCallBack = { CallFun = function(index) called = called .. index end }");
        var camera = new SceneObject("Camera", story.Transform);
        camera.Add<Camera>();
        camera.Add<AudioSource>().Volume = 0.5f;
        player = story.Add<TimelinePlayer>();
    }

    /// <summary>
    /// Null while there is no story interface or no bubble in it. The behaviour sits on the inner
    /// object Words, which is therefore what this returns, with the text on it.
    /// </summary>
    private SceneObject? Talk => story.Transform.Find("StoryUIRoot/UIRoot")?.Object.GetDown<StoryTalkUIBehaviour>()?.Object;

    public void Dispose()
    {
        // Pool, cameras, time scale, messages and kept objects are shared by the process and would
        // otherwise reach into the next test.
        UIModelPool.GetInst().Clear();
        CameraManager.Instance.Clear();
        TimeScale.Reset();
        Messenger.Cleanup();
        SceneUtil.ClearNoDestroy();
        tables.Dispose();
        store.Dispose();
    }

    [Theory]
    [InlineData("stopped")]
    [InlineData("destroyed")]
    [InlineData("over")]
    public void A_story_leaves_nothing_of_itself_behind(string end)
    {
        var boat = new SceneObject("boat").Transform;
        boat.Position = new Vector3(3, 0, 1);
        // A clip holds just the name of its target; the player's Bindings lead from there to the
        // transform in the scene.
        player.Bindings = [new() { Name = "boat", Target = boat }];
        var runs = 0;
        EndFrameDelegate.Add(Count);
        Play(
            4,
            new PlayableMainCamera(), new PlayableTalk { TalkId = 7, SizeDelta = new(300, 90) }, new PlayableShake { target = "boat" }, new PlayableEndFrame(),
            new PlayableFunFrame { callBackIndex = 5 }, new PlayableFunFrame(), new PlayableBrightness(), new PlayableBloodPanel { Color = new(1, 0, 0, 1) },
            new PlayableTimeScale { mCurve = new Curve(new CurveKey(0, 0.5f)) });
        // Halfway through the four seconds every clip must have left a mark, or the checks after
        // the end would pass without anything to undo. Both colour effects stand at 0.75 here,
        // away from the 1 and 0 expected later.
        Pass(2);
        Assert.False(island.Object.ActiveSelf);
        Assert.Equal(0.5f, Clock.Scale);
        Assert.Equal("The tower answers.", Talk!.Get<UiText>()!.text);
        Assert.Equal(new Vector2(300, 90), Talk.Rect!.sizeDelta);
        Assert.NotEqual(new Vector3(3, 0, 1), boat.Position);
        var eye = story.Transform.Find("Camera")!.Object;
        Assert.Equal((0.75f, 0.75f), (MathF.Round(eye.Get<ColorAdjustEffect>()!.brightness, 2), MathF.Round(eye.Get<ColorBloodEffect>()!.Color.A, 2)));

        if (end == "stopped") player.Stop();
        else if (end == "destroyed") Life.Destroy(story);
        else Pass(2.5f);
        // Life.Destroy does not act at once, so a frame has to pass before the traces of the story
        // are looked for.
        Runner.Tick(0.1f);
        EndFrameDelegate.Remove(Count);
        Assert.True(island.Object.ActiveSelf);
        Assert.Equal(1, Clock.Scale);
        Assert.Equal(new Vector3(3, 0, 1), boat.Position);
        Assert.Equal(("5", 1), ((string)scripts.DoString("return called")[0]!, runs));
        // The story's camera and interface have gone with the story object, so the checks below
        // apply to the other two endings.
        if (end == "destroyed") return;
        Assert.Null(Talk);
        Assert.Equal((1, 0), (eye.Get<ColorAdjustEffect>()!.brightness, eye.Get<ColorBloodEffect>()!.Color.A));

        void Count() => runs++;
    }

    [Fact]
    public void A_shake_goes_on_after_a_pause_and_ends_where_it_began()
    {
        var tower = new SceneObject("tower").Transform;
        player.Bindings = [new() { Name = "tower", Target = tower }];
        Play(2, new PlayableShake { target = "tower", posStrength = new(5) });
        Pass(1);
        player.Pause();
        Runner.Tick(0.1f);
        // The position is taken one tick after the pause and compared after another, so it must
        // stand still between them. The 1.5 seconds that follow lead past the clip's two.
        var still = tower.Position;
        Runner.Tick(0.1f);
        Assert.Equal(still, tower.Position);
        player.Play();
        Pass(1.5f);
        Assert.Equal(Vector3.Zero, tower.Position);
    }

    /// <summary>Speech for three lines: the first click changes nothing, the second jumps on, the third ends it.</summary>
    [Fact]
    public void Clicks_lead_the_speech_which_is_as_loud_as_the_player_wants()
    {
        AudioOut.Silent = true;
        AudioClip? waves = null;
        store.Loader.LoadAsset("sound/waves.qpk", "waves", typeof(AudioClip), (clip, _) => waves = (AudioClip?)clip, []);
        Store.Until(() => waves != null);
        var source = story.Transform.Find("Camera")!.Object.Get<AudioSource>()!;
        // The second run uses the same player and source, and fails if the first one left its line
        // count or volume behind.
        for (var run = 0; run < 2; run++)
        {
            Play(30, new PlayableAudio { Clip = waves, effectByDuihual = true, times = [0, 2.5f] });
            Pass(0.5f);
            AudioManager.Instance.SetSoundVolume(0.5f);
            Pass(0.1f);
            // The source's own 0.5 times the wanted 0.5. After Stop it has to be 0.5 again
            // although the wanted volume is still 0.5, so the factor may not stick to the source.
            Assert.Equal(0.25f, source.Volume);
            Click();
            // About 0.7 seconds have been played by now, 0.5 and 0.1 before the click and 0.1 in
            // it. The next click jumps to the 2.5 in times, so the source then stands near 2.6.
            Assert.InRange(source.Time, 0.5f, 1);
            Click();
            Assert.InRange(source.Time, 2.5f, 3);
            Click();
            Assert.False(source.IsPlaying);
            // One click more than there are lines must do no harm after the speech has ended.
            Click();
            player.Stop();
            Assert.Equal(0.5f, source.Volume);
            AudioManager.Instance.SetSoundVolume(1);
        }

        static void Click()
        {
            Messenger.Broadcast(StoryEventType.DIALOGUE_CLICK);
            Pass(0.1f);
        }
    }

    [Fact]
    public void A_clip_that_ends_leaves_what_a_later_one_has_begun()
    {
        AudioOut.Silent = true;
        var sounds = new List<AudioClip>();
        foreach (var name in (string[])["waves", "wind"]) store.Loader.LoadAsset($"sound/{name}.qpk", name, typeof(AudioClip), (clip, _) => sounds.Add((AudioClip)clip!), []);
        Store.Until(() => sounds.Count == 2);
        // Within each pair the clips run from 0 to 1 and from 0.5 to 1.5 seconds and share one
        // camera or one sound source. At 1.2 the first has ended and the second must still hold
        // it; at 1.7 both are over.
        player.Tracks = Packed([.. new ClipAsset[] { new PlayableMainCamera(), new PlayableMainCamera(), new PlayableAudio { Clip = sounds[0] }, new PlayableAudio { Clip = sounds[1] } }
            .Select((clip, i) => new TimelineTrack { Clips = [new() { Start = i % 2 * 0.5f, Duration = 1, Clip = clip }] })]);
        player.Play();
        Pass(1.2f);
        Assert.Equal((false, true), (island.Object.ActiveSelf, story.Transform.Find("Camera")!.Object.Get<AudioSource>()!.IsPlaying));
        Pass(0.5f);
        Assert.Equal((true, false), (island.Object.ActiveSelf, story.Transform.Find("Camera")!.Object.Get<AudioSource>()!.IsPlaying));
    }

    private static SceneObject Root()
    {
        // The names of this object and its child form the path that Talk looks up.
        var root = new SceneObject("StoryUIRoot", rect: true);
        root.Add<Canvas>();
        _ = new SceneObject("UIRoot", root.Transform, rect: true);
        return root;
    }

    private static SceneObject Bubble()
    {
        var bubble = new SceneObject("StoryTalkUI", rect: true);
        var words = new SceneObject("Words", bubble.Transform, rect: true);
        words.Add<UiText>();
        words.Add<TypewriterEffect>();
        words.Add<StoryTalkUIBehaviour>();
        return bubble;
    }

    private static void Pass(float seconds)
    {
        // Sums Clock.Step and not the 0.1 of the tick, so the span is measured on the clock that a
        // story may slow down. The 0.01 keeps rounding errors in the sum from adding a frame.
        for (var at = 0f; at < seconds - 0.01f; at += Clock.Step) Runner.Tick(0.1f);
    }

    private void Play(float seconds, params ClipAsset[] clips)
    {
        player.Tracks = Packed([.. clips.Select(clip => new TimelineTrack { Clips = [new() { Duration = seconds, Clip = clip }] })]);
        player.Play();
    }

    /// <summary>The same as packages hold it.</summary>
    private static TimelineTrack[] Packed(TimelineTrack[] tracks)
    {
        var template = SceneObject.Template("packed");
        template.Add<TimelinePlayer>().Tracks = tracks;
        var path = Path.Combine(Folders.Data, "packed.qpk");
        PackageWriter.Write(path, "res", "packed.qpk", [AssetEntry.Template(template)]);
        var package = Package.Open(path)!;
        // The tracks come from a copy of the loaded template, so a clip field that does not
        // survive writing and reading shows up in the tests. The package is then closed without
        // its assets, since the tracks may still refer to them.
        var read = ((SceneObject)package.Load("packed", typeof(SceneObject))!).Copy().Get<TimelinePlayer>()!.Tracks;
        package.Unload(withAssets: false);
        return read;
    }
}
