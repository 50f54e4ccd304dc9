using Engine;

namespace zub;

/// <summary>Follows the language as long as it exists.</summary>
public abstract class LocalizeBase : Component
{
    public abstract void OnLocalizationChange();

    /// <summary>The text on the object, if it is of the chosen kind: a <see cref="FieldText"/>, or an ordinary one.</summary>
    protected UiText? TextOf(bool isPro) => Object.Get<UiText>() is { } text && text is FieldText == isPro ? text : null;

    protected override void WhenCreated() => Localization.Manager.Add(this);

    protected override void WhenDestroyed() => Localization.Manager.Remove(this);
}
