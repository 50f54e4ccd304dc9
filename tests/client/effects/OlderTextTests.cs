/*
 * Checks the older floating texts, mostly through a PopTextPlayer that is opened anew for each
 * test. Show adds a text in one of the configured styles, engine.Pass lets it move and end, and
 * Words reads what is written at that moment. Texts are used again after they end or are cut off,
 * so several tests look for traces of an earlier one. PopText is also tried alone, without the
 * player's lists.
 */
using Client.Tests.res;
using Engine;
using Gallery.Effects;
using zub.anim;
using zub.config;
using zub.view;

namespace Client.Tests.effects;

/// <summary>The floating numbers of older scenes, with the styles of their gallery scene.</summary>
[Collection("engine")]
public sealed class OlderTextTests : IDisposable
{
    /// <summary>
    /// Ids of rows in ColorTableConfig; SetShowIds takes the same numbers.
    /// </summary>
    private const int Hit = 1, Critical = 2, Falling = 4, Cure = 5, OwnSide = 6, EnemySide = 7;

    private readonly Headless engine = new();
    private readonly PopTextPlayer player;

    public OlderTextTests()
    {
        PopTextPlayer? opened = null;
        OlderTexts.Open(ready => opened = ready);
        // The player arrives through a callback, so the constructor has to wait until it has been
        // set.
        Store.Until(() => opened != null);
        player = opened!;
    }

    public void Dispose() => engine.Dispose();

    /// <summary>
    /// A rest counts as a full unit: 123,456 becomes 124K, while 123,000 stays 123K. Numbers below
    /// 100,000 such as 99,999 stay whole, and a full thousand of a unit may be written, as in
    /// 1000M.
    /// </summary>
    [Theory]
    [InlineData(99_999, "99999")]
    [InlineData(123_456, "124K")]
    [InlineData(123_000, "123K")]
    [InlineData(1_000_000_000, "1000M")]
    [InlineData(999_999_999_999, "1000B")]
    public void Long_numbers_are_shortened_upwards(ulong number, string shown) => Assert.Equal(shown, PopTextShow.NumToNor(number));

    [Fact]
    public void A_delayed_text_appears_in_its_turn()
    {
        var style = ConfigAsset.Instance.GetById<ColorTableConfig>(Hit);
        foreach (var words in (string[])["12", "34"]) player.delayShowPopTextList.Add(new PopTextItem { txt = words, cfg = style, startTime = Clock.Now });
        engine.Pass(0.1f);
        // After 0.1 s both texts still wait; after 0.3 s both are shown and their items have moved
        // to the pool in the order they were added.
        Assert.Equal(2, player.delayShowPopTextList.Count);
        engine.Pass(0.2f);
        Assert.Equal(["12", "34"], player.delayShowPopTextListPool.Select(item => item.txt));
        Assert.Equal(2, player.Transform.ChildCount);
    }

    [Fact]
    public void A_text_used_again_has_nothing_of_the_one_before()
    {
        // Each style is stopped at 0.7 s, so whatever it changed on the way is left on the objects
        // that the next text takes over.
        foreach (var style in (int[])[Critical, Falling, Cure, OwnSide, Hit])
        {
            Show(style, "12");
            engine.Pass(0.7f);
            // Cut off in the middle of its way.
            player.DisposeAllText();
        }
        Show(Hit, "34");
        Assert.Equal("-34", Words());
        engine.Pass(0.3f);
        Assert.Equal("-34", Words());
        engine.Pass(4);
        Assert.Equal("", Words());

        Show(Critical, "12.1");
        // The critical style puts BAO in front and rounds 12.1 up to 13.
        Assert.Equal("BAO13", Words());

        player.DisposeAllText();
        // Shown once with ubpoptext 1 and then, through Show, with 0: isMulHor must not stay set
        // from the first.
        player.AddPopText("56", default, ConfigAsset.Instance.GetById<ColorTableConfig>(Falling), ubpoptext: 1);
        player.DisposeAllText();
        Show(Falling, "56");
        Assert.False(player.Object.GetDown<PopTextShow>()!.isMulHor);
    }

    [Fact]
    public void Each_side_has_one_text_and_only_wanted_styles_are_shown()
    {
        Show(OwnSide, "1");
        Show(EnemySide, "2");
        Show(OwnSide, "3");
        // The 3 has replaced the 1 of the same side, while the other side's 2 stays.
        Assert.Equal("power 2 power 3", Words(" "));
        // The older text of a side may long belong to somebody else.
        engine.Pass(5);
        Show(Hit, "4");
        Show(OwnSide, "5");
        Assert.Contains("-4", Words());

        player.DisposeAllText();
        player.SetShowIds("1x2");
        Show(OwnSide, "6");
        Show(Hit, "7");
        Assert.Equal("-7", Words());
    }

    [Fact]
    public void A_text_that_stands_alone_runs_through_its_steps_and_ends()
    {
        var o = new SceneObject("alone", player.Transform, rect: true);
        // Kept inactive until the fields are set, so the text starts with these values.
        o.SetActive(false);
        var words = new SceneObject("words", o.Transform, rect: true).Add<UiText>();
        var text = o.Add<PopText>();
        (text.curUseLabel, text.popTextType, text.upStep1Tm, text.upStep2Tm, text.upSpeed) = (words, 3, 0.5f, 0.5f, 100);
        o.SetActive(true);
        engine.Pass(0.4f);
        // The height may be off by less than 5, but the alpha must still be exactly 1 in the first
        // step. The second step, from 0.5 to 1 s, fades the text, and by 1.2 s its object is gone.
        Assert.Equal((75, 1), (words.Transform.LocalPosition.Y, words.Color.A), (a, b) => MathF.Abs(a.Item1 - b.Item1) < 5 && a.Item2 == b.Item2);
        engine.Pass(0.4f);
        Assert.InRange(words.Color.A, 0.2f, 0.7f);
        engine.Pass(0.4f);
        Assert.False(o.Alive());
    }

    private void Show(int style, string text) => player.AddPopText(text, default, ConfigAsset.Instance.GetById<ColorTableConfig>(style), 0);

    /// <summary>All that is written, from the first character of each text to its last.</summary>
    private string Words(string between = "")
    {
        var written = player.Object.GetAllDown<UiText>();
        var byParent = written.Where(words => words.text.Length > 0).GroupBy(words => words.Transform.Parent!);
        // The pieces of one text share a parent and lie there from last to first, hence the
        // Reverse. GroupBy keeps the texts in the order in which they are found.
        return string.Join(between, byParent.Select(line => string.Concat(line.Reverse().Select(words => words.text))));
    }
}
