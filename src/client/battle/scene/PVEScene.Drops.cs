using Engine;

namespace zub.battlescene;

/// <summary>What beaten enemies leave: chests, bags, gold and experience.</summary>
public sealed partial class PVEScene
{
    public override void OnCreateBaoXiang(uint unitid)
    {
    }

    public override void OnCreateGoldAndExp(uint unitid, SceneObject baoxiangGo, string name)
    {
    }

    public override void StartGoldFly()
    {
    }

    public override void StopGoldFly()
    {
    }

    public override void OnCreateQianDai(uint unitid)
    {
    }

    /// <summary>Removes the pieces that are left when a battle ends.</summary>
    public void ClearGodAndExp()
    {
    }
}
