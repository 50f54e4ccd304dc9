/*
 * Shows pop-ups for gains, losses and a skill, and news on banners, with a button to repeat each.
 * Build first sets up the hero, the canvas, the timer runner and the two message parts, since the
 * actions call on them. Offer then makes a button for an action and also runs that action once, so
 * the scene shows something before any press.
 */
using System.Numerics;
using Gallery.Roles;
using zub.game.service.ModelRes;
using zub.util;
using zub.view;

namespace Gallery;

/// <summary>What the game tells in passing: gains and losses that fly out beside something, and news that take turns.</summary>
internal static class Notices
{
    private static readonly string[] news = ["潮水退了，浅滩上可以走人了", "三号灯塔换了新灯芯", "鼓丫在码头练鼓", "明天有风，适合出海"];

    [GalleryScene("notices")]
    private static void Build()
    {
        var eye = Heroes.Light(new Vector3(0, 6, -22), new Vector3(0, 1.2f, 0), 18);
        // The pop-up for the skill is tied to this point of the hero's model, while gains and
        // losses are tied to the object beside.
        var head = ModelManager.findGuadian(new Cast().Put(2, default, 180).Transform, "TouDing")!.Object;
        var canvas = Panel.OpenOver(eye).Transform;
        new SceneObject("timers").Add<Timer1Runner>();

        var banners = Panel.Put<CommonBox>(canvas, 75, 240, 600, 60);
        // Three boxes serve four pieces of news, so the box has more to show than it has banners.
        for (var i = 0; i < 3; i++) banners.boxlist.Add(Banner(banners.Transform));
        Panel.Put<MessageBox2>(canvas, 0, 0, 750, 1334);
        // Labels rest 300 to the right of it and 450 below.
        var beside = Panel.Put<CanvasGroup>(canvas, 200, 50, 0, 0).Object;
        OwnPackages.OpenGame(() =>
        {
            Offer(0, "获得", () => MessageBox2.ShowUIPop("灯火 +115", beside));
            Offer(1, "失去", () => MessageBox2.ShowUIPop("灯油 -20", beside, 0, false));
            Offer(2, "绝技", () => MessageBox2.ShowSkillUIPop("满海灯火", "", head));
            Offer(3, "消息", () => Array.ForEach(news, banners.showstring));
        });

        void Offer(int place, string name, Action show)
        {
            // Buttons start at 15, 197, 379 and 561; with a width of 174 that leaves gaps of 8,
            // and the last ends at 735, 15 short of 750.
            var button = Panel.PutImage(canvas, Panel.Frame, 15 + place * 182, 1200, 174, 80, ImageKind.Sliced);
            Panel.PutText(button.Transform, name, 0, 0, 174, 80, 32).Alignment = 4;
            button.Object.Add<Button>().Clicked.Add(show);
            // Repeated for the whole canvas after each new button, so that the button and its
            // label are under it when the layers change.
            SceneUtil.ChangeLayers(canvas.Object, Panel.OverScene);
            show();
        }
    }

    /// <summary>
    /// Makes one banner for the box's list: a framed text, centred by its anchors, with a
    /// CanvasGroup.
    /// </summary>
    private static SceneObject Banner(Transform parent)
    {
        var box = Panel.PutImage(parent, Panel.Frame, 0, 0, 600, 60, ImageKind.Sliced).Object;
        (box.Rect!.anchorMin, box.Rect.anchorMax) = (new Vector2(0.5f), new Vector2(0.5f));
        box.Add<CanvasGroup>();
        Panel.PutText(box.Transform, "", 0, 0, 600, 60, 28).Alignment = 4;
        // Handed over inactive, so an empty frame is not seen before there is news.
        box.SetActive(false);
        return box;
    }
}
