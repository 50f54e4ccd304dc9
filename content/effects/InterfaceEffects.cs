using Builder;
using Content.Art;
using Engine;

namespace Content.Effects;

/// <summary>Effects on parts of the interface. Their lengths are the interface's units.</summary>
internal static class InterfaceEffects
{
    /// <summary>Above all dialogs and messages.</summary>
    private const int Topmost = 5001;

    public static void Add(ContentBuild build)
    {
        // The client asks for this one itself, and plays it wherever the player presses.
        Add("ui/zub_ef_ui_uaual_point", "ZUB_EF_UI_uaual_point", effect =>
        {
            effect.Burst("ring", 1, 110, new(0.35f), Palette.Gold).SizeOverLife = BattleEffects.Grows(0.25f);
            effect.Burst("glow", 1, 90, new(0.22f), Palette.WarmWhite.Fade(0.6f)).SizeOverLife = BattleEffects.Grows(0.5f);
            BattleEffects.Flies(effect.Burst("spark", 7, 34, new(0.25f, 0.45f), Palette.Gold, Palette.WarmWhite), 90, 210);
            foreach (var part in effect.Parts) (part.Object.Layer, part.SortingOrder) = (SceneLayers.Interface, Topmost);
        });
        // Something was won: sparks fly from it and sink.
        Add("fx/ui_gain", "ui_gain", effect =>
        {
            effect.Burst("glow", 1, 420, new(0.5f), Palette.Gold.Fade(0.55f)).SizeOverLife = BattleEffects.Grows(0.4f);
            var sparks = BattleEffects.Flies(effect.Burst("spark", 26, 60, new(0.5f, 1.1f), Palette.Gold, Palette.SeaGreen), 160, 460);
            (sparks.Radius, sparks.Gravity, sparks.Spin) = (100, 520, new(-90, 90));
        });
        // Something waits to be taken: it shines until somebody does.
        Add("fx/ui_glow", "ui_glow", effect =>
        {
            effect.Stream("glow", 2.5f, 190, new(1.2f), Palette.Gold.Fade(0.45f));
            var sparks = effect.Stream("spark", 9, 34, new(0.6f, 1.1f), Palette.Gold, Palette.WarmWhite);
            (sparks.Shape, sparks.Box, sparks.StartSpeed) = (ParticleShape.Box, new(110, 90, 0), new(20, 60));
        });

        void Add(string package, string name, Action<EffectDraft> compose) => build.Package("res", package + ".qpk", draft =>
        {
            var effect = new EffectDraft(draft, name);
            compose(effect);
            draft.Template(effect.Root);
        });
    }
}
