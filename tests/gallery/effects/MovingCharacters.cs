/*
 * Shows four lines of painted text, one for each way of moving characters. PutLine builds the
 * objects that a TextAnimationPlayer needs and lets its caller add the cells, which are the single
 * movements. Show gives each line the same seven cells and changes only the action type. The
 * Repeater on each group then sets the time on every frame, so the lines run in step and start
 * over together.
 */
using System.Numerics;
using Qelix;

namespace Gallery.Effects;

/// <summary>Painted texts whose characters move one by one: each line in another of the four ways, again and again.</summary>
public static class MovingCharacters
{
    /// <summary>
    /// The length of a round in seconds; the fade-out, set to start at 2.2, has to fit in.
    /// </summary>
    private const float Round = 3;

    /// <summary>The painted characters have wide rims.</summary>
    private const float Gap = -15;

    /// <summary>A line that follows the movement which <paramref name="cells"/> make up.</summary>
    public static TextAnimationPlayer PutLine(Transform parent, GlyphSheet? sheet, string text, Action<SceneObject> cells)
    {
        var line = new SceneObject("line", parent, rect: true);
        // Kept off while it is being put together, so that the player wakes only once the font,
        // movement and text are there.
        line.SetActive(false);
        var player = line.Add<TextAnimationPlayer>();
        // Without a sheet the player is simply given no font map.
        if (sheet != null)
        {
            var map = line.Add<TextAnimationFontMap>();
            map._keys = [.. sheet.Codes.Select(code => ((char)code.Code).ToString())];
            // Must keep the same order as the keys, since a character and its sprite are matched
            // by position.
            map._sprites = [.. sheet.Codes.Select(code => sheet.Find(code.Code))];
            player.Font = map;
        }
        var movement = new SceneObject("movement", line.Transform).Add<TextAnimation>();
        var track = new SceneObject("track", movement.Transform).Add<TextAnimationTrack>();
        cells(track.Object);
        // Collects the cells that the caller has just added to the track's object, so it can't
        // come before that call.
        track.Object.GetAll(track.Cells);
        movement.Tracks.Add(track);
        player._datas.Add(movement);
        player.Text = text;
        line.SetActive(true);
        return player;
    }

    [GalleryScene("characters")]
    private static void Show()
    {
        var canvas = Panel.Open().Transform;
        var digits = GameContent.Open("main/atlas/digits")!;
        Put("damage", "1234567890", TextAnimationActionType.Typer);
        Put("critical", "Critical", TextAnimationActionType.Wholeness);
        Put("status", "Lantern Isles", TextAnimationActionType.Spacing);
        Put("healing", "0123456789", TextAnimationActionType.SpacingTyper);

        void Put(string style, string text, TextAnimationActionType way)
        {
            // The height follows the enum's value and not the order of the calls, so two ways with
            // the same value would cover each other.
            var y = 260 + 260 * (int)way;
            Panel.PutText(canvas, way.ToString(), 0, y + 45, 750, 40, 26).Alignment = 4;
            var place = Panel.Put<TextAnimationGroupNew>(canvas, 375, y, 0, 0);
            PutLine(place.Transform, (GlyphSheet)digits.Load("digits_" + style, typeof(GlyphSheet))!, text, track =>
            {
                // Goes from -15 to 6 at the middle of its time and back, so the line ends as
                // closely set as it began.
                var stretch = Cell<TextAnimationTextSpacing>(0.6f);
                (stretch.startValue, stretch.endValue, stretch.curve) = (Gap, 6, Hill(1));
                // Only upward: the sideways curve is flat, and the upward one reaches the full 50
                // halfway.
                var jump = Cell<TextAnimationPositionOffset>(0.6f);
                (jump.endValue, jump.curveX, jump.curveY) = (new Vector2(0, 50), Hill(0), Hill(1));
                var grow = Cell<TextAnimationScale>(0.6f);
                (grow.startValue, grow.endValue, grow.curve) = (1, 1.5f, Hill(1));
                var turn = Cell<TextAnimationRotation>(0.6f);
                (turn.endValue, turn.curve) = (25, Hill(1));
                var tint = Cell<TextAnimationColorBlend>(0.6f);
                (tint.toColor, tint.curve) = (Shapes.Coral, Hill(1));
                var light = Cell<TextAnimationColorOverlap>(0.6f);
                (light.fromColor, light.toColor, light.curve) = (Color.White with { A = 0 }, Color.White with { A = 0.5f }, Hill(1));
                // Replaces the common start of 0.3 that Cell has set, so the line fades after the
                // other movements have begun.
                var end = Cell<TextAnimationFadeOut>(0.3f);
                (end.BaseStartTime, end.startValue) = (2.2f, 1);

                T Cell<T>(float seconds) where T : TextAnimationCell
                {
                    // Gives each cell the settings they share; what differs is set by the caller
                    // afterwards.
                    var cell = track.Add<T>();
                    (cell.BaseStartTime, cell.BaseLength) = (0.3f, seconds);
                    (cell.actionType, cell.charInterval, cell.indexSpacing) = (way, 0.08f, 1);
                    return cell;
                }
            }).TextSpace = Gap;
            place.Object.Add<Repeater>();
        }
    }

    /// <summary>
    /// Up from 0 to the height at half time and back to 0, level at each key; a height of 0 gives a
    /// flat curve.
    /// </summary>
    private static Curve Hill(float height) => new(new CurveKey(0, 0, 0, 0), new CurveKey(0.5f, height, 0, 0), new CurveKey(1, 0, 0, 0));

    private sealed class Repeater : Component
    {
        /// <summary>
        /// Wraps the clock, so 7.5 seconds becomes 1.5 in the third round. The group must be on the
        /// same object.
        /// </summary>
        protected override void EachFrame() => Object.Get<TextAnimationGroupNew>()!.TimeCurrent = Clock.Now % Round;
    }
}
