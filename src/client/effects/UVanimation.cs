using System.Numerics;
using Engine;

/// <summary>Moves two textures over each other.</summary>
public sealed class UVanimation : Component
{
    /// <summary>Whole textures a second.</summary>
    public Vector2 Tex1speed, Tex2speed;

    public Vector2 TEX1uvScale = Vector2.One, TEX2uvScale = Vector2.One;
    public Color Tex1color, Tex2color;

    private Material? mat;

    public Vector2 TEX1uvoffset { get; private set; }

    public Vector2 TEX2uvoffset { get; private set; }

    protected override void WhenCreated()
    {
        mat = Object.Get<Renderer>()?.Own;
        mat?.Set("_TintColor", Tex1color);
        mat?.Set("_2Color", Tex2color);
        Show();
    }

    protected override void EachFrame()
    {
        (TEX1uvoffset, TEX2uvoffset) = (OffsetAt(Tex1speed), OffsetAt(Tex2speed));
        Show();
    }

    /// <summary>The same for all pieces of a surface, whenever they appeared.</summary>
    private static Vector2 OffsetAt(Vector2 speed) => new(WithoutTurns(speed.X * Clock.ExactNow), WithoutTurns(speed.Y * Clock.ExactNow));

    /// <summary>After hours, whole turns would leave no room for exact parts.</summary>
    private static float WithoutTurns(double turns) => (float)(turns - Math.Floor(turns));

    private void Show()
    {
        mat?.SetScaleOffset("_MainTex", TEX1uvScale, TEX1uvoffset);
        mat?.SetScaleOffset("_TEX2", TEX2uvScale, TEX2uvoffset);
    }
}
