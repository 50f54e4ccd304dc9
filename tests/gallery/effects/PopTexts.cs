using zub.config;
using zub.model;

namespace Gallery.Effects;

/// <summary>What floats over a unit that walks: each kind of damage and each word by a click, and the names of skills.</summary>
internal static class PopTexts
{
    [GalleryScene("pop-texts")]
    private static void Texts() => TextStage.Open(player =>
    {
        var head = TextStage.PutWalker();
        var count = 0;
        foreach (var style in ConfigAsset.Instance.GetAll<NewColorTableConfig>().ToArray())
        {
            Offer(style, false);
            if (!string.IsNullOrEmpty(style.font)) Offer(style, true);
        }
        TextStage.Offer(count++, "pause", () => player.OnPause(true));
        TextStage.Offer(count++, "go on", () => player.OnPause(false));
        TextStage.Offer(count, "clear", player.DisposeAllText);

        // Numbers say how much, the others have their word in the table or from the scripts.
        void Offer(NewColorTableConfig style, bool isCritical)
        {
            var words = style.value?.Contains("{0}") == true ? "731" : "眩晕";
            var name = $"{style.id} " + (isCritical ? style.front : string.IsNullOrEmpty(style.value) ? words : style.value.Replace("{0}", "7"));
            TextStage.Offer(count++, name, () => player.AddPopText(words, head, style.id, 0, battleSide.ENEMY, isCritical, isCritical));
        }
    });

    [GalleryScene("banner")]
    private static void Banners() => TextStage.Open(player =>
    {
        var head = TextStage.PutWalker();
        var skills = ConfigAsset.Instance.GetAll<SkillConfig>().ToArray();
        for (var i = 0; i < skills.Length; i++)
        {
            var (skill, banner) = (skills[i], i % 5 + 1);
            TextStage.Offer(i, skill.name!, () => player.AddPopName(skill.id, skill.name!, head, "", banner));
        }
    });
}
