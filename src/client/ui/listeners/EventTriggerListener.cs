using Engine;
using zub;

/// <summary>Tells native code of clicks on its object.</summary>
[Stored("EventTriggerListener")]
public sealed class EventTriggerListener : Component, IPointerClick
{
    public Action<SceneObject>? onClick { get; set; }

    // Kept for those who set them; only clicks are told.
    public Action<SceneObject>? onDown { get; set; }

    public Action<SceneObject>? onEnter { get; set; }

    public Action<SceneObject>? onExit { get; set; }

    public Action<SceneObject>? onUp { get; set; }

    public Action<SceneObject>? onSelect { get; set; }

    /// <summary>The object's own one, added when missing.</summary>
    public static EventTriggerListener Get(SceneObject go) => go.GetOrAddComponent<EventTriggerListener>();

    public void OnPointerClick(PointerEvent e) => onClick?.Invoke(Object);
}
