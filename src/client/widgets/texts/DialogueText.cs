using System.Numerics;
using Engine;

namespace uiext;

/// <summary>
/// A line of dialogue that appears letter by letter. Tags change its speed (<c>&lt;speed=20&gt;</c>, letters a second), let
/// it wait (<c>&lt;pause=1000&gt;</c>) and shake words once they are there (<c>&lt;textshake=1000&gt;No!&lt;/textshake&gt;</c>).
/// Milliseconds count in whole seconds.
/// </summary>
[LuaClass("uiext.DialogueText"), Stored("uiext.DialogueText")]
public sealed partial class DialogueText : UiText
{
    private int mSpeed;
    private int mCurViewChatCount;
    private bool mIsPlay;
    private float mPlayTime;
    private bool mIsShake;
    private int mShakeIndex;
    private float mShakeTime;
    private Vector3 shift;
    private int mPauseIndex;
    private bool mPause;
    private float mPauseTime;

    /// <summary>The whole text is there.</summary>
    [Lua] public bool isComplete { get; set; }

    /// <summary>The speed at the beginning; 0: no letter comes by itself.</summary>
    [Lua, Stored] public int charsPerSecond { get; set => field = Math.Max(value, 0); } = 10;

    /// <summary>The text as it was written.</summary>
    public override string text
    {
        get => mOriginalText;
        set
        {
            mOriginalText = value ?? "";
            (mIsShake, mShakeIndex, mPause, mPauseIndex) = (false, 0, false, 0);
            base.text = Convert(mOriginalText);
            mIsChange = true;
            MarkMesh();
        }
    }

    protected override string DrawnText => base.text;

    [Lua]
    public void WordByWord(string content)
    {
        (mCurViewChatCount, mPlayTime) = (0, 0);
        (mIsPlay, isComplete) = (true, false);
        mSpeed = charsPerSecond;
        text = content;
    }

    /// <summary>Shows the rest at once.</summary>
    [Lua]
    public void QuickShow()
    {
        (mIsShake, mPause, mIsPlay, isComplete) = (false, false, false, true);
        MarkMesh();
    }

    /// <summary>Letters without tags.</summary>
    [Lua] public int GetFullTextLength() => mTextLen;

    /// <summary>Seconds that the whole line takes.</summary>
    [Lua]
    public float GetShowTextDuration()
    {
        var (seconds, speed, pauses, shakes) = (0f, charsPerSecond, 0, 0);
        for (var i = 1; i <= mTextLen; i++)
        {
            seconds += 1f / speed;
            if (pauses < mPauseList.Count && mPauseList[pauses].pos <= i) seconds += mPauseList[pauses++].Seconds;
            if (shakes < mShakeList.Count && mShakeList[shakes].End <= i) seconds += mShakeList[shakes++].Seconds;
            speed = SpeedAt(i, speed);
        }
        return seconds;
    }

    /// <summary>A message of the pool: only the next user tells whether a text appears letter by letter.</summary>
    public void OnDespawn() => QuickShow();

    protected override void FillMesh(UiMesh mesh)
    {
        base.FillMesh(mesh);
        mIsChange = false;
        if (!mIsPlay) return;
        mesh.KeepQuads(mCurViewChatCount);
        if (!mIsShake) return;
        var shaken = mShakeList[mShakeIndex];
        for (var i = 4 * shaken.pos; i < Math.Min(4 * shaken.End, mesh.VertexCount); i++) mesh[i] = mesh[i] with { Position = mesh[i].Position + shift };
    }

    protected override void EachFrame()
    {
        if (!mIsPlay) return;
        if (mPause)
        {
            Wait();
            return;
        }
        if (mIsShake)
        {
            Shake();
            return;
        }
        mPlayTime += Clock.Step;
        if (mIsChange || BeginShake()) return;
        Reveal();
    }

    private void Wait()
    {
        mPauseTime += Clock.Step;
        if (mPauseTime < mPauseList[mPauseIndex].Seconds) return;
        mPause = false;
        mPauseIndex++;
    }

    private void Shake()
    {
        mShakeTime += Clock.Step;
        shift = new Vector3(Chance(Size / 6f), Chance(Size / 10f), 0);
        if (mShakeTime >= mShakeList[mShakeIndex].Seconds)
        {
            mIsShake = false;
            mShakeIndex++;
        }
        MarkMesh();
        EndWhenDone();

        static float Chance(float reach) => (2 * Random.Shared.NextSingle() - 1) * reach;
    }

    private bool BeginShake()
    {
        var next = NextShake();
        if (next < 0) return false;
        (mShakeIndex, mIsShake, mShakeTime) = (next, true, 0);
        return true;
    }

    private void Reveal()
    {
        var perLetter = 1f / mSpeed;
        if (mPlayTime < perLetter) return;
        mCurViewChatCount += (int)(mPlayTime / perLetter);
        mPlayTime %= perLetter;
        mSpeed = SpeedAt(mCurViewChatCount, mSpeed);
        var pause = mPauseList.FindIndex(mPauseIndex, each => each.pos <= mCurViewChatCount);
        if (pause >= 0) (mPauseIndex, mPause, mPauseTime) = (pause, true, 0);
        MarkMesh();
        EndWhenDone();
    }

    /// <summary>The last words still shake, if they are to.</summary>
    private void EndWhenDone()
    {
        if (mCurViewChatCount >= mTextLen && !mIsShake && NextShake() < 0) (mIsPlay, isComplete) = (false, true);
    }

    /// <summary>The first stretch to shake whose letters are all there.</summary>
    private int NextShake()
    {
        for (var i = mShakeIndex; i < mShakeList.Count; i++)
        {
            if (mCurViewChatCount >= mShakeList[i].End) return i;
        }
        return -1;
    }

    private int SpeedAt(int letter, int speed)
    {
        foreach (var change in mSpeedList)
        {
            if (change.pos <= letter) speed = change.speed;
        }
        return speed;
    }
}
