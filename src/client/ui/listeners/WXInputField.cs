using Engine;

/// <summary>Knows the input field of its object.</summary>
[Stored("WXInputField")]
public sealed class WXInputField : Component
{
    public InputField? input { get; private set; }

    protected override void WhenStarted() => input = Object.Get<InputField>();
}
