/*
 * Checks music, spoken lines, battle sounds and loading ahead in the one AudioManager. Tests make
 * requests by broadcast or direct call, let time run with Pass, and compare the clip names that
 * Heard reads from AudioOut.Last, or the speech events in log. The constructor loads "hit" and
 * "hello"; the other clips arrive later, which lets tests overtake a request that is still
 * loading. The manager outlives each test, so Dispose has to empty it and switch battle sounds on
 * again.
 */
using Client.Tests.config;
using Client.Tests.res;
using Engine;
using Teskor;
using zub;
using zub.config;
using zub.evt;
using zub.util;

namespace Client.Tests.audio;

[Collection("engine")]
public sealed class AudioTests : IDisposable
{
    /// <summary>
    /// Seconds per frame. Times in the tests are multiples of it, because Pass runs whole frames.
    /// </summary>
    private const float Step = 0.1f;

    /// <summary>
    /// The numbers are lengths in seconds, and the waits below rely on them: "hello" and "hit" are
    /// over after one second, the others after three.
    /// </summary>
    private readonly Store store = new(Sound("Waves", 3), Sound("Storm", 3), Sound("Rain", 3), Sound("hello", 1), Sound("hit", 1));
    private readonly List<string> log = [];
    private readonly AudioManager audio = AudioManager.Instance;

    public AudioTests()
    {
        AudioOut.Silent = true;
        audio.Init();
        Load("hit", "hello");
        Messenger.AddListener<string>(AudioEventType.SOUND_SPEAK_START_PLAY, name => log.Add("start " + name));
        Messenger.AddListener(AudioEventType.SOUND_SPEAK_STOP, () => log.Add("stop"));
    }

    public void Dispose()
    {
        audio.clearAudioClipDic();
        audio.StartHitSound();
        SceneUtil.ClearNoDestroy();
        Messenger.Cleanup();
        TimerManager.Reset();
        TimerManager2.Reset();
        store.Dispose();
    }

    [Fact]
    public void Music_plays_at_its_level_and_the_newest_request_wins()
    {
        Messenger.Broadcast(AudioEventType.PLAY_BG, "Waves.ogg", 40u);
        Messenger.Broadcast(AudioEventType.PLAY_BG, "Storm", 50u);
        Store.Until(() => Heard() == "Storm");
        // Four seconds are longer than either clip, so Storm can still be heard only if music
        // repeats, and Waves must not take over when it arrives late.
        Pass(4);
        Assert.Equal("Storm", Heard());
        // The request asked for 50 of 100, which at full music volume gives 0.5.
        Assert.Equal(0.5f, AudioOut.Last[0].Left, 0.01f);

        // Who turns back at the door hears what played before.
        Messenger.Broadcast(AudioEventType.PLAY_BG, "Rain", 50u);
        Messenger.Broadcast(AudioEventType.PLAY_BG, "Storm", 50u);
        // Makes sure that Rain has really arrived; otherwise the check could pass just because it
        // was still loading.
        Load("Rain");
        Pass(Step);
        Assert.Equal("Storm", Heard());

        audio.SetMusicVolume(0);
        Pass(Step);
        Assert.All(AudioOut.Last, sound => Assert.Equal(0, sound.Left));

        audio.onSilence(AuidoSilenceMode.BGSound, true);
        // Muting and volume are kept apart: raising the volume must not end the silence, and once
        // that is lifted the level is 1 times 50 of 100 again.
        audio.SetMusicVolume(1);
        Pass(Step);
        Assert.All(AudioOut.Last, sound => Assert.Equal(0, sound.Left));
        audio.onSilence(AuidoSilenceMode.BGSound, false);
        Pass(Step);
        Assert.Equal(0.5f, AudioOut.Last[0].Left, 0.01f);
    }

    [Fact]
    public void A_line_reports_its_beginning_and_its_end_once()
    {
        // The wait of 300 is in milliseconds: nothing sounds at 0.2 s, the line does at 0.7 s, and
        // it is over well before 2.7 s.
        audio.onPlayLuaSoundSpeak("hello", 300, 100);
        Pass(0.2f);
        Assert.Equal("", Heard());
        Pass(0.5f);
        Assert.Equal("hello", Heard());
        Pass(2);
        Assert.Equal(["start hello", "stop"], log);
    }

    [Fact]
    public void A_line_that_arrives_after_a_newer_one_or_after_the_end_of_speech_is_not_heard()
    {
        audio.PlaySpeak("Storm", 100);
        audio.PlaySpeak("hello", 100);
        // Storm was asked for first but is loaded last. It must stay unheard, so log holds the
        // start and stop of "hello" alone.
        Load("Storm");
        Pass(2);
        Assert.Equal(["start hello", "stop"], log);

        audio.PlaySpeak("Rain", 100);
        audio.onPlayLuaSoundSpeak("hello", 300, 100);
        // One line is still loading and the other waits out its 300 ms. Stopping must cancel both,
        // without a further "stop", as no line had begun.
        Messenger.Broadcast(AudioEventType.STOP_LUA_SOUND_SPEAK);
        Load("Rain");
        Pass(2);
        Assert.Equal(["start hello", "stop"], log);
    }

    [Fact]
    public void A_listener_that_fails_does_not_make_a_line_begin_again()
    {
        var scripts = new SceneObject("scripts").Add<LuaManager>();
        // The script counts before it fails, so a line that began again because of the error would
        // show as 2.
        scripts.luaState!.DoString("""
            begun = 0
            Teskor.LuaMessenger.AddListener("sound.speak.start.play", function() begun = begun + 1; error("slip") end)
            """);
        audio.onPlayLuaSoundSpeak("hello", 300, 100);
        Pass(2);
        // Numbers come back from the script as doubles, hence 1.0.
        Assert.Equal(1.0, scripts.luaState.Get("begun"));
        Assert.Equal(["start hello", "stop"], log);
        // Dispose clears Messenger, while script listeners are kept by LuaMessenger and need their
        // own clearing.
        LuaMessenger.Cleanup();
        Life.Destroy(scripts.Object);
    }

    [Fact]
    public void Battle_sounds_are_dropped_while_they_are_off()
    {
        Messenger.Broadcast(AudioEventType.STOP_BATTLE_SOUND);
        // Types 1 and 2 are silenced by the broadcast; type 0 below is still heard. Two requests
        // for the same clip in one frame give a single "hit".
        Play("hit", 0, 1);
        Play("hit", 0, 2);
        Pass(0.5f);
        Assert.Equal("", Heard());
        Play("hit", 0, 0);
        Play("hit", 0, 0);
        Pass(0.3f);
        Assert.Equal("hit", Heard());
        Pass(3);
        Assert.Equal("", Heard());
    }

    [Fact]
    public void A_sound_plays_to_its_end_on_a_source_that_was_given_back_early()
    {
        Play("hit", 0, 0);
        var source = SceneObject.Find("effectroot")!.GetDown<AudioSource>()!;
        // Steps the routine that ends an effect by hand, twice for one source, so that the source
        // is handed back more than once.
        for (var i = 0; i < 2; i++) audio.playSoundEffect(source).MoveNext();
        source.Stop();
        for (var i = 0; i < 2; i++) Assert.False(audio.playSoundEffect(source).MoveNext());
        Load("Waves", "Storm");
        Play("Waves", 0, 0);
        Play("Storm", 0, 0);
        Pass(2);
        // Both clips last three seconds and must sound together after two, so they may not have
        // been given the same source.
        Assert.Equal("Waves Storm", Heard());
    }

    /// <summary>
    /// The shift is start time plus kept time less the skipped part: 500 + 2000 - 0 ms is 2.5 s,
    /// and 500 + 2000 - 300 ms is 2.2 s.
    /// </summary>
    [Theory]
    [InlineData(0, 2.5f)]
    [InlineData(300, 2.2f)]
    public void Waiting_sounds_are_pushed_back_by_the_presentation_of_a_skill(int skip, float shift)
    {
        using var tables = new SampleDatabase($"insert into SkillShowConfig(id, tlstarttime, timelineskip, tlkeeptime) values (1, 500, {skip}, 2000)");
        ConfigAsset.Instance.Open(tables.Path);
        audio.ShowTimelineAudio(ConfigAsset.Instance.GetById<SkillShowConfig>(1)!, 0);
        Play("hit", 1, 0);
        // Stops two frames short of the moment, 3.3 s for a shift of 2.5, and then goes two frames
        // past it, to 3.7 s, when the clip of one second still sounds.
        Pass(1 + shift - 2 * Step);
        Assert.Equal("", Heard());
        Pass(4 * Step);
        Assert.Equal("hit", Heard());
    }

    [Fact]
    public void Loading_ahead_ends_once_whatever_the_list_holds()
    {
        // Unknown names, a name without a folder and an empty one must neither hold up the
        // callback nor repeat it. The empty list is done first, although it was asked for second.
        audio.PreLoadSound(["sound/hit", "sound/unknown", "nothing", "sound/waves", ""], () => log.Add("over"));
        audio.PreLoadSound([], () => log.Add("empty"));
        Store.Until(() => log.Count == 2);
        Pass(1);
        Assert.Equal(["empty", "over"], log);
    }

    [Fact]
    public void A_restart_leaves_nothing_of_the_old_sounds()
    {
        // Leaves three things open at the restart: a delayed effect, a delayed line and a line
        // that is being spoken.
        Play("hit", 1, 0);
        audio.onPlayLuaSoundSpeak("hello", 1000, 100);
        audio.PlaySpeak("hello", 100);
        Pass(Step);
        audio.clearAudioClipDic();
        SceneUtil.ClearNoDestroy();
        Messenger.Cleanup();
        // Cleanup removed the listeners of the constructor. This one is put back so that a "stop"
        // from the old line would show up in log.
        Messenger.AddListener(AudioEventType.SOUND_SPEAK_STOP, () => log.Add("stop"));
        Pass(2);
        audio.Init();
        Pass(2);
        Assert.Equal("", Heard());
        Assert.Equal(["start hello"], log);
        Play("hit", 0, 0);
        Store.Until(() => Heard() == "hit");
    }

    private void Load(params string[] names)
    {
        var isLoaded = false;
        audio.PreLoadSound(Array.ConvertAll(names, static name => "sound/" + name), () => isLoaded = true);
        Store.Until(() => isLoaded);
    }

    private static void Play(string name, float delay, byte type) =>
        Messenger.Broadcast(AudioEventType.PLAY_SOUND, name, delay, type, 100u);

    private static string Heard() => string.Join(' ', AudioOut.Last.Select(sound => sound.Clip.Name));

    private void Pass(float seconds)
    {
        // Rounding keeps a quotient that lands just above a whole number from adding a frame.
        for (var i = 0; i < MathF.Round(seconds / Step); i++)
        {
            Runner.Tick(Step);
            TimerManager.Tick();
            audio.Update();
        }
    }

    /// <summary>
    /// The package path is in lower case while the clip keeps its own spelling, which is what Heard
    /// returns.
    /// </summary>
    private static (string, string[], Func<AssetEntry>) Sound(string name, int seconds) =>
        ($"sound/{name.ToLowerInvariant()}.qpk", [], () => new AssetEntry(name, nameof(AudioClip), Tone(seconds)));

    /// <summary>A sound file with one steady tone.</summary>
    internal static byte[] Tone(int seconds)
    {
        const int Rate = 8000;
        var bytes = new MemoryStream();
        using var file = new BinaryWriter(bytes);
        var size = seconds * Rate * 2;
        file.Write("RIFF"u8);
        // The length in a RIFF header leaves out the first eight bytes, so it is 36 bytes of
        // header plus the samples: 48036 for three seconds.
        file.Write(36 + size);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        // The casts choose the width that BinaryWriter writes. The fields are PCM, one channel,
        // rate, bytes per second, bytes per sample and bits per sample.
        file.Write((short)1);
        file.Write((short)1);
        file.Write(Rate);
        file.Write(Rate * 2);
        file.Write((short)2);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(size);
        for (var i = 0; i < size / 2; i++) file.Write((short)(20000 * Math.Sin(i * 0.3)));
        return bytes.ToArray();
    }
}
