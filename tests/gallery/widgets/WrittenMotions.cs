/*
 * Plays movements described as data in two ways. PutReward builds a small tree of named objects
 * and gives it, with a JSON text, to a SpecialUIZintel, which it returns unstarted; Build starts
 * it and begins it anew whenever it ends. The sign uses a UIZintel instead, with lists of tweens
 * written in code for opening and closing, each started by a button.
 */
using System.Numerics;
using uiext;

namespace Gallery;

/// <summary>Movements that are written as data: a reward that comes again and again, and a sign that opens and closes.</summary>
public static class WrittenMotions
{
    /// <summary>
    /// Keys match the names of the objects in PutReward. Keys should differ within a JSON object,
    /// so a second movement of rays or count has a key of its own with an ending. The rays first
    /// brighten from 0.3 to 0.7, and their second movement runs from 1 to 1.8.
    /// </summary>
    private const string Reward = """
        {
            "rays": { "mode": 4, "startAlph": 0, "endAlph": 0.6, "tweenTime": 0.4, "startTime": 0.3 },
            "raysxxx2": { "mode": 4, "needResetState": 0, "endAlph": 0.2, "tweenTime": 0.8, "startTime": 1 },
            "badge": { "mode": 3, "ease": 27, "startScale": { }, "endScale": { "x": 1, "y": 1, "z": 1 }, "tweenTime": 0.5 },
            "title": { "mode": 2, "ease": 9, "startPos": { "x": -700, "y": -130 }, "endPos": { "y": -130 }, "tweenTime": 0.4, "startTime": 0.5 },
            "count": { "isFun": true, "active": true, "startTime": 1 },
            "countxxx2": { "isFun": true, "active": true, "startTime": 3 }
        }
        """;

    /// <summary>The objects that the text moves, and the movement itself.</summary>
    public static SpecialUIZintel PutReward(Transform canvas, string text = Reward)
    {
        var root = Panel.PutImage(canvas, Panel.Frame, 75, 120, 600, 560, ImageKind.Sliced).Transform;
        // The names given here and below have to stay equal to the keys in the text, or a movement
        // has no object to go with.
        var rays = Panel.PutImage(root, Shapes.Disc, 130, 40, 340, 340);
        (rays.Color, rays.Object.Name) = (Shapes.Gold, "rays");
        // The movements of the rays change their alpha, which is what a CanvasGroup holds for an
        // object.
        rays.Object.Add<CanvasGroup>();
        Panel.PutImage(root, Panel.Arrow, 210, 120, 180, 180).Object.Name = "badge";
        Put("title", "获得徽章", 390, 44);
        Put("count", "× 3", 460, 36);
        // The root is set and its children are named before the text is read, so that names can be
        // looked up from then on.
        var motion = new SpecialUIZintel { uiRoot = root };
        motion.Read(text);
        return motion;

        void Put(string name, string words, float y, int size)
        {
            var shown = Panel.PutText(root, words, 0, y, 600, 60, size);
            (shown.Alignment, shown.Object.Name) = (4, name);
            shown.Object.Rect!.anchorMin = shown.Object.Rect.anchorMax = new Vector2(0.5f);
            // Counted from the middle of the frame: the title with y = 390 lands at -130, the same
            // height as in its startPos and endPos, so it slides in level. A change of one needs a
            // change of the other.
            shown.Object.Rect.anchoredPosition = new Vector2(0, 260 - y);
        }
    }

    [GalleryScene("written-motions")]
    private static void Build()
    {
        var canvas = Panel.Open().Transform;
        var reward = PutReward(canvas);
        // Makes the loop: the states go back to their start before the next round, just as before
        // the first one below.
        reward.onPlayEnd = () =>
        {
            reward.ResetAllStates();
            reward.StartPlay();
        };
        reward.ResetAllStates();
        reward.StartPlay();

        var sign = Panel.PutImage(canvas, Panel.Frame, 225, 760, 300, 160, ImageKind.Sliced);
        Panel.PutText(sign.Transform, "港口开放", 0, 50, 300, 60, 40).Alignment = 4;
        var steps = sign.Object.Add<UIZintel>();
        // Opening grows from 0.2 to 1 while alpha goes from 0 to 1; the list for closing has the
        // same two tweens with their ends swapped and another ease.
        steps.st = [Scale(0.2f, 1, 27), new SingleTween { mode = TweenType.CanvasTween, startAlph = 0, endAlph = 1, tweenTime = 0.3 }];
        steps.end = [Scale(1, 0.2f, 26), new SingleTween { mode = TweenType.CanvasTween, startAlph = 1, endAlph = 0, tweenTime = 0.3 }];
        Button("打开", 150).Add(steps.DoShowAnimation);
        Button("关闭", 400).Add(steps.DoHideAnimation);

        // Returns the click event, so the caller adds its action in the same line. Starting at 150
        // and 400 with a width of 200, the two buttons lie evenly around 375, the middle of the
        // sign.
        UiEvent Button(string words, float x)
        {
            var back = Panel.PutImage(canvas, Panel.Frame, x, 1000, 200, 90, ImageKind.Sliced);
            Panel.PutText(back.Transform, words, 0, 15, 200, 60, 36).Alignment = 4;
            return back.Object.Add<Button>().Clicked;
        }
    }

    /// <summary>
    /// One number fills the three axes, so the object keeps its proportions while it grows or
    /// shrinks.
    /// </summary>
    private static SingleTween Scale(float from, float to, int ease) => new()
    {
        mode = TweenType.ScaleTween, ease = ease, tweenTime = 0.4,
        startScale = new Vector3Object(new Vector3(from)), endScale = new Vector3Object(new Vector3(to)),
    };
}
