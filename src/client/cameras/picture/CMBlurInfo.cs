using System.Numerics;
using Engine;
using zub.config;
using zub.util;

namespace zub.view;

/// <summary>
/// A blur away from a point of the picture that swells and fades again, as a row of the tables describes it. Whoever owns it
/// steps it each frame and draws the picture through <see cref="material"/>.
/// </summary>
public sealed class CMBlurInfo
{
    private const string RadialBlur = "Custom/RadialBlur";

    private static readonly int samplesId = Shader.PropertyId("_Samples");
    private static readonly int strengthId = Shader.PropertyId("_Strength");
    private static readonly int centerId = Shader.PropertyId("_Center");

    private Material? CurMaterial;
    private float curTime;

    /// <summary>Change a millisecond.</summary>
    private float speedIter, speedInf;

    public bool Enable { get; set; } = true;

    /// <summary>Milliseconds.</summary>
    public float Duration { get; private set; } = 200;

    /// <summary>How many samples a pixel takes, at rest and at most.</summary>
    public Vector2 RangeIter { get; private set; } = new(5, 20);

    /// <summary>How strong the blur is, at rest and at most.</summary>
    public Vector2 RangeInf { get; private set; } = new(0, 0.125f);

    /// <summary>The point that stays sharp, in shares of the picture.</summary>
    public float OffsetX { get; private set; } = 0.5f;

    public float OffsetY { get; private set; } = 0.5f;

    public float CurIter { get; set; }

    public float CurInf { get; set; }

    public bool IsRunning { get; set; }

    public Shader? CurShader => field.Alive() ? field : field = Shader.Find(RadialBlur);

    /// <summary>Blurs as strongly as it is at present; null where no package has the shader.</summary>
    public Material? material
    {
        get
        {
            if (!CurMaterial.Alive()) CurMaterial = CurShader is { } shader ? new Material(shader) : null;
            CurMaterial?.Set(samplesId, CurIter);
            CurMaterial?.Set(strengthId, CurInf);
            CurMaterial?.Set(centerId, new Vector4(OffsetX, OffsetY, 0, 0));
            return CurMaterial;
        }
    }

    public void Play(int blurId)
    {
        if (ConfigAsset.Instance.GetById<blurredDataConfig>(blurId) is not { movestrength: [var few, var many, ..], vaguestrength: [var weak, var strong, ..] } row)
        {
            LoggerHelper.Error("未找到配置：{0}", blurId);
            return;
        }
        (RangeIter, RangeInf, OffsetX, OffsetY) = (new Vector2(few, many), new Vector2(weak, strong), row.uoff, row.voff);
        (CurIter, CurInf, curTime, Duration, IsRunning) = (few, weak, 0, row.duration, true);
        var half = Math.Max(Duration, 1) * 0.5f;
        (speedIter, speedInf) = ((many - few) / half, (strong - weak) / half);
    }

    /// <summary>One frame: up in the first half of its time, back in the second.</summary>
    public void Update()
    {
        if (!Enable || !IsRunning) return;
        var milliseconds = Clock.Step * 1000;
        var change = curTime < Duration / 2 ? milliseconds : -milliseconds;
        if (curTime > Duration) IsRunning = false;
        curTime += milliseconds;
        CurIter = Math.Clamp(CurIter + speedIter * change, RangeIter.X, RangeIter.Y);
        CurInf = Math.Clamp(CurInf + speedInf * change, RangeInf.X, RangeInf.Y);
    }

    public void Stop() => IsRunning = false;
}
