using System.Collections.Immutable;
using System.Numerics;
using Engine;
using Gallery;
using SDL;

namespace Client.Tests.play;

/// <summary>
/// The game as players have it, in its window, played by pointer and keyboard. What can
/// be pressed is named by its dialog and its place in it.
/// </summary>
/// <param name="server">A process that serves the game in place of its own servers.</param>
internal sealed partial class Game(int width = 750, int height = 1334, ServerProcess? server = null) : SampleGame(RunMode.Window, width, height, server?.Address)
{
    private const float FrameSeconds = 1 / 60f;
    private const string Dialogs = "/Root/UIRoot/commonRoot";

    /// <summary>What covers only the strips beside the screen, takes no presses, or leaves a hole for the part to press.</summary>
    private static readonly string[] masks = ["topImg", "BottomImg", "fog(Clone)", "GuideSteps(Clone)"];

    private static readonly string LastPicture = Path.Combine(Path.GetTempPath(), "lantern-player.png");

    private readonly int? loginPort = server?.LoginPort;

    private ImmutableList<string> errors = [];

    /// <summary>What error lines may say because the test makes it happen; they are not kept.</summary>
    public string[] ExpectedErrors { get; init; } = [];

    /// <summary>Error lines of the client's log.</summary>
    public ImmutableList<string> Errors => errors;

    /// <summary>Dialogs that may come at any moment, each with the place that closes it; the player does so on every way.</summary>
    public (string Dialog, string Place)[] Interruptions { get; init; } = [];

    public bool Shows(string dialog) => Dialog(dialog) is { ActiveInTree: true };

    /// <summary>Where a dialog that is there lies in the drawing order.</summary>
    public int OrderOf(string dialog) => OrderOf(Dialog(dialog)!);

    public bool IsShown(string dialog, string place) => Part(dialog, place) is { ActiveInTree: true };

    /// <summary>The button, as soon as it lies under a finger on its middle.</summary>
    public uiext.ClickListener? ButtonUnderFinger(string dialog, string place) =>
        Part(dialog, place) is { ActiveInTree: true } part && RestlessPlayer.TakerOf(TopAt(PlaceOf(part))) == part ? part.Get<uiext.ClickListener>() : null;

    /// <summary>Empty while there is no such part.</summary>
    public string Text(string dialog, string place) => Part(dialog, place)?.GetDown<UiText>(true)?.text ?? "";

    /// <summary>How many parts lie in this one.</summary>
    public int Count(string dialog, string place) => Part(dialog, place)?.Transform.ChildCount ?? 0;

    public void Until(string what, Func<bool> happened) => Patience.Until(happened, Frame, () =>
    {
        Photo.Save(Runner.Picture(), LastPicture);
        return $"No {what} in time; {LastPicture} shows the screen. {string.Join('\n', Errors)}";
    });

    /// <summary>For the game and for its servers, so a slow machine draws as many frames as a fast one.</summary>
    public void Pass(double seconds)
    {
        var end = Environment.TickCount64 + seconds * 1000;
        for (var passed = 0.0; passed < seconds || Environment.TickCount64 < end; passed += FrameSeconds) Frame();
    }

    /// <summary>As players pull at the edge of the window.</summary>
    public unsafe void Resize(int width, int height)
    {
        SDL3.SDL_SetWindowSize(SDL3.SDL_GetWindows()![0], width, height);
        Until("new size", () => (Screen.Width, Screen.Height) == (width, height));
        Frame();
    }

    public static void Frame() => Runner.Tick(FrameSeconds);

    /// <summary>Waits until the part can be seen, and presses it as a player does: once more when nothing has heard of it.</summary>
    public void Press(string dialog, string place)
    {
        Vector2 before = default;
        do
        {
            Until($"part {dialog}/{place} to press", () =>
            {
                if (Part(dialog, place) is { ActiveInTree: true } part && HasArrived(part, ref before) && IsOnTop(Dialog(dialog)!) && WasSeen(before)) return true;
                foreach (var (box, answer) in Interruptions)
                {
                    if (box != dialog && Shows(box)) PressAtOnce(box, answer);
                }
                return false;
            });
        }
        while (!Press(before.X, before.Y));
    }

    /// <summary>Presses it wherever it is now, if at all.</summary>
    public void PressAtOnce(string dialog, string place)
    {
        if (Part(dialog, place) is not { ActiveInTree: true } part) return;
        var at = PlaceOf(part);
        Press(at.X, at.Y);
    }

    /// <summary>Pixels from the top left. False when the press was meant for what lay there before.</summary>
    public static bool Press(float x, float y)
    {
        Injector.SetCursor((int)x, (int)y);
        Frame();
        Injector.Mouse(2, 0, 0, 0);
        Frame();
        var isHeard = EventSystem.Current?.IsRefusing != true;
        Frame();
        Injector.Mouse(4, 0, 0, 0);
        Frame();
        return isHeard;
    }

    /// <summary>Pixels from the top left, as a hand moves from one place to another.</summary>
    public static void Drag(Vector2 from, Vector2 to)
    {
        const int steps = 10;
        Injector.SetCursor((int)from.X, (int)from.Y);
        Frame();
        Injector.Mouse(2, 0, 0, 0);
        for (var step = 1; step <= steps; step++)
        {
            Frame();
            var at = Vector2.Lerp(from, to, (float)step / steps);
            Injector.SetCursor((int)at.X, (int)at.Y);
        }
        Frame();
        Injector.Mouse(4, 0, 0, 0);
        Frame();
    }

    public void Write(string dialog, string field, string text)
    {
        Press(dialog, field);
        for (var length = Part(dialog, field)!.Get<InputField>()!.text.Length; length > 0; length--)
        {
            Injector.Press(Key.Backspace);
            Frame();
        }
        InputFeed.Typed(text);
        Frame();
    }

    private static SceneObject? Dialog(string name)
    {
        if (SceneObject.Find(Dialogs) is not { } all) return null;
        for (var i = all.Transform.ChildCount - 1; i >= 0; i--)
        {
            if (all.Transform.Child(i).Object is var dialog && dialog.Name.Replace("(Clone)", "") == name) return dialog;
        }
        return null;
    }

    /// <summary>Dialogs come with a movement: their parts can be pressed where they were in the last frame too.</summary>
    private static bool HasArrived(SceneObject part, ref Vector2 before)
    {
        var now = PlaceOf(part);
        var rests = now == before;
        before = now;
        return rests;
    }

    /// <summary>Players press nothing that they cannot see.</summary>
    private static bool IsOnTop(SceneObject dialog)
    {
        var all = dialog.Transform.Parent!;
        for (var i = 0; i < all.ChildCount; i++)
        {
            if (all.Child(i).Object is { ActiveSelf: true } other && !masks.Contains(other.Name) && OrderOf(other) > OrderOf(dialog)) return false;
        }
        return true;
    }

    /// <summary>Players press nothing before they have seen it.</summary>
    private static bool WasSeen(Vector2 place)
    {
        var part = TopAt(place);
        return EventSystem.Current!.AimAt(place with { Y = Screen.Height - place.Y }, part).IsAt(RestlessPlayer.TakerOf(part) ?? part);
    }

    private static SceneObject? TopAt(Vector2 place)
    {
        var hits = new List<HitRecord>();
        EventSystem.HitAll(place with { Y = Screen.Height - place.Y }, hits);
        return hits.FirstOrDefault().Object;
    }

    private static int OrderOf(SceneObject panel) => panel.Get<Canvas>() is { OverrideSorting: true } canvas ? canvas.SortingOrder : 0;

    /// <summary>Its middle, in pixels from the top left.</summary>
    private static Vector2 PlaceOf(SceneObject part)
    {
        var middle = part.GetUp<Canvas>()!.Camera!.WorldToScreen(part.Rect!.PointToWorld(new Vector3(part.Rect.Rect.Center, 0)));
        return new Vector2(middle.X, Screen.Height - middle.Y);
    }

    /// <param name="place">Names of objects below each other; "*" is the first one there, "*1" the next.</param>
    private static SceneObject? Part(string dialog, string place)
    {
        var part = Dialog(dialog)?.Transform;
        foreach (var name in place.Split('/'))
        {
            if (part == null) return null;
            var index = name[0] != '*' ? -1 : name.Length == 1 ? 0 : int.Parse(name[1..]);
            part = index < 0 ? part.Find(name) : index < part.ChildCount ? part.Child(index) : null;
        }
        return part?.Object;
    }

    protected override void Note(string text, string stack, LogKind kind)
    {
        if (kind is LogKind.Log or LogKind.Warning || ExpectedErrors.Any(text.Contains)) return;
        ImmutableInterlocked.Update(ref errors, lines => lines.Add(text));
    }
}
