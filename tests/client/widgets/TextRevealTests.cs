/*
 * Plays texts frame by frame with fixed time steps and compares what can be seen after each one.
 * DialogueText is judged by the letters in its mesh, which LetterCount counts, and
 * TypewriterEffect by the markup that it writes into its text component. A test starts a text,
 * ticks the Runner, collects the states and compares the whole list, so both the order and the
 * pace matter. Finish listeners start a following text from inside the callback, which must not
 * disturb the new one.
 */
using Engine;
using Gallery;
using uiext;

namespace Client.Tests.widgets;

/// <summary>Texts that come letter by letter.</summary>
[Collection("engine")]
public sealed class TextRevealTests : IDisposable
{
    private readonly Headless frames = new();

    public void Dispose() => frames.Dispose();

    [Fact]
    public void A_dialogue_keeps_its_pauses_and_shakes_even_its_last_word()
    {
        var text = Panel.Put<DialogueText>(Panel.Open().Transform, 0, 0, 600, 300);
        var mesh = text.Object.Add<LetterCount>();
        text.WordByWord("一<color=red>二</color><pause=1500>三四<textshake=1000>五</textshake>");
        // Tags are not letters, so five remain, but the time they ask for is part of the duration.
        Assert.Equal((5, 2.5f), (text.GetFullTextLength(), text.GetShowTextDuration()));

        var seen = new List<int>();
        // The limit of 100 frames lets a text that never completes fail in the comparison instead
        // of hanging the run.
        while (!text.isComplete && seen.Count < 100)
        {
            Runner.Tick(0.1f);
            seen.Add(mesh.Letters);
        }
        // The first picture is empty. A long frame shows two letters; then the pause of a whole second begins.
        Assert.Equal("0:1 2:11 3:1 4:1 5:12", string.Join(' ', seen.CountBy(static letters => letters).Select(static each => $"{each.Key}:{each.Value}")));
    }

    [Fact]
    public void A_dialogue_without_a_speed_waits_until_it_is_shown_at_once()
    {
        var text = Panel.Put<DialogueText>(Panel.Open().Transform, 0, 0, 600, 300);
        var mesh = text.Object.Add<LetterCount>();
        var errors = new List<string>();
        // A named local function, since the same delegate has to be taken off the static event
        // again. It notes lines of every kind, so the final check demands that nothing at all was
        // logged.
        void Note(string line, string stack, LogKind kind) => errors.Add(line);
        Log.OnMain += Note;
        // With a negative speed no letter may come by itself; only QuickShow brings the three.
        text.charsPerSecond = -5;
        text.WordByWord("一二三");
        Runner.Ticks(10);
        Assert.Equal(0, mesh.Letters);
        text.QuickShow();
        Runner.Tick();
        Log.OnMain -= Note;
        Assert.Equal(3, mesh.Letters);
        Assert.Empty(errors);
    }

    [Fact]
    public void A_text_shows_its_tags_from_the_first_letter_and_lets_the_next_one_begin_at_its_end()
    {
        var text = Panel.PutText(Panel.Open().Transform, "", 0, 0, 600, 300, 30);
        var effect = text.Object.Add<TypewriterEffect>();
        (effect.charsPerSecond, effect.delayOnSpace) = (10, 0);
        var ends = 0;
        effect.onFinished.Add(() =>
        {
            // Only the first end starts another text; without the condition the second end would
            // start it again and again.
            if (++ends == 1) effect.WordByWord("再见");
        });
        var seen = new List<string>();
        effect.WordByWord("灯<b>塔<color=red>亮</color></b>");
        // A letter takes 0.1 seconds, or about three to four ticks, so 60 ticks (1.8 seconds) are
        // ample for both texts.
        for (var i = 0; i < 60; i++)
        {
            Runner.Tick(0.03f);
            // Only changes are kept. Even an empty text after the first tick would be noted, so
            // the expected list also says that the first letter is there at once.
            if (seen.LastOrDefault() != text.text) seen.Add(text.text);
        }
        Assert.Equal(["灯", "灯<b>塔</b>", "灯<b>塔<color=red>亮</color></b>", "再", "再见"], seen);
        Assert.Equal((2, true), (ends, effect.isComplete));
    }

    [Fact]
    public void A_line_that_follows_a_faded_one_is_not_skipped_with_it()
    {
        var text = Panel.PutText(Panel.Open().Transform, "", 0, 0, 600, 300, 30);
        var effect = text.Object.Add<TypewriterEffect>();
        var ends = 0;
        effect.onFinished.Add(() =>
        {
            if (++ends == 1) effect.WordByWord("再见");
        });
        effect.DoFade("灯塔");
        Runner.Ticks(2);
        effect.QuickShow();
        Runner.Tick(0.03f);
        // One letter after one short tick: the quick end of the faded text called the listener,
        // and the new line is typed from its beginning.
        Assert.Equal(("再", 1), (text.text, ends));
    }

    /// <summary>As on a page of a dialog that is switched on afterwards.</summary>
    [Fact]
    public void What_is_written_before_it_can_be_seen_is_there_and_the_story_goes_on()
    {
        Action<TypewriterEffect>[] ways = [effect => effect.Directly("灯塔"), effect => effect.DoFade("灯塔"), effect => effect.WordByWord("灯塔")];
        foreach (var way in ways)
        {
            var text = Panel.PutText(Panel.Open().Transform, "...", 0, 0, 600, 300, 30);
            // Switched off before the effect is added, so each way of writing is called on an
            // object that is not active.
            text.Object.SetActive(false);
            var effect = text.Object.Add<TypewriterEffect>();
            way(effect);
            text.Object.SetActive(true);
            Runner.Ticks(80);
            Assert.Equal(("灯塔", true), (text.text, effect.isComplete));
        }
    }

    [Fact]
    public void Links_and_pictures_of_a_typed_text_are_there_from_their_first_letter_and_count_as_what_is_seen()
    {
        var canvas = Panel.Open().Transform;
        (UiText Text, string Written, string Part)[] cases =
        [
            (Panel.Put<TextWithIcon>(canvas, 0, 0, 600, 300), "去<ahref=shop>买#05灯</a>", "去<ahref=shop>买</a>"),
            (Panel.Put<CustomText>(canvas, 0, 0, 600, 300), "去<click param=shop>买<b>#</b>灯</click>", "去<click param=shop>买</click>"),
            (Panel.Put<common.LinkButton>(canvas, 0, 0, 600, 300), "去<a href=shop>买<b>#</b>灯</a>", "去<a href=shop>买</a>"),
        ];
        foreach (var (text, written, part) in cases)
        {
            var effect = text.Object.Add<TypewriterEffect>();
            effect.WordByWord(written);
            // The letters are 去, 买, the picture and 灯. A picture counts as one, however many
            // characters its markup has.
            Assert.Equal(4, effect.GetFullTextLength());
            var seen = new List<string>();
            while (!effect.isComplete)
            {
                Runner.Tick(0.1f);
                // The markup of a CustomText is read from mOriginalText, that of the others from
                // text.
                seen.Add(text is CustomText marked ? marked.mOriginalText : text.text);
            }
            // After the second tick two letters are there, and the link is already closed behind 买
            // although its end has not been reached.
            Assert.Equal((part, written), (seen[1], seen[^1]));
        }
    }

    /// <summary>As a script chooses it for this speaker.</summary>
    [Fact]
    public void Letters_fade_in_in_the_colour_that_their_text_has_now()
    {
        var text = Panel.PutText(Panel.Open().Transform, "", 0, 0, 600, 300, 30);
        var effect = text.Object.Add<TypewriterEffect>();
        (effect.fadeInTime, text.Color) = (1, new Color(1, 0, 0));
        effect.WordByWord("灯塔");
        Runner.Ticks(2, 0.2f);
        // The two digits after FF0000 are the alpha, which depends on the progress of the fade and
        // is therefore left open.
        Assert.Matches("^<color=#FF0000[0-9A-F]{2}>灯</color>", text.text);
    }

    private sealed class LetterCount : UiComponent, IMeshModifier
    {
        public int Letters { get; private set; }

        /// <summary>
        /// Every drawn letter is a quad of four vertices. The number stays as it is until the mesh
        /// is built again.
        /// </summary>
        public void ModifyMesh(UiMesh m) => Letters = m.VertexCount / 4;
    }
}
