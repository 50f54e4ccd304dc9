namespace Engine;

public sealed partial class Package
{
    /// <summary>
    /// The roots of a scene, not yet awake: from the packages that were opened, the last one first, or from the
    /// program's own scenes. Null when there is none of exactly that name.
    /// </summary>
    internal static IReadOnlyList<SceneObject>? Scene(string name, bool downloaded)
    {
        var own = BuiltIn.Opened();
        foreach (var package in downloaded ? open.Reverse() : own == null ? [] : [own])
        {
            if (downloaded && package == own) continue;
            if (package.byName[name].FirstOrDefault(asset => asset.Type == nameof(Engine.Scene) && asset.Name == name) is not { } scene) continue;
            try
            {
                return TreeReader.Scene(package, scene);
            }
            catch (Exception e)
            {
                Log.Error($"{package} holds a damaged scene \"{name}\": {e.Message}");
                return null;
            }
        }
        return null;
    }

    /// <summary>Closes all packages and destroys what was taken from them.</summary>
    internal static void CloseAll()
    {
        foreach (var package in open) package.Unload(withAssets: true);
    }
}
