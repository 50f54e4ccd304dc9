/*
 * Shows plates with health, names and task marks over four walkers, next to a text that stands in
 * the scene. Open sets the canvas as the root for plates and offers Template as a package; plates
 * are made only in its callback. Template builds the whole plate by code and fills the fields of
 * UIFollowTarget with its parts. The Ticker drives TimerManager2 for as long as the scene runs.
 */
using System.Numerics;
using Gallery.Actors;
using zub;
using zub.plugin.scripts;
using zub.util;
using zub.view;

namespace Gallery.Roles;

/// <summary>All that the plates over walkers can tell, and a text that stands in the scene.</summary>
public static class HeadPlates
{
    /// <summary>Calls back when plates can be made; they hang on the canvas.</summary>
    public static void Open(Transform canvas, Action ready)
    {
        // The root is static and shared by all plates, so a later call with another canvas
        // replaces it.
        NodeTitleLayer.m_titleRoot = canvas;
        canvas.Object.Layer = Panel.OverScene;
        OwnPackages.Open([Template()], ready);
    }

    [GalleryScene("head-plates")]
    private static void Show()
    {
        var eye = Heroes.Light(new Vector3(0, 12, -24), new Vector3(0, 0.5f, 1), 30);
        var canvas = Panel.OpenOver(eye).Transform;
        var cast = new Cast();
        _ = new SceneTextComponent(Shapes.Put<FieldText3D>("place", new Vector3(0, 3.5f, 9)).Transform) { Text = "灯屿大厅", FontSize = 120, Color = Shapes.Gold };
        new SceneObject("timers").Add<Ticker>();
        Open(canvas, () =>
        {
            for (var i = 0; i < 4; i++)
            {
                var plate = new NodeTitleLayer(null, true);
                plate.SetTarget(Walkers.Send(cast, i));
                plate.GetUIFollow!.targetHeight = 1.7f;
                // The loop index varies what the plates show. Health goes 100, 75, 50, 25, only
                // the last plate has a drop, and plates 0 and 2 have a family name.
                plate.SetBloodValue(100 - i * 25, 100, false);
                plate.SetTaskType(i);
                plate.SetDropValue(i == 3);
                if (i % 2 == 0) plate.SetFamilyValue("守灯人");
                if (i == 1) plate.SetCrossBossTitle("万灯之主FF3030FF");
                if (i == 2) plate.SetRefreshTimeValue("老礁", 60, 3661);
            }
        });
    }

    private static SceneObject Template()
    {
        var root = new SceneObject("HeadShow", rect: true) { Layer = Panel.OverScene };
        (root.Rect!.pivot, root.Rect.sizeDelta) = (new Vector2(0.5f, 0), new Vector2(100, 44));
        var plate = root.Add<UIFollowTarget>();
        // The parts are centred on the root, which is 100 wide: the bar spans -20 to 120 and the
        // words -100 to 200, both with their middle at 50. Marks begin at 125 and the drop ends at
        // -28, clear of the bar on either side.
        var bar = Panel.Put<Slider>(root.Transform, -20, 30, 140, 14);
        var back = Panel.PutImage(bar.Transform, null, 0, 0, 140, 14);
        back.Color = Shapes.Night;
        var fill = Panel.PutImage(back.Transform, null, 0, 0, 0, 0);
        (fill.Color, bar.FillRect) = (Shapes.Coral, fill.Object.Rect);
        var filled = fill.Object.Rect!;
        (filled.anchorMin, filled.anchorMax, filled.offsetMin, filled.offsetMax) = (Vector2.Zero, Vector2.One, default, default);
        (plate.blood, plate.bloodSlider) = (bar.Object, bar);
        plate.family = Words(0, Shapes.Sea);
        plate.crossname = Words(-34, Shapes.Warm);
        plate.crossname.Object.Add<OutlineEffect>();
        plate.RefreshTime = Words(-70, Shapes.Gold);
        (plate.newTask, plate.unfinishedTask, plate.finishedTask) = (Mark("!", Shapes.Gold), Mark("?", Shapes.Warm), Mark("?", Shapes.Gold));
        plate.drop = Panel.PutImage(root.Transform, null, -46, 28, 18, 18);
        plate.drop.Color = Shapes.Gold;
        // This comes last, when the whole tree has been built, so that the parts added above are
        // reached too.
        SceneUtil.ChangeLayers(root, Panel.OverScene);
        return root;

        UiText Words(float y, Color color)
        {
            var words = Panel.PutText(root.Transform, "", -100, y, 300, 30, 22);
            (words.Alignment, words.Color, words.Wraps) = (4, color, false);
            // Words start inactive, so a line that nothing turns on stays out of sight.
            words.Object.SetActive(false);
            return words;
        }

        SceneObject Mark(string sign, Color color)
        {
            // The three marks lie on the same spot, so they are readable only when one is active
            // at a time.
            var mark = Panel.PutText(root.Transform, sign, 125, 14, 40, 44, 40);
            (mark.Alignment, mark.Color) = (4, color);
            return mark.Object;
        }
    }

    private sealed class Ticker : Component
    {
        protected override void EachFrame() => TimerManager2.Tick();
    }
}
