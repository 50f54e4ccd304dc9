namespace zub.game.service.ModelRes;

/// <summary>Properties of the shader that draws models, as far as several parts of the game change them.</summary>
internal static class ModelShader
{
    /// <summary>The height of the ground on which the shadow falls.</summary>
    public const string Ground = "_ProjOffset";

    /// <summary>The way that the shadow falls, and how dark it is.</summary>
    public const string Shadow = "_ProjVec";

    /// <summary>How brightly the edges shine.</summary>
    public const string EdgeLight = "_RimLight";

    /// <summary>How white a hit has made the model.</summary>
    public const string Hit = "_HitValue";
}
