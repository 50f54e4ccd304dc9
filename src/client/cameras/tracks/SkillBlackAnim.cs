using Engine;
using zub.util;

/// <summary>Darkens the scene while skills are shown, each on the time of its battle timeline. The darkest one counts.</summary>
public sealed class SkillBlackAnim : Component
{
    private readonly List<SkillBlackAnimData> datas = [];

    /// <summary>Hears of each track that ends, and whether it was the last one.</summary>
    private Action<uint, bool>? OnBlackEnd;

    private SkillPicture? cameraEff => field.Alive() ? field : field = Object.Get<SkillPicture>();

    public void Show(SkillBlackAnimFrames frames, int skillid, uint unitid, int timelineId, Action<uint, bool>? onEndCb)
    {
        ArgumentNullException.ThrowIfNull(frames);
        var track = new SkillBlackAnimData(frames, skillid, unitid, timelineId);
        track.Start(track.Now);
        datas.Add(track);
        OnBlackEnd = onEndCb;
    }

    /// <summary>Takes back the darkness of an interrupted skill, of which nobody hears.</summary>
    public void RemoveBlack(uint unitid, int skillid)
    {
        for (var i = datas.Count - 1; i >= 0; i--)
        {
            if (datas[i].unitid == unitid && datas[i].skillid == skillid) Take(i);
        }
    }

    /// <summary>Nothing to do: the darkness follows its timeline, which rests with the battle.</summary>
    public void PauseSkillBlack(bool pause, uint unitid)
    {
    }

    public void Clear()
    {
        // Whoever hears of an end may ask for the next darkness, which is none of these.
        for (var ending = datas.Count; ending > 0 && datas.Count > 0; ending--) End(0);
        if (cameraEff is { } picture) picture.isDark = false;
    }

    protected override void EachFrame()
    {
        if (cameraEff is not { } picture) return;
        if (datas.Count == 0)
        {
            picture.isDark = false;
            return;
        }
        var darkness = 0f;
        for (var i = 0; i < datas.Count;)
        {
            var (track, now) = (datas[i], datas[i].Now);
            if (track.IsEnd(now))
            {
                End(i);
                continue;
            }
            if (track.IsStarted(now)) darkness = MathF.Max(darkness, track.Evaluate(now).A);
            i++;
        }
        picture.isDark = true;
        picture.SetDarkColor(new Color(0, 0, 0, darkness));
    }

    protected override void WhenDestroyed()
    {
        while (datas.Count > 0) Take(0);
    }

    private SkillBlackAnimData Take(int at)
    {
        var track = datas[at];
        datas.RemoveAt(at);
        track.Dispose();
        return track;
    }

    /// <summary>The track is gone before anybody hears of it: a listener that fails or asks for more disturbs nothing.</summary>
    private void End(int at)
    {
        var track = Take(at);
        try
        {
            OnBlackEnd?.Invoke((uint)track.skillid, datas.Count == 0);
        }
        catch (Exception failure)
        {
            LoggerHelper.Except(failure);
        }
    }
}
