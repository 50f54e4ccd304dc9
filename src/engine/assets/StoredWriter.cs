/*
 * Turns stored fields into the JSON that StoredReader reads. Fields compares the source with a
 * fresh object of its type and keeps what differs; Value converts by the type a value really has
 * and comes back to Fields for nested records. References within a tree go through idOf, by which
 * TreeWriter learns which components need an id.
 */
using System.Collections;
using System.Text.Json.Nodes;

namespace Engine;

/// <summary>The way back from <see cref="StoredReader"/>: stored fields as JSON, without those that hold their defaults.</summary>
/// <param name="idOf">The id of a component in the tree that is being written.</param>
internal sealed class StoredWriter(Func<Component, int> idOf)
{
    /// <summary>The fields of something outside of any tree.</summary>
    public static JsonObject Plain(object source) =>
        new StoredWriter(component => throw new InvalidOperationException($"{component} lies in a scene, so data cannot refer to it.")).Fields(source);

    public JsonObject Fields(object source)
    {
        var type = StoredClass.Of(source.GetType());
        // A component gets its defaults by being added to a nameless template object, other things
        // by being created alone.
        var fresh = source is Component ? SceneObject.Template("").Add(type.Type) : type.Create();
        var fields = new JsonObject();
        foreach (var field in type.Fields)
        {
            var (own, usual) = (field.Get(source), field.Get(fresh));
            // What every one of them has by itself may lie in no package.
            if (Equals(own, usual)) continue;
            var value = Value(own, field.Type);
            // Equals tells two separate lists apart even when both are empty, so the JSON decides
            // whether a value is the usual one.
            if (!JsonNode.DeepEquals(value, Value(usual, field.Type))) fields.Add(field.Name, value);
        }
        return fields;
    }

    public static JsonArray Row(object value) => [.. NumberRows.Split(value).Select(number => (JsonNode)number)];

    /// <summary>
    /// The order of cases matters: what was taken from an open package is written by name, even a
    /// template that is also a SceneObject. Only what is left may count as part of the tree.
    /// </summary>
    private JsonNode? Value(object? value, Type declared) => value switch
    {
        null => null,
        string text => text,
        Enum name => name.ToString(),
        EngineObject o when Package.SlotOf(o) is { } slot => new JsonObject { ["package"] = slot.Package.Name, ["asset"] = slot.Asset.Name, ["type"] = slot.Kind.Type.Name },
        SceneObject o => new JsonObject { ["ref"] = idOf(o.Transform), ["type"] = nameof(SceneObject) },
        Component component => new JsonObject { ["ref"] = idOf(component) },
        EngineObject asset => throw new InvalidOperationException($"{asset} lies in no open package, so nothing stored can refer to it."),
        Curve curve => CurveOf(curve),
        IList items => new JsonArray([.. items.Cast<object?>().Select(item => Value(item, ItemType(items)))]),
        _ when NumberRows.Has(value.GetType()) => Row(value),
        _ when value.GetType().IsPrimitive => JsonValue.Create(value),
        _ => Record(value, declared),
    };

    /// <summary>
    /// Arrays know their element type; for a list it is the first generic argument.
    /// </summary>
    private static Type ItemType(IList items) => items.GetType().GetElementType() ?? items.GetType().GetGenericArguments()[0];

    private static JsonObject CurveOf(Curve curve)
    {
        var stored = new JsonObject { ["keys"] = new JsonArray([.. Enumerable.Range(0, curve.Count).Select(i => Row(curve[i]))]) };
        if (curve.Repeats) stored.Add("repeats", true);
        return stored;
    }

    private JsonObject Record(object record, Type declared)
    {
        var fields = Fields(record);
        // StoredReader assumes the declared type, so a value of another type must name its own.
        if (record.GetType() != declared) fields.Insert(0, "class", StoredClass.NameFor(record.GetType()));
        return fields;
    }
}
