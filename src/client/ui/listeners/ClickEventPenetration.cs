using Engine;

/// <summary>An overlay that lets what lies below it be pressed.</summary>
[Stored("ClickEventPenetration")]
public sealed class ClickEventPenetration : Component, IPointerDown, IPointerUp, IPointerClick
{
    private uiext.PassedPress below = null!;

    public void OnPointerDown(PointerEvent e)
    {
        if (e.Current == Object) below.Down(e);
    }

    public void OnPointerUp(PointerEvent e) => below.Up(e);

    /// <summary>What takes clicks and confirmations alike is switched once.</summary>
    public void OnPointerClick(PointerEvent e)
    {
        if (e.Current == Object && !below.Pass<IPointerClick>(e)) below.Pass<ISubmit>(e);
    }

    protected override void WhenCreated() => below = new uiext.PassedPress(Object);
}
