namespace zub;

/// <summary>Texts and pictures in the player's language.</summary>
public static class Localization
{
    /// <summary>The package that holds a picture in the player's language; only pictures (type 0) differ.</summary>
    public static string FormatBundleName(string name, int fileType) => name;
}
