using Engine;
using zub.model;

namespace zub;

/// <summary>Sits on the model of a unit: it plays its animations, shows its bar and lets it react to hits.</summary>
public sealed partial class RoleCtrl : Component
{
    /// <summary>The unit whose model it is.</summary>
    public Role? parent { get; set; }

    public Transform trans => Transform;

    /// <summary>Nothing moves on it: the battle is paused, or another unit shows its super skill.</summary>
    public bool m_bPauseCtrl { get; set; }

    /// <summary>Changes the model's shaders; made when first needed.</summary>
    public RoleRender? roleRender { get; set; }

    public void SetParent(Role role) => parent = role;

    public void SetRoleState(RoleState state, bool showDie, bool showBHbar)
    {
    }

    public void RemoveAllBuffs()
    {
    }

    public void FindBone(Dictionary<string, Transform> bones, Transform? root)
    {
    }

    public void Dispose()
    {
    }
}
