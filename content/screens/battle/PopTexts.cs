/*
 * Makes the templates for texts that jump out of units and for the banners with a skill's name.
 * AddTo stores a motion for each kind of text and then a template with two lines that both play
 * it. AddBanners makes five banners that differ only in name. Both describe their movement with
 * curves from Shape. The glyph sheets, named "digits_" and the kind, must be in the package before
 * AddTo is called.
 */
using System.Numerics;
using Builder;
using Content.Art;
using Engine;
using Qelix;
using zub.anim;

namespace Content.Screens.Battle;

/// <summary>How the numbers and words of a battle jump out of the units, and the banner that names a special skill.</summary>
internal static class PopTexts
{
    /// <summary>The painted characters overlap by this share of their height, so that their faces stand close.</summary>
    private const float Overlap = 0.3f;

    /// <summary>Numbers lie on the body that was hit, and rise to its bar.</summary>
    private const float BelowBar = -90, Rise = 60;

    public static void AddTo(PackageDraft package)
    {
        // Quick out of the blow, a moment to read, gone. They rise little: over a head they would lie on whoever stands behind.
        Add(package, "pop_damage", "damage", jump: 1.35f, seconds: 0.9f);
        Add(package, "pop_critical", "critical", jump: 1.35f, seconds: 0.9f);
        Add(package, "pop_healing", "healing", jump: 1.2f, seconds: 1.1f);
        Add(package, "pop_status", "status", jump: 1.15f, seconds: 1.2f);
    }

    public static void AddBanners(PackageDraft package, Blocks blocks)
    {
        for (var number = 1; number <= 5; number++) package.Template(Banner(blocks, "SkillNameAnimation" + number));
    }

    private static void Add(PackageDraft package, string name, string sheet, float jump, float seconds)
    {
        package.Data(name + "_motion", new TAData
        {
            _tracks =
            [
                new()
                {
                    // The three cells run side by side over the same length. The size shoots from
                    // 0.4 up to the jump and is back at 1 by 0.28, the rise is even, and the fade
                    // waits until 0.7, so that the text can be read at full size and strength.
                    _cells =
                    [
                        new TAScale { _length = seconds, startValue = 0, endValue = 1, curve = Shape((0, 0.4f), (0.12f, jump), (0.28f, 1), (1, 1)) },
                        new TAPositionOffset { _length = seconds, endValue = new Vector2(0, Rise), curveX = Shape((0, 0), (1, 0)), curveY = Shape((0, 0), (1, 1)) },
                        new TAFadeOut { _length = seconds, startValue = 0, endValue = 1, curve = Shape((0, 1), (0.7f, 1), (1, 0)) },
                    ],
                },
            ],
        });
        var root = SceneObject.Template(name, rect: true);
        root.Layer = SceneLayers.Interface;
        var group = root.Add<TAGroup>();
        // With a rise of 60 this line goes from -90 to -30 and stays below the bar, while the
        // second goes from 0 to 60.
        group.line1 = Line("Line1", BelowBar);
        group.line2 = Line("Line2", 0);
        package.Template(root);

        TextAnimator Line(string part, float y)
        {
            var line = root.Child(part, 100, 100).At(0, y).Add<TextAnimator>();
            (line.font, line.Data) = (package.Get<GlyphSheet>("digits_" + sheet), package.Get<TAData>(name + "_motion"));
            // The first glyph gives the height for the whole sheet, so the sheet must not be
            // empty. A height of 100 gives -30: each character moves 30 into the one before.
            line.TextSpace = -Overlap * line.font.Glyphs[0]!.Rect.Height;
            return line;
        }
    }

    /// <summary>
    /// Gives each key the slopes of the straight lines to its neighbours, so the curve runs
    /// straight between points and does not swing past them. For (0, 0.4), (0.12, 1.35), (0.28, 1)
    /// the middle key gets about 7.9 coming in and -2.2 going out. Points must be in order of time.
    /// </summary>
    private static Curve Shape(params (float Time, float Value)[] points) => new([.. points.Select((point, i) =>
    {
        var (before, after) = (points[Math.Max(i - 1, 0)], points[Math.Min(i + 1, points.Length - 1)]);
        return new CurveKey(point.Time, point.Value, Slope(before, point), Slope(point, after));
    })]);

    /// <summary>
    /// The first and the last point are their own neighbours, which gives no time between the two;
    /// 0 avoids the division.
    /// </summary>
    private static float Slope((float Time, float Value) from, (float Time, float Value) to) => to.Time > from.Time ? (to.Value - from.Value) / (to.Time - from.Time) : 0;

    private static SceneObject Banner(Blocks blocks, string name)
    {
        var root = SceneObject.Template(name, rect: true);
        root.Layer = SceneLayers.Interface;
        root.Size(420, 72);
        root.Add<CanvasGroup>();
        blocks.Picture(root.Child("Back").Fills(), "tip");
        var words = root.Child("Words", 312, 72).At(42, 0).Add<FieldText>();
        (words.Size, words.Style, words.Alignment, words.Color, words.TakesPointer) = (44, TextStyle.Bold | TextStyle.Italic, 4, Palette.Gold.ToUi(), false);
        // Some languages need more room for a name.
        (words.BestFit, words.MinSize, words.MaxSize, words.Wraps) = (true, 24, 44, false);
        // The sign covers the left 88 of 420. The words begin 210 + 42 - 156 = 96 from the left
        // edge, so 8 stay free between them.
        var sign = root.Child("Sign", 88, 88).HangsOn(0, 0.5f).At(44, 0).Add<Image>();
        sign.TakesPointer = false;
        Blocks.Rimmed(words);
        var banner = root.Add<SkillNameAnimation>();
        (banner.text, banner.icon, banner.tweenTime) = (words, sign, 0.95f);
        (banner.startOffset, banner.endOffset, banner.offsetCurve) = (new(0, 70), new(0, 85), Shape((0, 0), (0.2f, 0.8f), (1, 1)));
        (banner.startAlpha, banner.endAlpha, banner.alphaCurve) = (0, 1, Shape((0, 0), (0.1f, 1), (0.8f, 1), (1, 0)));
        (banner.startScale, banner.endScale, banner.scaleCurve) = (0, 1, Shape((0, 0.6f), (0.12f, 1.15f), (0.25f, 1), (1, 1)));
        return root;
    }
}
