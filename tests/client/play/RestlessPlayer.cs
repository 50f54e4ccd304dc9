/*
 * Makes one random move with each call of Act: a gesture, a key, some text, another window size, a
 * wait or a fault of the connection. GoHome ends the faults and then taps its way back until the
 * main screen can be used. Both find their targets with Reachable, which walks the scenes and
 * keeps the parts that a tap would really hit. All chance comes from one seeded generator, so a
 * draw that is added or left out changes every move after it.
 */
using System.Numerics;
using Engine;
using Server.game;
using Server.web;
using zub.game;

namespace Client.Tests.play;

/// <summary>
/// Somebody who does what nobody plans for, on a line that breaks: taps, drags, types and resizes at random. The same seed
/// does the same again, as far as the servers answer at the same moments.
/// </summary>
internal sealed class RestlessPlayer(Game game, int seed)
{
    private const int Remembered = 200;

    /// <summary>Parts that lead back from wherever the player is, by the ends of their names; the first one there counts.</summary>
    private static readonly string[] waysHome =
    [
        "ConfirmDialog/Panel/Continue", "gains/Veil", "battle_result/Home", "battle_pause/Panel/Leave", "battle/Pause", "GuideSteps/Bubble/Skip", "story/Skip",
        "Panel/Close", "AccountWindow/Panel/Enter", "new_keeper/Panel/Begin", "Back", "zub_login/Foot/Enter",
    ];

    /// <summary>
    /// Among them are empty text, markup, format marks, a zero character, joined emoji, a change of
    /// writing direction and 400 wide letters in a row.
    /// </summary>
    private static readonly string[] texts =
        ["", " ", "ada", "灯", "<color=#ff0000>", "<size=99999>x</size>", "#01#99", "%s%d%%", "{0}", "\0\n", "👩‍👩‍👧", "\u202Eabc", "a\u0301\u0301", new string('W', 400)];

    private readonly Random random = new(seed);
    private readonly Queue<string> steps = new();
    /// <summary>
    /// Counted by name, so a dialog that closes and opens again keeps its counts.
    /// </summary>
    private readonly Dictionary<string, int> taps = [];
    private readonly List<HitRecord> hits = [];
    /// <summary>
    /// Complete from the start, so the first restart may begin at once; a further one has to wait
    /// until this is complete again.
    /// </summary>
    private Task restart = Task.CompletedTask;

    /// <summary>What the player did last.</summary>
    public string Steps => string.Join('\n', steps);

    public void Act()
    {
        // Of 25 numbers, 0 to 13 tap one part, 14 to 21 stand for one move each, and 22 to 24
        // wait.
        switch (random.Next(25))
        {
            case < 14: TapNewest(); break;
            case 14: TapTwo(); break;
            case 15: Drag(); break;
            case 16: Pinch(); break;
            case 17: Type(texts[random.Next(texts.Length)]); break;
            case 18: Press(random.Next(2) == 0 ? Key.Escape : (Key)random.Next(Enum.GetValues<Key>().Length)); break;
            case 19: Resize(random.Next(200, 900), random.Next(200, 900)); break;
            case 20: Minimise(); break;
            case 21: Break(); break;
            // One wait in five lasts 300 frames, which is 15 seconds at a twentieth each; the
            // others stay below 40 frames.
            default: Wait(random.Next(5) == 0 ? 300 : random.Next(40)); break;
        }
        App.IsQuitting = false; // the player may have asked for it
    }

    /// <summary>With a line that works there is a way to the main screen from everywhere.</summary>
    public void GoHome()
    {
        Mend();
        // The condition does the work itself: each round lets a quarter of a second pass, looks
        // again, taps towards home and returns false until the main screen is there.
        game.Until("way to the main screen", () =>
        {
            Runner.Ticks(5, 1 / 20f);
            var all = Reachable();
            if (ServerHandler.OpenGatewaySocket && all.Exists(static part => part.Name == "jaxo_mainui/Foot/Sail")) return true;
            // The order of waysHome decides, not that of the parts found, so a confirmation is
            // answered before a page is closed. An end that matches nothing yields a default
            // tuple, whose name is null.
            var way = waysHome.Select(end => all.Find(part => part.Name.EndsWith(end, StringComparison.Ordinal))).FirstOrDefault(static part => part.Name != null);
            // While the account is asked for, the window is about to close.
            if (way.Name == "AccountWindow/Panel/Enter" && all.Find(static part => part.Name == "AccountWindow/Panel/Account").Part?.Get<InputField>() is { text: not "ada" }) game.Write("AccountWindow", "Panel/Account", "ada");
            if (way.Name == "new_keeper/Panel/Begin") Tap(all.Find(static part => part.Name == "new_keeper/Panel/Dice"));
            // While the rules are not agreed to, the tap goes to their toggle; the next round
            // finds it on and presses Enter.
            if (way.Name == "zub_login/Foot/Enter" && all.Find(static part => part.Name == "zub_login/Foot/Rules/Agreed") is { Part: { } rules } agreed && !rules.Get<Toggle>()!.On) way = agreed;
            if (way.Name != null) Tap(way);
            return false;
        });
        // A part can be reachable without anything being drawn, so the picture is looked at as
        // well.
        game.Until("picture of the main screen", static () => !IsPlain());
    }

    private static bool IsPlain()
    {
        const int fewest = 40;
        var colours = new HashSet<int>();
        var pixels = Runner.Picture().Pixels;
        // Looks at one pixel in a hundred, at four bytes each. Five bits are kept of each of three
        // channels, so near shades count as one: 255, 128 and 8 become 31 + 512 + 1024 = 1567.
        for (var i = 0; i < pixels.Length; i += 400) colours.Add(pixels[i] >> 3 | pixels[i + 1] >> 3 << 5 | pixels[i + 2] >> 3 << 10);
        return colours.Count < fewest;
    }

    private void Tell(string step)
    {
        steps.Enqueue($"{Clock.Frame}: {step}");
        // One step comes in and at most one goes out, so the log holds no more than the last 200.
        if (steps.Count > Remembered) steps.Dequeue();
    }

    private Vector2 Anywhere() => new(random.Next(Screen.Width), random.Next(Screen.Height));

    // What the hand does. Places are pixels from the top left.

    /// <summary>Of some parts, the one that was tapped least: so the player comes around.</summary>
    private void TapNewest()
    {
        var all = Reachable();
        if (all.Count == 0)
        {
            Wait(5);
            return;
        }
        // Three draws, which may repeat a part. With 4, 0 and 2 earlier taps the second is chosen.
        var part = Enumerable.Range(0, 3).Select(_ => all[random.Next(all.Count)]).MinBy(part => taps.GetValueOrDefault(part.Name));
        taps[part.Name] = taps.GetValueOrDefault(part.Name) + 1;
        Tap(part);
        // The second tap goes to the same place, even if the first has closed the part.
        if (random.Next(8) == 0) Tap(part);
    }

    private void Tap((string Name, SceneObject Part, Vector2 At) part)
    {
        Tell("tap " + part.Name);
        // The scripts begin anew with every account, and know another server.
        if (game.Shows("zub_login")) game.UseOwnServer();
        Game.Press(part.At.X, part.At.Y);
    }

    private void TapTwo()
    {
        var all = Reachable();
        if (all.Count == 0) return;
        var (one, other) = (all[random.Next(all.Count)], all[random.Next(all.Count)]);
        Tell($"tap {one.Name} and {other.Name} together");
        // Both fingers come down within one frame and are lifted within the next. The two draws
        // may also have picked the same part.
        foreach (var phase in (TouchPhase[])[TouchPhase.Began, TouchPhase.Ended])
        {
            Touch(1, phase, one.At);
            Touch(2, phase, other.At);
            Game.Frame();
        }
    }

    private void Drag()
    {
        var (from, to) = (Anywhere(), Anywhere());
        Tell($"drag {from} to {to}");
        Game.Drag(from, to);
    }

    private void Pinch()
    {
        const int moves = 8;
        // The fingers land one frame apart, move in eight steps to the same point and leave one
        // after the other. One time in four the first is cancelled instead of lifted.
        var (one, other, to) = (Anywhere(), Anywhere(), Anywhere());
        Tell($"pinch {one} and {other} to {to}");
        Touch(1, TouchPhase.Began, one);
        Game.Frame();
        Touch(2, TouchPhase.Began, other);
        for (var move = 1; move <= moves; move++)
        {
            Game.Frame();
            Touch(1, TouchPhase.Moved, Vector2.Lerp(one, to, (float)move / moves));
            Touch(2, TouchPhase.Moved, Vector2.Lerp(other, to, (float)move / moves));
        }
        Touch(1, random.Next(4) == 0 ? TouchPhase.Cancelled : TouchPhase.Ended, to);
        Game.Frame();
        Touch(2, TouchPhase.Ended, to);
        Game.Frame();
    }

    /// <summary>
    /// Places here count from the top, the feed's from the bottom: at a height of 534, 100 becomes
    /// 434.
    /// </summary>
    private static void Touch(int finger, TouchPhase phase, Vector2 at) => InputFeed.Touch(finger, phase, at.X, Screen.Height - at.Y);

    private void Type(string text)
    {
        Tell("type " + text);
        InputFeed.Typed(text);
        Game.Frame();
    }

    private void Press(Key key)
    {
        Tell("press " + key);
        Injector.Press(key);
        Game.Frame();
    }

    private void Resize(int width, int height)
    {
        Tell($"resize to {width} x {height}");
        game.Resize(width, height);
    }

    private void Minimise()
    {
        Tell("minimise");
        Runner.Minimise(true);
        Runner.Ticks(random.Next(60));
        Runner.Minimise(false);
    }

    private void Wait(int frames)
    {
        Tell($"wait {frames} frames");
        Runner.Ticks(frames, 1 / 20f);
    }

    // What the line does.

    private void Break()
    {
        // Only faults 0, 1, 2 and 5 use this choice; 3 and 4 act on the servers' refusal and on
        // the web whichever was drawn.
        var isLogin = random.Next(4) == 0;
        var listener = isLogin ? game.Servers.Login : game.Servers.Gateway;
        var fault = random.Next(6);
        Tell($"fault {fault} of the {(isLogin ? "login" : "gateway")}");
        switch (fault)
        {
            case 0: listener.Faults.Drop = random.Next(1, 4); break;
            case 1: listener.Faults.Delay = TimeSpan.FromMilliseconds(random.Next(1500)); break;
            case 2: listener.Faults.Refuse = true; break;
            case 3: game.Servers.Refusal = random.Next(1, 30); break;
            case 4: game.Web.Faults.Add("", random.Next(2) == 0 ? WebFaults.Kind.Refuse : WebFaults.Kind.Delay, random.Next(1, 10), TimeSpan.FromSeconds(random.Next(3))); break;
            // While an earlier restart is still running this case does not match, and the turn
            // passes without a new fault.
            case 5 when restart.IsCompleted:
                var away = TimeSpan.FromSeconds(random.Next(6));
                restart = Task.Run(() => listener.Restart(away));
                break;
        }
    }

    private void Mend()
    {
        Tell("the line is mended");
        // A listener that is still away has to come back first, or the way home would be sought
        // without a server.
        restart.Wait();
        foreach (var listener in (GameListener[])[game.Servers.Login, game.Servers.Gateway])
        {
            (listener.Faults.Drop, listener.Faults.Delay, listener.Faults.Refuse) = (0, default, false);
        }
        game.Servers.Refusal = null;
        game.Web.Faults.Clear();
    }

    /// <summary>All parts that take a tap in their middle now.</summary>
    private List<(string Name, SceneObject Part, Vector2 At)> Reachable()
    {
        var all = new List<(string, SceneObject, Vector2)>();
        foreach (var root in Scenes.Open.SelectMany(static scene => scene.Roots).Concat(Scenes.Kept)) Look(root.Transform);
        return all;

        void Look(Transform at)
        {
            // An inactive part hides its children too, so the whole branch is left out.
            if (!at.Object.ActiveSelf) return;
            if (Middle(at.Object) is { } middle) all.Add((NameOf(at), at.Object, middle));
            for (var i = 0; i < at.ChildCount; i++) Look(at.Child(i));
        }
    }

    /// <summary>Null when a tap there would not reach the part.</summary>
    private Vector2? Middle(SceneObject part)
    {
        // The part has to take the tap itself. A label inside a button leads to the button, so
        // only the button is listed.
        if (part.Rect == null || TakerOf(part) != part || part.GetUp<Canvas>()?.Camera is not { } camera) return null;
        var middle = camera.WorldToScreen(part.Rect.PointToWorld(new Vector3(part.Rect.Rect.Center, 0)));
        var at = new Vector2(middle.X, middle.Y);
        // Clamping moves a point that lies off the screen, so a difference means that the middle
        // cannot be tapped.
        if (at != Vector2.Clamp(at, default, new Vector2(Screen.Width - 1, Screen.Height - 1))) return null;
        EventSystem.HitAll(at, hits);
        // Only the topmost hit counts: a veil over a button takes the tap, and the button is left
        // out. The result is turned to count from the top.
        return hits.Count > 0 && TakerOf(hits[0].Object) == part ? at with { Y = Screen.Height - at.Y } : null;
    }

    public static SceneObject? TakerOf(SceneObject? part) => Events.HandlerOf<IPointerDown>(part) ?? Events.HandlerOf<IPointerClick>(part);

    /// <summary>From its dialog on.</summary>
    private static string NameOf(Transform part)
    {
        // Climbs to the part below commonRoot, so "zub_login(Clone)/Foot/Enter" there becomes
        // "zub_login/Foot/Enter", the form that waysHome compares with.
        var name = part.Name.Replace("(Clone)", "");
        return part.Parent is { Name: not "commonRoot" } above ? $"{NameOf(above)}/{name}" : name;
    }
}
