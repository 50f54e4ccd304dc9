using Engine;

namespace zub.res;

/// <summary>Gets a loaded asset, or null when there is none, with what the caller passed on.</summary>
public delegate void LoadAssetCallback(EngineObject? asset, object?[] param);
