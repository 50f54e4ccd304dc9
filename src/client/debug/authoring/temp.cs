using System.Numerics;
using Engine;

/// <summary>Checks that configured points lie on what a picture shows.</summary>
[Stored("temp")]
public sealed class temp : Component
{
    private const float SeeThrough = 0.1f;

    /// <summary>In pixels of the picture.</summary>
    [Stored] public Vector2[] pointPoss { get; set; } = [];

    public void CheckPoint()
    {
        if (Object.Get<RawImage>()?.Texture is not { } picture) return;
        for (var i = 0; i < pointPoss.Length; i++)
        {
            if (picture.Pixel((int)pointPoss[i].X, (int)pointPoss[i].Y).A < SeeThrough) Log.Error($"第{i + 1}个点配置不正确");
        }
    }
}
