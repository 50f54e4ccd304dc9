/*
 * Checks how long the manager keeps a package open: it counts the users of a path, and opening
 * takes some frames, so tests wait for IsDone before they look at Bundle. All of them use the same
 * packaged file.
 */
using Engine;

namespace Client.Tests.res.registry;

[Collection("engine")]
public sealed class AssetBundleManagerTests : IDisposable
{
    private readonly Headless frames = new();
    private readonly AssetBundleManager packages = new();
    private readonly string path = Folders.Packaged + "/builtin.qpk";

    public void Dispose() => frames.Dispose();

    [Fact]
    public void A_package_is_closed_when_its_last_user_lets_it_go()
    {
        var names = new List<string>();
        var first = packages.CreateAssetBundle(path, names.Add);
        var second = packages.CreateAssetBundle(path, names.Add);
        Store.Until(() => first.IsDone);
        Assert.Same(first.Bundle, second.Bundle);
        // Both requests brought a callback, yet the name is told once.
        Assert.Equal(["builtin.qpk"], names);

        packages.DestoryAssetBundle(path);
        Assert.NotNull(first.Bundle);
        // Two requests need two releases; the first one leaves a user, so the bundle stays open.
        packages.DestoryAssetBundle(path);
        Assert.Null(first.Bundle);
    }

    [Fact]
    public void A_scene_takes_only_its_own_unused_packages_along()
    {
        var address = "file://" + path;
        var (used, kept) = (packages.CreateAssetBundle(path), packages.CreateAssetBundleThatDoNotClearOnSceneSwitch(address));
        Store.Until(() => used.IsDone && kept.IsDone);
        // Both packages still have users here, so this way of clearing spares them, while the next
        // one closes them regardless.
        packages.Clear(UnloadInstances.No);
        Assert.NotNull(used.Bundle);
        Assert.NotNull(kept.Bundle);

        packages.Clear(UnloadInstances.Yes);
        Assert.Null(used.Bundle);
        Assert.Null(kept.Bundle);
    }

    [Fact]
    public void A_package_that_is_let_go_before_it_is_open_does_not_stay_open()
    {
        var package = packages.CreateAssetBundle(path);
        // The release comes before the wait for opening. The package must still end as done, but
        // without a bundle, and a later request must get a new object.
        packages.DestoryAssetBundle(path);
        Store.Until(() => package.IsDone);
        Assert.Null(package.Bundle);
        Assert.NotSame(package, packages.CreateAssetBundle(path));
    }
}
