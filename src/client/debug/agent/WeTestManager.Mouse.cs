using System.Numerics;
using Engine;
using zub.ui.view;

// Test scripts play with the mouse. It is that of the game's own window, whose corner its places count from.
public sealed partial class WeTestManager
{
    private int _winX;
    private int _winY;

    [Lua] public void WinClickItem(SceneObject obj) => WinClick(PointOf(obj));

    [Lua] public void WinClickItemOffset(SceneObject obj, Vector2 offset) => WinClick(PointOf(obj, Inside(Known(obj), offset)));

    [Lua] public void WinDownItemOffset(SceneObject obj, Vector2 offset) => WinDown(PointOf(obj, offset));

    /// <summary>Clicks at a point of the screen, in pixels from the bottom left.</summary>
    [Lua] public void WinClickPosition(int x, int y) => WinClick(new(x, y));

    [Lua] public void WinDownPosition(int x, int y) => WinDown(new(x, y));

    /// <summary>Swipes upwards from the object.</summary>
    [Lua]
    public void WinMove(SceneObject obj)
    {
        WinDown(PointOf(obj));
        Later(WinSwipeOn, HoldSeconds, realTime: true);
        Later(WinUp, 2 * HoldSeconds, realTime: true);
    }

    [Lua]
    public void WinMove(Vector2 delta)
    {
        (_winX, _winY) = (_winX + (int)delta.X, _winY - (int)delta.Y);
        SetCursorPos(_winX, _winY);
    }

    /// <summary>Pixels from the top left.</summary>
    [Lua]
    public void SetCursorPos(int x, int y)
    {
        if (InitConfig.IsDebug) Injector.SetCursor(x, y);
    }

    [Lua] public void GetCursorPos(out Vector2 point) => point = Injector.GetCursor();

    [Lua]
    public void mouse_event(MouseEventFlag flags, int dx, int dy, int data, int extraInfo)
    {
        if (InitConfig.IsDebug) Injector.Mouse((int)flags, dx, dy, data);
    }

    private void WinClick(Vector2 at)
    {
        WinDown(at);
        Later(WinUp, HoldSeconds, realTime: true);
    }

    private void WinDown(Vector2 at)
    {
        CancelLater(WinSwipeOn);
        CancelLater(WinUp);
        (_winX, _winY) = ((int)at.X, Screen.Height - (int)at.Y);
        SetCursorPos(_winX, _winY);
        Button(MouseEventFlag.LeftDown);
    }

    private void WinSwipeOn() => WinMove(new Vector2(0, SwipePixels));

    private void WinUp() => Button(MouseEventFlag.LeftUp);

    private void Button(MouseEventFlag flag) => mouse_event(flag, 0, 0, 0, 0);
}
