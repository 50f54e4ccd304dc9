using System.Numerics;
using Engine;
using zub.util;

namespace zub.view;

/// <summary>
/// A floating number of <see cref="zub.anim.PopTextPlayer"/>. Plain and critical ones consist of an object for each character,
/// and these hop one after the other; the others are written on a label. Then the text drifts and fades. After four seconds
/// it is over, whatever it does.
/// </summary>
public sealed partial class PopTextShow : Component, IPointerClick
{
    private const float LongestLife = 4;

    /// <summary>Of the characters of numbers.</summary>
    private const float NumberScale = 0.68f;

    /// <summary>Emptied at the end.</summary>
    public UiText? label, label2, label3, label4, label5, label6, label7, label8, label9;

    public float upSpeed = 10;
    public float HorMoveTime = 2;
    public float dir_x;
    public float dir_y = 1;

    /// <summary>Whether it pulses before it drifts.</summary>
    public bool isDoScale;

    public float MaxScale = 2, MinScale = 0.5f, NormalScale = 1;
    public float ScaleToMaxTime = 2, ScaleToMinTime = 2, ScaleToNormalTime = 2;
    public float FadeTime = 2;

    /// <summary>The parent of a number's characters.</summary>
    public Transform? putongPar;

    private float time;

    /// <summary>The kinds of texts.</summary>
    public enum Type
    {
        /// <summary>A plain hit.</summary>
        pugong = 1,

        /// <summary>A critical hit.</summary>
        baoji = 2,

        power = 3,
        cure = 4,
        hudun = 5,
        dunneng = 6,

        /// <summary>The own side.</summary>
        jifang = 7,

        /// <summary>The enemy's side.</summary>
        difang = 8,
    }

    public bool m_bPause { get; set; }

    /// <summary>The place of the world that it stays with.</summary>
    public Vector3 m_originalPos { get; set; }

    /// <summary>Whether its characters come one after the other, and from above unless they come sideways.</summary>
    public bool isMul { get; set; }

    public bool isMulHor { get; set; }

    public string prePic { get; set; } = "";

    public string sufPic { get; set; } = "";

    public ulong showNum { get; set; }

    /// <summary>Whether long numbers are shortened.</summary>
    [Stored] public bool isNormalize { get; set; } = true;

    /// <summary>Whether <see cref="SetText"/> writes like a critical hit.</summary>
    public bool isScaleOrPack { get; set; } = true;

    public Type typeNum { get; set; }

    /// <summary>Takes the text when it has ended; without one it is destroyed.</summary>
    public Action<PopTextShow>? disposeHandler { get; set; }

    /// <summary>What moves: the label, or the parent of the characters.</summary>
    public Transform? txtTrans { get; private set; }

    /// <summary>Shows the text.</summary>
    public void OnPointerClick(PointerEvent? e)
    {
        BeginAnew();
        switch (typeNum)
        {
            case Type.pugong:
                isScaleOrPack = false;
                SetText(showNum);
                break;
            case Type.baoji:
                isScaleOrPack = true;
                SetBaojiText(showNum);
                break;
            case >= Type.power and <= Type.difang when Transform.ChildCount > 0 && PlaceOfLabel < Transform.Child(0).ChildCount:
                txtTrans = Transform.Child(0).Child(PlaceOfLabel);
                if (txtTrans.Object.Get<UiText>() is { } words) (words.text, words.Color) = (prePic + ShowNum(showNum) + sufPic, words.Color with { A = 1 });
                isHorMove = !isScaling;
                break;
        }
    }

    /// <summary>Nothing for 0.</summary>
    public string ShowNum(ulong num) => num == 0 ? "" : isNormalize ? NumToNor(num) : num.ToString();

    /// <summary>Numbers of six digits and more in thousands, millions or billions, rounded up.</summary>
    public static string NumToNor(ulong num) => num switch
    {
        < 100_000 => num.ToString(),
        < 100_000_000 => (num + 999) / 1000 + "K",
        < 100_000_000_000 => (num + 999_999) / 1_000_000 + "M",
        _ => (num - 1) / 1_000_000_000 + 1 + "B",
    };

    /// <summary>Empties the text and ends it.</summary>
    public void Restore(Transform trans)
    {
        foreach (var written in (ReadOnlySpan<UiText?>)[label, label2, label3, label4, label5, label6, label7, label8, label9])
        {
            if (written.Alive()) written.text = "";
        }
        Empty(trans);
        OnEnd();
    }

    public void OnEnd()
    {
        StopAll();
        if (disposeHandler != null) disposeHandler(this);
        else Life.DestroyNow(Object);
    }

    /// <summary>Ends the text without its player.</summary>
    public void onDestroy()
    {
        StopAll();
        Life.Destroy(Object);
    }

    protected override void WhenEnabled() => time = 0;

    protected override void EachFrame()
    {
        time += Clock.Step;
        if (time > LongestLife)
        {
            OnEnd();
            return;
        }
        if (m_bPause || !txtTrans.Alive()) return;
        if (CameraManager.FightCamera is { } eye && CameraManager.UICamera is { } ui) UGUIUtil.OverlayPosition2(Transform, m_originalPos, eye, ui, 0, 0);
        if (isHorMove) Drift(txtTrans);
        if (isScaling) Pulse(txtTrans);
        if (isToFade) Fade(txtTrans);
        if (!isPugong) return;
        isPugong = false;
        BeginSecondWave();
    }

    /// <summary>Of the kind's label on the first child.</summary>
    private int PlaceOfLabel => typeNum switch
    {
        Type.power => 2,
        Type.cure => 1,
        Type.hudun => 5,
        Type.dunneng => 4,
        Type.jifang => 3,
        _ => 0,
    };

    /// <summary>Takes the characters away, or the words of a label and its way.</summary>
    private void Empty(Transform? trans)
    {
        DeleteText();
        if (!trans.Alive() || trans == putongPar) return;
        if (trans.Object.Get<UiText>() is { } words) (words.text, words.Color) = ("", words.Color with { A = 1 });
        trans.LocalPosition = Vector3.Zero;
    }
}
