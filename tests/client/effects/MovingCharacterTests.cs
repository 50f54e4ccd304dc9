/*
 * Checks lines of text in which each character is a scene object of its own, moved by cells on a
 * track. Tests build a line with MovingCharacters.PutLine, set CurrentTime on the player or
 * TimeCurrent on its group, and read the characters below it with Shown. Time is thus set by hand
 * and no test here waits for the engine. The glyph sheet knows only '1', 20 wide and 30 high,
 * which gives the expected widths and makes any other character one without a picture.
 */
using Engine;
using Gallery.Effects;
using Qelix;

namespace Client.Tests.effects;

/// <summary>Texts whose characters move one by one.</summary>
[Collection("engine")]
public sealed class MovingCharacterTests : IDisposable
{
    private readonly Headless engine = new();
    private readonly Transform canvas = new SceneObject("canvas").Add<Canvas>().Transform;
    private readonly GlyphSheet sheet;

    public MovingCharacterTests()
    {
        var texture = new Texture(64, 32, new byte[64 * 32 * 4]);
        sheet = new GlyphSheet { Codes = [new() { Code = '1' }], Glyphs = [new Sprite(texture, new Rect(0, 0, 20, 30), default)] };
    }

    public void Dispose() => engine.Dispose();

    /// <summary>
    /// The scale goes from 1 to 9, starting at 0.2. As a whole it takes 0.3 s: at 0.35 half is
    /// done, so 1 + 8 * 0.5 = 5. With Typer, character i starts 0.1 * i later and takes 0.6 s: at
    /// 0.5 character 1 has done (0.5 - 0.3) / 0.6, a third, which gives 3.7. The Spacing ways pick
    /// characters 1 and 3 first.
    /// </summary>
    [Theory]
    [InlineData(TextAnimationActionType.Wholeness, 0.35f, "5 5 5 5")]
    [InlineData(TextAnimationActionType.Typer, 0.1f, "1 1 1 1")]
    [InlineData(TextAnimationActionType.Typer, 0.5f, "5 3.7 2.3 1")]
    [InlineData(TextAnimationActionType.Typer, 0.95f, "9 9 8.3 7")]
    [InlineData(TextAnimationActionType.Spacing, 0.35f, "1 5 1 5")]
    [InlineData(TextAnimationActionType.Spacing, 2, "9 9 9 9")]
    [InlineData(TextAnimationActionType.SpacingTyper, 0.5f, "1 3.7 1 1")]
    public void Each_character_has_its_own_time(TextAnimationActionType way, float time, string scales)
    {
        var player = MovingCharacters.PutLine(canvas, sheet, "1111", track =>
        {
            var cell = track.Add<TextAnimationScale>();
            (cell.startValue, cell.endValue, cell.BaseStartTime, cell.BaseLength) = (1, 9, 0.2f, 0.3f);
            (cell.actionType, cell.charInterval, cell.startIndex, cell.indexSpacing) = (way, 0.1f, 1, 1);
        });
        // Walks up to the time in small steps, as playing would, before setting it exactly.
        for (var at = 0f; at < time; at += 0.05f) player.CurrentTime = at;
        player.CurrentTime = time;
        Assert.Equal(scales, string.Join(' ', Shown(player).Select(character => MathF.Round(character.Transform.LocalScale.X, 1))));
    }

    [Fact]
    public void A_character_used_again_is_whole_and_stands_in_its_new_line()
    {
        var first = Vanishing("1111");
        first.CurrentTime = 1;
        // Taken before the text gets shorter, so it still holds all four characters, including the
        // three given back.
        var used = Shown(first);
        Assert.All(used, character => Assert.Equal(0, character.image.Color.A));
        first.Text = "1";
        Assert.Equal(20, first.Object.Rect!.sizeDelta.X);

        var second = Vanishing("111");
        Assert.All(Shown(second), character => Assert.Equal(1, character.image.Color.A));
        // The three characters of the new line must be the ones just released; otherwise the check
        // of their alpha would say nothing about reuse.
        Assert.Empty(Shown(second).Except(used));

        // Of a character without a picture nothing stays, not even the one before.
        second.Text = "1x1";
        Assert.Equal(40, second.Object.Rect!.sizeDelta.X);
        Assert.False(Shown(second)[1].image.Enabled);
    }

    [Fact]
    public void A_line_lacks_what_it_has_no_characters_or_movement_for()
    {
        var unpainted = MovingCharacters.PutLine(canvas, null, "11", _ => { });
        Assert.Empty(Shown(unpainted));

        var unmoved = Vanishing("");
        unmoved._datas.Clear();
        // Setting the text after the cells are gone must build no characters, even when a time is
        // set afterwards.
        unmoved.Text = "11";
        unmoved.CurrentTime = 1;
        Assert.Empty(Shown(unmoved));
    }

    /// <summary>A character without a picture takes no room.</summary>
    [Fact]
    public void Characters_that_lose_their_movements_stand_in_their_row()
    {
        var line = MovingCharacters.PutLine(canvas, sheet, "1x11", track =>
        {
            var cell = track.Add<TextAnimationPositionOffset>();
            (cell.endValue, cell.BaseLength, cell.actionType) = (new(70, 50), 1, TextAnimationActionType.Wholeness);
        });
        (line.TextSpace, line.CurrentTime) = (3, 0.5f);
        // The 'x' has no width, so the character after it shares its place at 20. TextSpace does
        // not show in pos.
        Assert.Equal([new(0, 0), new(20, 0), new(20, 0), new(40, 0)], Shown(line).ConvertAll(static character => character.pos));

        // Clearing the cells without setting Text keeps the characters. They return from the
        // offset to their row, now with the gap of 3 after each one, the 'x' included: 20 + 3 =
        // 23, 23 + 0 + 3 = 26, 26 + 20 + 3 = 49.
        line._datas.Clear();
        line.CurrentTime = 0.6f;
        Assert.Equal([new(0, 0), new(23, 0), new(26, 0), new(49, 0)], Shown(line).ConvertAll(static character => character.rectTransform.anchoredPosition));
        Assert.Equal(default, line.Object.Rect!.sizeDelta);
    }

    [Fact]
    public void Lines_that_vanish_at_their_end_return_with_their_group()
    {
        var group = new SceneObject("group", canvas, rect: true).Add<TextAnimationGroupNew>();
        var line = Vanishing("11", group.Transform);
        (group.HideTextOnAnimationEnd, group.TimeCurrent) = (true, 0.5f);
        Assert.True(line.Object.ActiveSelf);
        // The fade is 1 s long, so 1.5 lies past the end and the group hides the line.
        group.TimeCurrent = 1.5f;
        Assert.False(line.Object.ActiveSelf);

        group.Object.SetActive(false);
        group.Object.SetActive(true);
        group.TimeCurrent = 0;
        Assert.Same(line, group.Player1);
        Assert.All(Shown(line), character => Assert.Equal(1, character.image.Color.A));
    }

    /// <summary>
    /// Makes a line that fades as a whole from 1 to nothing within the first second.
    /// </summary>
    private TextAnimationPlayer Vanishing(string text, Transform? parent = null) => MovingCharacters.PutLine(parent ?? canvas, sheet, text, track =>
    {
        var cell = track.Add<TextAnimationFadeOut>();
        (cell.startValue, cell.BaseLength, cell.actionType) = (1, 1, TextAnimationActionType.Wholeness);
    });

    private static List<TextAnimationCharData> Shown(TextAnimationPlayer player) =>
        player.Object.GetAllDown<TextAnimationCharData>();
}
