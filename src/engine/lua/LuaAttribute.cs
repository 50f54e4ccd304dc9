namespace Engine;

/// <summary>
/// Shows a member to the scripts, under its own name or another; a constructor is called New. They can write a property
/// whose setter is as visible as its getter.
/// </summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property | AttributeTargets.Field | AttributeTargets.Event | AttributeTargets.Constructor)]
public sealed class LuaAttribute(string? name = null) : Attribute
{
    public string? Name => name;

    /// <summary>Only native code writes it.</summary>
    public bool ReadOnly { get; init; }
}
