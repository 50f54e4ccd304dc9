using Engine;

public sealed partial class AssetBundleManager
{
    /// <summary>A package in the registry. The registry itself holds it once, and each of its users once more.</summary>
    public sealed class AssetBundleRef
    {
        private readonly PackageRequest w;

        internal AssetBundleRef(string path, ClearOnSceneSwitch clearOnSceneSwitch)
        {
            (path_, clearOnSceneSwitch_) = (path, clearOnSceneSwitch);
            w = path.Contains("://") ? Package.OpenUrl(path) : Package.OpenAsync(path);
        }

        public string path_ { get; }

        public ClearOnSceneSwitch clearOnSceneSwitch_ { get; }

        public int refCount_ { get; internal set; } = 1;

        /// <summary>Null until it is open, and when it cannot be opened.</summary>
        public Package? Bundle => w.Package.Alive() ? w.Package : null;

        public bool IsDone => w.Done;

        internal bool IsHeld => refCount_ > 1;

        /// <summary>A package that is still being opened is closed as soon as it is there.</summary>
        internal void Unload(UnloadInstances unloadInstances)
        {
            w.Dispose();
            w.Package?.Unload(unloadInstances == UnloadInstances.Yes);
        }
    }
}
