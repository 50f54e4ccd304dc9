/*
 * Draws the console's entries as a filtered list, with the title and stack of the chosen one
 * below. Each pass draws the header first, so its toggles already count for the rows, and then
 * refills the list of indices whose kind is switched on. Rows and selection both point into the
 * full log, so a changed filter does not move the selection.
 */
using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using Engine;
using Teskor;

namespace Qelix;

/// <summary>The errors of this run, with the lines of the chosen one.</summary>
public sealed partial class DebugWindowLog : DebugWindowBase
{
    private const float RowHeight = 30;

    private static readonly Color errorColor = new(1, 0.62f, 0.62f);
    private static readonly Color fatalColor = new(1, 0.42f, 0.36f);
    private static readonly Color warningColor = new(1, 0.9f, 0.2f);

    /// <summary>Coloured texts read better on dark rows.</summary>
    private static readonly Color rowShade = new(0.6f, 0.6f, 0.6f);

    private readonly List<int> shown = [];

    private bool _logShow;
    private bool _warningShow;
    private bool _errorShow = true;
    private bool _fatalShow = true;
    private bool _locked = true;
    private Vector2 _scrollPos1;
    private Vector2 _scrollPos2;
    /// <summary>
    /// It starts at 0, so the first entry shows its details before any click. Where the log has no
    /// entry at this index, the details stay empty.
    /// </summary>
    private int _selectedIndex;

    protected override bool IsMovable => true;

    public override void OnDrawWindow(int id)
    {
        var logs = ConsoleLogs.Instance;
        DrawHeader(logs);
        var entries = logs.Logs;
        shown.Clear();
        for (var i = 0; i < entries.Count; i++)
        {
            if (IsShown(entries[i].logType)) shown.Add(i);
        }
        // While locked, this overrides scrolling by hand at each draw. It counts all entries, not
        // just the shown ones, so the position lies at or beyond the end of the rows.
        if (_locked) _scrollPos1 = new Vector2(0, (RowHeight + Gui.Gap) * entries.Count);
        DebugStyles.Rows(ref _scrollPos1, new GuiBox { Height = 0.6f * _windowRect.Height }, shown.Count, RowHeight, row => DrawEntry(entries[shown[row]], shown[row]));
        DrawDetails(_selectedIndex < entries.Count ? entries[_selectedIndex] : null);
    }

    /// <summary>A stack line whose source is a link, and the source itself; no file when the line names none.</summary>
    internal static (string Text, string File, int Line) StacktraceWithHyperlinks(string line)
    {
        const string mark = ") (at ";
        var at = line.IndexOf(mark, StringComparison.Ordinal);
        if (at > 0)
        {
            var source = line[(at + mark.Length)..];
            // The last colon parts path and number, so a drive's colon stays in the path:
            // "C:/a/B.cs:12)" gives "C:/a/B.cs" and "12".
            var (colon, end) = (source.LastIndexOf(':'), source.LastIndexOf(')'));
            // A source in angle brackets, or without a path and a colon before its last bracket,
            // gives an empty text and not the line itself.
            if (source.StartsWith('<') || colon <= 0 || end <= colon) return ("", "", 0);
            return Linked(line[..(at + mark.Length)], source[..colon], source[(colon + 1)..end]);
        }
        // The second form: "at Run() in C:/a/B.cs:12" becomes "Run()(at C:/a/B.cs:12)", with the
        // source as the link. A line of neither form comes back unchanged.
        if (_atFile().Match(line) is not { Success: true } match) return (line, "", 0);
        return Linked(match.Groups[1].Value + "(at ", match.Groups[2].Value, match.Groups[3].Value);

        static (string, string, int) Linked(string before, string file, string number) =>
            ($"{before}<a href=\"{file}\" line=\"{number}\">{file}:{number}</a>)", file, int.TryParse(number, CultureInfo.InvariantCulture, out var known) ? known : 0);
    }

    private void DrawHeader(ConsoleLogs logs)
    {
        using var row = Gui.Row();
        if (Gui.Button("Clear", new GuiBox { Width = 60 })) logs.Clear();
        _locked = Gui.Toggle(_locked, "Lock", new GuiBox { Tight = true }, DebugStyles.Button);
        Gui.Flexible();
        _logShow = Counter(_logShow, logs.logCount, Color.White);
        _warningShow = Counter(_warningShow, logs.warnCount, warningColor);
        _errorShow = Counter(_errorShow, logs.errorCount, errorColor);
        _fatalShow = Counter(_fatalShow, logs.fatalCount, fatalColor);

        static bool Counter(bool on, int count, Color color)
        {
            Gui.TextColor = color;
            on = Gui.Toggle(on, count.ToString(CultureInfo.InvariantCulture), new GuiBox { MinWidth = 40, Tight = true }, DebugStyles.Button);
            Gui.TextColor = Color.White;
            return on;
        }
    }

    /// <summary>
    /// A kind without a toggle of its own stays visible, since no button could bring it back.
    /// </summary>
    private bool IsShown(LogKind kind) => kind switch
    {
        LogKind.Log => _logShow,
        LogKind.Warning => _warningShow,
        LogKind.Error => _errorShow,
        LogKind.Exception => _fatalShow,
        _ => true,
    };

    private void DrawEntry(in ConsoleLogs.LogInfo entry, int index)
    {
        Gui.TextColor = entry.logType switch { LogKind.Error => errorColor, LogKind.Warning => warningColor, LogKind.Exception => fatalColor, _ => Color.White };
        Gui.BackColor = rowShade;
        // A row is one line high, so the title is cut at its first line break; the details show it
        // whole.
        var title = entry.title.AsSpan();
        var end = title.IndexOf('\n');
        var text = $"[{entry.Hour:00}:{entry.Minute:00}:{entry.Second:00}]{LuaUtil.AsTyped((end < 0 ? title : title[..end]).ToString())}";
        // A press on the chosen row turns its toggle off, which changes nothing here: a choice
        // ends only when another row is pressed.
        if (Gui.Toggle(index == _selectedIndex, text, new GuiBox { Height = RowHeight }, DebugStyles.LeftButton)) _selectedIndex = index;
        (Gui.TextColor, Gui.BackColor) = (Color.White, Color.White);
    }

    private void DrawDetails(in ConsoleLogs.LogInfo? entry)
    {
        using var details = Gui.Scroll(ref _scrollPos2, style: GuiStyle.Of("box"));
        // The box is already open by now, so it shows empty, and the using closes it on this
        // return too.
        if (entry is not { } shown) return;
        foreach (var text in (string[])[shown.title, shown.stack])
        {
            foreach (var line in text.Split('\n'))
            {
                if (line.Length > 0) Gui.Button($"<color=#ffffff>{StacktraceWithHyperlinks(LuaUtil.AsTyped(line)).Text}</color>", style: DebugStyles.Lines);
            }
        }
    }

    [GeneratedRegex(@"at (.*) in (.*)\:(\d+)")]
    private static partial Regex _atFile();
}
