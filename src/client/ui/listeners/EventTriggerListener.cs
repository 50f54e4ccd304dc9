using Engine;

/// <summary>Tells native code of clicks on its object.</summary>
public sealed class EventTriggerListener : Component, IPointerClick
{
    public Action<SceneObject>? onClick { get; set; }

    /// <summary>The object's own one, added when missing.</summary>
    public static EventTriggerListener Get(SceneObject go) => go.Get<EventTriggerListener>() ?? go.Add<EventTriggerListener>();

    public void OnPointerClick(PointerEvent e) => onClick?.Invoke(Object);
}
