/*
 * Checks WordFilter from both ends: as a loaded dictionary that replaces or marks words in a text,
 * and as a table that takes words through AddLemma and finds them by SeekLemma.
 */
using zub.game.wordfilter;

namespace Client.Tests.config;

public sealed class WordFilterTests
{
    [Theory]
    [InlineData("ab,abc", "xabcx", "x***x")]
    [InlineData("ab", "abab", "****")]
    [InlineData("ab", "ab ab", "** **")]
    [InlineData("abc", "ab", "ab")]
    [InlineData("abd,bc", "abc", "a**")]
    [InlineData("黑暗,黑", "黑暗之灯黑", "**之灯*")]
    [InlineData("", "ab", "ab")]
    public void The_longest_word_at_each_place_is_replaced(string words, string text, string expected)
    {
        var filter = new WordFilter();
        filter.LoadDict(words.Split(','));
        // With abd and bc, the text abc matches abd for two characters and then fails; the search
        // must go back to b to find bc, giving a**.
        Assert.Equal(expected, filter.replace(text));
        Assert.Equal(text != expected, filter.contain(text));
    }

    [Fact]
    public void Found_characters_are_marked_one_by_one()
    {
        var filter = new WordFilter();
        Assert.False(filter.replaceToRed("xab", out var marked));
        Assert.Equal("xab", marked);

        filter.LoadDict(["ab"]);
        Assert.True(filter.replaceToRed("xab", out marked));
        Assert.Equal("x<font color='#ff0000'>a</font><font color='#ff0000'>b</font>", marked);
    }

    /// <summary>Many words under few first characters make the tables grow and be compacted on the way.</summary>
    [Fact]
    public void Every_word_is_found_after_tables_have_grown_and_moved()
    {
        // The fixed seed gives the same words in each run.
        var random = new Random(5);
        var words = Enumerable.Range(0, 800)
            .Select(_ => string.Concat(Enumerable.Range(0, random.Next(1, 4)).Select(_ => (char)random.Next('一', '一' + 200))))
            .Distinct().ToArray();
        var filter = new WordFilter();
        var cfg = new WordFilterCfg { sebufsize = 4 };
        cfg.seinfo.Add(filter.InitSufentry(1, WordFilter.DM_DENTRY_FIRST));
        filter.loadCfg(cfg);

        Assert.All(words, word => Assert.Equal(1, filter.AddLemma(word, 0)));
        Assert.All(words, word => Assert.Equal(0, filter.AddLemma(word, 0)));
        // Words are numbered from 0 in the order of adding, and the refused duplicates have used
        // up no number.
        for (var i = 0; i < words.Length; i++) Assert.Equal(i, filter.SeekLemma(words[i]));
        // This character lies outside the 200 from which the words were drawn.
        Assert.Equal(-1, filter.SeekLemma("灯"));
    }
}
