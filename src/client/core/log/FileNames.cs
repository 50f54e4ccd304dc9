namespace zub.util;

/// <summary>File names made of texts from outside.</summary>
internal static class FileNames
{
    private const string Forbidden = "/\\:*?\"<>|";

    /// <summary>The text with everything replaced that could mean another folder or is no part of a name.</summary>
    public static string Safe(string text) =>
        string.Concat(text.Select(c => char.IsControl(c) || Forbidden.Contains(c) ? '_' : c));
}
