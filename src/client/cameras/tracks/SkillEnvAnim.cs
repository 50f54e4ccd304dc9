/*
 * Keeps a list of time windows, one for each effect shown, and tells the picture in each frame
 * whether a started one covers the scene. A window leaves the list in two ways: its time runs out
 * in the frame loop, which informs the listener, or a caller removes it, which does not. Both ways
 * dispose of the window, and that also ends its effect through the static callback.
 */
using Engine;
using zub.util;

/// <summary>Lets the surroundings that skills bring cover the scene for a while.</summary>
public sealed class SkillEnvAnim : Component
{
    /// <summary>The kind that ends with the skill of its unit.</summary>
    private const int SkillEnvironment = 1;

    private readonly List<SkillEnvAnimData> datas = [];

    /// <summary>Hears whose surroundings have had their time.</summary>
    private Action<uint>? OnEnvEnd;

    /// <summary>Ends the effect that showed the surroundings; the effects fill this place.</summary>
    public static Action<int>? RemoveEffect { get; set; }

    private SkillPicture? cameraEff => field.Alive() ? field : field = Object.Get<SkillPicture>();

    public void Show(int effectIndex, int envType, float delayTm, float liveTm, uint unitid, int timelineId, Action<uint>? onEndCb)
    {
        var window = new SkillEnvAnimData(effectIndex, envType, delayTm, liveTm, unitid, timelineId);
        window.Start(window.Now);
        datas.Add(window);
        // All windows share one listener: the latest call replaces it, even with null, and ends of
        // earlier windows go to it too.
        OnEnvEnd = onEndCb;
    }

    public void Pause(bool pause, uint unitid)
    {
        foreach (var window in datas)
        {
            if (window.unitid == unitid) window.Pause(pause, window.Now);
        }
    }

    public void Remove(uint unitid) => Remove(window => window.unitid == unitid && window.envType == SkillEnvironment);

    public void RemoveAll(uint unitid) => Remove(window => window.unitid == unitid);

    public void RemoveByTimeline(int timelineId) => Remove(window => window.timelineId == timelineId && window.envType == SkillEnvironment);

    public void RemoveByType(int envType) => Remove(window => window.envType == envType);

    public void Clear() => Remove(static _ => true);

    /// <summary>Ends it together with its object.</summary>
    public void Dispose() => Life.Destroy(Object);

    protected override void EachFrame()
    {
        var isCovered = false;
        for (var i = 0; i < datas.Count;)
        {
            var (window, now) = (datas[i], datas[i].Now);
            if (window.IsEnd(now))
            {
                // The index stays, since the next window moves into this place.
                End(i);
                continue;
            }
            // Delay and life both count from the start: a delay of 1 and a life of 3 cover seconds
            // 1 to 3.
            isCovered |= window.IsStarted(now);
            i++;
        }
        if (cameraEff is { } picture) picture.isEnvSkill = isCovered;
    }

    protected override void WhenDestroyed() => Clear();

    private void Remove(Predicate<SkillEnvAnimData> isMeant)
    {
        // Backwards, so that a removal shifts only windows already checked.
        for (var i = datas.Count - 1; i >= 0; i--)
        {
            if (isMeant(datas[i])) Take(i);
        }
    }

    private SkillEnvAnimData Take(int at)
    {
        var window = datas[at];
        datas.RemoveAt(at);
        window.Dispose();
        return window;
    }

    private void End(int at)
    {
        // Taken out first, so that a listener that throws cannot leave an ended window behind to
        // be ended again in the next frame.
        var window = Take(at);
        try
        {
            OnEnvEnd?.Invoke(window.unitid);
        }
        catch (Exception failure)
        {
            LoggerHelper.Except(failure);
        }
    }
}
