using System.Collections;
using System.Numerics;
using Engine;

namespace zub.view;

/// <summary>
/// The characters of a number, and how they move: in two waves of hops, or, for a multi text, growing one after the other or
/// falling into their places.
/// </summary>
public sealed partial class PopTextShow
{
    private const float Advance = 50;

    public Font? textFont, baojiFont;
    public int FontSize = 30;

    /// <summary>How much closer the characters stand than 50 units.</summary>
    public float pugongOffset = -34, baojiOffset = -34;

    /// <summary>Their anchors.</summary>
    public float minx, miny, maxx, maxy;

    /// <summary>The first wave: seconds of a hop and between two characters, the way up and the way back.</summary>
    public float timeHor = 0.05f, timeInt, offset_x = 2, offset_y = 7.5f, offset_x1 = 2, offset_y1 = 2.5f;

    /// <summary>The second wave.</summary>
    public float timeHor1 = 0.05f, timeInt1, offset1_x = 2, offset1_y = 7.5f, offset1_x1 = 2, offset1_y1 = 2.5f;

    /// <summary>Multi texts: seconds of a fall, of growing, between two characters, of settling, and at rest.</summary>
    public float mulTimeVer = 0.2f, mulTimeHor = 0.5f, mulTimeInt = 0.3f, mulTimeBack = 0.1f, mulTimeShow = 0.5f;

    public float hightestHeight = 30, lowestHeight = -5;

    /// <summary>How large characters grow on the way: each by so much more than the one before.</summary>
    public float multiMul = 0.5f, mulOffset = 0.5f;

    /// <summary>The parent of a critical number's prefix.</summary>
    private Transform? txtPar;

    public void SetText(ulong num)
    {
        if (!putongPar.Alive()) return;
        txtTrans = putongPar;
        var (font, offset) = isScaleOrPack ? (baojiFont, baojiOffset) : (textFont, pugongOffset);
        Write(putongPar, prePic + ShowNum(num), font, offset, 0, isMul && !isMulHor ? 1 : 0);
        BeginFirstWave(putongPar, 0);
    }

    /// <summary>The number with its prefix above it.</summary>
    public void SetBaojiText(ulong num)
    {
        if (!putongPar.Alive()) return;
        (isBaoji, txtTrans, txtPar) = (true, putongPar, putongPar.Parent!.Child(0));
        var falls = isMul && !isMulHor;
        Write(putongPar, ShowNum(num), baojiFont, baojiOffset, 0, falls ? 1 : 0);
        Write(txtPar, prePic, baojiFont, baojiOffset, FontSize, falls ? NumberScale : 1);
        BeginFirstWave(putongPar, 0);
        BeginFirstWave(txtPar, FontSize);
    }

    public void DeleteText()
    {
        foreach (var parent in (ReadOnlySpan<Transform?>)[putongPar, txtPar])
        {
            for (var i = parent.Alive() ? parent.ChildCount - 1 : -1; i >= 0; i--) Life.DestroyNow(parent!.Child(i).Object);
        }
    }

    /// <summary>The last character is made first, so that each lies over the next.</summary>
    private void Write(Transform parent, string text, Font? font, float offset, float height, float scale)
    {
        for (var i = text.Length - 1; i >= 0; i--)
        {
            var rect = new SceneObject("NewText", parent, rect: true) { Layer = Object.Layer }.Rect!;
            (rect.anchorMin, rect.anchorMax, rect.sizeDelta) = (new Vector2(minx, miny), new Vector2(maxx, maxy), new Vector2(0, FontSize));
            (rect.LocalScale, rect.LocalPosition) = (new Vector3(scale), new Vector3((offset + Advance) * i, height, 0));
            var words = rect.Object.Add<UiText>();
            (words.Font, words.Size, words.Alignment, words.Wraps, words.TakesPointer, words.text) = (font, FontSize, 4, false, false, text[i].ToString());
        }
    }

    private void BeginFirstWave(Transform parent, float height)
    {
        if (!isMul)
        {
            Run(HorAnima(parent));
            Run(HorAnimation(parent));
        }
        else if (isMulHor)
        {
            Run(MulHorAnima(parent));
            Run(MulHorAnimation(parent));
        }
        else
        {
            Run(MulVerAnima(parent, height));
            Run(MulVerAnimation(parent, height));
        }
    }

    private void BeginSecondWave()
    {
        Begin(putongPar!);
        if (isBaoji) Begin(txtPar!);

        void Begin(Transform parent)
        {
            Run(HorAnima1(parent));
            Run(HorAnimation1(parent));
        }
    }

    private IEnumerator HorAnima(Transform parent) => Each(parent, 0, timeInt, (character, _) =>
    {
        character.Scale(NumberScale, timeHor);
        Hop(character, offset_x, offset_y, timeHor);
    });

    private IEnumerator HorAnimation(Transform parent) => Each(parent, timeHor, timeInt, (character, _) => Hop(character, -offset_x1, -offset_y1, timeHor), 0, () =>
    {
        if (parent == putongPar) isPugong = true;
    });

    private IEnumerator HorAnima1(Transform parent) => Each(parent, 0, timeInt1, (character, _) => Hop(character, offset1_x, offset1_y, timeHor1));

    private IEnumerator HorAnimation1(Transform parent) => Each(parent, timeHor1, timeInt1, (character, _) => Hop(character, -offset1_x1, -offset1_y1, timeHor1), timeHor1, () =>
    {
        if (parent == putongPar) isHorMove = true;
    });

    private IEnumerator MulHorAnima(Transform parent) =>
        Each(parent, 0, mulTimeInt, (character, i) => character.Scale(NumberScale * (multiMul * i + mulOffset), mulTimeHor));

    private IEnumerator MulHorAnimation(Transform parent) =>
        Each(parent, mulTimeHor, mulTimeInt, (character, _) => character.Scale(NumberScale, mulTimeHor), mulTimeShow, () => Restore(txtTrans!));

    private IEnumerator MulVerAnima(Transform parent, float height)
    {
        if (parent.ChildCount > 0) Character(parent, 0).LocalPosition = new Vector3(0, height + hightestHeight, 0);
        return Each(parent, 0, mulTimeVer, (character, i) =>
        {
            character.LocalMoveY(height + lowestHeight, mulTimeVer);
            if (i + 1 < parent.ChildCount) Character(parent, i + 1).LocalMoveY(height + hightestHeight, mulTimeVer);
        });
    }

    private IEnumerator MulVerAnimation(Transform parent, float height) =>
        Each(parent, mulTimeVer, mulTimeVer, (character, _) => character.LocalMoveY(height, mulTimeBack), mulTimeShow, () => Restore(txtTrans!));

    /// <summary>Starts something with one character after the other, and ends with something else.</summary>
    private static IEnumerator Each(Transform parent, float waitFirst, float between, Action<Transform, int> start, float waitLast = 0, Action? end = null)
    {
        if (waitFirst > 0) yield return Wait.Seconds(waitFirst);
        for (var i = 0; i < parent.ChildCount; i++)
        {
            start(Character(parent, i), i);
            yield return Wait.Seconds(between);
        }
        if (waitLast > 0) yield return Wait.Seconds(waitLast);
        end?.Invoke();
    }

    private static Transform Character(Transform parent, int i) => parent.Child(parent.ChildCount - 1 - i);

    private static void Hop(Transform character, float x, float y, float seconds) => character.LocalMove(character.LocalPosition + new Vector3(x, y, 0), seconds);
}
