/*
 * Checks the pool that lends out UI objects built from package templates and takes them back for
 * reuse. A store offers an entry package that depends on a pictures package. Tests borrow an entry
 * through Load or LoadUIAsync, return it with DisposeUIGameObject, and look at what the next
 * borrower gets and how long the packages stay open.
 */
using System.Numerics;
using Client.Tests.res;
using Engine;
using uiext;
using zub.res;
using zub.util;

namespace Client.Tests.ui;

[Collection("engine")]
public sealed class UIModelPoolTests : IDisposable
{
    private const string Package = "ui/list/entry.qpk";
    private const string Pictures = "ui/pictures.qpk";

    private readonly Store store = new((Package, [Pictures], Entry), (Pictures, [], () => AssetEntry.Template(new SceneObject("picture"))));

    public void Dispose() => store.Dispose();

    [Fact]
    public void A_used_entry_looks_like_a_fresh_one()
    {
        var entry = Load()!;
        // Everything a borrower might change is altered here, including a fade that is still
        // running. After the return, Load must give the same object with the template's values:
        // size 300 by 80, height 90, alpha 1.
        entry.Rect!.sizeDelta = new Vector2(1, 2);
        entry.Rect.anchorMin = entry.Rect.anchorMax = Vector2.One;
        entry.Rect.pivot = Vector2.Zero;
        entry.Get<SizeElement>()!.preferredHeight = 3;
        entry.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(1, 0, 0);
        entry.Add<CanvasGroup>().Fade(0, 1);
        var notes = entry.Add<Notes>();
        GameObjectUtil.DisposeUIGameObject(entry);

        Assert.Equal(1, notes.Recycled);
        Assert.Same(entry, Load());
        Assert.Equal((new Vector2(300, 80), new Vector2(0.5f), new Vector2(0.5f), new Vector2(0.5f), 90f),
            (entry.Rect.sizeDelta, entry.Rect.anchorMin, entry.Rect.anchorMax, entry.Rect.pivot, entry.Get<SizeElement>()!.preferredHeight));
        Assert.Equal((Quaternion.Identity, 1), (entry.Transform.LocalRotation, entry.Get<CanvasGroup>()!.Alpha));
    }

    [Fact]
    public void A_used_entry_that_fades_in_does_not_flash_up_before()
    {
        var entry = Load()!;
        var way = entry.Add<QuorvinUIAni>();
        way.ShowBehaviors = [new() { Fade = new() { Enabled = true, Duration = 0.5f } }];
        GameObjectUtil.DisposeUIGameObject(entry);
        // An entry with a fade on show is the exception to full opacity: it must start near 0, or
        // it would be seen for a moment before its animation begins.
        Assert.InRange(Load()!.Get<CanvasGroup>()!.Alpha, 0, 0.01f);
    }

    [Fact]
    public void An_entry_comes_later_when_its_template_is_missing_and_at_once_when_it_is_here()
    {
        var arrived = new List<SceneObject>();
        var list = new SceneObject("list");
        // The template is not loaded yet, so nothing may arrive during the call. The second
        // request names a package that does not exist and must never add to the list.
        UIModelPool.GetInst().LoadUIAsync(Package, "entry", arrived.Add, false, list.Transform, true);
        UIModelPool.GetInst().LoadUIAsync("ui/none.qpk", "none", arrived.Add, false, null, true);
        Assert.Empty(arrived);
        Store.Until(() => arrived.Count == 1);
        Assert.Equal(list.Transform, arrived[0].Transform.Parent);

        Assert.False(UIModelPool.GetInst().UIIsEnterPool(Package, "entry"));
        UIModelPool.GetInst().LoadUIAsync(Package, "entry", arrived.Add, false, null, true);
        // With the template loaded, the callback runs before LoadUIAsync returns.
        Assert.Equal(2, arrived.Count);
        Assert.Null(UIModelPool.GetInst().LoadUI("ui/none.qpk", "none", false, null, true));
    }

    /// <summary>The template refers to pictures of another package, which must not be closed under it.</summary>
    [Fact]
    public void The_packages_that_an_entry_needs_stay_open_as_long_as_it_lives()
    {
        var entry = Load()!;
        // Four ticks of 31 pass while the entry is in use, and the pictures must stay. Once it is
        // returned, twenty ticks of 8 are enough for the pool to let go of it and for the package
        // to close.
        for (var i = 0; i < 4; i++) Runner.Tick(31);
        Assert.True(store.Loader.UIAssetBundleIsReady(Pictures));

        GameObjectUtil.DisposeUIGameObject(entry);
        for (var i = 0; i < 20; i++) Runner.Tick(8);
        Assert.False(store.Loader.UIAssetBundleIsReady(Pictures));
    }

    private static SceneObject? Load() => UIModelPool.GetInst().LoadUI(Package, "entry", false, null, true);

    private static AssetEntry Entry()
    {
        var entry = new SceneObject("entry", rect: true);
        entry.Rect!.sizeDelta = new Vector2(300, 80);
        entry.Add<SizeElement>().preferredHeight = 90;
        return AssetEntry.Template(entry);
    }

    private sealed class Notes : Component, IRecyclable
    {
        /// <summary>
        /// Counts the calls, so that a return which told the component twice would fail as well.
        /// </summary>
        public int Recycled { get; private set; }

        public void Recycle() => Recycled++;
    }
}
