using zub.evt;
using zub.util;

namespace zub.game.service.effect;

// What happens in each frame. Callbacks may ask for anything: they meet a copy of the table, and removals wait for the next frame.
public sealed partial class EffectManager
{
    private readonly List<EffectItem> present = [];

    public void Update()
    {
        Remove();
        present.AddRange(m_mapEffectItem.Values);
        foreach (var item in present)
        {
            if (item.m_bLoadOver) Step(item);
        }
        present.Clear();
    }

    /// <summary>Once all units have moved: whoever comes down from a leap would take the lights at their feet below the ground.</summary>
    public void LateUpdate()
    {
        foreach (var item in m_mapEffectItem.Values)
        {
            if (item.m_bPlay) item.Update();
        }
    }

    /// <summary>Those who hear of a removal may ask for further ones, which go along.</summary>
    private void Remove()
    {
        for (var i = 0; i < m_listDeleteEffect.Count; i++)
        {
            if (!m_mapEffectItem.Remove(m_listDeleteEffect[i], out var item)) continue;
            item.End();
            Messenger.Tell(BattleEventType.BATTLE_EFFECT_REMOVE, item.Index);
        }
        m_listDeleteEffect.Clear();
    }

    private void Step(EffectItem item)
    {
        var now = item.m_fTime = item.Now;
        if (!item.UpdateEffectTime) (item.UpdateEffectTime, item.m_fDelayTime) = (true, item.m_fDelayTime + now);
        if (item.IsLost)
        {
            RemoveEffect(item.Index);
        }
        else if (!item.m_bPlay)
        {
            if (now >= item.m_fDelayTime) Start(item);
        }
        else if (now >= item.m_fEndTm)
        {
            RemoveEffect(item.Index);
            Call(item.m_playOverCallback, static (over, item) => over(item.m_arrayParam), item);
        }
        else if (item.m_fFinishTm >= 0 && now >= item.m_fFinishTm)
        {
            item.m_fFinishTm = -1;
            item.SetFinish();
        }
    }

    private void Start(EffectItem item)
    {
        item.m_bPlay = true;
        if (item.m_effectCfg!.move == 1) item.m_obj!.Transform.SetParent(FreeParent);
        item.Update();
        item.m_obj!.SetActive(true);
        Call(item.m_playCallback, static (play, item) => play(item.m_obj!, item.Index, item.m_arrayParam), item);
    }

    private static void Call<T>(T? callback, Action<T, EffectItem> run, EffectItem item)
        where T : Delegate
    {
        if (callback == null) return;
        try
        {
            run(callback, item);
        }
        catch (Exception failure)
        {
            LoggerHelper.Error("EffectManager  item.Value.m_playCallback e:" + failure);
        }
    }
}
