using Engine;
using zub.config;

/// <summary>How a camera shakes: the curve of one shake, and its strength.</summary>
public sealed class ShakeFramesData(Curve curve, float lidu)
{
    private const float UsualStrength = 0.4f;

    public Curve curCurve { get; } = curve;

    public float lidu { get; } = lidu;

    /// <summary>The shakes of the tables by their ids, once somebody has asked for one here.</summary>
    public Dictionary<int, ShakeFramesData> shakeAnimDic { get; private set; } = [];

    public void SetShakeDic()
    {
        if (shakeAnimDic.Count == 0 && ConfigAsset.Instance.ready) shakeAnimDic = ReadAll();
    }

    public ShakeFramesData? GetShakeDic(int skillId)
    {
        SetShakeDic();
        return shakeAnimDic.GetValueOrDefault(skillId);
    }

    internal static Dictionary<int, ShakeFramesData> ReadAll()
    {
        var shakes = new Dictionary<int, ShakeFramesData>();
        foreach (var id in ConfigAsset.Instance.WalkAll<ShakeDataConfig>().Select(key => key.id).Distinct().ToList())
        {
            var keys = ConfigAsset.Instance.GetAll<ShakeDataConfig>(id);
            var curve = new Curve([.. keys.Select(key => new CurveKey(key.time, key.value, key.param(1), key.param(2)))]);
            shakes[id] = new ShakeFramesData(curve, keys.Count > 0 ? keys[^1].lidu : UsualStrength);
        }
        return shakes;
    }
}
