/*
 * Reports which texts and pictures of a panel a click altered. FollowPanelOf takes the state of
 * the clicked panel and sets a timer for FindChanges, which compares that state with the present
 * one. FollowChanges then looks again at intervals until the values rest, and sends one "check"
 * message for each changed path. The steps share the panel, the old state and the changes found,
 * so a later click on another panel replaces what they work on.
 */
using Engine;
using zub.test;
using zub.util;

// What a click changed in its panel.
public sealed partial class WeTestManager
{
    private const string Panels = "commonRoot", MainScreen = "MainUi(Clone)";
    private const int FirstLookMs = 500, LookMs = 1000, LastLook = 9;

    /// <summary>What changed since the click, in the order in which it was found.</summary>
    private readonly OrderedDictionary<string, CompareData> _changeDic = [];

    /// <summary>What the panel showed before the click.</summary>
    private OrderedDictionary<string, CompareData> _oldDic = [];

    /// <summary>The panel of the last click.</summary>
    private SceneObject? _curTrans;
    private int _timerIndex;

    private void FollowPanelOf(SceneObject clicked)
    {
        // Climbs until the parent is the object named by Panels: a click on commonRoot/Bag/btn
        // follows Bag. Outside commonRoot the climb ends at a root, and no panel is followed.
        var at = clicked.Transform;
        while (at.Parent is { } parent && parent.Object.Name != Panels) at = parent;
        _curTrans = at.Parent == null ? null : at.Object;
        if (_curTrans == null || _curTrans.Name == MainScreen) return;
        _oldDic = StateOf(_curTrans);
        TimerManager2.DelTimer(FollowChanges);
        TimerManager2.AddTimer(FirstLookMs, 0, FindChanges);
    }

    private void FindChanges()
    {
        if (!_curTrans.Alive()) return;
        _changeDic.Clear();
        foreach (var (path, now) in StateOf(_curTrans))
        {
            // Only paths present in both states count, so objects that the click made appear or
            // vanish are not reported.
            if (_oldDic.TryGetValue(path, out var before) && before.value != now.value) _changeDic.Add(path, now);
        }
        _timerIndex = 0;
        TimerManager2.AddTimer(0, LookMs, FollowChanges);
    }

    /// <summary>Waits as long as the changed values go on changing, and then reports them.</summary>
    private void FollowChanges()
    {
        _timerIndex++;
        // Returning keeps the timer alive. One look without a change ends the wait, and so does
        // the ninth look or the loss of the panel.
        if (_curTrans.Alive() && _timerIndex < LastLook && HaveChangedAgain(_curTrans)) return;
        TimerManager2.DelTimer(FollowChanges);
        foreach (var (path, change) in _changeDic) Send(new() { tp = "check", data = path, data2 = change.value, data3 = change.type, time = change.time });
    }

    private bool HaveChangedAgain(SceneObject panel)
    {
        var hasChanged = false;
        foreach (var (path, now) in StateOf(panel))
        {
            // Paths that did not change at the first look are left out, even if they change now.
            if (!_changeDic.TryGetValue(path, out var known) || known.value == now.value) continue;
            _changeDic[path] = now with { time = (5 + _timerIndex) / 10.0 };
            hasChanged = true;
        }
        return hasChanged;
    }

    private static OrderedDictionary<string, CompareData> StateOf(SceneObject panel)
    {
        var state = new OrderedDictionary<string, CompareData>();
        ObjectPath.Walk(panel, (path, o) =>
        {
            // An active text hides a picture on the same object, since a path holds one value.
            // Images without a sprite are skipped.
            if (o.Get<UiText>() is { } text && text.IsActive()) state[path] = new("text", text.text);
            else if (o.Get<Image>() is { Sprite: { } sprite } image && image.IsActive()) state[path] = new("image", sprite.Name);
        });
        return state;
    }
}
