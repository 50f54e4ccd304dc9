using System.Reflection;

namespace Engine;

/// <summary>What public fields may hold to be stored without being marked.</summary>
internal static class StoredKinds
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Numbers, texts, vectors, colours, curves: what a copy can share.</summary>
    public static bool IsValue(Type type) =>
        type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(Curve)
        || type.IsValueType && (type.Assembly == typeof(object).Assembly || type.Assembly == typeof(Color).Assembly) && !type.IsGenericType;

    /// <summary>Values, references to engine objects, records, and arrays and lists of these.</summary>
    public static bool CanStore(Type type)
    {
        if (type.IsArray) return CanStore(type.GetElementType()!);
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>)) return CanStore(type.GetGenericArguments()[0]);
        return IsValue(type) || typeof(EngineObject).IsAssignableFrom(type) || IsRecord(type);
    }

    /// <summary>Marked classes, and those that hold nothing but public fields: others have a life of their own.</summary>
    private static bool IsRecord(Type type)
    {
        if (type.IsDefined(typeof(StoredAttribute), false)) return true;
        if (type.IsInterface || type.IsGenericType || type.Assembly == typeof(object).Assembly || typeof(Delegate).IsAssignableFrom(type)) return false;
        for (var at = type; at != null && at != typeof(object) && at != typeof(ValueType); at = at.BaseType)
        {
            if (at.GetFields(Own).Any(field => !field.IsPublic && !field.IsDefined(typeof(StoredAttribute)))) return false;
        }
        return true;
    }
}
