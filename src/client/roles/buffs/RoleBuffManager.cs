using zub.model;

namespace zub;

/// <summary>Shows the buffs of one unit: icons, effects, and what they do to its looks.</summary>
public sealed class RoleBuffManager(Role parent)
{
    public Role parent { get; } = parent;

    /// <summary>In the order in which the head shows them.</summary>
    public List<BuffIconData> curBuffIconList { get; } = [];

    public void ChangeBuff(BuffData buffData, BuffDealType dealType, int effectLayer)
    {
    }

    public void RemoveAllBuffs()
    {
    }

    /// <summary>Whether a buff on the unit works by one of these mechanisms.</summary>
    public bool HasMechanism(params ReadOnlySpan<int> ids) => false;
}
