/*
 * Feeds shader texts straight to ShaderText.Parse and checks the parsed passes or the message of
 * the FormatException, without opening the engine.
 */
namespace Engine.Tests.render;

[Collection("engine")]
public sealed class ShaderTextTests
{
    [Theory]
    [InlineData("", "no pass")]
    [InlineData("queue soon\n[pass]", "line 1")]
    [InlineData("texture _MainTex\n[pass]", "line 1")]
    [InlineData("color _Color 1 1 1\n[pass]", "line 1")]
    [InlineData("[fragment]\nvoid main() {}", "line 1")]
    [InlineData("[pass]\nblend sometimes", "line 2")]
    [InlineData("[pass]\nchanged", "line 2")]
    public void A_wrong_line_is_named(string text, string complaint) =>
        Assert.Contains(complaint, Assert.Throws<FormatException>(() => ShaderText.Parse(text)).Message);

    [Fact]
    public void Passes_keep_their_own_settings_and_programs()
    {
        var text = ShaderText.Parse("queue 2100 // solid\nfloat _Power 2.5\n[pass]\nblend none\nfaces front\n[vertex]\nV1\n[fragment]\nF1\n[pass]\nlod 151\n[fragment]\nF2\n");

        Assert.Equal(2100, text.Queue);
        Assert.Equal(2.5f, text.DefaultOf(Shader.PropertyId("_Power")).Vector.X);
        // The second pass gets the defaults for blend and faces, not the first one's settings. Its
        // program ends in two line breaks because the empty rest after the last one is kept as a
        // line.
        Assert.Collection(text.Passes,
            first => Assert.Equal((BlendKind.None, FaceKind.Front, 0, "V1\n", "F1\n"), (first.Blend, first.Faces, first.Lod, first.Vertex, first.Fragment)),
            second => Assert.Equal((BlendKind.Over, FaceKind.Both, 151, "", "F2\n\n"), (second.Blend, second.Faces, second.Lod, second.Vertex, second.Fragment)));
    }
}
