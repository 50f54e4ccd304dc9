/*
 * Connects script functions to the static gesture events of InputComponent and takes them off
 * again. Both methods wrap the function with AsCallback, then pick the event by InputType and hand
 * it the wrapper's Run. No list of listeners is kept here, so a script has to pass the same type
 * and function again to undo a subscription.
 */
using Engine;
using Qelix;

namespace zub;

/// <summary>Lets scripts listen to the player's gestures outside the interface.</summary>
[LuaClass("zub.InputHelper")]
public static class InputHelper
{
    [Lua]
    public static bool IsDraging => InputComponent.IsDraging;

    [Lua]
    public static void AddInputEvent(InputType type, LuaFunction? func)
    {
        // A function that is not alive is passed over silently, so the script gets no error.
        if (!func.Alive()) return;
        var listener = func.AsCallback();
        // Some events have other names than their types: OnMouseDown leads to OnInputDown. A value
        // without a case subscribes nothing.
        switch (type)
        {
            case InputType.OnMouseDown: InputComponent.OnInputDown += listener.Run; break;
            case InputType.OnMouseUp: InputComponent.OnInputUp += listener.Run; break;
            case InputType.OnMouseClick: InputComponent.OnClick += listener.Run; break;
            case InputType.OnDragBegin: InputComponent.OnDragBegin += listener.Run; break;
            case InputType.OnDragEnd: InputComponent.OnDragEnd += listener.Run; break;
            case InputType.OnDrag: InputComponent.OnDrag += listener.Run; break;
            case InputType.OnHold: InputComponent.OnHold += listener.Run; break;
            case InputType.OnScroll: InputComponent.OnScroll += listener.Run; break;
            case InputType.OnTouch: InputComponent.OnTouch += listener.Run; break;
            case InputType.OnTouchScale: InputComponent.OnTouchScale += listener.Run; break;
            case InputType.OnTouchScaleBegin: InputComponent.OnTouchScaleBegin += listener.Run; break;
        }
    }

    /// <summary>Takes one listener of that function away.</summary>
    [Lua]
    public static void RemoveEvent(InputType type, LuaFunction? func)
    {
        // Removal needs the function still alive; otherwise it ends here and the events stay as
        // they are.
        if (!func.Alive()) return;
        // Delegates match by target and method, so -= finds the earlier entry only if this wrapper
        // equals the one that was added.
        var listener = func.AsCallback();
        // Each case must name the same event as its twin in AddInputEvent, or the listener would
        // stay subscribed.
        switch (type)
        {
            case InputType.OnMouseDown: InputComponent.OnInputDown -= listener.Run; break;
            case InputType.OnMouseUp: InputComponent.OnInputUp -= listener.Run; break;
            case InputType.OnMouseClick: InputComponent.OnClick -= listener.Run; break;
            case InputType.OnDragBegin: InputComponent.OnDragBegin -= listener.Run; break;
            case InputType.OnDragEnd: InputComponent.OnDragEnd -= listener.Run; break;
            case InputType.OnDrag: InputComponent.OnDrag -= listener.Run; break;
            case InputType.OnHold: InputComponent.OnHold -= listener.Run; break;
            case InputType.OnScroll: InputComponent.OnScroll -= listener.Run; break;
            case InputType.OnTouch: InputComponent.OnTouch -= listener.Run; break;
            case InputType.OnTouchScale: InputComponent.OnTouchScale -= listener.Run; break;
            case InputType.OnTouchScaleBegin: InputComponent.OnTouchScaleBegin -= listener.Run; break;
        }
    }
}
