namespace Engine;

/// <summary>
/// On a class: it can lie in templates and packages, under this name or its full class name. On a private field or a
/// property: it is stored too, as public fields are.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Field | AttributeTargets.Property)]
public sealed class StoredAttribute(string? name = null) : Attribute
{
    public string? Name => name;

    /// <summary>The class runs the program itself, or opens its tools: only the application's own package can hold it.</summary>
    public bool OnlyBuiltIn { get; init; }
}
