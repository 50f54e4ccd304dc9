/*
 * Checks how written text is turned into rich text marks, and how large a text becomes when it is
 * broken at a given width.
 */
using Engine;
using Gallery;
using zub.ui;

namespace Client.Tests.ui;

[Collection("engine")]
public sealed class TextUtilityTests : IDisposable
{
    private readonly Headless frames = new();

    public void Dispose() => frames.Dispose();

    /// <summary>
    /// Two digits after a percent sign become an emoji only in some cases: %05 does, while %00, %28
    /// and %05 in Arabic digits stay as written.
    /// </summary>
    [Theory]
    [InlineData("去<ahref=map>灯塔</a>吧<a2href=x>\n</a>", "去<color=yellow>灯塔</color>吧<color=yellow>\n</color>")]
    [InlineData("%05%05", "<quad img=emoji05obj0 size=36 width=1.1 height=1 /><quad img=emoji05obj0 size=36 width=1.1 height=1 />")]
    [InlineData("%00 %28 100% %٠٥", "%00 %28 100% %٠٥")]
    public void Links_and_emojis_become_marks(string written, string shown) => Assert.Equal(shown, UIUtil.GetRichIconString(written, 36));

    [Fact]
    public void A_text_is_measured_without_its_marks_and_broken_at_the_width()
    {
        var text = Panel.PutText(Panel.Open().Transform, "", 0, 0, 400, 100, 30);
        Runner.Tick();
        var height = UIUtil.CalculateLineHeight(text);
        Assert.InRange(height, 30, 60);

        // At font size 30 each sign is 30 wide, so five take 150 and fit into 200. Marks add
        // nothing to the width.
        Assert.Equal(new(150, height), UIUtil.GetTextPreferredSize(text, "灯灯灯灯灯", 200, out var lines));
        Assert.Equal(1, lines);
        Assert.Equal(new(150, height), UIUtil.GetTextPreferredSize(text, "<b>灯灯</b><color=red>灯灯灯</color>", 200, out _));
        // The third would reach the width exactly, which begins a line.
        Assert.Equal(new(60, height * 3), UIUtil.GetTextPreferredSize(text, "灯灯灯\n灯灯", 90, out lines));
        // The lines hold two, one and two signs, so the widest is 60.
        Assert.Equal(3, lines);
    }
}
