/*
 * Couples the view with its two scrollbars in both directions. ShowBars writes size and value to
 * the bars, while a bar's Changed event leads through FollowBar to SetNormalizedPosition. The flag
 * showsBars keeps the first way from setting off the second.
 */
namespace Engine;

// The scrollbars show the view's place, and the view follows when the player drags one.
public partial class ScrollView
{
    private bool followsBars;
    private bool showsBars;

    private void ChangeBar(ref Scrollbar? bar, Scrollbar? value, Action<float> follow)
    {
        bar?.Changed.Remove(follow);
        bar = value;
        // A disabled view does not listen; WhenEnabled adds the listener for a bar assigned
        // before.
        if (followsBars) bar?.Changed.Add(follow);
    }

    private void FollowHorizontalBar(float value) => FollowBar(value, 0);

    private void FollowVerticalBar(float value) => FollowBar(value, 1);

    private void FollowBar(float value, int axis)
    {
        if (showsBars) return;
        StopMovement();
        SetNormalizedPosition(value, axis);
    }

    private void ShowBars()
    {
        showsBars = true;
        ShowBar(HorizontalBar, 0);
        ShowBar(VerticalBar, 1);
        showsBars = false;
    }

    private void ShowBar(Scrollbar? bar, int axis)
    {
        if (!bar.Alive() || contentBounds.Size[axis] <= 0) return;
        bar.Size = viewBounds.Size[axis] / contentBounds.Size[axis];
        bar.Value = NormalizedPosition(axis);
    }
}
