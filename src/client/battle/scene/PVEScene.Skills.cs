using System.Numerics;
using Engine;

namespace zub.battlescene;

/// <summary>Hands the stages, results and bullets of skills to those who show them.</summary>
public sealed partial class PVEScene
{
    public override void OnSkillAction(LuaTable table)
    {
    }

    public override void OnSkillResult(
        uint attackerid, uint targetid, int skillid, int result, uint param0, uint param1, int timelineId, int currentCount)
    {
    }

    public override void OnStartBullet(
        int tpid, uint attackerID, uint startID, uint targetID, int skillid, int bulletid, int bulletidx, float tm, Vector3 endPos,
        int timelineId)
    {
    }

    public override void OnEndBullet(int bulletidx)
    {
    }

    public override void ChangeDirAfterMove(LuaTable table)
    {
    }

    public override int CreateDeBarOverEffect(uint unitid, string effectID, uint target) => 0;
}
