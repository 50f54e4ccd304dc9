using System.Text.Json;
using Engine;
using zub.util;

/// <summary>The stages of a camera move that a skill describes in its row, as a short JSON text.</summary>
public sealed partial class SkillCameraAnimData
{
    private const string Curves = "skillcameracurves";

    /// <summary>Without the curves all stages run evenly. They go with their package, at the latest with the game.</summary>
    private static SkillCameraCurveAsset? curves;

    /// <summary>The stages, each null if the move has none.</summary>
    public Stage? toAttacker { get; private set; }

    public Stage? toTarget { get; private set; }

    public Stage? toBack { get; private set; }

    public Stage? zoom { get; private set; }

    public Stage? shock { get; private set; }

    /// <summary>Which stages the move has.</summary>
    public bool bToAttacker => toAttacker != null;

    public bool bToTarget => toTarget != null;

    public bool bZoom => zoom != null;

    public bool bShock => shock != null;

    /// <summary>Loads the curves that stages call by their names. Whoever wants them does this before reading a move.</summary>
    public static void LoadCurveAsset()
    {
        if (!curves.Alive()) curves = AssetBundleHelper.LoadRes<SkillCameraCurveAsset>(Curves + ".qpk", Curves);
    }

    public static Curve? getByName(string? name) => curves.Alive() ? Array.Find(curves.items, item => item.name == name)?.curve : null;

    /// <summary>Reads a move; false if there is none or it is faulty.</summary>
    public bool FromString(string? val)
    {
        if (string.IsNullOrEmpty(val)) return false;
        try
        {
            using var json = JsonDocument.Parse(val);
            toAttacker = Read("a", Stage.TYPE.MOVE);
            toTarget = Read("t", Stage.TYPE.MOVE);
            toBack = Read("b", Stage.TYPE.BACK);
            zoom = Read("z", Stage.TYPE.ZOOM);
            shock = Read("s", Stage.TYPE.SHOCK);
            return true;

            Stage? Read(string key, Stage.TYPE tp) =>
                json.RootElement.GetProperty(key) is { ValueKind: not JsonValueKind.Null } stage ? Stage.FromJson(stage, tp) : null;
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException or KeyNotFoundException or FormatException)
        {
            LoggerHelper.Error($"parse error:{val},{failure.Message}", true);
            return false;
        }
    }
}
