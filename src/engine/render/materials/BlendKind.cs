namespace Engine;

/// <summary>
/// How a shader's colour joins the picture. Colours are multiplied by their alpha, so something drawn <see cref="Over"/>
/// with alpha 0 adds light.
/// </summary>
internal enum BlendKind
{
    None,
    Over,
    Add,
    Multiply,
}
