using Engine;
using zub.game.service.ModelRes;
using zub.res;

/// <summary>Loads models for scripts.</summary>
[LuaClass("ModelUtil")]
public static class ModelUtil
{
    /// <summary>Calls back with a model of its own, or with nothing when there is none.</summary>
    /// <param name="name">Of the package, for instance "role/keeper_01".</param>
    /// <param name="layer">Below 0: as the model was made.</param>
    [Lua]
    public static void LoadModel(string name, int layer, LoadAssetCallback? callback) => ModelManager.GetInst().LoadModel(name, layer, callback, null, []);
}
