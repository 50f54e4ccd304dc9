/*
 * Checks that stored fields survive both ways in which a scene object is duplicated: through a
 * package file and through Copy. One child per component type hangs below a shared root, and
 * Unusual fills its stored fields with values that differ from the defaults where it can, so a
 * dropped field shows. Assets are made first, as fields may refer to them. In the end Written
 * turns the original and its twins into text, and each difference is reported.
 */
using System.Collections;
using System.Reflection;
using System.Text;
using Engine;

namespace Client.Tests;

/// <summary>What templates and copies keep of the components that content may use.</summary>
[Collection("engine")]
public sealed class StoredMemberTests : IDisposable
{
    private const BindingFlags Fields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// Covers the engine's assembly and the client's, so a new component is tested without being
    /// listed here.
    /// </summary>
    private static readonly Type[] all = [.. typeof(Component).Assembly.GetTypes(), .. typeof(zub.ProjectRoot).Assembly.GetTypes()];

    /// <summary>
    /// Initializers run in the order of the text, so the engine is open before the root template
    /// below is made.
    /// </summary>
    private readonly Headless frames = new();
    private readonly string folder = Directory.CreateTempSubdirectory("members").FullName;
    private readonly SceneObject root = SceneObject.Template("root", null, rect: true);

    public void Dispose()
    {
        frames.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Every_component_keeps_every_stored_member_in_a_package_and_in_a_copy()
    {
        var assets = OneAssetOfEachType();
        // A component without the attribute is taken too; only OnlyBuiltIn leaves one out. The
        // array matters: a lazy query would add the children again at each pass, and their order
        // is what pairs them with their twins later.
        var originals = all.Where(type => type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && !type.IsGenericType && !type.IsAssignableTo(typeof(Transform)))
            .Where(type => type.GetCustomAttribute<StoredAttribute>(false) is not { OnlyBuiltIn: true })
            .Select(kind => SceneObject.Template(kind.Name, root, rect: true).Add(kind)).ToArray();
        foreach (var component in originals)
        {
            // Runs once all children exist, so that a field can refer to a component on a later
            // child.
            foreach (var field in StoredClass.Of(component.GetType()).Fields) field.Set(component, Unusual(field.Type, field.Get(component), assets, 0));
        }

        var package = Pack("tree.qpk", AssetEntry.Template(root));
        var read = (SceneObject)package.Load("root", typeof(SceneObject))!;
        var copy = root.Copy(SceneObject.Template("shelf").Transform);

        // Twins are found by child index and component type. Values are compared as text because a
        // twin refers to objects of its own tree, which are never the same instances.
        var lost = from original in originals.Index()
            from tree in (SceneObject[])[read, copy]
            let twin = tree.Transform.Child(original.Index).Object.Get(original.Item.GetType())
            from field in StoredClass.Of(twin.GetType()).Fields
            let values = (Was: Written(field.Get(original.Item)), Is: Written(field.Get(twin)))
            where values.Was != values.Is
            select $"{(tree == copy ? "copy" : "package")}: {twin.GetType().Name}.{field.Name} was {values.Was}, is {values.Is}";
        Assert.Empty(lost);
    }

    /// <summary>A value that nobody would have by default.</summary>
    private object? Unusual(Type type, object? usual, IReadOnlyList<EngineObject> assets, int depth)
    {
        // An int? is treated as an int: null converts to 0 and so becomes 1.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return usual + "灯 <b>light</b>";
        if (type == typeof(bool)) return !(bool)usual!;
        // An enum with a single value has no other to offer and keeps its usual one.
        if (type.IsEnum) return Enum.GetValues(type).Cast<object>().FirstOrDefault(value => !value.Equals(usual)) ?? usual;
        if (type == typeof(float)) return usual is 0.25f ? 0.5f : 0.25f;
        // Bool and float are primitives as well, so they have to be handled above. The rest go up
        // by one, 7 to 8.
        if (type.IsPrimitive) return Convert.ChangeType(Convert.ToInt32(usual) + 1, type);
        if (type == typeof(Curve)) return new Curve(new CurveKey(0, 1), new CurveKey(2, 5, 1, 1)) { Repeats = true };
        if (type.IsAssignableTo(typeof(EngineObject))) return Reference(type, assets);
        if (type.IsArray || type.IsAssignableTo(typeof(IList)))
        {
            var item = type.GetElementType() ?? type.GetGenericArguments()[0];
            // Two items, but none deeper than level 3, so that a type holding a list of itself
            // comes to an end.
            var items = Array.CreateInstance(item, depth > 3 ? 0 : 2);
            for (var i = 0; i < items.Length; i++) items.SetValue(Unusual(item, item.IsValueType ? Activator.CreateInstance(item) : null, assets, depth + 1), i);
            // The variable is typed Array, so it is passed as one constructor argument, the
            // collection to copy from, and not spread out as the argument list.
            return type.IsArray ? items : Activator.CreateInstance(type, items);
        }
        if (type.IsAbstract)
        {
            // The first stored, concrete subclass stands in for an abstract type. An interface
            // ends as null, since IsSubclassOf doesn't count implementations.
            if (all.FirstOrDefault(known => known.IsSubclassOf(type) && IsStored(known)) is not { } real) return null;
            type = real;
        }
        var record = StoredClass.New(type);
        if (type.IsValueType && StoredKinds.IsValue(type))
        {
            // Reflection sets the fields in the boxed value itself, private ones included, so the
            // box can be returned as it is.
            foreach (var field in type.GetFields(Fields)) field.SetValue(record, Unusual(field.FieldType, field.GetValue(record), assets, depth + 1));
            return record;
        }
        foreach (var field in StoredClass.Of(type).Fields)
        {
            // Deeper than level 3 a record keeps the fields it was created with; otherwise a class
            // with a field of its own type would recurse without end.
            if (depth <= 3) field.Set(record, Unusual(field.Type, field.Get(record), assets, depth + 1));
        }
        return record;
    }

    /// <summary>
    /// Finds something to point at: an asset, else the root, its transform or the first fitting
    /// component on a child, else null. Assets go first, so a field that takes any EngineObject
    /// gets the first asset.
    /// </summary>
    private EngineObject? Reference(Type type, IReadOnlyList<EngineObject> assets)
    {
        if (assets.FirstOrDefault(type.IsInstanceOfType) is { } asset) return asset;
        if (type.IsAssignableTo(typeof(SceneObject))) return root;
        if (type.IsInstanceOfType(root.Transform)) return root.Transform;
        for (var i = 0; i < root.Transform.ChildCount; i++)
        {
            if (root.Transform.Child(i).Object.Get(type) is { } component) return component;
        }
        return null;
    }

    /// <summary>A value as text, down to its parts.</summary>
    private static string Written(object? value) => value switch
    {
        null => "nothing",
        string text => text,
        SceneObject or Component => ((value as Component)?.Object ?? (SceneObject)value).Name.Replace("(Clone)", "") + "." + value.GetType().Name,
        EngineObject asset => $"{asset.Name} #{asset.Id}",
        Curve curve => string.Join(' ', Enumerable.Range(0, curve.Count).Select(i => curve[i])) + curve.Repeats,
        IList items => "[" + string.Join(", ", items.Cast<object?>().Select(Written)) + "]",
        _ when StoredKinds.IsValue(value.GetType()) => value.ToString()!,
        _ => value.GetType().Name + "(" + string.Join(", ", StoredClass.Of(value.GetType()).Fields.Select(field => Written(field.Get(value)))) + ")",
    };

    /// <summary>
    /// Packs the smallest content for each asset type under the type's name, then loads it back, so
    /// that references point to assets that come from a package.
    /// </summary>
    private List<EngineObject> OneAssetOfEachType()
    {
        var data = all.Where(type => type.IsSubclassOf(typeof(DataAsset)) && IsStored(type));
        (string Type, byte[] Bytes)[] files =
        [
            (nameof(TextAsset), [1]), (nameof(Font), []), (nameof(Texture), Pictures.Wide(3)), (nameof(AnimatorGraph), "{}"u8.ToArray()), (nameof(ShaderSet), "{}"u8.ToArray()),
            (nameof(Material), Encoding.UTF8.GetBytes("""{"Shader": "UI/Default"}""")), (nameof(Shader), "like UI/Default"u8.ToArray()), (nameof(AudioClip), []),
        ];
        var package = Pack("assets.qpk",
        [
            .. files.Select(file => new AssetEntry(file.Type, file.Type, file.Bytes)),
            AssetEntry.Mesh(nameof(Mesh), new Mesh()),
            .. data.Select(type => AssetEntry.Data(type.Name, (DataAsset)Activator.CreateInstance(type, nonPublic: true)!)),
        ]);
        Type[] types = [typeof(TextAsset), typeof(Font), typeof(Texture), typeof(Sprite), typeof(AnimatorGraph), typeof(ShaderSet), typeof(Material), typeof(Shader), typeof(AudioClip), typeof(Mesh), .. data];
        // Sprite has no entry of its own: the Texture entry is loaded a second time, as a sprite.
        return [.. types.Select(type => package.Load(type.IsSubclassOf(typeof(DataAsset)) ? type.Name : type == typeof(Sprite) ? nameof(Texture) : type.Name, type)!)];
    }

    /// <summary>
    /// The attribute has to stand on the type itself; one inherited from a base class doesn't
    /// count.
    /// </summary>
    private static bool IsStored(Type type) => type.IsDefined(typeof(StoredAttribute), false) && !type.IsAbstract;

    /// <summary>
    /// Writes the entries to a file in the test's folder and opens that file, so what is loaded has
    /// gone through the written format.
    /// </summary>
    private Package Pack(string name, params IEnumerable<AssetEntry> entries)
    {
        var path = Path.Combine(folder, name);
        PackageWriter.Write(path, "main", name, entries);
        return Package.Open(path)!;
    }
}
