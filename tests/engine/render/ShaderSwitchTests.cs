/*
 * Draws a sprite with a shader that is red while its keyword _SECOND is on and blue while it is
 * off, and reads the middle pixel. The keyword follows the value _SecondPower, which the tests set
 * in several places. Middle ticks first, so each reading shows the values set just before it.
 */
using System.Numerics;
using Gallery;

namespace Engine.Tests.render;

/// <summary>Parts of a shader that a value switches on, wherever that value comes from.</summary>
[Collection("engine")]
public sealed class ShaderSwitchTests : IDisposable
{
    private const string Text = "queue 3000\nkeyword _SECOND when _SecondPower\nfloat _SecondPower 0\n[pass]\n[fragment]\n"
        + "void main() {\n#ifdef _SECOND\nresult = vec4(1, 0, 0, 1);\n#else\nresult = vec4(0, 0, 1, 1);\n#endif\n}\n";

    private static readonly Color on = new(1, 0, 0, 1), off = new(0, 0, 1, 1);

    private readonly SpriteRenderer renderer;

    public ShaderSwitchTests()
    {
        Runner.Open(RunMode.Window, 100, 100, "");
        Shapes.Put<Camera>("camera", new Vector3(0, 0, -10)).Orthographic = true;
        renderer = Shapes.PutSprite(Shapes.Square, Color.White, default, 20);
        renderer.Shared = new Material(Shader.Make("Test/Switched", Text)!);
    }

    [Fact]
    public void The_closest_value_decides()
    {
        var block = new PropertyBlock();
        block.Set("_SecondPower", 0f);
        Assert.Equal(off, Middle());

        // The shader's own default of 0 gives way to a global value, this to the renderer's
        // material, and that to a block.
        Shader.SetGlobal("_SecondPower", 2f);
        Assert.Equal(on, Middle());
        renderer.Own!.Set("_SecondPower", 0f);
        Assert.Equal(off, Middle());
        // Anything other than 0 switches the part on, negative numbers included.
        renderer.Own.Set("_SecondPower", -1f);
        Assert.Equal(on, Middle());
        renderer.SetBlock(block);
        Assert.Equal(off, Middle());
    }

    [Fact]
    public void A_shader_like_another_can_keep_a_part_on()
    {
        // The value is still 0 here; the part is on because the new shader names the keyword
        // itself.
        renderer.Own!.Shader = Shader.Make("Test/AlwaysOn", "like Test/Switched with _SECOND")!;
        Assert.Equal(on, Middle());
        renderer.Own.Shader = Shader.Find("Test/Switched")!;
        Assert.Equal(off, Middle());
    }

    public void Dispose() => Runner.Close();

    private static Color Middle()
    {
        Runner.Tick();
        return Runner.Picture().Pixel(50, 50);
    }
}
