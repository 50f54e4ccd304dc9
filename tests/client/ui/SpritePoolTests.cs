/*
 * Checks how SpritePool shares, replaces and lets go of pictures that arrive late from packages or
 * the web. The package tests open a Store whose packages hold one asset each, ask the pool for
 * pictures, and wait with Store.Until while loading goes on. The pool is one static instance, so
 * what a test leaves in it would reach the next; the tests therefore call Restart on it, and where
 * age matters they call its timer function by hand.
 */
using System.Runtime.CompilerServices;
using Client.Tests.res;
using Engine;
using zub.ui.common;
using zub.util;

namespace Client.Tests.ui;

[Collection("engine")]
public sealed class SpritePoolTests
{
    private const float UntilClosed = 61;

    private static readonly byte[] onePixel = Convert.FromBase64String("iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAAC0lEQVR42mP4DwQACfsD/Wj6HMwAAAAASUVORK5CYII=");
    /// <summary>
    /// Each name is both an asset and, with ".qpk", its package. The assets share the same bytes,
    /// so the tests tell them apart by name.
    /// </summary>
    private static readonly string[] names = ["a", "b", "c", "d"];

    /// <summary>Images of a list ask again and again while packages are on their way.</summary>
    [Fact]
    public void Every_image_ends_with_what_it_asked_for_last_and_unused_packages_close()
    {
        using var store = new Store([.. names.Select(name => (name + ".qpk", Array.Empty<string>(), (Func<AssetEntry>)(() => new AssetEntry(name, nameof(Sprite), onePixel))))]);
        var pool = SpritePool.instance;
        var random = new Random(3);
        // The second run repeats everything after a Restart, to show that the pool works again
        // from the start.
        for (var run = 0; run < 2; run++)
        {
            var images = Enumerable.Range(0, 20).Select(_ => new SceneObject("image").Add<Image>()).ToArray();
            var last = new string[images.Length];
            for (var step = 0; step < 400; step++)
            {
                var (at, name) = (random.Next(images.Length), names[random.Next(names.Length)]);
                // The package is asked for in capitals and must still be found. The assignment
                // inside the call notes the newest wish of this image; an image that was never
                // picked keeps null on both sides of the comparison.
                pool.SetSprite(name.ToUpperInvariant() + ".QPK", last[at] = name, images[at], false);
                // Ten requests share a frame, so an image can be asked for anew before its earlier
                // picture has come.
                if (step % 10 == 0) Runner.Tick(0.03f);
            }
            Store.Until(() => names.All(name => store.Loader.UIAssetBundleIsReady(name + ".qpk")));
            Runner.Tick();
            Assert.Equal(last, images.Select(image => image.Sprite?.Name));

            foreach (var image in images) Life.Destroy(image.Object);
            Runner.Tick();
            // The timer function runs by hand at 0, 1.9 and 2.1 seconds after the images are gone.
            // At 1.9 the package must still be open; after the call at 2.1 and three long frames
            // all four must be closed.
            pool.timerFun();
            Runner.Tick(1.9f);
            pool.timerFun();
            Assert.True(store.Loader.UIAssetBundleIsReady("a.qpk"));
            Runner.Tick(0.2f);
            pool.timerFun();
            for (var i = 0; i < 3; i++) Runner.Tick(UntilClosed);
            Assert.DoesNotContain(names, name => store.Loader.UIAssetBundleIsReady(name + ".qpk"));

            TimerManager2.Reset();
            pool.Restart();
        }
        pool.SetSprite("a.qpk", "a", null, false);
        // The timers were reset at the end of the last run, so the pool must have registered its
        // own again. The request without an image must not throw.
        Assert.True(TimerManager2.HasTimer(pool.timerFun));
    }

    [Fact]
    public void A_picture_in_use_holds_no_destroyed_image()
    {
        using var store = new Store([("a.qpk", [], () => new AssetEntry("a", nameof(Sprite), onePixel))]);
        var pool = SpritePool.instance;
        var kept = Shown();
        var gone = ShownAndDestroyed();
        // The other image still shows the same picture, so the pool keeps its entry; the timer
        // function has to drop the destroyed user from it.
        pool.timerFun();
        GC.Collect();

        Assert.False(gone.IsAlive);
        // This use also keeps the living image reachable during the collection above.
        Assert.NotNull(kept.Sprite);
        pool.Restart();

        Image Shown()
        {
            var image = new SceneObject("image").Add<Image>();
            pool.SetSprite("a.qpk", "a", image, false);
            Store.Until(() => image.Sprite != null);
            return image;
        }

        // In a call of its own, so that nothing of the test refers to it either.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference ShownAndDestroyed()
        {
            var image = Shown();
            Life.Destroy(image.Object);
            Runner.Ticks(2);
            return new(image);
        }
    }

    [Fact]
    public void A_late_texture_does_not_replace_a_newer_one_of_the_same_property()
    {
        using var store = new Store([.. names.Select(name => (name + ".qpk", Array.Empty<string>(), (Func<AssetEntry>)(() => new AssetEntry(name, nameof(Texture), onePixel))))]);
        var pool = SpritePool.instance;
        var (material, other) = (new Material(Graphic.DefaultMaterial.Shader), new Material(Graphic.DefaultMaterial.Shader));
        // Loading "a" for another material first makes it ready at once later, so that it can
        // overtake "b".
        pool.SetMaterial("a.qpk", "a", other, null);
        Store.Until(() => other.MainTexture != null);

        pool.SetMaterial("b.qpk", "b", material, null);
        pool.SetMaterial("c.qpk", "c", material, "_Mask");
        // A property of null and "_MainTex" mean the same one, so "a" replaces the wish for "b",
        // while "c" goes to a property of its own and must not be disturbed.
        pool.SetMaterial("a.qpk", "a", material, "_MainTex");
        Store.Until(() => names[1..3].All(name => store.Loader.UIAssetBundleIsReady(name + ".qpk")));
        Runner.Ticks(3);
        Assert.Equal(("a", "c"), (material.MainTexture?.Name, material.TextureOf("_Mask")?.Name));
        pool.Restart();
    }

    [Fact]
    public void A_web_picture_is_shared_and_a_failing_address_is_asked_once()
    {
        using var frames = new Headless();
        using var web = new WebPeer();
        web.Files["/there.png"] = onePixel;
        var pool = SpritePool.instance;
        var (there, gone) = (web.Url + "there.png", web.Url + "gone.png");
        var images = new[] { there, gone, there }.Select(url =>
        {
            var image = new SceneObject("image").Add<Image>();
            pool.SetHttpSprite(url, image, true);
            // The failing address never gives a sprite, so the wait ends when the server has seen
            // its second request. ToArray runs the three in turn, each finished before the next is
            // asked for.
            Store.Until(() => image.Sprite != null || url == gone && web.Bodies.Length == 2);
            return image;
        }).ToArray();
        Runner.Tick();

        Assert.Same(images[0].Sprite, images[2].Sprite);
        // Asking again for the failed address sends no third request and leaves the image the
        // sprite it has.
        pool.SetHttpSprite(gone, images[0], false);
        Assert.NotNull(images[0].Sprite);
        Assert.Equal(2, web.Bodies.Length);
        pool.Restart();
    }
}
