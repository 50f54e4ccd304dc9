/*
 * Packs assets with a fault in them and checks that loading ends, that a single complaint names
 * the culprit, and that sound assets beside it still arrive. Note collects each log entry above
 * the plain kind in complaints, from the constructor until Dispose. The faults are unreadable
 * texts, a picture cut short, a shader that does not exist and an archive that states a wrong
 * length.
 */
using System.Text;
using SkiaSharp;

namespace Engine.Tests.assets;

/// <summary>Whatever is wrong with an asset: one line tells it, and the program goes on without it.</summary>
[Collection("engine")]
public sealed class DamagedAssetTests : PackageFixture
{
    private readonly List<string> complaints = [];

    public DamagedAssetTests() => Log.OnAny += Note;

    /// <summary>
    /// The first mesh has one point, number 0, but a triangle asks for point 1. The second names
    /// bone 1, while boneRests holds the 16 numbers of one matrix, which is bone 0.
    /// </summary>
    [Theory]
    [InlineData(typeof(Texture), "no picture")]
    [InlineData(typeof(Texture), "cut picture")]
    [InlineData(typeof(Sprite), "cut picture")]
    [InlineData(typeof(Font), "no font")]
    [InlineData(typeof(Mesh), "{\"points\": [0, 0, 0], \"triangles\": [0, 0, 1], \"normals\": [0, 0, 1]}")]
    [InlineData(typeof(Mesh), "{\"points\": [0, 0, 0], \"triangles\": [0, 0, 0], \"boneIndices\": [0, 1, 0, 0], \"boneWeights\": [0, 0, 0, 0], \"boneRests\": [1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1]}")]
    [InlineData(typeof(Material), "{\"Shader\": \"Ghost\"}")]
    [InlineData(typeof(Shader), "queue soon")]
    [InlineData(typeof(SceneObject), " {\"name\": \"tower\"")]
    [InlineData(typeof(SceneObject), "{\"name\": \"tower\", \"transform\": {\"position\": [1]}}")]
    [InlineData(typeof(DataAsset), "{}")]
    public void It_is_missing_with_one_line_however_often_it_is_asked_for(Type type, string content)
    {
        var bytes = content == "cut picture" ? CutPicture() : Encoding.UTF8.GetBytes(content);
        var package = Pack("main", "a.qpk", new AssetEntry("broken", type.Name, bytes), Text("Beacon", "light"));

        using var request = package.LoadAsync("broken", type);
        Until(request);

        Assert.Null(request.Asset);
        Assert.Null(package.Load("broken", type));
        // Both the request and the direct load have failed by now, so the second failure must stay
        // silent. Assert.Single fails on none as well as on two.
        Assert.Contains("broken", Assert.Single(complaints));
        Assert.NotNull(package.Load("Beacon", typeof(TextAsset)));
    }

    [Fact]
    public void A_model_comes_without_the_material_that_misses_its_shader()
    {
        const string model = """
            { "name": "tower", "transform": {}, "components": [{ "class": "Engine.LineRenderer", "fields": { "materials": [
              { "package": "a.qpk", "asset": "ghostly", "type": "Material" }, { "package": "a.qpk", "asset": "plain", "type": "Material" }] } }] }
            """;
        var package = Pack("main", "a.qpk", Entry<SceneObject>("tower", model), Entry<Material>("ghostly", "{\"Shader\": \"Ghost\"}"), Entry<Material>("plain", "{\"Shader\": \"Sprites/Default\"}"));

        var renderer = ((SceneObject)package.Load("tower", typeof(SceneObject))!).Get<LineRenderer>()!;

        // ghostly stands first in the list and leaves Own null, while OwnAll holds just the
        // material that could be loaded.
        Assert.Null(renderer.Own);
        Assert.Equal("plain", Assert.Single(renderer.OwnAll).Name);
        Assert.Contains("ghostly", Assert.Single(complaints));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_load_ends_when_the_file_promises_more_bytes_than_it_has(bool asScene)
    {
        var tower = SceneObject.Template("tower");
        var path = Write("main", "a.qpk", asScene ? AssetEntry.Scene("tower", [tower]) : AssetEntry.Template(tower));
        File.WriteAllBytes(path, PromiseMore(File.ReadAllBytes(path)));
        var package = Package.Open(path)!;

        // Scenes and templates are asked for in different ways, and both requests must come to an
        // end instead of waiting for bytes that do not exist.
        IRequest request = asScene ? Scenes.LoadAsync("tower", additive: true) : package.LoadAsync("tower", typeof(SceneObject));
        Until(request);

        Assert.Contains("tower", Assert.Single(complaints));
    }

    public override void Dispose()
    {
        // The event is static and would go on calling this instance during later tests.
        Log.OnAny -= Note;
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    private static AssetEntry Entry<T>(string name, string content) => new(name, typeof(T).Name, Encoding.UTF8.GetBytes(content));

    private void Note(string text, string stack, LogKind kind)
    {
        if (kind != LogKind.Log) complaints.Add(text);
    }

    private static byte[] CutPicture()
    {
        using var bitmap = new SKBitmap(64, 64);
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        // The PNG signature takes 8 bytes and the header chunk 25, so the first 60 still look like
        // a picture of 64 by 64 before the data breaks off.
        return png.ToArray()[..60];
    }

    /// <summary>Raises the unpacked length of the first asset, which the archive's list of contents tells.</summary>
    private static byte[] PromiseMore(byte[] archive)
    {
        // Offset of the unpacked size within a record of the ZIP central directory.
        const int lengthAt = 24;
        // These four bytes open a record of the central directory; searching from the end finds
        // the last record.
        var entry = archive.AsSpan().LastIndexOf("PK\u0001\u0002"u8);
        // The size is stored with its lowest byte first, so raising the second byte adds 256,
        // provided that byte is below 255.
        archive[entry + lengthAt + 1]++;
        return archive;
    }
}
