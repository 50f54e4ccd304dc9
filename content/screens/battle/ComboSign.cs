using Builder;
using Content.Art;
using Engine;

namespace Content.Screens.Battle;

/// <summary>What a bar shows when its unit's skill was set off by another's. The client loads it as an effect.</summary>
internal static class ComboSign
{
    public static void AddTo(PackageDraft package)
    {
        package.Picture("combo", UnitBars.Combo);
        var sign = SceneObject.Template("zub_ef_ui_battle_lianxie_gy", rect: true);
        sign.Layer = SceneLayers.Interface;
        new Blocks(package).Picture(sign.Size(24, 24), "combo");
        package.Template(sign);
    }
}
