/*
 * Looks up a type by name among the loaded assemblies, then reaches a field or property of the
 * given target through it. The four accessors share this lookup, whose hits are kept in a static
 * dictionary; a type or member that isn't found makes a read give null and a write do nothing.
 */
using System.Reflection;

namespace util;

/// <summary>Reads and writes fields and properties by name, public or not. What is missing answers null.</summary>
public static class ReflectionHelper
{
    private const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly Dictionary<string, Type> name2Type = [];

    public static Type? FindType(string typeName)
    {
        if (name2Type.TryGetValue(typeName, out var known)) return known;
        var found = AppDomain.CurrentDomain.GetAssemblies().Select(code => code.GetType(typeName)).FirstOrDefault(type => type != null);
        // Misses aren't kept, so a type whose assembly is loaded later can still be found.
        if (found != null) name2Type[typeName] = found;
        return found;
    }

    public static object? GetFieldValue(string typeName, object target, string field) =>
        FindType(typeName)?.GetField(field, Members)?.GetValue(target);

    public static void SetFieldValue(string typeName, object target, string field, object? value) =>
        FindType(typeName)?.GetField(field, Members)?.SetValue(target, value);

    public static object? GetPropertyValue(string typeName, object target, string field) =>
        FindType(typeName)?.GetProperty(field, Members)?.GetValue(target);

    public static void SetPropertyValue(string typeName, object target, string field, object? value) =>
        FindType(typeName)?.GetProperty(field, Members)?.SetValue(target, value);
}
