using Engine;
using zub;
using zub.game.evt;

namespace uiext;

/// <summary>The movements with which panels open and close.</summary>
internal static class PanelMotion
{
    /// <summary>Less time to hide than this means: at once.</summary>
    private const float LeastHideSeconds = 0.01f;

    /// <summary>Master switch of all opening and closing movements.</summary>
    public static bool CanTween { get; set; } = true;

    /// <summary>Lets a panel come in, and calls back when all its parts have arrived, or at once when none moves.</summary>
    public static void Show(SceneObject? go, Action? act)
    {
        if (!CanTween || !go.Alive())
        {
            act?.Invoke();
            return;
        }
        if (go.Get<QuorvinUIAnimationQueue>() is { } queue)
        {
            queue.PlayShow(() =>
            {
                Messenger.Tell(UIEventType.PLAYER_MAY_GO_ON);
                act?.Invoke();
            });
            return;
        }
        var anis = go.GetAllDown<QuorvinUIAni>();
        if (anis.Count == 0)
        {
            act?.Invoke();
            return;
        }
        Start(anis.FindAll(static ani => ani.IsAutoPlay), static ani => ani.PlayShowAni(null), () =>
        {
            if (go.Alive()) act?.Invoke();
        });
    }

    /// <summary>
    /// Lets a panel go out, and tells at once how many seconds that takes; a queue of movements calls back at its end. A
    /// panel that is going out already is left alone.
    /// </summary>
    public static void Hide(SceneObject? go, Action<float>? act, float hidetime)
    {
        if (!CanTween || !go.Alive() || hidetime < LeastHideSeconds)
        {
            act?.Invoke(0);
            return;
        }
        if (go.Get<QuorvinUIAnimationQueue>() is { } queue)
        {
            queue.PlayHide(() =>
            {
                Messenger.Tell(UIEventType.PLAYER_MAY_GO_ON);
                act?.Invoke(0);
            });
            return;
        }
        var anis = go.GetAllDown<QuorvinUIAni>();
        if (anis.Count > 0 && !StartHiding(anis, out hidetime)) return;
        act?.Invoke(anis.Count > 0 ? hidetime : 0);
    }

    /// <summary>Seconds until the last part of a panel has arrived.</summary>
    public static float SecondsToShow(SceneObject? go) =>
        go.Alive() ? go.GetAllDown<QuorvinUIAni>().Where(static ani => ani.IsAutoPlay).Select(static ani => ani.GetShowAniLength()).DefaultIfEmpty().Max() : 0;

    /// <summary>Whether something at or below an object has steps that show it (1) or hide it (2).</summary>
    public static bool HasSteps(SceneObject? go, int type) =>
        CanTween && go.Alive() && go.GetAllDown<UIZintel>(inactive: true).Exists(zintel => (type == 1 ? zintel.st : type == 2 ? zintel.end : []).Length > 0);

    /// <summary>Brings such steps to their end.</summary>
    public static void FinishSteps(SceneObject go)
    {
        foreach (var zintel in go.GetAllDown<UIZintel>(inactive: true))
        {
            zintel.sequence1?.Kill(true);
            zintel.sequence2?.Kill(true);
        }
    }

    /// <summary>False when one of the parts is going out already.</summary>
    private static bool StartHiding(List<QuorvinUIAni> anis, out float length)
    {
        var moving = anis.FindAll(static ani => ani.IsAutoPlay);
        length = moving.Select(static ani => ani.GetHideAniLength()).DefaultIfEmpty().Max();
        if (moving.Exists(static ani => ani.IsPlayingHideAni)) return false;
        Start(moving, static ani => ani.PlayHideAni(null), null);
        return true;
    }

    /// <summary>Whatever moved these parts before ends without its callback.</summary>
    private static void Start(List<QuorvinUIAni> moving, Action<QuorvinUIAni> start, Action? ended)
    {
        foreach (var ani in moving)
        {
            ani.Together?.Forget();
            ani.StopAni();
        }
        Messenger.Tell(UIEventType.PLAYER_MUST_WAIT);
        var together = new MovingParts(ended);
        foreach (var ani in moving)
        {
            if (!ani.Alive()) continue;
            ani.Together = together;
            start(ani);
        }
        together.End();
    }
}
