/*
 * Checks the life of a package: writing it, opening it directly, by request or through the cache,
 * finding assets in it, and closing it. Most tests write a small package of texts with the helpers
 * of PackageFixture, load from it and compare the objects, because identity matters here: one open
 * package hands out the same asset again, while two packages never share one. Damaged files are
 * made by changing the bytes of a good package.
 */
namespace Engine.Tests.assets;

[Collection("engine")]
public sealed class PackageTests : PackageFixture
{
    [Fact]
    public void Equal_assets_give_equal_bytes_in_any_order()
    {
        AssetEntry[] entries = [Text("Beacon", "light"), Text("anchor", "rope"), Text("copy", "light")];

        var first = File.ReadAllBytes(Write("main", "a.qpk", entries));
        // Tree, name and path are the same as before and just the order of entries differs, so
        // equal bytes need a writer that puts them in an order of its own.
        var second = File.ReadAllBytes(Write("main", "a.qpk", [.. entries.Reverse()]));

        Assert.Equal(first, second);
    }

    [Fact]
    public void An_asset_is_found_by_name_in_any_letter_case_and_by_its_type_only()
    {
        var package = Pack("main", "a.qpk", Text("Beacon", "light"));

        var found = Assert.IsType<TextAsset>(package.Load("beacon", typeof(TextAsset)));

        // The asset keeps the spelling it was stored with, not the one it was asked for.
        Assert.Equal(("Beacon", "light"), (found.Name, found.Text));
        // A base type finds the asset too, and a second load returns the object that is already
        // there.
        Assert.Same(found, package.Load("BEACON", typeof(EngineObject)));
        Assert.Null(package.Load("beacon", typeof(SceneObject)));
        Assert.Null(package.Load("tower", typeof(TextAsset)));
        Assert.Equal([found], package.LoadAll(typeof(TextAsset)));
    }

    [Theory]
    [InlineData("missing")]
    [InlineData("cut")]
    [InlineData("no archive")]
    [InlineData("no index")]
    [InlineData("newer format")]
    public void What_is_no_whole_package_does_not_open(string fault)
    {
        var path = Write("main", "a.qpk", Text("Beacon", "light"));
        var bytes = File.ReadAllBytes(path);
        // For "missing" none of the lines below writes the file again.
        File.Delete(path);
        // A ZIP archive ends with a record of at least 22 bytes that leads to its list of
        // contents; cutting 40 bytes removes it.
        if (fault == "cut") File.WriteAllBytes(path, bytes[..^40]);
        if (fault == "no archive") File.WriteAllText(path, "<html>404</html>");
        // Here and in the next line the new text is as long as the old, so the offsets and lengths
        // told in the archive stay right.
        if (fault == "no index") File.WriteAllBytes(path, Replace(bytes, "package.json", "package.xxxx"));
        if (fault == "newer format") File.WriteAllBytes(path, Replace(bytes, "\"format\":1", "\"format\":9"));

        Assert.Null(Package.Open(path));
        using var request = Package.OpenAsync(path);
        Until(request);

        Assert.Null(request.Package);
        Assert.Contains(path, request.Error);
    }

    [Fact]
    public void A_damaged_asset_is_missing_and_the_others_are_there()
    {
        var package = Pack("main", "a.qpk", Text("Beacon", "light"), new AssetEntry("broken", nameof(SceneObject), "{}"u8.ToArray()));

        using var request = package.LoadAsync("broken", typeof(SceneObject));
        Until(request);

        Assert.Null(request.Asset);
        Assert.Null(package.Load("broken", typeof(SceneObject)));
        Assert.NotNull(package.Load("Beacon", typeof(TextAsset)));
    }

    [Fact]
    public void Packages_of_one_name_in_two_trees_are_two_packages()
    {
        var main = Pack("main", "a.qpk", Text("Beacon", "of main"));
        var res = Pack("res", "a.qpk", Text("Beacon", "of res"));

        // Both packages are open at this point. Were they known by file name alone, one of them
        // would answer with the text of the other.
        Assert.Equal("of main", ((TextAsset)main.Load("Beacon", typeof(TextAsset))!).Text);
        Assert.Equal("of res", ((TextAsset)res.Load("Beacon", typeof(TextAsset))!).Text);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Closing_a_package_leaves_its_assets_unless_asked_otherwise(bool withAssets)
    {
        var package = Pack("main", "a.qpk", Text("Beacon", "light"));
        var taken = package.Load("Beacon", typeof(TextAsset));

        package.Unload(withAssets);

        Assert.False(package.Alive());
        Assert.Equal(!withAssets, taken.Alive());
        // A closed package gives nothing more, even if the asset taken from it earlier is still
        // alive.
        Assert.Null(package.Load("Beacon", typeof(TextAsset)));
    }

    [Fact]
    public void A_file_opened_again_has_assets_of_its_own()
    {
        var path = Write("main", "a.qpk", Text("Beacon", "light"));
        Package first = Package.Open(path)!, second = Package.Open(path)!;
        var taken = first.Load("Beacon", typeof(TextAsset));

        first.Unload(withAssets: true);

        // Closing the first package with its assets must not reach those of the second, though
        // both come from one file.
        Assert.False(taken.Alive());
        Assert.True(second.Load("Beacon", typeof(TextAsset)).Alive());
    }

    [Fact]
    public void Assets_arrive_in_a_later_frame_and_a_disposed_request_stays_empty()
    {
        var package = Pack("main", "a.qpk", Text("Beacon", "light"), Text("anchor", "rope"));
        using var one = package.LoadAsync("beacon", typeof(TextAsset));
        using var all = package.LoadAllAsync(typeof(TextAsset));
        using var none = package.LoadAsync("tower", typeof(TextAsset));
        var disposed = package.LoadAsync("anchor", typeof(TextAsset));
        disposed.Dispose();
        // No frame has passed since the requests were made, so none may be done yet.
        Assert.False(one.Done);

        // The disposed request is waited for as well: it must become done, although its asset
        // stays null.
        foreach (var request in (IRequest[])[one, all, none, disposed]) Until(request);

        Assert.Same(package.Load("Beacon", typeof(TextAsset)), one.Asset);
        Assert.Equal(2, all.All.Length);
        Assert.Null(none.Asset);
        Assert.Null(disposed.Asset);
    }

    [Fact]
    public void A_fetched_package_is_not_fetched_again_until_its_hash_changes_or_its_copy_is_spoilt()
    {
        var data = Folders.Data;
        // Copies of fetched packages lie below Folders.Data, so it points into the test's own
        // folder meanwhile.
        Folders.Data = Folder;
        var url = "file://" + Write("main", "a.qpk", Text("Beacon", "old"));

        Assert.Equal("old", Open("1"));
        Write("main", "a.qpk", Text("Beacon", "new"));
        // The source says "new" by now, but the hash is unchanged and the copy on disk answers.
        Assert.Equal("old", Open("1"));
        Assert.Equal("new", Open("2"));
        foreach (var copy in Directory.GetFiles(Folder + "/packages")) File.WriteAllText(copy, "spoilt");
        // No copy on disk can be read any more, so the package is fetched again, and the source
        // holds "new" whatever the hash says.
        Assert.Equal("new", Open("1"));

        Directory.Delete(Folder + "/packages", true);
        // A file now has the name of the folder for copies, so no copy can be stored. The package
        // must open all the same.
        File.WriteAllText(Folder + "/packages", "in the way of every copy");
        Assert.Equal("new", Open("1"));
        Folders.Data = data;

        string Open(string hash)
        {
            using var request = Package.OpenCached(url, hash);
            Until(request);
            return ((TextAsset)request.Package!.Load("Beacon", typeof(TextAsset))!).Text;
        }
    }

    [Fact]
    public void A_mesh_comes_back_as_it_was()
    {
        var sail = new Mesh { Points = [new(0, 0, 0), new(0, 2, 0), new(1, 0, 0.5f)], Triangles = [0, 1, 2], RoughTriangles = [2, 0, 1], Uv = [new(0, 0), new(0, 1), new(1, 0)], Colors = [new(1, 2, 3, 4), default, default] };

        var read = (Mesh)Pack("res", "a.qpk", AssetEntry.Mesh("sail", sail)).Load("sail", typeof(Mesh))!;

        Assert.Equivalent(new { sail.Points, sail.Triangles, sail.RoughTriangles, sail.Uv, sail.Colors }, new { read.Points, read.Triangles, read.RoughTriangles, read.Uv, read.Colors }, strict: true);
        // The sail was given no normals, yet one for each of the 3 points comes back. The size
        // follows from the points: x from 0 to 1, y from 0 to 2, z from 0 to 0.5.
        Assert.Equal((3, new System.Numerics.Vector3(1, 2, 0.5f)), (read.Normals.Length, read.Bounds.Size));
    }

    [Fact]
    public void The_manifest_outlives_its_package_and_lists_needs_before_those_who_need_them()
    {
        // The needs form a circle: ui needs art, art needs font, and font needs ui again. All must
        // end nevertheless. Going down from ui it reaches font by way of art, so font is listed
        // before art, and ui itself is left out.
        var manifest = new Manifest([("ui.qpk", "1a", ["art.qpk", "font.qpk"]), ("art.qpk", "2b", ["font.qpk"]), ("font.qpk", "3c", ["ui.qpk"])]);
        var package = Pack("main", "main", AssetEntry.Data("manifest", manifest));
        var loaded = (Manifest)package.Load("manifest", typeof(Manifest))!;

        package.Unload(withAssets: false);

        Assert.Equal(["ui.qpk", "art.qpk", "font.qpk"], loaded.Packages);
        Assert.Equal(["art.qpk", "font.qpk"], loaded.Direct("ui.qpk"));
        Assert.Equal(["font.qpk", "art.qpk"], loaded.All("ui.qpk"));
        Assert.Equal("2b", loaded.Hash("art.qpk"));
        // An unknown package has an empty hash and an empty list of needs, not an error.
        Assert.Equal(("", 0), (loaded.Hash("other.qpk"), loaded.All("other.qpk").Count));
    }

    [Fact]
    public void Unused_assets_go_and_used_ones_stay_the_same()
    {
        var package = Pack("main", "a.qpk", Text("Beacon", "light"), Text("anchor", "rope"));
        var used = package.Load("Beacon", typeof(TextAsset));
        var unused = Forget(package);

        Package.FreeUnused();
        // One collection need not be enough for the weak reference to lose its target, so the wait
        // collects again and again.
        Patience.Until(() => !unused.IsAlive, static () =>
        {
            Thread.Sleep(5);
            GC.Collect();
        });

        // Using the variable here also keeps the asset reachable during the collections above.
        Assert.Same(used, package.Load("Beacon", typeof(TextAsset)));

        // Without inlining, the strong reference ends with this method's frame; left in the
        // caller's frame it could keep the asset alive.
        [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
        static WeakReference Forget(Package package) => new(package.Load("anchor", typeof(TextAsset)));
    }

    /// <summary>
    /// Latin1 turns each byte into one character and back, so the bytes around the replaced text
    /// survive. The check for the old text keeps a case from passing with an unchanged file.
    /// </summary>
    private static byte[] Replace(byte[] bytes, string old, string other)
    {
        var text = System.Text.Encoding.Latin1.GetString(bytes);
        Assert.Contains(old, text);
        return System.Text.Encoding.Latin1.GetBytes(text.Replace(old, other));
    }
}
