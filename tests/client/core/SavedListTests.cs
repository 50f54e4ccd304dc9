/*
 * Checks PlayerSaveUtil.AddTo, which keeps a list of texts joined by bars under one settings key
 * and drops the oldest beyond a limit. The form for one text and the form for several treat
 * repeated texts differently.
 */
using Engine;
using util;

namespace Client.Tests.core;

[Collection("engine")]
public sealed class SavedListTests
{
    private const string Key = "test.saved.list";

    /// <summary>
    /// A text already present moves to the end. At the limit of 3 the oldest, "a", is dropped. The
    /// single form leaves other repeats alone, so both "a" stay.
    /// </summary>
    [Theory]
    [InlineData("a|b|c", "b", 5, "a|c|b")]
    [InlineData("a|b|c", "d", 3, "b|c|d")]
    [InlineData("", "x", 1, "x")]
    [InlineData("a|a|b", "c", 5, "a|a|b|c")]
    public void One_text_is_added_at_the_end(string stored, string added, int upper, string expected)
    {
        Settings.Set(Key, stored);
        PlayerSaveUtil.AddTo(Key, added, upper);
        Assert.Equal(expected, Settings.Text(Key));
        Settings.Delete(Key);
    }

    [Fact]
    public void A_list_is_on_disk_at_once_so_that_a_killed_game_keeps_it()
    {
        // A random text cannot be left over from an earlier run.
        var written = Guid.NewGuid().ToString("N");
        PlayerSaveUtil.AddTo(Key, written, 5);
        Assert.Contains(written, File.ReadAllText(Folders.Data + "/settings.json"));
        Settings.Delete(Key);
    }

    /// <summary>
    /// The result is a, c, b, d before the limit of 3 removes "a". Here stored repeats are merged
    /// as well.
    /// </summary>
    [Theory]
    [InlineData("a|b|c", "b d", 3, "c|b|d")]
    [InlineData("a|a|b", "c", 5, "a|b|c")]
    public void Several_texts_leave_the_newest_of_each(string stored, string added, int upper, string expected)
    {
        Settings.Set(Key, stored);
        PlayerSaveUtil.AddTo(Key, added.Split(' '), upper);
        Assert.Equal(expected, Settings.Text(Key));
        Settings.Delete(Key);
    }
}
