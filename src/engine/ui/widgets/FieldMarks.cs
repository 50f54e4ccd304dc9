/*
 * Draws the caret and the marked background as rectangles over a text, and translates between
 * character indices and points. InputField calls Show when the caret or the text may have changed,
 * and IndexAt to turn a press into a caret place. Positions come from the text's own layout,
 * divided by PixelsPerUnit to get local units. Blinking flips a flag and asks for a new mesh.
 */
using System.Numerics;

namespace Engine;

/// <summary>The caret of a text field and the background of what is marked, drawn over the field's text.</summary>
internal sealed class FieldMarks : ClippedGraphic
{
    private const float BlinkSeconds = 0.5f;
    private const float CaretWidth = 2;
    private const float MarkedAlpha = 0.35f;

    private UiText display = null!;
    /// <summary>
    /// Both count gaps between characters, so 0 is before the first one; when they are equal,
    /// nothing is marked.
    /// </summary>
    private int caret;
    private int anchor;
    /// <summary>
    /// Blinking counts from the last Show, so each move of the caret starts a new visible phase.
    /// </summary>
    private float shownSince;
    private bool hidesCaret;

    public static FieldMarks Over(UiText display)
    {
        // A child stretched over the whole display with the same pivot, so a local point means the
        // same in both rectangles.
        var rect = new SceneObject("marks", display.Transform, rect: true).Rect!;
        (rect.anchorMin, rect.anchorMax, rect.pivot) = (Vector2.Zero, Vector2.One, ((RectTransform)display.Transform).pivot);
        (rect.offsetMin, rect.offsetMax) = (Vector2.Zero, Vector2.Zero);
        var marks = rect.Object.Add<FieldMarks>();
        (marks.display, marks.TakesPointer) = (display, false);
        return marks;
    }

    public void Show(int caret, int anchor)
    {
        (this.caret, this.anchor, shownSince) = (caret, anchor, Clock.RealNow);
        MarkMesh();
    }

    /// <summary>The upper end of the caret before a character.</summary>
    public Vector2 PlaceOf(int index)
    {
        var layout = Laid();
        if (layout.Chars.Count == 0) return EmptyPlace();
        // The gap after the text has no character of its own, so it takes the last one and adds
        // its advance: in a text of 3, index 3 lies at the right end of character 2.
        var last = layout.Chars[Math.Min(index, layout.Chars.Count - 1)];
        var x = index < layout.Chars.Count ? last.X : last.X + last.Advance;
        return new Vector2(x, layout.Lines[last.Line].Top) / display.PixelsPerUnit;
    }

    /// <summary>The gap between two characters that lies nearest to a point.</summary>
    public int IndexAt(Vector2 point)
    {
        var nearest = 0;
        var least = float.MaxValue;
        for (var i = 0; i <= display.text.Length; i++)
        {
            var place = PlaceOf(i);
            // Stays 0 within the height of the line. The factor of 1000 lets the line decide
            // before the column: missing a line by 1 unit weighs more than lying 900 units aside.
            var below = MathF.Max(0, MathF.Max(point.Y - place.Y, place.Y - LineHeight - point.Y));
            var distance = MathF.Abs(point.X - place.X) + below * 1000;
            // On a tie the earlier gap stays.
            if (distance >= least) continue;
            (nearest, least) = (i, distance);
        }
        return nearest;
    }

    protected override void EachFrame()
    {
        // Odd half seconds hide the caret: 0.7 s gives 1 and hides it, 1.2 s gives 2 and shows it.
        var hides = (int)((Clock.RealNow - shownSince) / BlinkSeconds) % 2 == 1;
        if (hides == hidesCaret) return;
        hidesCaret = hides;
        MarkMesh();
    }

    protected override void FillMesh(UiMesh mesh)
    {
        // The caret may lie on either side of the anchor. Gaps 2 and 5 paint characters 2, 3 and
        // 4.
        for (var i = Math.Min(caret, anchor); i < Math.Max(caret, anchor); i++)
        {
            Paint(mesh, PlaceOf(i), Laid().Chars[i].Advance / display.PixelsPerUnit, display.Color * new Color(1, 1, 1, MarkedAlpha));
        }
        if (!hidesCaret) Paint(mesh, PlaceOf(caret), CaretWidth, display.Color);
    }

    /// <summary>
    /// The first line's height serves for all lines; without any line it is estimated from the
    /// display's Size.
    /// </summary>
    private float LineHeight => Laid() is { Lines.Count: > 0 } layout ? layout.Lines[0].Height / display.PixelsPerUnit : display.Size * 1.2f;

    /// <summary>
    /// Places are upper ends, but a Rect starts at its lower edge, so the height is taken off.
    /// </summary>
    private void Paint(UiMesh mesh, Vector2 top, float width, Color color) =>
        mesh.AddRect(new Rect(top.X, top.Y - LineHeight, width, LineHeight), new Rect(0, 0, 1, 1), color);

    /// <summary>The text as it will be drawn, also when its own mesh is still to come.</summary>
    private TextLayout Laid()
    {
        display.LayOut();
        return display.Shown;
    }

    private Vector2 EmptyPlace()
    {
        var room = OwnRect.Rect;
        var (column, row) = (display.Alignment % 3, display.Alignment / 3);
        // Puts the caret where the alignment would begin the text: 4 gives column 1 and row 1, the
        // middle of the room.
        return new Vector2(room.X + room.Width * column / 2, room.Max.Y - (room.Height - LineHeight) * row / 2);
    }
}
