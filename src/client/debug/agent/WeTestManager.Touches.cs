using System.Numerics;
using Engine;
using zub;
using zub.test;
using zub.ui.view;

// Test scripts play with one finger. Points of the screen are pixels from the bottom left.
public sealed partial class WeTestManager
{
    /// <summary>How long a click holds what it presses, in real seconds.</summary>
    private const float HoldSeconds = 0.05f;

    /// <summary>The way of a swipe, upwards.</summary>
    private const int SwipePixels = 70;

    /// <summary>Where the finger is or was last.</summary>
    private Vector2 _curPos;
    private bool isTouching;

    private static Camera _myCamera => CameraManager.UICamera ?? throw new InvalidOperationException("The interface has no camera yet.");

    [Lua] public SceneObject? FindByPath(string path) => ObjectPath.Find(path);

    [Lua] public Vector2 WorldToScreenPoint(Vector3 world) => _myCamera.WorldToScreen(world) is var at ? new(at.X, at.Y) : default;

    [Lua] public bool WorldInScreen(Vector3 world) => _myCamera.WorldToViewport(world) is { X: >= 0 and <= 1, Y: >= 0 and <= 1 };

    [Lua] public void WeTest_Click(SceneObject obj) => Tap(PointOf(obj));

    [Lua] public void ClickItem(SceneObject obj) => WeTest_Click(obj);

    /// <param name="offset">Counted from the object's pivot. A point outside of it means its middle.</param>
    [Lua] public void WeTest_Click_Offset(SceneObject obj, Vector2 offset) => Tap(PointOf(obj, Inside(Known(obj), offset)));

    [Lua] public void ClickItemOffset(SceneObject obj, float x, float y) => WeTest_Click_Offset(obj, new(x, y));

    /// <param name="localPos">Pixels from the object's pivot.</param>
    [Lua] public void WeTest_Down(SceneObject obj, Vector2 localPos) => Down(PointOf(obj) + localPos);

    [Lua] public void PointerDown(SceneObject obj, Vector2 localPos) => WeTest_Down(obj, localPos);

    [Lua]
    public void WeTest_DragMove(Vector2 offPos)
    {
        _curPos += offPos;
        Inject(2);
    }

    [Lua] public void PointerMove(Vector2 deltaPos) => WeTest_DragMove(deltaPos);

    [Lua]
    public void WeTest_Up()
    {
        CancelLater(WeTest_Up);
        if (!isTouching) return;
        isTouching = false;
        Inject(1);
    }

    [Lua] public void PointerUp() => WeTest_Up();

    /// <summary>Swipes upwards from the object.</summary>
    [Lua]
    public void Move(SceneObject obj)
    {
        Down(PointOf(obj));
        Later(SwipeOn, HoldSeconds, realTime: true);
        Later(WeTest_Up, 2 * HoldSeconds, realTime: true);
    }

    [Lua] public void WeTestMoveDown(SceneObject obj) => Move(obj);

    /// <summary>Empty by design: testers' scripts call it.</summary>
    [Lua]
    public void ClickPosition(float x, float y)
    {
    }

    /// <param name="x">Pixels from the left.</param>
    /// <param name="y">Pixels from the top.</param>
    [Lua]
    public string test_test(string x, string y)
    {
        Down(new(Number(x), Screen.Height - Number(y)));
        return $"test_test: x: {x}  y: {y}";

        static float Number(string text) => float.Parse(text, System.Globalization.CultureInfo.InvariantCulture);
    }

    private static SceneObject Known(SceneObject? obj) => obj.Alive() ? obj : throw new ArgumentException("There is no object to press.");

    private Vector2 PointOf(SceneObject obj, Vector2 offset = default) =>
        WorldToScreenPoint(Known(obj).Transform.PointToWorld(new Vector3(offset, 0)));

    private void Tap(Vector2 at)
    {
        Down(at);
        Later(WeTest_Up, HoldSeconds, realTime: true);
    }

    /// <summary>There is one finger: what it still presses is let go first.</summary>
    private void Down(Vector2 at)
    {
        CancelLater(SwipeOn);
        WeTest_Up();
        (_curPos, isTouching) = (at, true);
        Inject(0);
    }

    private void SwipeOn() => WeTest_DragMove(new(0, SwipePixels));

    private void Inject(int action)
    {
        if (InitConfig.IsDebug) Injector.Touch(action, _curPos.X, Screen.Height - _curPos.Y);
    }
}
