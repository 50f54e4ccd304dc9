/*
 * Checks which language OwnTexts answers in after FollowSystem has weighed the system's LC_ALL
 * against the stored Language setting.
 */
using Engine;
using zub.util;

namespace Client.Tests.core;

[Collection("engine")]
public sealed class OwnTextsTests : IDisposable
{
    private readonly Headless frames = new();
    /// <summary>
    /// The variable belongs to the whole process, so its old value is kept here and put back at the
    /// end.
    /// </summary>
    private readonly string? before = Environment.GetEnvironmentVariable("LC_ALL");

    public OwnTextsTests() => Settings.Delete("Language");

    public void Dispose()
    {
        Environment.SetEnvironmentVariable("LC_ALL", before);
        Settings.Delete("Language");
        frames.Dispose();
    }

    [Theory]
    [InlineData("en_GB.UTF-8", "", "Cancel")]
    [InlineData("fr", "", "Cancel")]
    [InlineData("zh_CN.UTF-8", "", "取消")]
    [InlineData("C.UTF-8", "", "取消")]
    [InlineData("en_GB.UTF-8", "中文", "取消")]
    public void The_first_start_speaks_the_language_of_the_system_and_the_later_ones_that_of_the_player(string system, string chosen, string shown)
    {
        Environment.SetEnvironmentVariable("LC_ALL", system);
        if (chosen != "") Settings.Set("Language", chosen);
        OwnTexts.FollowSystem();
        // French falls to English and C, which names no language, to Chinese; a stored choice wins
        // over an English system.
        Assert.Equal(shown, OwnTexts.Of("取消"));
    }
}
