using zub.res;

namespace zub.game.service.ModelRes;

/// <summary>A request for a model, which may have to wait for the model's package.</summary>
/// <param name="layer">For the model and all below it; below 0 it keeps the one that it has.</param>
/// <param name="weaponName">Weapons to hang on the model; empty for none.</param>
internal readonly record struct LoadingItem(
    object?[] param, int layer, LoadAssetCallback? loadOverCallback, ModelLoadHandler h, string? weaponName);
