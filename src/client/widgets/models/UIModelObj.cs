using System.Numerics;
using Engine;
using uiext;

namespace zub.ui.ext;

/// <summary>On a model or effect: ties it to a part of the interface, with which it hides and ends.</summary>
[Stored("UIModelObj")]
public sealed class UIModelObj : Component
{
    private readonly List<ParticleSystem> particles = [];

    [Stored] public Transform? target { get; set; }

    /// <summary>Only keeps its value, like the next three.</summary>
    [Stored] public Vector3 offset { get; set; }

    [Stored] public Camera? dest { get; set; }

    [Stored] public RectTransform? targetImg { get; set; }

    [Stored] public float depth { get; set; } = 11;

    /// <summary>Takes the object back when its part of the interface has gone.</summary>
    public IEffectContainer? parent { get; set; }

    public void Show() => Object.SetActive(true);

    public void Hide() => Object.SetActive(false);

    /// <summary>Lets its particles stand still.</summary>
    public void Pause()
    {
        Object.GetAllDown(particles, inactive: true);
        foreach (var system in particles) system.Pause();
    }

    public void Continue()
    {
        Object.GetAllDown(particles, inactive: true);
        foreach (var system in particles) system.Play();
    }

    public void OnRemove() => parent?.RemoveByInstanceId(Object.Id);

    /// <summary>A message of the object's pool: whoever has it next ties it to something else.</summary>
    public void OnDespawn() => Life.Destroy(this);

    protected override void WhenStarted()
    {
        if (target.Alive()) target.Object.GetOrAddComponent<UIModelTarget>().AddParent(this);
    }

    protected override void WhenDestroyed()
    {
        if (target.Alive()) target.Object.Get<UIModelTarget>()?.RemoveParent(this);
    }
}
