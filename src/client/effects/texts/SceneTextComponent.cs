using Engine;

namespace zub;

/// <summary>A text that stands in the scene, on an object of its own.</summary>
public sealed class SceneTextComponent
{
    public SceneTextComponent(Transform parent) => TextMesh = new SceneObject("TextMesh", parent).Add<FieldText3D>();

    public FieldText3D TextMesh { get; }

    public Transform transform => TextMesh.Transform;

    public string Text { get => TextMesh.text; set => TextMesh.text = value; }

    public int FontSize { get => TextMesh.Size; set => TextMesh.Size = value; }

    public Color Color { get => TextMesh.Color; set => TextMesh.Color = value; }

    public int Alignment { get => TextMesh.Alignment; set => TextMesh.Alignment = value; }
}
