/*
 * Supplies the GLSL that ShaderProgram.Make puts before a pass's own text. The stage picks the
 * corner text and a define, the keywords add further defines, and the files are read once into
 * static fields.
 */
namespace Engine;

/// <summary>The engine's own half of every program: what is declared before a shader's text begins.</summary>
internal static class ShaderStages
{
    public const string PlainVertex = "void main() { placeAt(worldCorner()); }\n";

    /// <summary>
    /// Static fields are filled in the order they are written, so this one must stay above the
    /// three that begin with it.
    /// </summary>
    private static readonly string corner = EngineFiles.Text("shaders/Corner.glsl");
    private static readonly string mesh = corner + EngineFiles.Text("shaders/Mesh.glsl");
    private static readonly string canvas = corner + EngineFiles.Text("shaders/Canvas.glsl");
    private static readonly string screen = corner + EngineFiles.Text("shaders/Screen.glsl");

    public static string Frame { get; } = EngineFiles.Text("shaders/Frame.glsl");

    public static string Fragment { get; } = EngineFiles.Text("shaders/Fragment.glsl");

    /// <summary>
    /// Mesh and Skinned share one text, as do the canvas stages; Defines tells them apart with
    /// SKINNED and PICTURE_ARRAY.
    /// </summary>
    public static string Corners(VertexStage stage) => stage switch
    {
        VertexStage.Mesh or VertexStage.Skinned => mesh,
        VertexStage.Screen => screen,
        _ => canvas,
    };

    public static string Defines(VertexStage stage, ShaderText text, ulong keywords)
    {
        var defines = stage switch
        {
            VertexStage.CanvasArray => "#define PICTURE_ARRAY\n",
            VertexStage.Skinned => "#define SKINNED\n",
            _ => "",
        };
        // Goes by the shader's own keywords, so bits of others add nothing: with only the _CLIP_ON
        // bit set, the result gains "#define _CLIP_ON".
        foreach (var keyword in text.Keywords)
        {
            if ((keywords & ShaderKeywords.Bit(keyword)) != 0) defines += $"#define {keyword}\n";
        }
        return defines;
    }

    /// <summary>Whether the engine's half names that property itself.</summary>
    public static bool Declares(string property) => property is "_MainTex" or "_MainTexPlace" or "_ClipRect";
}
