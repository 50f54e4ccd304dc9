using System.Globalization;

namespace Engine;

/// <summary>A text under work: where the caret stands and what is marked. What reads as one character stays whole, as emoji of several parts.</summary>
internal sealed partial class TypedText
{
    /// <summary>Most UTF-16 units that a player writes where nobody names a limit: each of them lays the whole line out anew.</summary>
    private const int Longest = 2000;

    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>The other end of what is marked; at the caret when nothing is.</summary>
    public int Anchor { get; private set; }

    /// <summary>Most UTF-16 units; 0 = the usual limit for what is written, and none for what the program sets.</summary>
    public int Limit { get; set; }

    public string Marked => Text[Math.Min(Caret, Anchor)..Math.Max(Caret, Anchor)];

    /// <summary>Replaces everything and puts the caret at the end.</summary>
    public void Set(string text)
    {
        Text = Cut(text, Limit > 0 ? Limit : int.MaxValue);
        MoveTo(Text.Length, marks: false);
    }

    /// <summary>Replaces what is marked. Control characters and line feeds are left out, and what is too much.</summary>
    public void Write(string added)
    {
        if (added.Length == 0) return;
        EraseMarked();
        added = string.Concat(added.Where(c => !char.IsControl(c)));
        added = Cut(added, (Limit > 0 ? Limit : Longest) - Text.Length);
        Text = Text.Insert(Caret, added);
        MoveTo(Caret + added.Length, marks: false);
    }

    /// <summary>Takes away what is marked, or else the character before or behind the caret.</summary>
    public void Erase(int direction)
    {
        if (Caret == Anchor) Step(direction, marks: true);
        EraseMarked();
    }

    public void Step(int direction, bool marks)
    {
        if (!marks && Caret != Anchor)
        {
            MoveTo(direction < 0 ? Math.Min(Caret, Anchor) : Math.Max(Caret, Anchor), marks: false);
            return;
        }
        var to = Math.Clamp(Caret + direction, 0, Text.Length);
        while (IsInsideCharacter(to)) to += direction;
        MoveTo(to, marks);
    }

    /// <summary>A place inside a character counts as the one behind it.</summary>
    public void MoveTo(int place, bool marks)
    {
        Caret = Math.Clamp(place, 0, Text.Length);
        while (IsInsideCharacter(Caret)) Caret++;
        if (!marks) Anchor = Caret;
    }

    public void EraseMarked()
    {
        var from = Math.Min(Caret, Anchor);
        Text = Text.Remove(from, Marked.Length);
        MoveTo(from, marks: false);
    }

    public void MarkAll() => (Anchor, Caret) = (0, Text.Length);

    private bool IsInsideCharacter(int place)
    {
        var at = 0;
        while (at < place && at < Text.Length) at += StringInfo.GetNextTextElementLength(Text.AsSpan(at));
        return at > place;
    }

    private static string Cut(string text, int length)
    {
        if (text.Length <= length) return text;
        if (length > 0 && char.IsHighSurrogate(text[length - 1])) length--;
        return text[..Math.Max(0, length)];
    }
}
