using System.Text;
using System.Text.RegularExpressions;
using Engine;

namespace util;

/// <summary>Turns the Chinese texts that the game shows into templates for translators: numbers and names become places.</summary>
public static partial class LocalizationHelper
{
    private const string _savePath = "Assets/db/EditorSetting/localization.txt";
    private const int WriteEveryMs = 100;

    private static readonly SortedSet<string> _cacheLines = new(StringComparer.Ordinal);
    private static int _count;

    public static bool IsCollecting { get; set; } = true;

    internal static IReadOnlyCollection<string> Lines => _cacheLines;

    /// <summary>Nothing has to be prepared.</summary>
    public static void Enable()
    {
    }

    /// <summary>Texts need not be known beforehand.</summary>
    public static void OnRegister(UiText text)
    {
    }

    /// <summary>Gives the text back as it is.</summary>
    public static string OnTextChange(string txt)
    {
        if (!IsCollecting || !Chinese().IsMatch(txt)) return txt;
        var places = 0;
        var template = NonChinese().Replace(txt, run => IsSymbol().IsMatch(run.Value) ? EngNum().Replace(run.Value, _ => Place()) : Place());
        lock (_cacheLines)
        {
            if (_cacheLines.Add(template)) Log.Info(template);
        }
        return txt;

        string Place() => $"[-{places++}-]";
    }

    /// <summary>Writes new templates to a file, for ever; it wants a thread of its own.</summary>
    public static void OnWrite()
    {
        while (true)
        {
            Thread.Sleep(WriteEveryMs);
            lock (_cacheLines)
            {
                if (_cacheLines.Count == _count) continue;
                _count = _cacheLines.Count;
                Directory.CreateDirectory(Path.GetDirectoryName(_savePath)!);
                File.WriteAllLines(_savePath, _cacheLines, Encoding.UTF8);
            }
        }
    }

    [GeneratedRegex("[一-龥]+")]
    private static partial Regex Chinese();

    [GeneratedRegex("[^一-龥]+")]
    private static partial Regex NonChinese();

    [GeneratedRegex("[^一-龥a-zA-Z0-9]+")]
    private static partial Regex IsSymbol();

    [GeneratedRegex("[a-zA-Z0-9]+")]
    private static partial Regex EngNum();
}
