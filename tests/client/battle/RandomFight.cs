using Client.Tests.core;
using Client.Tests.play;
using Client.Tests.res;
using Engine;
using zub;
using zub.BattleScene;
using zub.evt;
using zub.game.service.effect;
using zub.game.service.ModelRes;
using zub.skill;
using zub.skill.SkillAnimaShow;
using zub.util;

namespace Client.Tests.battle;

/// <summary>
/// Plays fights by chance, in which scripts order units, skills, cameras, effects and texts about, and checks that each ends
/// with everything in its place.
/// </summary>
internal sealed partial class RandomFight : IDisposable
{
    private const int Steps = 60;

    /// <summary>Seconds in which everything that a fight has begun is over.</summary>
    private const float LongestEnd = 5;

    /// <summary>Seconds in which pools forget what they have had.</summary>
    private const float PoolSeconds = 20;

    private readonly BattleRig rig = new(rows);
    private readonly StepClock clock = new();
    private readonly Leftovers before;

    private Random random = new();
    private string story = "";

    /// <summary>The clocks that scripts push: that of the fight, and the one that runs while a main skill holds it.</summary>
    private float fightTime, skillTime;

    public RandomFight()
    {
        clock.DriveTimers();
        var isLoaded = false;
        SkillAnimDataRepo.LoadAllAnims(() => isLoaded = true);
        Store.Until(() => isLoaded);
        var hill = new SceneObject("hill") { Layer = BattleLayers.Ground }.Add<BoxCollider>();
        (hill.Center, hill.Size) = (new(5, 0, 0), new(10, 1, 40));
        OpenPicture();
        // The first battle makes what all of them share.
        Begin();
        before = LeaveBattle();
    }

    public void Play(int seed)
    {
        (random, story) = (new Random(seed), $"fight {seed}:");
        Begin();
        Name();
        for (var step = 0; step < Steps; step++)
        {
            if (random.Next(2) == 0) OrderUnit();
            else OrderPicture();
            See();
            for (var i = random.Next(8); i > 0; i--) Tick();
        }
        End();
        Assert.Equal(before, LeaveBattle());
        Assert.True((walks.Count, clips.Count) == default, $"{story}\nNobody heard of the end of {walks.Count} walks and {clips.Count} clips.");
        Assert.True(rig.Complaints.Count == 0, $"{story}\n{string.Join('\n', rig.Complaints)}");
        // The next fight loads its models anew.
        if (random.Next(4) == 0) ModelManager.GetInst().ClearPoolModel();
    }

    /// <summary>All that the game refers to between two battles, when nothing waits in pools.</summary>
    public Census Count()
    {
        ModelManager.GetInst().ClearPoolModel();
        for (var at = 0f; at < PoolSeconds; at += Clock.RealStep) Tick();
        return new Census();
    }

    public void Dispose()
    {
        ClosePicture();
        StepClock.ReleaseTimers();
        rig.Dispose();
    }

    private void Begin()
    {
        units.Clear();
        casts.Clear();
        buffs.Clear();
        CombatTime.Start();
        (fightTime, skillTime, isDark) = (0, 0, false);
        CombatTime.SetTime(0, 0, 0);
        rig.Begin();
    }

    /// <summary>Ends whatever holds the fight up, and waits until all is in its place.</summary>
    private void End()
    {
        Messenger.Tell(BattleEventType.BATTLE_RELEASE_CAPTAIN_SKILL, false);
        Messenger.Tell(BattleEventType.BATTLE_RELEASE_SUPERMAIN_SKILL, false);
        rig.Scene.OnBattlePause(false);
        rig.Scene.OnSuperMainSkill(false);
        // Whoever wins by a skill may never hear of its end.
        if (random.Next(2) == 0)
        {
            EndCasts();
            rig.Scene.OnMainSkill(false, 0);
        }
        else
        {
            rig.Scene.OnBattleStageChange(1, 1);
        }
        if (isDark) DarkenForUsualSkill(false);
        EndBuffs();
        foreach (var id in units.Keys) FightUtil.ShowRoleObjVisible((int)id, true);
        See();
        Store.Until(() => rig.Scene.allRoles.Values.All(static role => role.isDispose || role.body != null));
        for (var at = 0f; at < LongestEnd; at += Clock.RealStep) Tick();
        foreach (var (id, unit) in units) unit.Check(id, story);
        CheckPicture();
    }

    private Leftovers LeaveBattle()
    {
        view.BeginQuit();
        rig.Scene.QuitScene(true);
        view.EndQuit(story);
        for (var i = 0; i < 10; i++) Tick();
        return new(
            string.Join(' ', BattleRig.Standing), rig.Scene.allRoles.Count, TimerManager2.Count, Tweens.Count, EffectManager.GetInst().Count,
            ShownTexts(), bars.ChildCount, Messenger.ListenerCount, Clock.Scale, CombatTime.scale);
    }

    private void Tick()
    {
        if (rig.Scene.sceneStatus is { pause: false } status)
        {
            var step = Clock.RealStep * CombatTime.scale;
            if (status.mainSkill) skillTime += step;
            else fightTime += step;
            CombatTime.SetTime(fightTime, fightTime, skillTime);
        }
        Runner.Tick();
        clock.Pass(Clock.RealStep * 1000);
        TimerManager2.Tick();
        EffectManager.GetInst().Update();
        See();
    }

    private void See()
    {
        foreach (var unit in units.Values) unit.SeeShape();
        view.See(story);
    }

    /// <summary>What is there between two battles.</summary>
    private sealed record Leftovers(string Standing, int Units, int Timers, int Tweens, int Effects, int Texts, int Bars, int Listeners, float Speed, float FightSpeed);
}
