using System.Text;
using System.Text.RegularExpressions;

namespace Builder;

/// <summary>
/// The game's texts in all its languages. The source has the languages' names in its first line and a text in each further
/// one, separated by tabs; a text's line is its number.
/// </summary>
internal sealed partial class Translations
{
    public const string Source = "content/texts/words.tsv";

    /// <summary>The script with the texts' numbers, which the builder writes.</summary>
    public const string Module = "Jaxo/words";

    private const string LineEnd = "\r\n";

    private readonly string[][] lines;
    private readonly Dictionary<string, int> numbers = [];

    /// <param name="file">Named with the line of each mistake.</param>
    public Translations(string file, string text)
    {
        lines = [.. text.TrimEnd('\n').Split('\n').Select(Sources.Cells)];
        var mistakes = new List<string>();
        for (var number = 1; number < lines.Length; number++)
        {
            var line = lines[number];
            if (!numbers.TryAdd(line[0], number)) Tell($"\"{line[0]}\" has a translation in line {numbers[line[0]] + 1}, too");
            if (line.Length != lines[0].Length) Tell($"\"{line[0]}\" is not in all languages");
            if (Array.Exists(line, words => words.Contains('|'))) Tell($"\"{line[0]}\" or its translation holds a \"|\", which separates the languages");
            if (Array.Exists(line, words => words.Contains('\\'))) Tell($"\"{line[0]}\" or its translation holds a backslash; only \"\\n\" is known, for a line break");
            if (Array.Find(line, words => PlacesIn(words) != PlacesIn(line[0])) is { } other) Tell($"\"{line[0]}\" has other places for values than \"{other}\"");

            void Tell(string mistake) => mistakes.Add(ContentException.At(file, number + 1, mistake.Replace("\n", @"\n")));
        }
        if (mistakes.Count > 0) throw new ContentException(mistakes);
    }

    /// <summary>The languages, each with the name of its tables.</summary>
    public string Languages => string.Join(LineEnd, lines[0].Select((name, i) => $"{name}|{i}"));

    public IEnumerable<string> LanguageNames => lines[0];

    public int LanguageCount => lines[0].Length;

    /// <summary>Each text in all languages, the first of which is its name.</summary>
    public IEnumerable<string[]> Texts => lines.Skip(1);

    /// <summary>The texts as the client reads them.</summary>
    public string Numbered => string.Join(LineEnd, Enumerable.Range(1, lines.Length - 1).Select(number => $"{number}|{string.Join('|', lines[number])}"));

    /// <summary>A script that gives each text's number.</summary>
    public string Script
    {
        get
        {
            var script = new StringBuilder("-- The numbers of the texts that have translations. Made by the content builder.\n\nreturn {\n");
            foreach (var (text, number) in numbers) script.Append($"  [\"{text.Replace("\"", "\\\"").Replace("\n", @"\n")}\"] = {number},\n");
            return script.Append("}\n").ToString();
        }
    }

    public static bool IsChinese(string text) => Chinese().IsMatch(text);

    /// <summary>Where scripts put values, in order, and where the client does, in any order.</summary>
    private static string PlacesIn(string text) =>
        string.Concat(ScriptPlace().Matches(text).Select(place => place.Value)) + string.Concat(ClientPlace().Matches(text).Select(place => place.Value).Order());

    [GeneratedRegex(@"\p{IsCJKUnifiedIdeographs}")]
    private static partial Regex Chinese();

    [GeneratedRegex(@"%[-+ #0]*\d*(?:\.\d+)?[a-zA-Z]")]
    private static partial Regex ScriptPlace();

    [GeneratedRegex(@"\{\d+\}")]
    private static partial Regex ClientPlace();

    /// <summary>Null for a text that stays as it is.</summary>
    public int? NumberOf(string text) => numbers.TryGetValue(text, out var number) ? number : null;
}
