/*
 * Lets StoredCopy read and write one reflected field or property as a boxed value, and gives typed
 * access through a MemberAccess that is built on first use and kept.
 */
using System.Reflection;

namespace Engine;

/// <summary>A field or property that templates store and copies take over.</summary>
internal sealed class StoredField
{
    private readonly FieldInfo? field;
    private readonly PropertyInfo? property;
    /// <summary>
    /// The first Access call fixes T; a later call with another T fails in the cast.
    /// </summary>
    private object? access;

    public StoredField(MemberInfo member)
    {
        field = member as FieldInfo;
        property = member as PropertyInfo;
        Name = member.GetCustomAttribute<StoredAttribute>()?.Name ?? member.Name;
        Type = field?.FieldType ?? property!.PropertyType;
    }

    public string Name { get; }

    public Type Type { get; }

    /// <typeparam name="T">Exactly the field's type.</typeparam>
    public MemberAccess<T> Access<T>() => (MemberAccess<T>)(access ??= MemberAccess<T>.To((MemberInfo?)field ?? property!));

    public object? Get(object o) => field != null ? field.GetValue(o) : property!.GetValue(o);

    /// <summary>
    /// A struct must come boxed: the change lands in that box, which StoredCopy.Record then returns
    /// as the copy.
    /// </summary>
    public void Set(object o, object? value)
    {
        if (field != null) field.SetValue(o, value);
        else property!.SetValue(o, value);
    }
}
