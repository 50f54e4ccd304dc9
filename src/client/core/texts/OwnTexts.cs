using System.Globalization;
using Engine;

namespace zub.util;

/// <summary>
/// The client's own texts in the player's language. They come with the application, since most are needed before
/// anything is downloaded. They are written in Chinese; what has no translation stays as it is.
/// </summary>
public static class OwnTexts
{
    internal const string LanguageSetting = "Language";

    /// <summary>What who knows no Chinese is most likely to read.</summary>
    private const string Common = "English";

    private static (string Language, Dictionary<string, string> Words) known = ("", []);

    /// <summary>At the first start the game speaks the system's language, as far as it can; then the player chooses.</summary>
    public static void FollowSystem()
    {
        if (!Settings.Has(LanguageSetting) && Device.Language is not ("" or "zh")) Settings.Set(LanguageSetting, Common);
    }

    public static string Of(string text)
    {
        var language = Settings.Text(LanguageSetting);
        if (known.Language != language) known = (language, Read(language));
        return known.Words.GetValueOrDefault(text, text);
    }

    /// <summary>A text with values in its places {0}, {1} and so on.</summary>
    public static string Of(string text, params object[] values) => string.Format(CultureInfo.InvariantCulture, Of(text), values);

    /// <summary>Translates all that is written on a template of the application.</summary>
    public static void Translate(SceneObject tree)
    {
        foreach (var text in tree.GetAllDown<UiText>()) text.text = Of(text.text);
    }

    /// <summary>The list has the languages in its first line and a text in each further one, separated by tabs; "\n" is a line break.</summary>
    private static Dictionary<string, string> Read(string language)
    {
        var lines = (BuiltIn.Load<TextAsset>("words")?.Text ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries);
        var column = lines.Length == 0 ? -1 : Array.IndexOf(lines[0].Split('\t'), language);
        if (column <= 0) return [];
        return lines.Skip(1).Select(line => line.Replace(@"\n", "\n").Split('\t')).Where(pieces => pieces.Length > column).ToDictionary(pieces => pieces[0], pieces => pieces[column]);
    }
}
