using System.Numerics;

namespace Engine;

/// <summary>Lets the player write a line of text. While it has the keyboard, the selected object stays selected.</summary>
public partial class InputField : Pressable, IDrag
{
    private static InputField? writing;

    private readonly TypedText typed = new();
    private FieldMarks? marks;
    private int pressedFrame;

    /// <summary>Where the display stands, once that is known, and how far it moved aside for the caret.</summary>
    private Vector2? home;
    private float aside;

    /// <summary>Shows what was written.</summary>
    [Stored] public UiText? Display { get; set; }

    /// <summary>Shown while nothing is written.</summary>
    [Stored] public UiText? Hint { get; set; }

    /// <summary>Most characters; 0 = as many as a field takes.</summary>
    [Stored] public int Limit { get => typed.Limit; set => typed.Limit = value; }

    [Stored]
    public string text
    {
        get => typed.Text;
        set
        {
            var before = text;
            // The caret stays where it is when a listener writes back what it heard.
            if (value != before) typed.Set(value ?? "");
            ShowText(before);
        }
    }

    /// <summary>Raised by every change of the text.</summary>
    [Stored] public UiEvent<string> Changed { get; private set; } = new();

    /// <summary>Raised when the player is done: by Enter, Escape or a press elsewhere.</summary>
    [Stored] public UiEvent<string> Ended { get; private set; } = new();

    /// <summary>Raised by Enter, after <see cref="Ended"/>.</summary>
    [Stored] public UiEvent<string> Entered { get; private set; } = new();

    /// <summary>Whether the player writes into one.</summary>
    public static bool HasKeyboard => writing != null;

    /// <summary>Whether it has the keyboard.</summary>
    public bool IsWriting => writing == this;

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (e.Button != 0 || !CanPress()) return;
        pressedFrame = Clock.Frame;
        Begin();
        MoveCaret(e, marks: false);
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (e.Button == 0) MoveCaret(e, marks: true);
    }

    /// <summary>Takes the keyboard.</summary>
    public void Begin()
    {
        if (IsWriting || !Display.Alive()) return;
        writing?.Finish();
        writing = this;
        if (!marks.Alive()) marks = FieldMarks.Over(Display);
        marks.Object.SetActive(true);
        ShowText(text);
    }

    /// <summary>What the player writes next replaces everything.</summary>
    public void MarkAll()
    {
        typed.MarkAll();
        ShowText(text);
    }

    /// <summary>Gives the keyboard back.</summary>
    public void Finish()
    {
        if (!IsWriting) return;
        writing = null;
        if (marks.Alive()) marks.Object.SetActive(false);
        Ended.Invoke(text);
    }

    protected override void WhenStarted()
    {
        if (Display.Alive()) KeepInside((RectTransform)Display.Transform);
        ShowText(text);
    }

    protected override void WhenDisabled()
    {
        Finish();
        base.WhenDisabled();
    }

    private void MoveCaret(PointerEvent e, bool marks)
    {
        if (!IsWriting || !UiSpace.ScreenToLocal((RectTransform)Display!.Transform, e.Position, e.PressCamera, out var place)) return;
        typed.MoveTo(this.marks!.IndexAt(place), marks);
        ShowText(text);
    }

    private void ShowText(string before)
    {
        if (Hint.Alive()) Hint.Enabled = text.Length == 0;
        if (Display.Alive())
        {
            Display.RichText = false;
            Display.text = text;
            if (IsWriting) ShowCaret(Display);
            else if (text != before) MoveAside(Display, 0);
        }
        if (text != before) Changed.Invoke(text);
    }

    /// <summary>Whatever moves, nothing of the text shows outside of the room that the display has now.</summary>
    private void KeepInside(RectTransform display)
    {
        home = display.anchoredPosition;
        var mask = Object.Get<ClipMask>() ?? Object.Add<ClipMask>();
        var room = UiSpace.BoundsIn(Transform, display);
        mask.Part = new Rect(room.Min.X, OwnRect.Rect.Y, room.Size.X, OwnRect.Rect.Height);
    }

    /// <summary>A line longer than its room moves aside as far as the caret needs.</summary>
    private void ShowCaret(UiText display)
    {
        marks!.Show(typed.Caret, typed.Anchor);
        var line = (RectTransform)display.Transform;
        var caret = marks.PlaceOf(typed.Caret).X;
        MoveAside(display, Math.Clamp(aside, line.Rect.X - caret, line.Rect.Max.X - caret));
    }

    private void MoveAside(UiText display, float way)
    {
        if (home is not { } place || way == aside) return;
        aside = way;
        ((RectTransform)display.Transform).anchoredPosition = place + new Vector2(way, 0);
    }
}
