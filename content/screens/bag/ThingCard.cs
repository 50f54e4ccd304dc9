/*
 * Builds the card that the bag's grid and the row of gains both copy by the name in Name. Count
 * and name start empty and the picture is only a first one; the script gets these parts, and the
 * hidden light, through ItemOf.
 */
using Content.Art;
using Engine;

namespace Content.Screens.Bag;

/// <summary>So many of something, wherever things are shown side by side.</summary>
internal static class ThingCard
{
    public const string Name = "thing_card";

    /// <summary>
    /// Others reckon with these. In the bag, four cards and three gaps of 16 take 688 of 702, so a
    /// card wider than 163 would not fit; the row of gains takes its height from here.
    /// </summary>
    public const float Width = 160, Height = 192;

    public static SceneObject Compose(Blocks blocks)
    {
        var card = SceneObject.Template(Name, rect: true);
        card.Layer = SceneLayers.Interface;
        card.Size(Width, Height);
        blocks.Picture(card.Child("Back").Fills(-4), "card");
        var lit = card.Child("Lit").Fills(-4);
        blocks.Picture(lit, "card_lit");
        lit.SetActive(false);
        var picture = blocks.Picture(card.Child("Picture", 112, 112).At(0, 24), "goods_oil");
        var count = Blocks.Rimmed(blocks.Words(card.Child("Count", 128, 36).At(0, -26), "", 26, Palette.WarmWhite, TextStyle.Bold));
        count.Alignment = 5;
        var name = blocks.Words(card.Child("Name", 148, 36).At(0, -64), "", 22, Palette.WarmWhite);
        Blocks.OnOneLine(name, 14);
        var size = card.Add<SizeElement>();
        (size.preferredWidth, size.preferredHeight) = (Width, Height);
        card.Add<UIListCell>();
        return card.ItemOf(blocks, "bag/ThingCard", ("lit", lit), ("picture", picture), ("count", count), ("name", name));
    }
}
