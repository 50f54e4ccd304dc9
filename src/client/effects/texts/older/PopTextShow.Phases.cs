/*
 * Moves the shown text through its phases: an optional Pulse, then Drift, then Fade, which ends it
 * through Restore. EachFrame calls the phase whose flag is set; a finished phase clears its flag
 * and resets the shared clock m_fTime, and Pulse and Drift also set the flag of the next. The
 * waves of characters join in here: the end of the first sets isPugong, which starts the second,
 * whose end sets isHorMove.
 */
using System.Numerics;
using Engine;

namespace zub.view;

/// <summary>What the text does as a whole, one phase after the other.</summary>
public sealed partial class PopTextShow
{
    private const float FaintestAlpha = 0.06f;

    private bool isHorMove;
    private bool isScaling;
    private bool isToFade;
    private bool isPugong;
    private bool isBaoji;

    /// <summary>Since the phase began.</summary>
    private float m_fTime;

    private Transform? drifting;
    private Vector3 startPos;

    /// <summary>A text from the pool may have ended in the middle of anything.</summary>
    private void BeginAnew()
    {
        // StopAll comes first, so that no running wave touches characters that Empty destroys. The
        // drifted object gets startPos back after Empty, which would leave a label at zero.
        StopAll();
        Empty(txtTrans);
        if (drifting.Alive()) drifting.LocalPosition = startPos;
        (drifting, txtTrans, m_fTime) = (null, null, 0);
        isHorMove = isToFade = isPugong = isBaoji = false;
        isScaling = isDoScale;
    }

    private void Drift(Transform shown)
    {
        if (m_fTime >= HorMoveTime)
        {
            (isHorMove, isToFade, m_fTime) = (false, true, 0);
            return;
        }
        // The prefix of a critical number goes with it.
        if (drifting == null) (drifting, startPos) = isBaoji ? (shown.Parent!, shown.Parent!.LocalPosition) : (shown, shown.LocalPosition);
        m_fTime += Clock.Step;
        drifting.LocalPosition = startPos + new Vector3(dir_x, dir_y, 0) * upSpeed * m_fTime;
    }

    private void Pulse(Transform shown)
    {
        m_fTime += Clock.Step;
        var (largest, smallest) = (ScaleToMaxTime, ScaleToMaxTime + ScaleToMinTime);
        var end = smallest + ScaleToNormalTime;
        if (m_fTime >= end)
        {
            (isScaling, isHorMove, m_fTime) = (false, true, 0);
            return;
        }
        var scale = m_fTime < largest ? Blend(NormalScale, MaxScale, largest)
            : m_fTime < smallest ? Blend(MaxScale, MinScale, smallest)
            : Blend(MinScale, NormalScale, end);
        // A number's parent takes 0.68 of the scale: 2 becomes 1.36 there, but stays 2 for a
        // label.
        shown.LocalScale = new Vector3(shown == putongPar ? scale * NumberScale : scale);

        float Blend(float from, float to, float until) => from + (to - from) * m_fTime / until;
    }

    private void Fade(Transform shown)
    {
        if (shown != putongPar)
        {
            FadeOne(shown);
            return;
        }
        FadeAll(putongPar);
        if (isToFade && isBaoji && txtPar.Alive()) FadeAll(txtPar);
    }

    /// <summary>
    /// Checks isToFade before each character, because FadeOne can end the text and destroy the
    /// characters during the loop.
    /// </summary>
    private void FadeAll(Transform characters)
    {
        for (var i = 0; isToFade && i < characters.ChildCount; i++) FadeOne(characters.Child(i));
    }

    /// <summary>All share the clock, so long numbers fade faster.</summary>
    private void FadeOne(Transform character)
    {
        if (m_fTime >= FadeTime)
        {
            (isToFade, m_fTime) = (false, 0);
            Restore(txtTrans!);
            return;
        }
        // Runs once for each character: with a FadeTime of 2, five characters finish after about
        // 0.4 seconds.
        m_fTime += Clock.Step;
        if (character.Object.Get<UiText>() is { } words) words.Color = words.Color with { A = 1 + (FaintestAlpha - 1) * Math.Min(m_fTime / FadeTime, 1) };
    }
}
