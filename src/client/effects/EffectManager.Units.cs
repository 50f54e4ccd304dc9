namespace zub.game.service.effect;

// What becomes of effects while their units rest, hide, or take part in a main skill.
public sealed partial class EffectManager
{
    private bool bMainSkill;

    public void SetEffectLayer(int index, int layer) => GetEffectItem(index)?.SetLayer(layer);

    public void UpDateAllEffectLayer(int layer)
    {
        foreach (var item in m_mapEffectItem.Values) item.SetLayer(layer);
    }

    public void SetRoleEffectSpeed(int ownId, float speed)
    {
        foreach (var item in m_mapEffectItem.Values)
        {
            if (item.ownId == ownId) item.SetSpeed(speed);
        }
    }

    /// <summary>Hides the effects of a unit that fades out.</summary>
    public void SetRoleEffectFadeIn(int ownId) => Fade(ownId, true);

    public void SetRoleEffectFadeOut(int ownId) => Fade(ownId, false);

    /// <summary>Holds the effects of all units but the given ones. Their times run on.</summary>
    public void PauseAllEffect(Dictionary<int, int>? owners)
    {
        foreach (var item in m_mapEffectItem.Values)
        {
            if (owners?.ContainsKey(item.ownId) != true) item.Pause(true);
        }
    }

    /// <summary>All effects go on at their usual speed, whatever it was before.</summary>
    public void ContinueAllEffect()
    {
        foreach (var item in m_mapEffectItem.Values) item.Pause(false);
    }

    public void OnBattlePause(bool pause)
    {
        if (pause) PauseAllEffect(null);
        else ContinueAllEffect();
    }

    /// <summary>While a main skill is shown, only the effects of the given units go on.</summary>
    public void OnMainSkill(bool on, Dictionary<int, int> owners)
    {
        if (bMainSkill == on) return;
        bMainSkill = on;
        if (on) PauseAllEffect(owners);
        else ContinueAllEffect();
    }

    /// <summary>Effects go on during a super skill.</summary>
    public void OnSuperMainSkill(bool on)
    {
    }

    /// <summary>While the scene is dark, or covered by a skill's surroundings, running effects are drawn above that.</summary>
    public void MainSkillMarkEffect(bool dark, bool env)
    {
        const int keepsItsLayer = 1;
        foreach (var item in m_mapEffectItem.Values)
        {
            if (item.m_effectCfg!.type != keepsItsLayer) item.Mark(dark || env);
        }
    }

    private void Fade(int ownId, bool isOut)
    {
        foreach (var item in m_mapEffectItem.Values)
        {
            if (item.ownId == ownId) item.Fade(isOut);
        }
    }
}
