/*
 * Turns a DrawItem into OpenGL calls. Draw goes through the passes of the item's shader, and
 * Prepare picks the program, sets its values and textures and switches blending, depth and culling
 * before the indices are drawn; Fill takes the same way without vertices. ValueOf decides which
 * value of a property counts. The program and settings last used stay in static fields and calls
 * for equal ones are left out, so whoever changes them elsewhere must call Forget, as
 * DrawTarget.Clear does.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Hands draw calls to the graphics card and remembers its settings, to change only what differs. Counts them without a window, too.</summary>
internal static class Painter
{
    /// <summary>Textures are made and written here, so that no draw call's texture is disturbed.</summary>
    public const TextureUnit WorkUnit = TextureUnit.Texture15;

    /// <summary>
    /// Quads of the interface go in parts: software renderers cut longer lists after 1,023 indices, in the middle of a quad,
    /// and fill only whole ones fast.
    /// </summary>
    private const int IndicesAtOnce = 170 * 6;

    private static readonly int lightmapId = Shader.PropertyId("_Lightmap");
    private static readonly int lightmapShareId = Shader.PropertyId("_LightmapShare");

    /// <summary>
    /// Holds no attributes; a core OpenGL context needs some vertex array bound to draw, even when
    /// the shader reads none.
    /// </summary>
    private static GpuObject? noVertices;
    private static (BlendKind, DepthKind, FaceKind, bool Mirrored, bool Clips)? settings;
    private static ShaderProgram? program;

    /// <summary>Draw calls of this frame so far.</summary>
    public static int DrawCalls { get; set; }

    /// <summary>Whether faces are turned around, as in a mirrored view.</summary>
    public static bool FlipFaces { get; set; }

    /// <summary>To be called after anybody else changed the card's settings.</summary>
    public static void Forget() => (settings, program) = (null, null);

    /// <summary>A picture that was destroyed shows nothing.</summary>
    public static void Draw(in DrawItem item)
    {
        if (item.Texture is { IsGone: true }) return;
        var stage = StageOf(item);
        foreach (var pass in item.Material.Shader.Passes)
        {
            if (!item.Material.Shader.Draws(pass) || !IsDue(pass, item)) continue;
            DrawCalls++;
            if (Gpu.Gl is not { } gl || !Prepare(gl, item, pass, stage)) continue;
            item.Geometry.Bind(gl);
            // A rough pass leaves the item's own range aside and takes the indices behind the full
            // ones: with IndexCount 3000 and RoughCount 600 it draws 600 from 3000 on.
            var (first, count) = pass.IsRough && item.Geometry.RoughCount > 0 ? (item.Geometry.IndexCount, item.Geometry.RoughCount) : (item.FirstIndex, item.IndexCount);
            unsafe
            {
                // 2400 canvas indices go as 1020, 1020 and 360; other layouts go at once. With a
                // count of 0 the loop doesn't start, so a step of 0 can't hang it.
                var most = item.Geometry.Layout == VertexLayout.Canvas ? IndicesAtOnce : count;
                for (var done = 0; done < count; done += most)
                {
                    gl.DrawElements(PrimitiveType.Triangles, (uint)Math.Min(most, count - done), DrawElementsType.UnsignedInt, (void*)((first + done) * sizeof(int)));
                }
            }
        }
    }

    /// <summary>Fills the whole picture with one pass of a material.</summary>
    public static void Fill(Material material, int pass, Texture? mainTexture)
    {
        DrawCalls++;
        // Geometry stays null here, so the stage is given as Screen rather than asked from
        // StageOf, which would read the layout.
        var item = new DrawItem { Material = material, Texture = mainTexture };
        if (Gpu.Gl is not { } gl || !Prepare(gl, item, material.Shader.Passes[pass], VertexStage.Screen)) return;
        if (noVertices is not { Lives: true }) noVertices = new GpuObject(GpuKind.VertexArray, gl.GenVertexArray());
        gl.BindVertexArray(noVertices.Name);
        gl.DrawArrays(PrimitiveType.TriangleFan, 0, 4);
    }

    /// <summary>
    /// A pass that names properties is drawn only if one of them is set to a vector other than the
    /// shader's default; one that names none is due every time. Textures are not compared.
    /// </summary>
    private static bool IsDue(ShaderPass pass, in DrawItem item)
    {
        foreach (var property in pass.Changed)
        {
            if (ValueOf(property, item) is { } value && value.Vector != item.Material.Shader.DefaultOf(property).Vector) return true;
        }
        return pass.Changed.Length == 0;
    }

    /// <summary>
    /// Bones come first: skinned geometry without them goes on as a plain mesh, which works since
    /// SkinnedVertex begins with a MeshVertex.
    /// </summary>
    private static VertexStage StageOf(in DrawItem item)
    {
        if (item.Bones != null) return VertexStage.Skinned;
        if (item.Geometry.Layout != VertexLayout.Canvas) return VertexStage.Mesh;
        return item.Texture == null ? VertexStage.CanvasArray : VertexStage.CanvasTexture;
    }

    private static bool Prepare(GL gl, in DrawItem item, ShaderPass pass, VertexStage stage)
    {
        var wanted = item.Material.Shader.Program(gl, pass, stage, KeywordsOf(item));
        if (wanted == null) return false;
        // The uniform calls in SetValues go to the program in use, so this must come before them.
        if (wanted != program) gl.UseProgram(wanted.Name);
        program = wanted;
        wanted.Place(gl, item.ToWorld);
        item.Bones?.Use(gl);
        SetValues(gl, wanted, item, shrinks: stage is VertexStage.Mesh or VertexStage.Skinned && pass.Depth == DepthKind.Write);
        // Two reversals cancel out: a scale of (-1, 1, 1) has determinant -1 and turns faces
        // around, but together with FlipFaces they count as not mirrored.
        Set(gl, pass, stage != VertexStage.Screen && FlipFaces != item.ToWorld.GetDeterminant() < 0, wanted.Clips);
        return true;
    }

    /// <param name="shrinks">Whether textures have smaller copies for what is far away: only solid scenery is worth their price.</param>
    private static void SetValues(GL gl, ShaderProgram program, in DrawItem item, bool shrinks)
    {
        if (program.ReadsPictureArray)
        {
            gl.ActiveTexture(TextureUnit.Texture0);
            gl.BindTexture(TextureTarget.Texture2D, PictureArray.Store(gl));
            gl.BindSampler(0, Samplers.Of(gl, Sampling.Smooth));
        }
        // By ref, so that Last stays in the program's own entry. OpenGL keeps uniform values per
        // program, so Last still holds after other programs were used.
        foreach (ref var uniform in program.Uniforms)
        {
            var value = ValueOf(uniform.Id, item) ?? uniform.Default;
            if (uniform.Size == 0)
            {
                var isOwn = item.Texture != null && uniform.Id == Material.MainTextureId;
                Bind(gl, uniform.Unit, value.Texture ?? uniform.Default.Texture ?? PlainTextures.White, !isOwn || item.Repeats, shrinks);
            }
            else if (uniform.Last != value.Vector)
            {
                uniform.Last = value.Vector;
                if (uniform.Size == 1) gl.Uniform1(uniform.Location, value.Vector.X);
                else gl.Uniform4(uniform.Location, value.Vector);
            }
        }
        gl.ActiveTexture(WorkUnit);
    }

    private static ulong KeywordsOf(in DrawItem item)
    {
        var keywords = item.Material.Keywords | ShaderKeywords.Global | (item.HasGrey ? ShaderKeywords.Grey : 0);
        foreach (var (bit, property) in item.Material.Shader.Switches)
        {
            // A switch can only add its bit: a property that doesn't count leaves a bit from the
            // material or the globals standing.
            if ((ValueOf(property, item) ?? item.Material.Shader.DefaultOf(property)).Counts) keywords |= bit;
        }
        return keywords;
    }

    /// <summary>The closest value that anybody has set; null = nobody has.</summary>
    private static PropertyValue? ValueOf(int property, in DrawItem item)
    {
        // From the closest to the farthest: the item itself, its block, its material, the globals.
        // An item's lightmap also sets the share to 1.
        if (item.Texture != null && property == Material.MainTextureId) return new PropertyValue { Texture = item.Texture };
        if (item.Lightmap != null && property == lightmapId) return new PropertyValue { Texture = item.Lightmap };
        if (item.Lightmap != null && property == lightmapShareId) return new PropertyValue { Vector = Vector4.One };
        if (item.Block != null && item.Block.Values.TryGet(property, out var value)) return value;
        if (item.Material.Values.TryGet(property, out value)) return value;
        return Shader.Globals.TryGet(property, out value) ? value : null;
    }

    private static void Bind(GL gl, int unit, Texture texture, bool repeats, bool shrinks)
    {
        if (!texture.Alive()) texture = PlainTextures.White;
        if (texture is RenderTexture) repeats = shrinks = false;
        // Store may make or write the texture, so it runs on the work unit; only then is the unit
        // for reading chosen.
        gl.ActiveTexture(WorkUnit);
        var name = texture.Store(gl, shrinks);
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, name);
        gl.BindSampler((uint)unit, Samplers.Of(gl, (repeats ? Sampling.Repeats : 0) | (texture.Smooth ? Sampling.Smooth : 0) | (shrinks ? Sampling.Shrinks : 0)));
    }

    private static void Set(GL gl, ShaderPass pass, bool mirrored, bool clips)
    {
        var wanted = (pass.Blend, pass.Depth, pass.Faces, mirrored, clips);
        if (settings == wanted) return;
        settings = wanted;

        Switch(gl, EnableCap.Blend, pass.Blend != BlendKind.None);
        switch (pass.Blend)
        {
            // Expects colours already multiplied by alpha: red at half is (0.5, 0, 0, 0.5) and
            // lets half of the background through.
            case BlendKind.Over: gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha); break;
            case BlendKind.Add: gl.BlendFunc(BlendingFactor.One, BlendingFactor.One); break;
            case BlendKind.Multiply: gl.BlendFunc(BlendingFactor.DstColor, BlendingFactor.Zero); break;
        }
        Switch(gl, EnableCap.DepthTest, pass.Depth != DepthKind.None);
        // Equal depths pass, so a later pass can draw over the same surface.
        gl.DepthFunc(DepthFunction.Lequal);
        gl.DepthMask(pass.Depth == DepthKind.Write);
        Switch(gl, EnableCap.CullFace, pass.Faces != FaceKind.Both);
        // CullFace names what is left out, so Back drops the front.
        gl.CullFace(pass.Faces == FaceKind.Back ? TriangleFace.Front : TriangleFace.Back);
        gl.FrontFace(mirrored ? FrontFaceDirection.Ccw : FrontFaceDirection.CW);
        for (var plane = 0; plane < 4; plane++) Switch(gl, EnableCap.ClipDistance0 + plane, clips);
    }

    private static void Switch(GL gl, EnableCap what, bool on)
    {
        if (on) gl.Enable(what);
        else gl.Disable(what);
    }
}
