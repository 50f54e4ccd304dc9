using zub.config;
using zub.model;

namespace zub;

/// <summary>The icons on the unit's bar: of enemies, and in scenes that show what buffs do of everybody.</summary>
public sealed partial class RoleBuffManager
{
    /// <summary>In the order in which the head shows them.</summary>
    public List<BuffIconData> curBuffIconList { get; } = [];

    public BuffIconData? getBuffListItem(int showbuffid, int buffeffect) =>
        curBuffIconList.Find(icon => icon.showbuffid == showbuffid && icon.buffeffect == buffeffect);

    private void AddBuffUIEffect(BuffConfig row)
    {
        if (LookOf(row) is not { } look) return;
        if (getBuffListItem(row.showbuffid, row.buffeffect) is { } icon) icon.count++;
        else
        {
            curBuffIconList.Add(new BuffIconData { buffShow = look, buffid = row.id, showbuffid = row.showbuffid, buffeffect = row.buffeffect, count = 1 });
            OrderBuffList();
        }
        parent.ctrl?.ShowBuffList();
    }

    private void RemoveBuffUIEffect(BuffConfig row)
    {
        if (LookOf(row) == null || getBuffListItem(row.showbuffid, row.buffeffect) is not { } icon) return;
        if (--icon.count <= 0) curBuffIconList.Remove(icon);
        parent.ctrl?.ShowBuffList();
    }

    private void OrderBuffList() => curBuffIconList.Sort();

    /// <summary>How its icon looks; null for a buff without one. A hidden bar keeps its icons up to date for its return.</summary>
    private BuffShowConfig? LookOf(BuffConfig row)
    {
        if (row.showbuffid == 0) return null;
        if (parent.roleType != battleSide.ENEMY && parent.battleScene?.Type != eClientFightType.DISPLAY) return null;
        return ConfigAsset.Instance.GetById<BuffShowConfig>(row.showbuffid) is { hidesmall: 0 } look ? look : null;
    }
}
