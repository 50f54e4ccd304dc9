/*
 * Checks where a renderer's values live: in a material shared with others, in its own one or in a
 * property block. The constructor opens a windowless engine first, because the material needs a
 * shader that Shader.Find can return. Each test then makes its own renderers, and Dispose closes
 * the engine.
 */
using System.Numerics;

namespace Engine.Tests.render;

[Collection("engine")]
public sealed class MaterialValueTests : IDisposable
{
    private readonly Material material;

    public MaterialValueTests()
    {
        Runner.Open(RunMode.NoWindow, 100, 100, "");
        material = new Material(Shader.Find("Sprites/Default")!);
    }

    [Fact]
    public void A_renderers_own_material_leaves_the_shared_one_alone()
    {
        var first = new SceneObject().Add<SpriteRenderer>();
        var second = new SceneObject().Add<SpriteRenderer>();
        first.Shared = second.Shared = material;
        // Asking for Own gives this renderer a material of its own, so the red stays off the one
        // that both were given.
        first.Own!.Color = new Color(1, 0, 0, 1);

        Assert.Same(first.Own, first.Own);
        Assert.Same(material, second.Shared);
        Assert.Equal(new Color(1, 1, 1, 1), second.Shared!.Color);
        // Once there is an own material, Shared returns that one too.
        Assert.Equal(new Color(1, 0, 0, 1), first.Shared!.Color);
    }

    [Fact]
    public void Moving_a_texture_in_every_frame_makes_no_garbage()
    {
        var renderer = new SceneObject().Add<SpriteRenderer>();
        Assert.Equal(0, Garbage.Of(() =>
        {
            for (var i = 0; i < 100; i++) Scroll(i);
        }));
        // Scale fills the first two numbers and offset the last two; the last round had i = 99.
        Assert.Equal(new Vector4(2, 2, 99, 0), renderer.Shared!.Vector("_MainTexPlace"));

        void Scroll(float way) => renderer.Own!.SetScaleOffset("_MainTex", new Vector2(2), new Vector2(way, 0));
    }

    [Fact]
    public void A_block_is_copied_in_and_out()
    {
        var renderer = new SceneObject().Add<SpriteRenderer>();
        var block = new PropertyBlock();
        block.Set("_Color", new Vector4(1, 2, 3, 4));
        renderer.SetBlock(block);
        // Emptying the block after handing it over shows that the renderer holds a copy and not
        // this object.
        block.Clear();

        renderer.GetBlock(block);
        Assert.True(block.Values.TryGet(Shader.PropertyId("_Color"), out var value));
        Assert.Equal(new Vector4(1, 2, 3, 4), value.Vector);
    }

    [Fact]
    public void Values_start_as_the_shaders_and_the_queue_follows_it()
    {
        Assert.Equal(new Color(1, 1, 1, 1), material.Color);
        Assert.True(material.Has("_Color"));
        Assert.False(material.Has("_Power"));
        Assert.Equal(3000, material.Queue);
        // No queue was set on the material itself, so it moves from 3000 to 2000 with the shader.
        material.Shader = Shader.Find("Scene/Lit")!;
        Assert.Equal(2000, material.Queue);
        Assert.Null(Shader.Find("Nobody/HasThis"));
    }

    public void Dispose() => Runner.Close();
}
