using System.Numerics;
using Engine;

/// <summary>One time of the day on the main scene.</summary>
public struct MainSceneLightSetting
{
    /// <summary>Seconds after midnight.</summary>
    public int startTime;

    public Texture? skyBoxTex;

    /// <summary>Degrees by which the sky is turned.</summary>
    public int skyRatation;

    public Texture[] lightMapList;

    public Vector3 lightRot;
    public float lightIntensity;
    public Color lightColor;

    /// <summary>Shown at this time only.</summary>
    public SceneObject? mainEffect;

    public Color fogColor;

    /// <summary>Shown at this time only.</summary>
    public SceneObject[] refrectionObjs;
}
