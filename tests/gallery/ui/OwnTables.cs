using zub.config;

namespace Gallery;

/// <summary>The configuration database that a scene opens. It closes with the scene, so that whoever comes next opens their own.</summary>
public sealed class OwnTables : Component
{
    public static void Open(string path)
    {
        ConfigAsset.Instance.Dispose();
        ConfigAsset.Instance.Open(path);
        new SceneObject("tables").Add<OwnTables>();
    }

    protected override void WhenDestroyed() => ConfigAsset.Instance.Dispose();
}
