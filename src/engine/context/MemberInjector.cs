/*
 * Walks from the topmost base class down to the object's own and sets each marked member to what
 * the binder gives for its declared type; Binder.Get calls back here for instances not yet filled.
 */
using System.Reflection;

namespace Engine;

/// <summary>Fills the marked members of objects: those of base classes first, fields before properties.</summary>
public sealed class MemberInjector
{
    /// <summary>
    /// DeclaredOnly leaves each level its own members; otherwise inherited ones would be set again
    /// further down.
    /// </summary>
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private readonly Binder binder;

    internal MemberInjector(Binder binder) => this.binder = binder;

    public void Inject(object o) => Inject(o, o.GetType());

    private void Inject(object o, Type type)
    {
        if (type.BaseType is { } up && up != typeof(object)) Inject(o, up);
        foreach (var field in type.GetFields(Own))
        {
            if (field.IsDefined(typeof(InjectAttribute))) field.SetValue(o, binder.Get(field.FieldType));
        }
        foreach (var property in type.GetProperties(Own))
        {
            if (property.IsDefined(typeof(InjectAttribute))) property.SetValue(o, binder.Get(property.PropertyType));
        }
    }
}
