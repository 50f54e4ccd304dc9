using Engine;
using ProtoCmd;
using zub.game;
using zub.res;
using zub.util;

namespace zub.ui.view;

/// <summary>The hexagonal map that is shown: where one can walk, and what its layers are drawn with.</summary>
public sealed class SLGMapData
{
    private const string MaskShader = "Custom/slgmask";
    private const string Materials = "mat/slg.qpk", WaterMaterials = "slg/watermat.qpk";

    private static SLGMapData? instance;

    public static SLGMapData Instance => instance ??= new SLGMapData();

    public IPathFinder? finder { get; private set; }

    public Material? matGridMap { get; private set; }

    public Material? matGrid { get; private set; }

    public Material? matWater { get; private set; }

    /// <summary>For the ribbons round territories.</summary>
    public Material? matEdge { get; private set; }

    /// <summary>Lies over what no unit sees.</summary>
    public Material? matMask { get; private set; }

    /// <summary>The next game loads its own.</summary>
    public static void Forget() => instance = null;

    /// <summary>Loads a map in place of the one before. Without ways of its own, it keeps those.</summary>
    /// <param name="gridWidth">Kept for callers: the map's data tells its size.</param>
    /// <param name="gridHeight">Likewise.</param>
    public void Init(int sceneId, int gridWidth, int gridHeight)
    {
        if (AssetBundleHelper.LoadRes<TextAsset>($"slg/{sceneId}/data.qpk", "path") is { } ways)
        {
            finder = new AStarPathFinder();
            finder.fillData(new ByteArray(ways.Bytes));
        }
        matGridMap = AssetBundleHelper.LoadUI<Material>(Materials, "mapgrid");
        matGrid = AssetBundleHelper.LoadUI<Material>(Materials, "grid");
        matWater = AssetBundleHelper.LoadRes<Material>(WaterMaterials, "water5");
        matEdge = AssetBundleHelper.LoadRes<Material>(WaterMaterials, "matEdge");
        if (AssetLoader2.Instance?.FindShader(MaskShader) is not { } shader)
        {
            LoggerHelper.Error("failed to load shader:" + MaskShader, true);
            return;
        }
        matMask = new Material(shader);
        matMask.Set("_Color", new Color(0, 0, 0, 0.8f));
    }
}
