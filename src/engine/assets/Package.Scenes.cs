namespace Engine;

public sealed partial class Package
{
    /// <summary>
    /// The roots of a scene, not yet awake: from the packages that were opened, the last one first, or from the
    /// program's own scenes. Null when there is none of exactly that name; a damaged
    /// one raises <see cref="InvalidDataException"/>.
    /// </summary>
    internal static IReadOnlyList<SceneObject>? Scene(string name, bool downloaded)
    {
        if (FindScene(name, downloaded) is not var (package, scene)) return null;
        try
        {
            return TreeReader.Scene(package, scene);
        }
        catch (Exception e)
        {
            WhenDamaged?.Invoke(package);
            throw new InvalidDataException($"{package} holds a damaged scene \"{name}\": {e.Message}", e);
        }
    }

    /// <summary>Reads on a worker what a scene refers to, so that loading it then holds up the frame only shortly.</summary>
    internal static Task PrepareScene(string name) => (FindScene(name, downloaded: true) ?? FindScene(name, downloaded: false)) is var (package, scene)
        ? Task.Run(() => package.Prepare(scene, []))
        : Task.CompletedTask;

    private static (Package, PackagedAsset)? FindScene(string name, bool downloaded)
    {
        var own = BuiltIn.Opened();
        foreach (var package in open.Reverse())
        {
            var isOwn = package == own;
            if (isOwn == downloaded) continue;
            if (package.byName[name].FirstOrDefault(asset => asset.Type == nameof(Engine.Scene) && asset.Name == name) is { } scene) return (package, scene);
        }
        return null;
    }

    /// <summary>Closes all packages and destroys what was taken from them.</summary>
    internal static void CloseAll()
    {
        foreach (var package in open) package.Unload(withAssets: true);
    }
}
