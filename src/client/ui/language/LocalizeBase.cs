using Engine;

namespace zub;

/// <summary>Follows the language as long as it exists.</summary>
public abstract class LocalizeBase : Component
{
    public abstract void OnLocalizationChange();

    protected override void WhenCreated() => Localization.Manager.Add(this);

    protected override void WhenDestroyed() => Localization.Manager.Remove(this);
}
