using System.Numerics;
using Engine;

namespace uiext;

/// <summary>Lets the parts of a panel come in, and go out, in groups one after another.</summary>
[Stored("uiext.QuorvinUIAnimationQueue")]
public sealed class QuorvinUIAnimationQueue : Component
{
    public List<Group> ShowQueue = [];
    public List<Group> HideQueue = [];

    private Action? _onPlayEnd;
    private List<Group>? playing;

    public enum TargetType
    {
        SetMoveTo,
        SetStartFrom,
    }

    public void PlayShow(Action? onComplete) => Play(ShowQueue, static ani => ani.PlayShowAni(null), onComplete);

    public void PlayHide(Action? onComplete) => Play(HideQueue, static ani => ani.PlayHideAni(null), onComplete);

    /// <summary>Lets each group last as long as its parts need, and aims them at their targets.</summary>
    public void RefreshLenght()
    {
        Refresh(ShowQueue, static ani => ani.GetShowAniLength(), static ani => ani.ShowBehaviors);
        Refresh(HideQueue, static ani => ani.GetHideAniLength(), static ani => ani.HideBehaviors);
    }

    /// <summary>The anchored position of a rectangle that stands at a place of its parent.</summary>
    public static Vector2 GetAnchoredPositionByLocalPosition(RectTransform rect, Vector2 localPos)
    {
        var (around, own) = (((RectTransform)rect.Parent!).Rect, rect.Rect);
        var low = localPos + own.Min - (around.Min + rect.anchorMin * around.Size);
        var high = localPos + own.Max - (around.Max - (Vector2.One - rect.anchorMax) * around.Size);
        return low + rect.pivot * (high - low);
    }

    protected override void WhenDisabled() => End();

    private void Play(List<Group> queue, Action<QuorvinUIAni> start, Action? onComplete)
    {
        _onPlayEnd = onComplete;
        // An impatient player closes a dialog twice.
        if (playing == queue) return;
        CancelLater();
        playing = queue;
        RefreshLenght();
        if (IsActive()) PlayGroup(queue, 0, start);
        else End();
    }

    /// <summary>The waits go on while the game is paused: panels open and close then, too.</summary>
    private void PlayGroup(List<Group> queue, int index, Action<QuorvinUIAni> start)
    {
        if (index >= queue.Count)
        {
            End();
            return;
        }
        foreach (var item in queue[index].Animations)
        {
            if (item.Animation.Alive()) start(item.Animation);
        }
        Later(() => PlayGroup(queue, index + 1, start), queue[index].MaxLength, realTime: true);
    }

    /// <summary>Whoever waits for the end hears of it once, also when the panel was switched off on the way.</summary>
    private void End()
    {
        CancelLater();
        var end = _onPlayEnd;
        (_onPlayEnd, playing) = (null, null);
        end?.Invoke();
    }

    private static void Refresh(List<Group> queue, Func<QuorvinUIAni, float> length, Func<QuorvinUIAni, List<MotionStep>> steps)
    {
        foreach (var group in queue)
        {
            foreach (var item in group.Animations)
            {
                if (item.Animation is not { } ani || !ani.Alive()) continue;
                group.MaxLength = Math.Max(group.MaxLength, length(ani));
                if (item.Target is not { } target || !target.Alive()) continue;
                foreach (var step in steps(ani)) Aim(step.Move, ani.RectTransform, target.LocalPosition, item.TargetType);
            }
        }
    }

    private static void Aim(MoveChannel move, RectTransform rect, Vector3 target, TargetType type)
    {
        if (type == TargetType.SetStartFrom)
        {
            move.Direction = MotionDirection.CustomPosition;
            move.CustomPosition = new Vector3(GetAnchoredPositionByLocalPosition(rect, new Vector2(target.X, target.Y)), 0);
        }
        else
        {
            move.Direction = MotionDirection.CustomOffset;
            move.CustomOffset = target - rect.LocalPosition;
        }
    }

    /// <summary>What moves at the same time.</summary>
    [Stored("uiext.QuorvinUIAnimationQueue.Group")]
    public sealed class Group
    {
        /// <summary>Seconds until the next group begins.</summary>
        public float MaxLength;

        public List<Item> Animations = [];
    }

    [Stored("uiext.QuorvinUIAnimationQueue.Item")]
    public sealed class Item
    {
        public QuorvinUIAni? Animation;
        public RectTransform? Target;
        public TargetType TargetType;
    }
}
