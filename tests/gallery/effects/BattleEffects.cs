/*
 * Shows the battle effects in three scenes. Build and Bound play them through EffectStage, which
 * must be opened first because it fills the table that Play looks names up in. Moments goes
 * without it: it copies the templates itself, places them in a grid and steps their particles by
 * hand to chosen times. The names list gives both the buttons of Build and the rows of Moments,
 * while the others list only adds buttons.
 */
using System.Numerics;
using Gallery.Roles;
using zub.game.service.effect;

namespace Gallery.Effects;

/// <summary>The effects of the sample game's battles.</summary>
public static class BattleEffects
{
    /// <summary>
    /// A float, though it counts columns; the loop compares its whole-number column with it.
    /// </summary>
    private const float Columns = 7;

    private static readonly string[] names =
    [
        "strike", "bullet", "flight", "link", "laser", "area", "heal", "shield", "freeze", "burn",
        "change", "special", "mark", "buff", "debuff", "death", "drop", "levelup", "ring",
    ];

    /// <summary>Lights under the feet, and what belongs to one special skill.</summary>
    private static readonly string[] others = ["acts", "aimed", "helped", "quake", "stones", "beat", "darkness", "net", "starfall", "cloud", "bolt", "frost"];

    /// <summary>A keeper and its foe; each click plays an effect as battles do, on the part of the body that its row names.</summary>
    [GalleryScene("effects")]
    public static void Build()
    {
        Heroes.Light(new Vector3(0, 9, -22), new Vector3(0.2f, 0.2f, 0), 25);
        EffectStage.Open();
        var cast = new Cast();
        var (keeper, foe) = (cast.Put(2, new Vector3(-1.6f, 0, 0), 130).Transform, cast.Put(7, new Vector3(1.6f, 0, 0), 230).Transform);
        var canvas = Panel.Open().Transform;
        canvas.Child(0).Object.SetActive(false);
        // Holds the number of the effect now playing. All the buttons share this variable, so
        // whichever is clicked removes what the last one started.
        var shown = EffectStage.Play("special", keeper, foe);
        foreach (var (i, name) in names.Concat(others).Index())
        {
            // Five to a row: "shield" is number 7, so it has column 2 and row 1 and lands at x
            // 305, y 962.
            var button = Panel.PutImage(canvas, Panel.Frame, 15 + i % 5 * 145, 890 + i / 5 * 72, 138, 64, ImageKind.Sliced);
            Panel.PutText(button.Transform, name, 0, 0, 138, 64, 24).Alignment = 4;
            button.Object.Add<Button>().Clicked.Add(() =>
            {
                EffectManager.GetInst().RemoveEffect(shown);
                shown = EffectStage.Play(name, keeper, foe);
            });
        }
    }

    /// <summary>What lasts, all at once on the parts of one keeper.</summary>
    [GalleryScene("effects-bound")]
    public static void Bound()
    {
        Heroes.Light(new Vector3(0, 8, -22), new Vector3(0.2f, 0.4f, 0), 25);
        EffectStage.Open();
        var cast = new Cast();
        var (keeper, foe) = (cast.Put(2, new Vector3(-1.6f, 0, 0), 130).Transform, cast.Put(7, new Vector3(1.6f, 0, 0), 230).Transform);
        foreach (var name in (string[])["shield", "buff", "link", "laser"]) EffectStage.Play(name, keeper, foe);
        // The figures are swapped here, so this one burns on the foe.
        EffectStage.Play("burn", foe, keeper);
        EffectStage.Play("flight", keeper, foe);
        // Lets the effects run for 20 ticks, so that they are already under way when the scene is
        // first seen.
        Runner.Ticks(20);
    }

    /// <summary>Seven moments of each effect, one effect a row.</summary>
    [GalleryScene("effect-moments")]
    public static void Moments()
    {
        var camera = Heroes.Light(new Vector3(0, 40, -80), default, 20);
        (camera.Orthographic, camera.OrthoSize) = (true, 25);
        var effects = Open();
        var cast = new Cast();
        for (var row = 0; row < names.Length; row++)
        {
            for (var column = 0; column < Columns; column++)
            {
                // The columns run from -11.7 to 11.7 around the middle; the rows come nearer, from
                // z 50 for the first to -52.6 for the nineteenth.
                var place = new Vector3(column * 3.9f - 11.7f, 0, 50 - row * 5.7f);
                // Effects that fly or stretch between figures are shown alone. For the others the
                // figure stands still, and the figure numbers begin again at 0 from row 12.
                if (names[row] is not ("bullet" or "flight" or "link" or "laser")) cast.Put(row % 12, place, 170).Speed = 0;
                var effect = Put(effects[names[row]], place);
                var systems = effect.GetAllDown<ParticleSystem>();
                // Moments are closer together at the beginning.
                var time = 0.06f + column * column * 0.035f;
                // The seven times are 0.06, 0.095, 0.2, 0.375, 0.62, 0.935 and 1.32. They are
                // reached in small steps because the flying effects must move between steps to
                // leave their particles along the way.
                for (var at = 0f; at < time; at += 0.02f)
                {
                    // Nothing else moves these effects here; 0.07 for each 0.02 makes 3.5 units a
                    // second.
                    if (names[row] is "bullet" or "flight") effect.Transform.Position += new Vector3(0.07f, 0, 0);
                    foreach (var system in systems) system.Advance(0.02f);
                }
            }
        }
    }

    private static Dictionary<string, SceneObject> Open()
    {
        GameContent.Open("res/fx/common");
        // The keys are the names themselves, and a name whose effect can't be loaded would stop
        // the whole scene here.
        return names.ToDictionary(name => name, name => GameContent.Load<SceneObject>("res/fx/" + name, name));
    }

    private static SceneObject Put(SceneObject template, Vector3 place)
    {
        // The name is taken from the template, and the choices below depend on it being the
        // effect's own.
        var (name, effect) = (template.Name, template.Copy());
        effect.Transform.Position = place + new Vector3(0, name is "strike" or "bullet" or "flight" or "link" or "laser" ? 0.9f : 0, 0);
        if (name == "laser") effect.Transform.LocalScale = new Vector3(3, 1, 1);
        var lines = effect.GetAllDown<LineRenderer>();
        // Needs the position set above, as both ends are counted from it. The length of 3 matches
        // the laser's scale; an effect without lines skips this.
        foreach (var line in lines) line.SetPoints([effect.Transform.Position, effect.Transform.Position + new Vector3(3, 0, 0)]);
        return effect;
    }
}
