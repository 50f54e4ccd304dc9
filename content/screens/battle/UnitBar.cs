/*
 * Builds the bars over both sides' units and the pair of faces for a triggered skill. Compose
 * makes the whole bar; the two sides differ in the template's name and the health picture, and the
 * enemy's bar also gets an area to touch. Names such as BloodPar, Hp and buff1 are how the parts
 * are found later, so they must stay as they are. Fills start at 0, so a new bar looks empty until
 * it is set.
 */
using System.Numerics;
using Content.Art;
using Engine;

namespace Content.Screens.Battle;

/// <summary>What hangs over the head of a fighting unit. The client finds the parts by their names.</summary>
internal static class UnitBar
{
    /// <summary>
    /// The fill is 8 narrower than the bar, which leaves 4 of the back to see at each end.
    /// </summary>
    private const float Width = 96, FillWidth = 88;

    public static SceneObject ComposeSelf(Blocks blocks) => Compose(blocks, "Zub_SelfBloodItem", "unitbar_self");

    public static SceneObject ComposeEnemy(Blocks blocks)
    {
        var root = Compose(blocks, "Zub_EnemyBloodItem", "unitbar_enemy");
        // A finger needs more room than the bar has.
        var touch = root.Transform.Find("BloodPar")!.Object.Child("Touch", Width, 88).At(0, 20).Add<Image>();
        // A colour without alpha keeps the image out of sight, while it still has an area that can
        // be hit.
        touch.Color = default;
        return root;
    }

    /// <summary>Two faces: whose skill set off whose.</summary>
    public static SceneObject ComposeTrigger(Blocks blocks)
    {
        var root = SceneObject.Template("TriggerSkillHeroIcon", rect: true);
        root.Layer = SceneLayers.Interface;
        Face("From", -30, 48);
        // The rings are 6 wider than the faces, so the first ends at -30 + 27 = -3 and this one
        // begins at 26 - 33 = -7. They overlap by 4, and this one lies on top as the later child.
        Face("To", 26, 60);
        return root;

        void Face(string name, float x, float size)
        {
            var frame = root.Child(name, size, size).At(x, 0);
            blocks.Picture(frame.Child("Face", size, size), "round");
            blocks.Picture(frame.Child("Ring", size + 6, size + 6), "ring");
        }
    }

    private static SceneObject Compose(Blocks blocks, string name, string health)
    {
        var root = SceneObject.Template(name, rect: true);
        root.Layer = SceneLayers.Interface;
        root.Size(Width, 21);
        var body = root.Child("BloodPar", Width, 21);
        blocks.Picture(body.Child("Back", Width, 21), "unitbar_back");
        // The order of the fills matters, as later children are drawn over earlier ones: Slow
        // shows only where Hp no longer covers it.
        var hp = body.Child("Hp", FillWidth, 9).At(0, 3);
        Fill(blocks, hp, "Slow", "unitbar_slow");
        Fill(blocks, hp, "Hp", health);
        // What is lost for good is missing at the right end.
        Fill(blocks, hp, "Cache", "unitbar_lost").Transform.LocalScale = new Vector3(-1, 1, 1);
        Fill(blocks, body.Child("Anger", FillWidth, 4).At(0, -5), "Anger", "unitbar_anger");

        var shield = body.Child("Shield", Width, 9).At(0, 15);
        blocks.Picture(shield.Child("Back", Width, 9), "unitbar_shieldback");
        Fill(blocks, shield, "ShieldSlow", "unitbar_slow", 5).Color = new Color(1, 1, 1, 0.45f);
        Fill(blocks, shield, "Shield", "unitbar_shield", 5);

        // Only the client shows these two, and not on each bar.
        var boss = body.Child("bossIcon", 34, 34).At(-60, 4);
        blocks.Picture(boss, "unitbar_boss");
        boss.SetActive(false);
        var buffs = body.Child("Buff", Width, 32).At(0, 38);
        buffs.SetActive(false);
        // The two icons and the count stand in a row with gaps of 2: -48 to -16, -14 to 18, and 20
        // to 52.
        Buff(blocks, buffs, "buff1", -32);
        Buff(blocks, buffs, "buff2", 2);
        Number(blocks, buffs.Child("buffCount", 32, 28).At(36, 0), 20);

        // These two have no size and no picture; they only mark places.
        root.Child("triggerFlag").At(66, 2);
        root.Child("buffBind");
        return root;
    }

    private static void Buff(Blocks blocks, SceneObject buffs, string name, float x)
    {
        var icon = buffs.Child(name, 32, 32).At(x, 0);
        blocks.Picture(icon, "round");
        Number(blocks, icon.Child("txtNum", 24, 22).At(9, -9), 19);
    }

    private static void Number(Blocks blocks, SceneObject on, int size) => Blocks.Rimmed(blocks.Words(on, "", size, Palette.WarmWhite, TextStyle.Bold));

    /// <summary>
    /// A height of 0 takes that of the groove, which must have its size by then. The shield passes
    /// 5, as its groove is 9 high and its back should show around the fill.
    /// </summary>
    private static Image Fill(Blocks blocks, SceneObject groove, string name, string sprite, float height = 0)
    {
        var image = blocks.Picture(groove.Child(name, FillWidth, height > 0 ? height : groove.Rect!.sizeDelta.Y), sprite);
        (image.Kind, image.FillWay, image.FillAmount) = (ImageKind.Filled, FillWay.Horizontal, 0);
        return image;
    }
}
