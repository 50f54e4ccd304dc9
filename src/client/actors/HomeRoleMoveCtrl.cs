using Engine;

namespace zub;

/// <summary>Walks a hero along places of a home scene and takes it away at the end.</summary>
public sealed class HomeRoleMoveCtrl : Component
{
}
