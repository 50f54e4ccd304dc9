/*
 * Writes a package with a material, its shader and its texture to a temporary file and loads the
 * material back by name. References inside the material's JSON are resolved through the same
 * package, so one Load must bring the other two along. Dispose closes the engine and then deletes
 * the file.
 */
using System.Numerics;
using System.Text;
using Gallery;

namespace Engine.Tests.render;

[Collection("engine")]
public sealed class PackedLookTests : IDisposable
{
    /// <summary>
    /// A new Guid for each test instance keeps parallel or aborted runs from meeting in one file.
    /// </summary>
    private readonly string path = Path.Combine(Path.GetTempPath(), Guid.NewGuid() + ".qpk");

    public PackedLookTests() => Runner.Open(RunMode.NoWindow, 100, 100, "");

    [Fact]
    public void A_material_comes_with_its_shader_texture_and_values()
    {
        const string shader = "queue 2700\ntexture _MainTex white\nfloat _Power 1\n[pass]\n[fragment]\nvoid main() { result = vec4(_Power); }";
        const string material = """
            {
              "PackedShader": { "package": "looks", "asset": "Mine/Glow", "type": "Shader" },
              "Keywords": ["_CLIP_ON"],
              "Values": [
                { "Name": "_Power", "Number": 2.5 },
                { "Name": "_Tint", "Color": [1, 0.5, 0, 1] },
                { "Name": "_MainTex", "Texture": { "package": "looks", "asset": "leaf", "type": "Texture" }, "Place": [2, 2, 0, 0.5] }
              ]
            }
            """;
        PackageWriter.Write(path, "main", "looks",
        [
            new AssetEntry("glow", nameof(Material), Encoding.UTF8.GetBytes(material)),
            new AssetEntry("Mine/Glow", nameof(Shader), Encoding.UTF8.GetBytes(shader)),
            new AssetEntry("leaf", nameof(Texture), Shapes.Square.Texture.Encode()),
        ]);
        var package = Package.Open(path)!;

        var glow = Assert.IsType<Material>(package.Load("glow", typeof(Material)));
        // The queue comes from the shader, as the material names none, while 2.5 from the material
        // replaces the shader's default of 1.
        Assert.Equal(("Mine/Glow", 2700, 2.5f), (glow.Shader.Name, glow.Queue, glow.Float("_Power")));
        // The shader declares no _Tint, yet the material keeps the value.
        Assert.Equal(new Color(1, 0.5f, 0, 1), glow.ColorOf("_Tint"));
        Assert.Equal(new Vector4(2, 2, 0, 0.5f), glow.Vector("_MainTexPlace"));
        // Loading the entry again gives the same object that the material refers to, not a second
        // texture.
        Assert.Same(package.Load("leaf", typeof(Texture)), glow.MainTexture);
        Assert.Same(glow.MainTexture, Assert.IsType<Sprite>(package.Load("leaf", typeof(Sprite))).Texture);
        Assert.Same(glow.Shader, Shader.Find("Mine/Glow"));
    }

    public void Dispose()
    {
        Runner.Close();
        File.Delete(path);
    }
}
