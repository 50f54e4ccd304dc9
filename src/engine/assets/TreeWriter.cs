/*
 * Writes objects as JSON in three steps that must keep their order. Object builds the hierarchy
 * and notes each component's JSON in written; then the fields are added, during which StoredWriter
 * asks IdOf for the components referred to; last, these ids go into the noted JSON. Each call of
 * Template or Scene takes a new writer, so numbers start at 1 again.
 */
using System.Numerics;
using System.Text.Json.Nodes;

namespace Engine;

/// <summary>The way back from <see cref="TreeReader"/>: objects with real components as JSON.</summary>
internal sealed class TreeWriter
{
    /// <summary>
    /// A transform leads to its "transform" object, any other component to its element in
    /// "components".
    /// </summary>
    private readonly Dictionary<Component, JsonObject> written = [];
    private readonly Dictionary<Component, int> ids = [];
    private readonly StoredWriter values;

    private TreeWriter() => values = new StoredWriter(IdOf);

    public static JsonObject Template(SceneObject root) => new TreeWriter().Write([root]).Single();

    public static JsonObject Scene(IReadOnlyList<SceneObject> roots) => new() { ["roots"] = new JsonArray([.. new TreeWriter().Write(roots)]) };

    private List<JsonObject> Write(IReadOnlyList<SceneObject> roots)
    {
        // ToList runs Object for all roots at once, so written is complete before the loops below
        // use it.
        var trees = roots.Select(Object).ToList();
        foreach (var (component, stored) in written)
        {
            // Transforms are skipped because Place has already written them.
            if (component is not Transform && values.Fields(component) is { Count: > 0 } fields) stored.Add("fields", fields);
        }
        foreach (var (component, id) in ids)
        {
            // An id was given to something that Object never met, so TreeReader could not find it
            // again.
            if (!written.TryGetValue(component, out var stored)) throw new InvalidOperationException($"{component} lies outside the tree that refers to it.");
            stored.Add("id", id);
        }
        return trees;
    }

    private int IdOf(Component component)
    {
        // The first component asked for gets 1, the next 2; asking again for the first gives 1
        // again.
        if (!ids.TryGetValue(component, out var id)) ids.Add(component, id = ids.Count + 1);
        return id;
    }

    private JsonObject Object(SceneObject o)
    {
        var stored = new JsonObject { ["name"] = o.Name };
        if (o.Layer != 0) stored.Add("layer", o.Layer);
        if (o.Tag.Length > 0) stored.Add("tag", o.Tag);
        if (!o.ActiveSelf) stored.Add("active", false);
        // The same JsonObject goes into the tree and into written, so an id added later shows up
        // in the tree.
        stored.Add("transform", written[o.Transform] = Place(o.Transform));
        var components = o.Components.Where(component => component is not Transform).Select(Component).ToArray<JsonNode>();
        if (components.Length > 0) stored.Add("components", new JsonArray(components));
        var children = Enumerable.Range(0, o.Transform.ChildCount).Select(i => Object(o.Transform.Child(i).Object)).ToArray<JsonNode>();
        if (children.Length > 0) stored.Add("children", new JsonArray(children));
        return stored;
    }

    private JsonObject Component(Component component)
    {
        var stored = written[component] = new JsonObject { ["class"] = StoredClass.NameFor(component.GetType()) };
        if (!component.Enabled) stored.Add("enabled", false);
        return stored;
    }

    private static JsonObject Place(Transform transform)
    {
        var place = new JsonObject();
        if (transform is RectTransform rect)
        {
            // Written even when it has its usual value, because TreeReader knows a RectTransform
            // by it.
            place.Add("size", StoredWriter.Row(rect.sizeDelta));
            Add(place, "anchorMin", rect.anchorMin, new Vector2(0.5f));
            Add(place, "anchorMax", rect.anchorMax, new Vector2(0.5f));
            Add(place, "pivot", rect.pivot, new Vector2(0.5f));
            Add(place, "position", rect.AnchoredPosition3D, Vector3.Zero);
        }
        else
        {
            Add(place, "position", transform.LocalPosition, Vector3.Zero);
        }
        Add(place, "rotation", transform.LocalRotation, Quaternion.Identity);
        Add(place, "scale", transform.LocalScale, Vector3.One);
        return place;
    }

    private static void Add<T>(JsonObject place, string name, T value, T usual) where T : struct
    {
        // The comparison is exact, so the slightest deviation is written. The usual value must be
        // the one TreeReader falls back to.
        if (!value.Equals(usual)) place.Add(name, StoredWriter.Row(value));
    }
}
