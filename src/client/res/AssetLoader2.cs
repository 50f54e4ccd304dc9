using Engine;

namespace zub.res;

/// <summary>The one entry to everything that lies in asset packages.</summary>
public sealed class AssetLoader2 : Component
{
    public static AssetLoader2? instance { get; private set; }

    public SubAssetLoader resLoader { get; private set; } = null!;

    internal SubAssetLoader UiLoader { get; private set; } = null!;

    /// <summary>An asset of a resource package (<paramref name="flag"/>) or of an interface package, loaded at once.</summary>
    public EngineObject? loadUIObject(string package, string asset, Type type, bool flag) =>
        (flag ? resLoader : UiLoader).LoadNow(package, asset, type);

    protected override void WhenCreated()
    {
        instance = this;
        resLoader = new SubAssetLoader(this, "res");
        UiLoader = new SubAssetLoader(this, "main");
    }

    protected override void WhenDestroyed()
    {
        if (instance == this) instance = null;
    }
}
