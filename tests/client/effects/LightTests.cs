/*
 * Checks how the light of a scene follows the time of day and how scenes follow the chosen
 * quality. Island builds a light with a day and a night setting, and HandClock lets a test choose
 * the hour. Results are read from the two effect objects and from SceneLook, which is static like
 * GameQualitySetting and Messenger. Dispose therefore sets the quality level back and clears the
 * listeners before it closes the engine.
 */
using Engine;
using zub;
using zub.view;

namespace Client.Tests.effects;

[Collection("engine")]
public sealed class LightTests : IDisposable
{
    private readonly Headless engine = new();

    public void Dispose()
    {
        GameQualitySetting.level = 2;
        Messenger.Cleanup();
        engine.Dispose();
    }

    /// <summary>
    /// Times are seconds of the day: day starts at 21600 (6:00), night at 64800 (18:00). At 3:00
    /// the night of the evening before still holds, and from 18:00 the wait of 43200 s runs past
    /// midnight to 6:00.
    /// </summary>
    [Theory]
    [InlineData(3, "day", 21600 - 10800)]
    [InlineData(12, "night", 64800 - 43200)]
    [InlineData(18, "day", 43200)]
    public void The_players_clock_brings_day_and_night(int hour, string next, int seconds)
    {
        var light = Island(out var day, out var night);
        var clock = new HandClock { Now = new DateTimeOffset(2026, 1, 1, hour, 0, 0, TimeSpan.Zero) };
        light.Time = clock;
        light.SetAuto();
        Assert.Equal((next == "night", next == "day"), (day.ActiveSelf, night.ActiveSelf));

        // The island lies out of sight until then, and another place has its own sky.
        light.Object.SetActive(false);
        // Black belongs to neither setting, so the colour read below must have been written after
        // the island was shown again. With Clock.Scale at 0 the change has to come from the
        // HandClock, not from scaled game time.
        SceneLook.FogColor = Color.Black;
        Clock.Scale = 0;
        clock.Now = clock.Now.AddSeconds(seconds);
        engine.Pass(0.1f);
        light.Object.SetActive(true);
        engine.Pass(0.1f);
        Assert.Equal(new Color(next == "day" ? 1 : 0, 0, next == "night" ? 1 : 0, 1), SceneLook.FogColor);
        Assert.Equal((next == "day", next == "night"), (day.ActiveSelf, night.ActiveSelf));
        light.SetNight();
        engine.Pass(0.1f);
        Assert.Equal((false, true), (day.ActiveSelf, night.ActiveSelf));
        light.SetSun();
        Assert.Equal((1.5f, true, false), (light.sceneLight!.Intensity, day.ActiveSelf, night.ActiveSelf));
    }

    [Fact]
    public void A_hidden_island_takes_its_sky_when_it_is_shown()
    {
        var light = Island(out _, out _);
        engine.Pass(0.1f);
        light.Object.SetActive(false);
        var before = SceneLook.FogColor;
        light.SetNight();
        Assert.Equal(before, SceneLook.FogColor);
        light.Object.SetActive(true);
        engine.Pass(0.1f);
        Assert.Equal(new Color(0, 0, 1, 1), SceneLook.FogColor);
    }

    [Theory]
    [InlineData(1, 300, false, false)]
    [InlineData(2, 350, false, true)]
    [InlineData(3, 500, true, true)]
    [InlineData(5, 350, false, true)]
    public void Each_choice_of_quality_is_told_and_scenes_follow_it(int level, int lod, bool hasExtras, bool hasFog)
    {
        // Set before the listener is added, so only the next choice is heard. In the case of level
        // 2 the value stays the same and must still be told.
        GameQualitySetting.level = 2;
        var heard = new List<int>();
        Messenger.AddListener<int>(GameQualitySetting.QUALITY_CHANGE, heard.Add);
        GameQualitySetting.level = level;
        Assert.Equal([level], heard);
        Assert.Equal(lod, SceneLook.MaxShaderLod);

        var extra = new SceneObject("extra");
        new SceneObject("scene").Add<SceneQuality>().objs = [extra, null];
        engine.Pass(0.1f);
        Assert.Equal((hasExtras, hasFog), (extra.ActiveSelf, SceneLook.Fog));
    }

    private static MainSceneLight Island(out SceneObject day, out SceneObject night)
    {
        (day, night) = (new SceneObject("day"), new SceneObject("night"));
        var light = new SceneObject("island").Add<MainSceneLight>();
        light.sceneLight = new SceneObject("light").Add<Light>();
        // Listed by rising startTime. Red fog marks the day and blue the night, so a test can tell
        // from SceneLook which setting was applied.
        light.settingList =
        [
            new MainSceneLightSetting { startTime = 21600, mainEffect = day, lightIntensity = 1.5f, fogColor = new Color(1, 0, 0, 1) },
            new MainSceneLightSetting { startTime = 64800, mainEffect = night, lightIntensity = 0.5f, fogColor = new Color(0, 0, 1, 1) },
        ];
        return light;
    }

    private sealed class HandClock : TimeProvider
    {
        public DateTimeOffset Now { get; set; }

        /// <summary>
        /// Fixed to UTC, so the hour a test sets is also the local hour, whatever zone the machine
        /// is in.
        /// </summary>
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
