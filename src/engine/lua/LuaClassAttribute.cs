namespace Engine;

/// <summary>Shows a class to the scripts under a dotted name; they see its members marked with <see cref="LuaAttribute"/>.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Enum | AttributeTargets.Interface, Inherited = false)]
public sealed class LuaClassAttribute(string name) : Attribute
{
    public string Name => name;
}
