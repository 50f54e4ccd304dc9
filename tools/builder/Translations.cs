using System.Text;
using System.Text.RegularExpressions;

namespace Builder;

/// <summary>
/// The game's texts in all its languages. The source has the languages' names in its first line and a text in each further
/// one, separated by tabs; a text's line is its number.
/// </summary>
internal sealed partial class Translations
{
    private const string LineEnd = "\r\n";

    private readonly string[][] lines;
    private readonly Dictionary<string, int> numbers;

    public Translations(string source)
    {
        lines = [.. source.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(line => line.Split('\t'))];
        if (Array.Find(lines, line => line.Length != lines[0].Length) is { } odd) throw new ContentException($"\"{odd[0]}\" is not in all languages");
        if (Array.Find(lines, line => line.Any(text => text.Contains('|'))) is { } split) throw new ContentException($"\"{split[0]}\" or its translation holds a \"|\", which separates the languages");
        if (lines.CountBy(line => line[0]).FirstOrDefault(text => text.Value > 1) is { Value: > 1 } twice) throw new ContentException($"\"{twice.Key}\" has two translations");
        numbers = Enumerable.Range(1, lines.Length - 1).ToDictionary(number => lines[number][0]);
    }

    /// <summary>The languages, each with the name of its tables.</summary>
    public string Languages => string.Join(LineEnd, lines[0].Select((name, i) => $"{name}|{i}"));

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
            foreach (var (text, number) in numbers) script.Append($"  [\"{text.Replace("\"", "\\\"")}\"] = {number},\n");
            return script.Append("}\n").ToString();
        }
    }

    /// <summary>Warns of texts that scripts want translated and that have no translation.</summary>
    public void Check(Sources sources, string folder)
    {
        foreach (var file in sources.Files(folder))
        {
            var lines = File.ReadAllLines(sources.PathOf(file));
            for (var i = 0; i < lines.Length; i++)
            {
                foreach (Match call in TranslatedText().Matches(lines[i]))
                {
                    if (NumberOf(call.Groups[1].Value) == null) Console.Error.WriteLine($"{file}({i + 1}): warning : no translation of \"{call.Groups[1].Value}\"");
                }
            }
        }
    }

    /// <summary>Like <see cref="NumberOf"/>, for a text of a screen; it warns of one that stays Chinese in every language.</summary>
    public int? NumberOnScreen(string text)
    {
        var number = NumberOf(text);
        if (number == null && Chinese().IsMatch(text)) Console.Error.WriteLine($"content/screens : warning : no translation of \"{text}\"");
        return number;
    }

    [GeneratedRegex(@"\p{IsCJKUnifiedIdeographs}")]
    private static partial Regex Chinese();

    [GeneratedRegex(@"\b(?:T|Text)\(""([^""]*[^\x00-\x7F][^""]*)""")]
    private static partial Regex TranslatedText();

    /// <summary>Null for a text that stays as it is.</summary>
    public int? NumberOf(string text) => numbers.TryGetValue(text, out var number) ? number : null;
}
