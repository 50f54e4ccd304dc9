/*
 * Builds objects from the JSON that TreeWriter makes, in two passes. Object goes from parent to
 * children, creates transforms and components, registers their ids in byId and sets their "fields"
 * aside in unfilled. Fill then hands these to StoredReader, which shares byId and so finds
 * components wherever they stand in the tree. Template and Scene differ in having one root or
 * several.
 */
using System.Numerics;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Builds the objects of a template or scene from JSON: first all objects with their components, then the fields, so
/// that these may refer to anything in the tree. Nothing built here is awake yet.
/// </summary>
internal sealed class TreeReader
{
    private readonly Dictionary<int, Component> byId = [];
    /// <summary>
    /// The elements are views into the JsonDocument, so Fill must run before that is disposed.
    /// </summary>
    private readonly List<(Component Component, JsonElement Fields)> unfilled = [];
    private readonly StoredReader values;
    private readonly bool isBuiltIn;

    private TreeReader(Package package, string name) => (values, isBuiltIn) = (new StoredReader(package, name, byId), BuiltIn.Is(package));

    [AssetReader]
    public static SceneObject Template(AssetSource source)
    {
        using var json = PackageJson.Parse(source.Bytes);
        var reader = new TreeReader(source.Package, source.Name);
        var root = reader.Object(json.RootElement, null);
        // Comes before Fill, because filling takes other assets, and these may refer back to this
        // one.
        source.Announce(root);
        reader.Fill();
        return root;
    }

    public static IReadOnlyList<SceneObject> Scene(Package package, PackagedAsset scene)
    {
        using var json = PackageJson.Parse(package.Bytes(scene.Entry));
        var reader = new TreeReader(package, scene.Name);
        // ToList builds all roots now; a lazy sequence would still be empty of objects when Fill
        // runs. One reader serves all roots, so references may cross from one to another.
        var roots = json.RootElement.GetProperty("roots").EnumerateArray().Select(root => reader.Object(root, null)).ToList();
        reader.Fill();
        return roots;
    }

    private SceneObject Object(JsonElement stored, SceneObject? parent)
    {
        var place = stored.GetProperty("transform");
        // The presence of "size" asks for a RectTransform, so TreeWriter always writes it for one.
        var o = SceneObject.Template(stored.GetProperty("name").GetString()!, parent, place.TryGetProperty("size", out _));
        if (stored.TryGetProperty("layer", out var layer)) o.Layer = layer.GetInt32();
        if (stored.TryGetProperty("tag", out var tag)) o.Tag = tag.GetString()!;
        if (stored.TryGetProperty("active", out var active)) o.SetActive(active.GetBoolean());
        Place(o.Transform, place);
        // The id inside "transform" stands for the object too, as StoredReader gets from the
        // transform to its object.
        Name(o.Transform, place);
        if (stored.TryGetProperty("components", out var components))
        {
            foreach (var component in components.EnumerateArray()) Add(component, o);
        }
        if (stored.TryGetProperty("children", out var children))
        {
            foreach (var child in children.EnumerateArray()) Object(child, o);
        }
        return o;
    }

    private static void Place(Transform transform, JsonElement place)
    {
        if (transform is RectTransform rect)
        {
            // What is missing keeps the value of the new transform. For anchors and pivot that has
            // to be the 0.5 which TreeWriter leaves out, or they would come back changed.
            rect.anchorMin = Value(place, "anchorMin", rect.anchorMin);
            rect.anchorMax = Value(place, "anchorMax", rect.anchorMax);
            rect.pivot = Value(place, "pivot", rect.pivot);
            rect.sizeDelta = Value(place, "size", rect.sizeDelta);
            rect.AnchoredPosition3D = Value(place, "position", rect.AnchoredPosition3D);
        }
        else
        {
            transform.LocalPosition = Value(place, "position", Vector3.Zero);
        }
        transform.LocalRotation = Value(place, "rotation", Quaternion.Identity);
        transform.LocalScale = Value(place, "scale", Vector3.One);
    }

    private static T Value<T>(JsonElement place, string name, T otherwise) where T : struct =>
        place.TryGetProperty(name, out var row) ? (T)NumberRows.Make(typeof(T), row) : otherwise;

    private void Add(JsonElement stored, SceneObject to)
    {
        var name = stored.GetProperty("class").GetString()!;
        // An unknown component is skipped together with its id, so references to it become null,
        // while the object and its other components remain.
        if (StoredClass.Find(name, isBuiltIn) is not { } known || !known.Type.IsSubclassOf(typeof(Component)))
        {
            values.Warn($"there is no component {name}");
            return;
        }
        var component = to.Add(known.Type);
        if (stored.TryGetProperty("enabled", out var enabled)) component.Enabled = enabled.GetBoolean();
        Name(component, stored);
        if (stored.TryGetProperty("fields", out var fields)) unfilled.Add((component, fields));
    }

    private void Name(Component component, JsonElement stored)
    {
        // Only components that something refers to have an id. A duplicate makes Add throw, which
        // ends the reading of the tree.
        if (stored.TryGetProperty("id", out var id)) byId.Add(id.GetInt32(), component);
    }

    private void Fill()
    {
        foreach (var (component, fields) in unfilled) values.Fill(component, fields);
    }
}
