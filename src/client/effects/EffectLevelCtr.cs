using Engine;

/// <summary>On an effect: leaves out what only good machines should draw. It sees to it each time the effect is shown.</summary>
public sealed class EffectLevelCtr : Component
{
    /// <summary>Shown with high quality only.</summary>
    public SceneObject?[] m_HideEff = [];

    public ParticleData?[] m_Particles = [];

    private bool objActive = true;

    public void SetLevelHigh()
    {
        SetVis(true);
        SetParticles(false);
    }

    public void SetLevelLow()
    {
        SetVis(false);
        SetParticles(true);
    }

    public void SetVis(bool show)
    {
        if (objActive == show) return;
        objActive = show;
        foreach (var part in m_HideEff)
        {
            if (part.Alive()) part.SetActive(show);
        }
    }

    public void SetParticles(bool limit)
    {
        foreach (var data in m_Particles) data?.SetLimit(limit);
    }

    /// <summary>How many particles of a system may live at once on weak machines.</summary>
    public sealed class ParticleData
    {
        public ParticleSystem? particle;
        public int maxNum;

        /// <summary>How many the system has by itself; below 0 as long as nobody has asked.</summary>
        public int curNum = -1;

        public void SetLimit(bool limit)
        {
            if (!particle.Alive()) return;
            if (curNum < 0) curNum = particle.MaxParticles;
            particle.MaxParticles = limit ? maxNum : curNum;
        }
    }
}
