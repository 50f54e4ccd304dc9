using System.Numerics;
using Engine;
using uiext;

/// <summary>
/// A strip of stages, filled by the list on its content. It always comes to rest with one entry in the middle, shows
/// entries smaller the further they are from there, and may end before the last one.
/// </summary>
[LuaClass("StageScroll"), Stored("StageScroll")]
public sealed partial class StageScroll : ScrollRectEx
{
    private readonly LuaListeners beginDragLuaFuncs = new();
    private readonly LuaListeners endLockLuaFuncs = new();
    private readonly LuaListeners overMaxLockLuaFuncs = new();

    private ScrollStatus status;

    public enum ScrollStatus
    {
        NORMAL,
        DRAGGING,
        THROWING,
        LOCKING,
    }

    /// <summary>Whether indices count from the last entry.</summary>
    [Lua, Stored] public bool inverse { get; set; }

    /// <summary>Units a second; a thrown strip that is no faster looks for its entry.</summary>
    [Lua, Stored] public float beginLockSpeed { get; set; } = 250;

    /// <summary>How far a drag stretches the strip beyond its ends, before it resists, and goes beyond the last open entry.</summary>
    [Lua, Stored] public Vector2 overflow { get; set; } = new(100);

    [Stored] public UiEvent beginDragEvent { get; private set; } = new();

    /// <summary>Raised with the index of the entry that the strip came to rest at.</summary>
    [Stored] public EndLockEvent endLockEvent { get; private set; } = new();

    /// <summary>Raised once in a drag that wants to go beyond the last open entry.</summary>
    [Stored] public UiEvent overMaxLockEvent { get; private set; } = new();

    [Lua] public void AddOnBeginDragLuaFuncListener(LuaFunction? f) => beginDragLuaFuncs.Add(f);

    [Lua] public void RemoveOnBeginDragLuaFuncListener(LuaFunction? f) => beginDragLuaFuncs.Remove(f);

    [Lua] public void AddOnEndLockLuaFuncListener(LuaFunction? f) => endLockLuaFuncs.Add(f);

    [Lua] public void RemoveOnEndLockLuaFuncListener(LuaFunction? f) => endLockLuaFuncs.Remove(f);

    [Lua] public void AddOnOverMaxLockLuaFuncListener(LuaFunction? f) => overMaxLockLuaFuncs.Add(f);

    [Lua] public void RemoveOnOverMaxLockLuaFuncListener(LuaFunction? f) => overMaxLockLuaFuncs.Remove(f);

    /// <summary>The position that has an entry in the middle.</summary>
    public Vector2 CaculateCenterOnItem(SceneObject entry) => CaculateCenterOnItem(entry.Transform);

    public Vector2 CaculateCenterOnItem(Transform entry) => CaculateCenterOnItem(entry.Position);

    public void SetHorizontalNormalizedPosition(float value) => horizontalNormalizedPosition = value;

    public void SetVerticalNormalizedPosition(float value) => verticalNormalizedPosition = value;

    public override void OnBeginDrag(PointerEvent e)
    {
        base.OnBeginDrag(e);
        if (!Dragging) return;
        status = ScrollStatus.DRAGGING;
        stopFlag = false;
        beginDragEvent.Invoke();
        beginDragLuaFuncs.Tell();
    }

    /// <summary>Wherever it was on its way to, it finds its entry anew.</summary>
    public override void StopMovement()
    {
        base.StopMovement();
        isRoomNew = true;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Stretch = StretchKind.Elastic;
        FollowList();
        Changed.Add(_ => layoutChange = true);
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        FollowList();
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        // A strip that was on its way finds its entry when it is shown again.
        if (status != ScrollStatus.NORMAL) status = ScrollStatus.THROWING;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        beginDragLuaFuncs.Clear();
        endLockLuaFuncs.Clear();
        overMaxLockLuaFuncs.Clear();
    }

    protected override void EachLateFrame()
    {
        if (Count == 0) return;
        if (View.Rect.Size != viewSize || Count != entryCount) TakeRoom();
        if (layoutChange && useAnimationCurve) ScaleEntries();
        base.EachLateFrame();
    }

    public sealed class EndLockEvent : UiEvent<int>;
}
