/*
 * Sets the stored fields of an object from JSON. Fill looks each member up in the object's
 * StoredClass, Value converts it by the field's declared type, and Record calls Fill again for
 * nested objects. References to components are looked up at that moment, so TreeReader must have
 * registered all ids in the shared dictionary before it calls Fill. A member that cannot be read
 * costs a warning, and the rest is still filled.
 */
using System.Text.Json;

namespace Engine;

/// <summary>Turns JSON into the stored fields of components, data assets and plain records.</summary>
/// <param name="asset">Names the asset in warnings.</param>
/// <param name="tree">The components of the tree that is being built, by id; references look here.</param>
internal sealed class StoredReader(Package package, string asset, Dictionary<int, Component>? tree = null)
{
    public void Fill(object target, JsonElement fields)
    {
        var type = StoredClass.Of(target.GetType());
        foreach (var member in fields.EnumerateObject())
        {
            // Record has already used this member to choose the type.
            if (member.NameEquals("class")) continue;
            if (type.Field(member.Name) is not { } field)
            {
                Warn($"{type.Name} has no field {member.Name}");
                continue;
            }
            try
            {
                // When Value throws, the field keeps what it held. A bad element costs the whole
                // array, but a bad member of a nested record costs only that member, as the inner
                // Fill catches it.
                field.Set(target, Value(member.Value, field.Type));
            }
            catch (Exception)
            {
                Warn($"{type.Name}.{member.Name} cannot hold {member.Value}");
            }
        }
    }

    public void Warn(string problem) => Log.Warn($"{package}, asset \"{asset}\": {problem}. It is left out.");

    private object? Value(JsonElement value, Type type)
    {
        // A nullable field is read as its underlying type; null itself is handled next, before a
        // conversion could fail on it.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (value.ValueKind == JsonValueKind.Null) return null;
        if (type == typeof(string)) return value.GetString();
        if (type.IsEnum) return Enum.Parse(type, value.GetString()!);
        if (type.IsPrimitive) return Primitive(value, type);
        if (NumberRows.Has(type)) return NumberRows.Make(type, value);
        if (type == typeof(Curve)) return CurveOf(value);
        if (type.IsArray) return Items(value, type.GetElementType()!);
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>)) return Activator.CreateInstance(type, Items(value, type.GetGenericArguments()[0]));
        // Only the presence of "type" counts here: it tells a reference to an object from one to
        // its transform.
        if (value.TryGetProperty("ref", out var id)) return InTree(id.GetInt32(), value.TryGetProperty("type", out _));
        // When the package is closed or lacks the asset, the field becomes null without a warning.
        if (AssetReference.Parse(value) is { } reference) return package.Find(reference)?.Take();
        return Record(value, type);
    }

    /// <summary>
    /// Smaller integers go through long with a range check: 300 for a byte throws, and Fill warns.
    /// UInt64 has its own case because its upper half does not fit into long.
    /// </summary>
    private static object Primitive(JsonElement value, Type type) => Type.GetTypeCode(type) switch
    {
        TypeCode.Boolean => value.GetBoolean(),
        TypeCode.Single => value.GetSingle(),
        TypeCode.Double => value.GetDouble(),
        TypeCode.UInt64 => value.GetUInt64(),
        _ => Convert.ChangeType(value.GetInt64(), type),
    };

    /// <summary>
    /// The mere presence of "repeats" switches it on, which is why StoredWriter leaves it out
    /// otherwise.
    /// </summary>
    private static Curve CurveOf(JsonElement value) =>
        new([.. value.GetProperty("keys").EnumerateArray().Select(key => (CurveKey)NumberRows.Make(typeof(CurveKey), key))]) { Repeats = value.TryGetProperty("repeats", out _) };

    private Array Items(JsonElement value, Type type)
    {
        var items = Array.CreateInstance(type, value.GetArrayLength());
        var at = 0;
        foreach (var element in value.EnumerateArray()) items.SetValue(Value(element, type), at++);
        return items;
    }

    /// <summary>An object is referred to by its transform.</summary>
    private EngineObject? InTree(int id, bool isObject)
    {
        // Without a tree, or with an unknown id, the reference becomes null.
        var component = tree?.GetValueOrDefault(id);
        return isObject ? component?.Object : component;
    }

    private object? Record(JsonElement value, Type type)
    {
        if (value.TryGetProperty("class", out var name))
        {
            // A named class must fit the declared type; without a name the declared type itself is
            // made.
            if (StoredClass.Find(name.GetString()!) is not { } known || !type.IsAssignableFrom(known.Type))
            {
                Warn($"there is no {type.Name} called {name}");
                return null;
            }
            type = known.Type;
        }
        var record = StoredClass.New(type);
        Fill(record, value);
        return record;
    }
}
