using System.Globalization;
using zub.config;
using zub.model;

namespace zub;

/// <summary>Shows the buffs of one unit: icons, effects, and what they do to its looks.</summary>
public sealed partial class RoleBuffManager(Role parent)
{
    /// <summary>The last stack of every buff that the unit has or had before it was cleared: gained again, it only restacks.</summary>
    private readonly Dictionary<int, int> m_mapBuffID = [];

    /// <summary>The buffs that show on the unit now.</summary>
    private readonly Dictionary<int, BuffData> present = [];

    public Role parent { get; } = parent;

    public void ChangeBuff(BuffData buffData, BuffDealType dealType, int effectLayer)
    {
        if (dealType == BuffDealType.add) AddBuff(buffData, effectLayer);
        else if (dealType == BuffDealType.delete && !buffData.noRemoveEffect) RemoveBuff(buffData);
    }

    public void AddBuff(BuffData buffData, int effectLayer)
    {
        if (RowOf(buffData) is not { } row) return;
        ShowGain(row);
        AddBuffUIEffect(row);
        var isNew = m_mapBuffID.TryAdd(row.id, buffData.layers);
        m_mapBuffID[row.id] = buffData.layers;
        if (isNew)
        {
            present[row.id] = buffData;
            AddBuffMecIds(buffData, row);
            AddBuffEffect(buffData, row, effectLayer);
        }
        else if (present.TryGetValue(row.id, out var shown))
        {
            shown.layers = buffData.layers;
            UpdateBuffEffect(shown, row);
        }
    }

    /// <summary>Scripts report each lost stack with the number of those that are left.</summary>
    public void RemoveBuff(BuffData buffData)
    {
        if (RowOf(buffData) is not { } row) return;
        RemoveBuffUIEffect(row);
        if (!m_mapBuffID.TryGetValue(row.id, out var stack)) return;
        var left = Math.Min(stack - 1, buffData.layers);
        if (left > 0) m_mapBuffID[row.id] = left;
        else m_mapBuffID.Remove(row.id);

        if (present.TryGetValue(row.id, out var shown))
        {
            shown.layers = left;
            if (left > 0) UpdateBuffEffect(shown, row);
            else
            {
                present.Remove(row.id);
                RemoveBuffEffect(row);
            }
        }
        RemoveBuffMecIDs(buffData, row);
    }

    /// <summary>Takes all buffs off the unit. What it had before is remembered.</summary>
    public void RemoveAllBuffs()
    {
        RemoveAllEffects();
        BuffData[] ending = [.. present.Values];
        present.Clear();
        curBuffIconList.Clear();
        parent.ctrl?.DrawBuffIcons();
        foreach (var buff in ending) ClearMechanisms(buff, RowOf(buff)!);
    }

    /// <summary>Whether a buff on the unit works by one of these mechanisms.</summary>
    public bool HasMechanism(params ReadOnlySpan<int> ids)
    {
        foreach (var buff in present.Values)
        {
            foreach (var mechanism in buff.m_listMecIds)
            {
                if (ids.Contains(mechanism)) return true;
            }
        }
        return false;
    }

    /// <summary>The unit has another model: it shows the same buffs.</summary>
    internal void ShowOnBody()
    {
        shape = null;
        RemoveAllEffects();
        m_mapBuffEffectType.Clear();
        foreach (var buff in present.Values)
        {
            var row = RowOf(buff)!;
            foreach (var mechanism in buff.m_listMecIds) PutLook(mechanism, row);
            AddBuffEffect(buff, row, parent.roleLay);
        }
    }

    private static BuffConfig? RowOf(BuffData buff) => ConfigAsset.Instance.GetById<BuffConfig>(buff.m_nBuffID);

    private void ShowGain(BuffConfig row)
    {
        if (row.buffgetfloat <= 0 || parent.ctrl?.headTransform is not { } head || parent.battleScene?.Texts is not { } texts) return;
        var uid = string.Create(CultureInfo.InvariantCulture, $"{row.id}_{parent.unitInfo?.unitID}_{row.buffgetfloat}");
        texts.AddPopText(uid, "", head, row.buffgetfloat, -1, parent.roleType, "_", false);
    }
}
