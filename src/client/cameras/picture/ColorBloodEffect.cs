using Engine;

/// <summary>On a camera: lays a colour over its picture. Without a shader it shows nothing.</summary>
public sealed class ColorBloodEffect : Component
{
    private const int ColorPass = 1;

    private static readonly int _blendColorId = Shader.PropertyId("_BlendColor");

    private Material? _mat;

    public Color Color
    {
        get => _mat?.ColorOf(_blendColorId) ?? default;
        set => _mat?.Set(_blendColorId, value);
    }

    public void SetShader(Shader? shader)
    {
        if (!shader.Alive()) return;
        Life.Destroy(_mat);
        _mat = new Material(shader);
    }

    protected override void AfterRender()
    {
        if (_mat.Alive()) Draw.FullScreen(_mat, ColorPass);
    }

    protected override void WhenDestroyed() => Life.Destroy(_mat);
}
