using Engine;
using zub.cfgutil;
using zub.game.service.effect;
using zub.skill;

namespace zub;

/// <summary>On an effect that several buffs share: shows the part of each in turn, by the battle's clock.</summary>
public sealed class BuffEffectTypeCtrl : Component
{
    private const int TurnConstant = 100000035;
    private const float ShortestTurn = 0.2f;

    /// <summary>The parts of the buffs on the unit, counted from 0, in the order in which they came.</summary>
    private readonly List<int> showchildIdx = [];

    private readonly List<SceneObject> childGameObject = [];

    private float duration;
    private float m_bginShowTime;
    private int lastShowIdx;
    private int curShowNode = -1;

    public void Init()
    {
        duration = Math.Max(ShortestTurn, ConstantsConfigUtil.GetIntVal(TurnConstant) / 1000f);
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            var part = Transform.Child(i).Object;
            childGameObject.Add(part);
            part.SetActive(false);
        }
    }

    /// <summary>Shows a part at once and from now on in its turn. Parts count from 1.</summary>
    public void AddShowIdx(int node)
    {
        var at = showchildIdx.IndexOf(node - 1);
        if (at < 0)
        {
            showchildIdx.Add(node - 1);
            lastShowIdx = showchildIdx.Count - 1;
        }
        Showchild(node - 1);
    }

    public void RemoveShowIdx(int node)
    {
        var at = showchildIdx.IndexOf(node - 1);
        if (at < 0) return;
        showchildIdx.RemoveAt(at);
        if (at <= lastShowIdx) lastShowIdx--;
        if (curShowNode != node - 1) return;
        Hide();
        SwitchShow();
    }

    public void SwitchShow()
    {
        if (showchildIdx.Count == 0) return;
        lastShowIdx = (lastShowIdx + 1) % showchildIdx.Count;
        Showchild(showchildIdx[lastShowIdx]);
    }

    /// <summary>Shows a part, counted from 0. One that the effect lacks leaves its place empty until the next turn.</summary>
    public void Showchild(int node)
    {
        m_bginShowTime = CombatTime.animTime;
        if (node == curShowNode) return;
        Hide();
        if (node < 0 || node >= childGameObject.Count || !childGameObject[node].Alive()) return;
        childGameObject[node].SetActive(true);
        curShowNode = node;
    }

    /// <summary>Lets the particles and animators of a part run (1) or stop, in which case its particles are hidden.</summary>
    public void SetSpeed(SceneObject? m_obj, float speed)
    {
        if (!m_obj.Alive() || showchildIdx.Count == 0) return;
        var (systems, animators) = (new List<ParticleSystem>(), new List<Animator>());
        m_obj.GetAllDown(systems, inactive: true);
        m_obj.GetAllDown(animators, inactive: true);
        EffectInstance.SetSpeed(systems, animators, speed);
        foreach (var system in systems) system.Object.SetActive(speed == 1);
    }

    protected override void EachFrame()
    {
        if (showchildIdx.Count > 0 && CombatTime.animTime - m_bginShowTime >= duration) SwitchShow();
    }

    /// <summary>A message of the pool: the effect's next user finds it whole.</summary>
    private void OnDespawn()
    {
        foreach (var part in childGameObject)
        {
            if (part.Alive()) part.SetActive(true);
        }
        Life.Destroy(this);
    }

    private void Hide()
    {
        if (curShowNode >= 0 && childGameObject[curShowNode].Alive()) childGameObject[curShowNode].SetActive(false);
        curShowNode = -1;
    }
}
