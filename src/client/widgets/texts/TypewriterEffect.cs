using System.Globalization;
using System.Text;
using Engine;
using uiext;

/// <summary>Shows the text beside it at once, by fading it in, or letter by letter. It ignores the game's time scale.</summary>
[LuaClass("TypewriterEffect"), Stored("TypewriterEffect")]
public sealed class TypewriterEffect : Component
{
    private const float AlmostClear = 0.02f;

    private readonly LuaListeners onFinishedLuaCall = new();
    private readonly List<FadeEntry> mFade = [];
    private readonly StringBuilder sb = new();

    private Tween? doFadeTweener;
    private GrowingText typed = new("", null);
    private int mCurrentOffset;
    private float mNextChar;
    private bool mReset;
    private bool mActive;

    /// <summary>The text, with its tags.</summary>
    [Lua] public string val { get; set; } = "";

    /// <summary>Seconds in which a whole text fades in.</summary>
    [Lua, Stored] public float duration { get; set; } = 2;

    [Lua, Stored] public int charsPerSecond { get; set; } = 10;

    /// <summary>Seconds in which each letter fades in; 0: it is there at once.</summary>
    [Lua, Stored] public float fadeInTime { get; set; }

    /// <summary>Seconds of rest after a blank.</summary>
    [Lua, Stored] public float delayOnSpace { get; set; } = 1;

    /// <summary>While letters fade in, the rest takes its room already.</summary>
    [Lua, Stored] public bool keepFullDimensions { get; set; }

    /// <summary>While letters appear at once, the rest takes its room already.</summary>
    [Lua, Stored] public bool fullLowAlpha { get; set; }

    /// <summary>Kept for scripts.</summary>
    [Lua] public object?[]? callBackParam { get; set; }

    [Lua] public bool isComplete { get; set; } = true;

    [Stored] public UiEvent onFinished { get; set; } = new();

    /// <summary>Letters are appearing.</summary>
    public bool isActive => mActive;

    private UiText? mLabel => field ??= Object.Get<UiText>();

    private string mFullText => typed.Plain;

    [Lua]
    public void Directly(string? content)
    {
        QuickShow();
        val = content ?? "";
        Show(val);
        isComplete = true;
    }

    [Lua]
    public void DoFade(string? content)
    {
        QuickShow();
        (val, isComplete) = (content ?? "", false);
        if (!mLabel.Alive()) return;
        mLabel.Color = mLabel.Color with { A = AlmostClear };
        Show(val);
        doFadeTweener = mLabel.Fade(1, duration).RealTime().OnDone(() =>
        {
            doFadeTweener = null;
            Tell();
        });
    }

    [Lua]
    public void WordByWord(string? content)
    {
        QuickShow();
        (val, isComplete, mReset, mActive) = (content ?? "", false, true, true);
        typed = new GrowingText(val, mLabel);
    }

    /// <summary>The same; the speed counts, not the duration.</summary>
    [Lua] public void DoText(string? content, float duration) => WordByWord(content);

    /// <summary>Ends what is under way, and tells so.</summary>
    [Lua]
    public void QuickShow()
    {
        // Whoever hears of the end of a fade may have begun with letters.
        if (doFadeTweener is { IsOver: false } fade) fade.Kill(complete: true);
        else Finish();
    }

    /// <summary>Ends letters that are appearing. Whoever hears of the end may begin the next text.</summary>
    public void Finish()
    {
        if (!mActive) return;
        mActive = false;
        mCurrentOffset = mFullText.Length;
        mFade.Clear();
        Show(val);
        Tell();
    }

    [Lua] public int GetFullTextLength() => mFullText.Length;

    /// <summary>The text without its tags.</summary>
    [Lua] public string ReplaceCharInTag(string text) => new GrowingText(text, mLabel).Plain;

    [Lua] public void AddOnFinishedLuaFuncListener(LuaFunction func) => onFinishedLuaCall.Add(func);

    [Lua] public void RemoveOnFinishedLuaFuncListener(LuaFunction func) => onFinishedLuaCall.Remove(func);

    /// <summary>A message of the pool: the next user's text is another one.</summary>
    public void OnDespawn() => mActive = false;

    /// <summary>What was written while the dialog was hidden stays, or begins now.</summary>
    protected override void WhenCreated()
    {
        if (mActive || val.Length == 0) Show("");
    }

    protected override void EachFrame()
    {
        if (!mActive) return;
        if (mReset) Begin();
        var before = mCurrentOffset;
        while (mCurrentOffset < mFullText.Length && mNextChar <= Clock.RealNow) Reveal();
        if (mFade.Count > 0) Fade();
        else if (mCurrentOffset >= mFullText.Length) Finish();
        else if (mCurrentOffset > before) ShowPart();
    }

    protected override void WhenDestroyed() => onFinishedLuaCall.Clear();

    private void Begin()
    {
        (mNextChar, mCurrentOffset, mReset) = (0, 0, false);
        mFade.Clear();
        Show("");
    }

    private void Reveal()
    {
        var from = mCurrentOffset;
        charsPerSecond = Math.Max(charsPerSecond, 1);
        mCurrentOffset += char.IsHighSurrogate(mFullText[from]) && from + 1 < mFullText.Length ? 2 : 1;
        var delay = 1f / charsPerSecond + (mFullText[from] == ' ' ? delayOnSpace : 0);
        mNextChar = (mNextChar == 0 ? Clock.RealNow : mNextChar) + delay;
        if (fadeInTime > 0) mFade.Add(new FadeEntry(from, mFullText[from..mCurrentOffset], 0));
    }

    private void ShowPart()
    {
        var part = typed.Part(mCurrentOffset);
        Show(fullLowAlpha ? part + Coloured(1, mFullText[mCurrentOffset..]) : part);
    }

    private void Fade()
    {
        for (var i = mFade.Count - 1; i >= 0; i--)
        {
            mFade[i] = mFade[i] with { alpha = mFade[i].alpha + Clock.RealStep / fadeInTime };
            if (mFade[i].alpha >= 1) mFade.RemoveAt(i);
        }
        sb.Clear().Append(mFullText, 0, mFade.Count > 0 ? mFade[0].index : mCurrentOffset);
        foreach (var letters in mFade) sb.Append(Coloured((int)MathF.Round(letters.alpha * 255), letters.text));
        if (keepFullDimensions) sb.Append(Coloured(0, mFullText[mCurrentOffset..]));
        Show(sb.ToString());
    }

    private void Tell()
    {
        isComplete = true;
        onFinished.Invoke();
        onFinishedLuaCall.Tell();
    }

    private void Show(string text)
    {
        if (mLabel.Alive()) mLabel.text = text;
    }

    private string Coloured(int alpha, string letters)
    {
        Color32 color = mLabel.Alive() ? mLabel.Color : Color.White;
        return string.Create(CultureInfo.InvariantCulture, $"<color=#{color.R:X2}{color.G:X2}{color.B:X2}{alpha:X2}>{letters}</color>");
    }

    /// <summary>Letters on their way, from clear to solid.</summary>
    private readonly record struct FadeEntry(int index, string text, float alpha);
}
