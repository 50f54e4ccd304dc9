using System.Numerics;
using zub.config;
using zub.game.service.effect;
using zub.game.service.ModelRes;
using zub.skill;
using zub.util;

namespace Gallery.Effects;

/// <summary>What the effects of the sample game need to play as in a battle: the game's tables, their packages, a clock.</summary>
public static class EffectStage
{
    private static readonly Dictionary<string, EffectConfig> rows = [];

    public static void Open()
    {
        GameContent.OpenTables();
        GameContent.Open("res/fx/common");
        rows.Clear();
        foreach (var row in ConfigAsset.Instance.GetAll<EffectConfig>())
        {
            if (!rows.TryAdd(row.name!, row)) continue;
            if (GameContent.Open("res/fx/" + row.name)?.Load(row.name!, typeof(SceneObject)) is SceneObject template) ModelManager.GetInst().AddTemplate("fx/" + row.name, template);
        }
        ModelManager.GetInst().setCanGcState(false);
        CombatTime.Init();
        CombatTime.Start();
        new SceneObject("battle").Add<Battle>();
    }

    /// <summary>Plays an effect on the part of a figure that its row names; what flies goes to the other figure.</summary>
    public static int Play(string name, Transform from, Transform to, float liveTime = 0)
    {
        var row = rows[name];
        var bone = string.IsNullOrEmpty(row.bind) ? null : ModelManager.findGuadian(from, row.bind);
        var (start, end) = (Chest(from), Chest(to));
        return EffectManager.GetInst().CreateEffect(
            row.id!, name is "link" or "laser" or "bullet" or "flight" ? null : bone, start, name == "laser" ? Vector3.Cross(end - start, Vector3.UnitY) : default,
            1, 0, 0, liveTime, 0, Begin, BattleLayers.Units, true, null, name == "bullet" ? eEffectRenderLayer.Bullet : eEffectRenderLayer.Skill);

        void Begin(SceneObject holder, int index, object?[] param)
        {
            foreach (var line in holder.GetAllDown<LineRenderer>()) line.SetPoints([start, end]);
            if (name == "laser") holder.Transform.LocalScale = new Vector3(Vector3.Distance(start, end), 1, 1);
            if (name is not ("bullet" or "flight")) return;
            var now = CombatTime.GetTime(0);
            holder.Add<EffectTraceToTarget>().Begin(index, null, end, now + 0.7f + liveTime, false, false, now + 0.9f + liveTime, true);
        }
    }

    private static Vector3 Chest(Transform figure) => ModelManager.findGuadian(figure, "chest")?.Position ?? figure.Position;

    /// <summary>Pushes the clock as the scripts of a battle do.</summary>
    internal sealed class Battle : Component
    {
        protected override void EachFrame()
        {
            CombatTime.SetTime(CombatTime.logicTime + Clock.Step, 0, 0);
            EffectManager.GetInst().Update();
            TimerManager2.Tick();
        }
    }
}
