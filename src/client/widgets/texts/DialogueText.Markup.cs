/*
 * Splits dialogue markup into the text handed to the base class and three lists of speed changes,
 * pauses and shakes. The text setter runs Convert, which refills the lists; EachFrame and
 * GetShowTextDuration then read them. Positions count letters without tags, so they compare
 * directly with mCurViewChatCount.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace uiext;

/// <summary>What the tags ask for, by letters without tags.</summary>
public sealed partial class DialogueText
{
    private readonly List<SpeedInfo> mSpeedList = [];
    private readonly List<ShakeInfo> mShakeList = [];
    private readonly List<PauseInfo> mPauseList = [];

    private string mOriginalText = "";
    private int mTextLen;

    /// <summary>The text waits for its first picture.</summary>
    private bool mIsChange;

    /// <summary>Takes the own tags away and notes them.</summary>
    private string Convert(string markup)
    {
        mSpeedList.Clear();
        mShakeList.Clear();
        mPauseList.Clear();
        mTextLen = LengthOf(markup);
        foreach (Match tag in mReplaceSpeedRegex().Matches(markup)) mSpeedList.Add(new SpeedInfo(LengthOf(markup[..tag.Index]), Number(tag)));
        foreach (Match tag in mReplacePauseSpeedRegex().Matches(markup)) mPauseList.Add(new PauseInfo(LengthOf(markup[..tag.Index]), Number(tag)));
        // With "ab", then a shake tag of 1000 around "No!", this notes pos 2, len 3, time 1000. A
        // tag without its closing partner on the same line notes nothing, but is still removed
        // below.
        foreach (Match tag in mShakeRegex().Matches(markup)) mShakeList.Add(new ShakeInfo(LengthOf(markup[..tag.Index]), LengthOf(tag.Groups[2].Value), Number(tag)));
        // Other tags, such as colours, stay in the result, though LengthOf leaves them out.
        return mReplacePauseSpeedRegex().Replace(mReplaceShakeRegex().Replace(mReplaceSpeedRegex().Replace(markup, ""), ""), "");
    }

    private static int LengthOf(string markup) => mReplaceRichRegex().Replace(markup, "").Length;

    /// <summary>
    /// The patterns admit only digits, but a number beyond int's range throws OverflowException.
    /// </summary>
    private static int Number(Match tag) => int.Parse(tag.Groups[1].ValueSpan, CultureInfo.InvariantCulture);

    [GeneratedRegex("<.*?>")]
    private static partial Regex mReplaceRichRegex();

    [GeneratedRegex("<speed=([0-9]+)>")]
    private static partial Regex mReplaceSpeedRegex();

    [GeneratedRegex("<pause=([0-9]+)/?>")]
    private static partial Regex mReplacePauseSpeedRegex();

    [GeneratedRegex("<textshake=([0-9]+)>|</textshake>")]
    private static partial Regex mReplaceShakeRegex();

    [GeneratedRegex("<textshake=([0-9]+)>(.*?)</textshake>")]
    private static partial Regex mShakeRegex();

    /// <param name="speed">Letters a second.</param>
    private readonly record struct SpeedInfo(int pos, int speed);

    /// <param name="time">Milliseconds.</param>
    private readonly record struct PauseInfo(int pos, int time)
    {
        /// <summary>
        /// Integer division: 1500 gives 1, and 999 gives 0, which ends the wait on its first frame.
        /// </summary>
        public int Seconds => time / 1000;
    }

    /// <param name="time">Milliseconds.</param>
    private readonly record struct ShakeInfo(int pos, int len, int time)
    {
        public int End => pos + len;

        public int Seconds => time / 1000;
    }
}
