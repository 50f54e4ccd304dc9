using System.Numerics;
using Client.Tests.res;
using Engine;
using zub;
using zub.battlescene;
using zub.BattleScene;
using zub.evt;

namespace Client.Tests.Battle;

[Collection("engine")]
public sealed class BattleSceneTests : IDisposable
{
    private const uint Me = 257, Foe = 513;

    private readonly BattleRig rig = new();

    public void Dispose() => rig.Dispose();

    [Fact]
    public void A_battle_runs_from_its_start_to_the_result_and_leaves_nothing()
    {
        var before = BattleRig.Standing.ToArray();
        rig.Begin();
        Assert.Same(rig.Scene, FightUtil.curScene);
        Assert.Equal(7, rig.Scene.GetDupswitchConfig()!.allyskillcamera);
        rig.PutAll(BattleRig.Unit(Me, 1, -1500), BattleRig.Unit(Foe, 2, 1500));

        var (me, foe) = (rig.Scene.GetRoleById(Me)!, rig.Scene.GetRoleById(Foe)!);
        Assert.Equal((new Vector3(-1.5f, 0, 2), new Vector3(1.5f, 0, 2)), (me.Position, foe.Position));
        Store.Until(() => me.weapon != null && foe.shadow != null);
        Assert.Equal("H_weapon01", me.weapon!.Parent!.Name);

        rig.Scene.OnUnitHpMpChange(Foe, 1, unchecked((ulong)-5), -1005, 0);
        Assert.Equal(0ul, foe.unitInfo!.hp);
        rig.Scene.OnUnitStateChange(Foe, 1, true, false, true);
        rig.Pass(1.9f);
        Assert.True(foe is { isDead: true, body: not null });
        rig.Pass(0.3f);
        Assert.Null(foe.body);
        rig.Scene.ShowWin();

        rig.Scene.QuitScene(true);
        rig.Pass(0.1f);
        Assert.Equal((null, 0), (FightUtil.curScene, rig.Scene.allRoles.Count));
        Assert.Equal(before, BattleRig.Standing);
        Assert.True(rig.Complaints.Count == 0, string.Join("\n", rig.Complaints));
    }
}
