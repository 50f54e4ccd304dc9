/*
 * Builds a linked GLSL program and finds where its inputs go. Make joins the engine's text from
 * ShaderStages with the pass's own, compiles and links the two halves, then calls the constructor,
 * which looks up locations, block bindings and texture units once. Place writes to whichever
 * program is in use, so this one must be current when it is called.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>One pass of a shader as the graphics card runs it, for one kind of corners and one set of keywords.</summary>
internal sealed class ShaderProgram
{
    private readonly GpuObject program;
    private readonly ProgramUniform[] uniforms;
    private readonly int toWorld;

    private ShaderProgram(GL gl, GpuObject program, ShaderText text, VertexStage stage, bool clips)
    {
        (this.program, Clips) = (program, clips);
        // Uniform1 writes to the program in use, so this comes before the sampler units are set
        // here and in FindUniforms.
        gl.UseProgram(program.Name);
        toWorld = gl.GetUniformLocation(program.Name, "toWorld");
        var pictures = gl.GetUniformLocation(program.Name, "pictures");
        // Location -1 means the linked program has no such uniform. Unit 0 belongs to this
        // sampler; FindUniforms counts from 1.
        if (pictures >= 0) gl.Uniform1(pictures, 0);
        ReadsPictureArray = pictures >= 0;
        gl.UniformBlockBinding(program.Name, gl.GetUniformBlockIndex(program.Name, "Frame"), FrameBlock.Binding);
        if (stage == VertexStage.Skinned) gl.UniformBlockBinding(program.Name, gl.GetUniformBlockIndex(program.Name, "Bones"), BoneBlock.Binding);
        uniforms = FindUniforms(gl, program.Name, text);
    }

    public bool Lives => program.Lives;

    public uint Name => program.Name;

    /// <summary>Whether it cuts triangles off at a rectangle.</summary>
    public bool Clips { get; }

    public bool ReadsPictureArray { get; }

    public Span<ProgramUniform> Uniforms => uniforms;

    /// <summary>Raises <see cref="FormatException"/> with the card's own words.</summary>
    public static ShaderProgram Make(GL gl, ShaderText text, ShaderPass pass, VertexStage stage, ulong keywords)
    {
        // GLSL wants #version first, and the defines must precede the texts that test them.
        var head = "#version 330 core\n" + ShaderStages.Defines(stage, text, keywords) + ShaderStages.Frame + Declarations(text);
        var vertex = Compile(gl, ShaderType.VertexShader, head + ShaderStages.Corners(stage) + (pass.Vertex == "" ? ShaderStages.PlainVertex : pass.Vertex));
        var fragment = Compile(gl, ShaderType.FragmentShader, head + ShaderStages.Fragment + pass.Fragment);
        var name = gl.CreateProgram();
        gl.AttachShader(name, vertex);
        gl.AttachShader(name, fragment);
        gl.LinkProgram(name);
        gl.DeleteShader(vertex);
        gl.DeleteShader(fragment);
        var program = new GpuObject(GpuKind.Program, name);
        if (gl.GetProgram(name, ProgramPropertyARB.LinkStatus) == 0) throw new FormatException(gl.GetProgramInfoLog(name).Trim());
        // The canvas stages clip whatever the keywords are, Mesh and Skinned only with the
        // _CLIP_ON bit, any other stage not at all.
        var clips = stage is VertexStage.CanvasArray or VertexStage.CanvasTexture || (stage is VertexStage.Mesh or VertexStage.Skinned && (keywords & ShaderKeywords.Clip) != 0);
        return new ShaderProgram(gl, program, text, stage, clips);
    }

    public unsafe void Place(GL gl, in Matrix4x4 place)
    {
        if (toWorld < 0) return;
        // Matrix4x4 lies in memory row by row and GL reads columns, so even without transposing
        // the shader gets the form that multiplies column vectors.
        fixed (Matrix4x4* first = &place) gl.UniformMatrix4(toWorld, 1, false, (float*)first);
    }

    /// <summary>
    /// A vector "_Tint" becomes "uniform vec4 _Tint;"; names the engine's half declares are
    /// skipped, so they are not declared twice.
    /// </summary>
    private static string Declarations(ShaderText text) =>
        string.Concat(text.Properties.Where(p => !ShaderStages.Declares(p.Name)).Select(p => $"uniform {p.Type} {p.Name};\n"));

    private static uint Compile(GL gl, ShaderType type, string text)
    {
        var shader = gl.CreateShader(type);
        gl.ShaderSource(shader, text);
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) != 0) return shader;
        var words = gl.GetShaderInfoLog(shader).Trim();
        gl.DeleteShader(shader);
        throw new FormatException(words);
    }

    private static ProgramUniform[] FindUniforms(GL gl, uint program, ShaderText text)
    {
        var found = new List<ProgramUniform>();
        var units = 1;
        for (var i = 0u; i < gl.GetProgram(program, ProgramPropertyARB.ActiveUniforms); i++)
        {
            var name = gl.GetActiveUniform(program, i, out _, out UniformType type);
            var location = gl.GetUniformLocation(program, name);
            // Members of uniform blocks are listed as active too, but with location -1. They and
            // the two names handled elsewhere must drop out before the type switch, which throws
            // on a matrix.
            if (location < 0 || name is "toWorld" or "pictures") continue;
            var size = type switch { UniformType.Sampler2D => 0, UniformType.Float => 1, UniformType.FloatVec4 => 4, _ => throw new FormatException($"{name}: no property can be a {type}") };
            // NaN equals nothing, itself included, so any first value differs from Last.
            var uniform = new ProgramUniform { Id = Shader.PropertyId(name), Location = location, Size = size, Last = new Vector4(float.NaN) };
            uniform.Default = text.DefaultOf(uniform.Id);
            // Two textures get units 1 and 2, in the order GL lists them.
            if (size == 0) gl.Uniform1(location, uniform.Unit = units++);
            found.Add(uniform);
        }
        return [.. found];
    }
}
