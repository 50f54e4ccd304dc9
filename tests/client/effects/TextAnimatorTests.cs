/*
 * Builds a line of text from a sheet with two glyphs, gives it movements, and checks the quads it
 * leaves in its vertices. The constructor hangs the line under a canvas and gives it Data, which
 * Move needs because it replaces the tracks in there. Text and time are set on the line directly,
 * and the vertices are read after a tick of the engine.
 */
using System.Numerics;
using Engine;
using Qelix;

namespace Client.Tests.effects;

/// <summary>Painted lines that move as a whole. Their characters are 20 wide and 30 high, 4 apart.</summary>
[Collection("engine")]
public sealed class TextAnimatorTests : IDisposable
{
    private readonly Headless engine = new();
    private readonly TextAnimator line;

    public TextAnimatorTests()
    {
        var texture = new Texture(64, 32, new byte[64 * 32 * 4]);
        var canvas = new SceneObject("canvas").Add<Canvas>();
        line = new SceneObject("line", canvas.Transform, rect: true).Add<TextAnimator>();
        line.font = new GlyphSheet
        {
            Texture = texture,
            Codes = [new() { Code = '1', Glyph = 0 }, new() { Code = '2', Glyph = 1 }],
            Glyphs = [new Sprite(texture, new Rect(0, 0, 20, 30), default), new Sprite(texture, new Rect(20, 0, 20, 30), default)],
        };
        (line.TextSpace, line.Data) = (4, new TAData());
    }

    public void Dispose() => engine.Dispose();

    [Theory]
    [InlineData("121", 68, "-24 0 24")]
    [InlineData("1x1", 44, "-12 12")]
    [InlineData("", -4, "")]
    public void Characters_stand_around_the_middle_and_unknown_ones_take_no_room(string text, float width, string centres)
    {
        // Seven characters come first, so quads left over from a longer text would show up among
        // the centres.
        line.text = "2222222";
        line.text = text;
        // The width is 20 for a known character and 4 between two: 3 * 20 + 2 * 4 = 68. Without
        // characters the same sum gives 0 - 4 = -4.
        Assert.Equal(width, line.Object.Rect!.sizeDelta.X);
        Assert.Equal(centres, string.Join(' ', Drawn().Select(quad => quad.Center.X)));
    }

    [Theory]
    [InlineData(0.2f, 2, 0)]
    [InlineData(1.25f, 3, 0)]
    [InlineData(3, 4, 50)]
    public void A_line_stands_as_its_movements_tell_before_during_and_after_them(float time, float scale, float height)
    {
        // The second scale wins over the first, even at 0.2, before its start, where its
        // startValue 2 holds. At 1.25 it is halfway through its half second, so 3, and afterwards
        // it stays at 4. The disabled one has no part in it.
        Move(
            new TAScale { startValue = 9, endValue = 9, _length = 5 },
            new TAScale { startValue = 2, endValue = 4, _startTime = 1, _length = 0.5f },
            new TAScale { startValue = 7, endValue = 7, _disabled = true },
            new TAPositionOffset { endValue = new Vector2(0, 50), _startTime = 2 });
        line.text = "121";
        line.time = time;
        var quads = Drawn();
        Assert.Equal(24 * scale, quads[2].Center.X, 3);
        Assert.Equal(30 * scale, quads[0].Height, 3);
        // It grows from its foot.
        Assert.Equal(height - 15, quads[0].Y, 3);
    }

    [Fact]
    public void A_line_used_again_begins_as_it_began_and_not_as_it_ended()
    {
        Move(new TAFadeOut { startValue = 1, endValue = 0, _length = 1 });
        line.text = "1";
        line.time = 1;
        Assert.Equal(0, Alpha());
        line.text = "2";
        // The fade has ended at alpha 0 by now. A new text alone is not what the test relies on;
        // Restart has to bring back the startValue.
        line.Restart();
        Assert.Equal(255, Alpha());

        byte Alpha()
        {
            Runner.Tick();
            return line.Vertices[0].Color.A;
        }
    }

    private void Move(params List<TACellBase> cells) => line.Data!._tracks = [new() { _cells = cells }];

    private List<Rect> Drawn()
    {
        Runner.Tick();
        var corners = line.Vertices;
        var quads = new List<Rect>();
        // Four corners make a quad, and the first and third of them lie opposite each other.
        for (var i = 0; i < corners.Length; i += 4)
        {
            var (from, to) = (corners[i].Position, corners[i + 2].Position);
            quads.Add(new Rect(from.X, from.Y, to.X - from.X, to.Y - from.Y));
        }
        return quads;
    }
}
