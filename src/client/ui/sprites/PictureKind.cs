namespace zub.ui.common;

/// <summary>What a picture is loaded for; the loader carries the number.</summary>
internal enum PictureKind
{
    Image = 1,
    RawImage = 2,
    Material = 3,
    Renderer = 4,
}
