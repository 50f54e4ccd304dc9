/*
 * Checks sound playback without a loudspeaker, by what a source says of itself, what the last tick
 * handed over in AudioOut.Last, and which samples AudioMixer.Mix makes. Source builds the sounding
 * object, Runner ticks move time on, and Levels or Mix read the result. Clips from Flat stand at
 * 32767 / 2 = 16383, about half of full height, so a volume of 0.5 is heard as 0.25.
 */
using System.Numerics;
using Engine.Tests.scene;

namespace Engine.Tests.audio;

public sealed class AudioTests : EngineTest
{
    private readonly AudioClip clip = Flat(seconds: 1);

    [Fact]
    public void Playing_time_follows_the_frames_without_a_device()
    {
        var source = Source();
        source.Play();
        Runner.Ticks(3, 0.1f);
        Assert.Equal(0.3f, source.Time, 0.001f);

        source.Pause();
        Runner.Ticks(3, 0.1f);
        Assert.Equal((false, 0.3f, 0), (source.IsPlaying, MathF.Round(source.Time, 3), AudioOut.Last.Count));

        // Play after Pause goes on from 0.3. Six ticks reach 0.9, still within the clip of one
        // second; two more would reach 1.1, so the source stops and its time returns to 0.
        source.Play();
        Runner.Ticks(6, 0.1f);
        Assert.True(source.IsPlaying);
        Runner.Ticks(2, 0.1f);
        Assert.Equal((false, 0f), (source.IsPlaying, source.Time));

        (source.Loop, source.Time) = (true, 0.5f);
        source.Play();
        // Twenty ticks add 2 seconds to the 0.5, and 2.5 in a loop of one second is 0.5 again.
        Runner.Ticks(20, 0.1f);
        Assert.Equal((true, 0.5f), (source.IsPlaying, MathF.Round(source.Time, 2)));
    }

    [Fact]
    public void Levels_follow_volume_pan_place_and_mute()
    {
        new SceneObject("ear").Add<AudioListener>();
        var source = Source();
        source.Play();
        Assert.Equal([(1f, 1f)], Levels());
        (source.Volume, source.Pan) = (0.5f, -0.5f);
        Assert.Equal([(0.5f, 0.25f)], Levels());

        (source.Volume, source.Spatial) = (7, 1);
        source.Transform.Position = new Vector3(4, 0, 0);
        // The volume of 7 counts as 1, and four units to the right leave 1/4 there and nothing on
        // the left. The pan of -0.5 is still set but no longer shows, or the right side would be
        // 0.125.
        Assert.Equal([(0f, 0.25f)], Levels());
        source.Transform.Position = new Vector3(float.NaN);
        Assert.Empty(Levels());
        source.Transform.Position = default;
        source.Mute = true;
        Assert.Empty(Levels());
        Assert.True(source.IsPlaying);
    }

    [Fact]
    public void A_source_stops_with_its_object_its_clip_or_itself_and_stays_silent()
    {
        foreach (var end in (Action<AudioSource>[])[
            source => source.Enabled = false,
            source => source.Object.SetActive(false),
            source => source.Clip = Flat(2),
            source => Life.Destroy(source.Clip)])
        {
            var source = Source();
            source.Play();
            Runner.Tick();
            end(source);
            source.Enabled = true;
            source.Object.SetActive(true);
            Runner.Tick();
            Assert.Equal((false, 0), (source.IsPlaying, AudioOut.Last.Count));
            // Only the source whose clip was destroyed is played again, since one with a living
            // clip may start.
            if (!source.Clip.Alive()) source.Play();
            Assert.False(source.IsPlaying);
        }
    }

    [Fact]
    public void A_parent_may_play_the_sound_of_a_child_that_wakes_after_it()
    {
        var parent = new SceneObject("a").Add<Probe>();
        parent.Object.SetActive(false);
        var source = Source();
        // The child hangs under a parent that is off, so both wake within the one SetActive below,
        // and the probe's handler calls Play in the midst of it.
        source.Transform.SetParent(parent.Transform);
        Probe.On("aE", _ => source.Play());
        parent.Object.SetActive(true);
        Assert.Equal([(1f, 1f)], Levels());
    }

    [Fact]
    public void Of_too_many_sounds_the_important_ones_are_heard()
    {
        for (var i = 0; i < 50; i++)
        {
            var source = Source();
            (source.Priority, source.Volume) = (i % 2 == 0 ? 10 : 200, i % 2 == 0 ? 1 : 0.5f);
            source.Play();
        }
        Runner.Tick();
        // Of 50 sounds 32 are mixed. The 25 with priority 10 are among them, known by their full
        // level, and 7 of those with 200 fill the rest.
        Assert.Equal((32, 25), (AudioOut.Last.Count, AudioOut.Last.Count(mixed => mixed.Left == 1)));
    }

    [Fact]
    public void Of_too_many_equal_sounds_the_same_are_heard_in_every_frame()
    {
        var sources = Enumerable.Range(0, 50).Select(_ => Source()).ToList();
        foreach (var source in sources)
        {
            source.Clip = Flat(1);
            source.Play();
        }
        for (var frame = 0; frame < 3; frame++)
        {
            Runner.Tick(0.01f);
            Assert.Equal(sources.Take(32).Select(source => source.Clip), AudioOut.Last.Select(mixed => mixed.Clip));
        }
    }

    [Fact]
    public void The_mixture_has_the_right_pitch_never_clicks_and_never_clips()
    {
        var first = Source();
        first.Volume = 0.5f;
        first.Play();
        Runner.Tick(0);
        var heard = Mix(480);
        // The upper bound forbids a jump, as reaching 0.25 takes at least 25 steps of 0.01. The
        // lower bound shows that the level moved at all.
        Assert.InRange(Steepest(heard), 0.0001f, 0.01f);
        Assert.Equal(0.25f, heard[^1], 0.001f);

        first.Stop();
        // The last sample heard goes in front, so that a jump between two calls of Mix counts too.
        Assert.InRange(Steepest([heard[^1], .. Mix(480)]), 0.0001f, 0.01f);

        for (var i = 0; i < 6; i++) Source().Play();
        Runner.Tick(0);
        // Six sources of 0.5 add up to 3, which must be held at 1 or below.
        Assert.InRange(Mix(4800).Max(), 0.99f, 1);
        Mix(AudioMixer.Rate);
        Assert.Equal(0, Mix(480).Max());
    }

    [Fact]
    public void A_sound_without_anything_left_to_play_ends_in_silence()
    {
        var atItsEnd = Source();
        atItsEnd.Time = 5;
        var empty = Source();
        empty.Clip = new AudioClip(new Sound([], 1, 8000));
        foreach (var source in (AudioSource[])[atItsEnd, empty])
        {
            source.Play();
            // The loudspeaker may ask before the frame has gone on.
            Assert.All(Mix(480), sample => Assert.Equal(0, sample));
            Assert.False(source.IsPlaying);
        }
    }

    private AudioSource Source()
    {
        var source = new SceneObject("sound").Add<AudioSource>();
        source.Clip = clip.Alive() ? clip : Flat(1);
        return source;
    }

    private static List<(float Left, float Right)> Levels()
    {
        Runner.Tick(0.01f);
        return [.. AudioOut.Last.Select(mixed => (mixed.Left, mixed.Right))];
    }

    private static float[] Mix(int frames)
    {
        var pairs = new float[2 * frames];
        AudioMixer.Mix(pairs);
        // The buffer holds left and right in turn; the even places are the left channel.
        return [.. pairs.Where((_, i) => i % 2 == 0)];
    }

    private static float Steepest(float[] wave) => wave.Zip(wave.Skip(1), (a, b) => Math.Abs(a - b)).Max();

    /// <summary>A sound that stands still at half height, so that levels can be read off.</summary>
    private static AudioClip Flat(int seconds) => new(new Sound([.. Enumerable.Repeat((short)(short.MaxValue / 2), 8000 * seconds)], 1, 8000));
}
