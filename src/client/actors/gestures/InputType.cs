using Engine;

namespace zub;

/// <summary>The gestures that scripts can listen to, and what they get to know.</summary>
[LuaClass("zub.InputType")]
public enum InputType
{
    /// <summary>The place.</summary>
    OnMouseDown,

    /// <summary>The place.</summary>
    OnMouseUp,

    /// <summary>The place, and whether the press began over the interface.</summary>
    OnMouseClick,

    /// <summary>The place.</summary>
    OnDragBegin,

    /// <summary>The place.</summary>
    OnDragEnd,

    /// <summary>The place before and the one now.</summary>
    OnDrag,

    /// <summary>The place and the seconds.</summary>
    OnHold,

    /// <summary>The notches of the wheel.</summary>
    OnScroll,

    /// <summary>The place.</summary>
    OnTouch,

    /// <summary>The pixels by which two fingers moved apart.</summary>
    OnTouchScale,

    /// <summary>The place between the fingers.</summary>
    OnTouchScaleBegin,
}
