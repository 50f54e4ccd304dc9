using System.Globalization;

namespace zub.res;

/// <summary>What is known of one resource file: its content's checksum and size, its kind, and where the copy in use lies.</summary>
public sealed class VerData
{
    private const int IdLength = 32;

    /// <summary>The empty answer of queues that hand out entries.</summary>
    public static readonly VerData empty = new();

    private string? filename;

    public enum ResType
    {
        /// <summary>A data file; packed everywhere but in the persistent folder.</summary>
        DATA = 1,

        /// <summary>A script; packed on the content base.</summary>
        LUA,
        UI,

        /// <summary>A model that is fetched at start.</summary>
        MODEL_INIT,

        /// <summary>A model that is fetched when it is needed.</summary>
        MODEL_DOWN,

        /// <summary>A packed database whose tables replace those of the configuration database.</summary>
        DATA_UPDATE,

        /// <summary>An interface package that is fetched when it is needed.</summary>
        UI_DOWN,
    }

    public enum ResPos
    {
        /// <summary>In the packaged folder.</summary>
        ORIG = 1,

        /// <summary>In the persistent folder.</summary>
        LOCAL,

        /// <summary>Still on the resource, data or database content base.</summary>
        REMOTE_RES,
        REMOTE_DATA,
        REMOTE_DB,

        /// <summary>In the persistent folder under its plain name, for developers.</summary>
        TEST,
    }

    /// <summary>Download priority. It is not kept in the version table.</summary>
    public int priority { get; set; }

    /// <summary>The MD5 of the file's relative path.</summary>
    public string id { get; set; } = "";

    /// <summary>The MD5 of the file as published; empty when the list gives none.</summary>
    public string ck { get; set; } = "";

    public ResType tp { get; set; }

    public int len { get; set; }

    public ResPos pos { get; set; }

    /// <summary>How often writing the download failed because another process held the file.</summary>
    public int sub { get; set; }

    /// <summary>Fetched only when it is needed, never at start.</summary>
    public bool IsFetchedLater => tp is ResType.MODEL_DOWN or ResType.UI_DOWN;

    /// <summary>Published as a zlib stream and stored unpacked.</summary>
    public bool IsPacked => ArePacked(tp);

    /// <summary>The game cannot run with an old one, so an update without it has failed.</summary>
    public bool IsCritical => tp is ResType.LUA or ResType.DATA_UPDATE;

    /// <summary>Tells this version of the file from others, as far as the list does.</summary>
    internal string Mark => ck.Length > 0 ? ck : id;

    public VerData clone() => (VerData)MemberwiseClone();

    /// <summary>The name under which every folder and content base keeps the file, made anew where asked for.</summary>
    public string GetFileName(bool force = false) => filename = force || filename == null ? StoredName(id) : filename;

    /// <summary>
    /// Reads one record of a version list. False for another count of fields, and for an id that is none, since it
    /// becomes part of a path.
    /// </summary>
    public bool FromStr(string text)
    {
        var fields = text.Split(',');
        if (fields.Length is not (4 or 5) || !IsId(fields[0])) return false;
        id = fields[0];
        filename = null;
        ck = fields[1];
        len = Number(fields[2]);
        tp = (ResType)Number(fields[3]);
        priority = fields.Length == 5 ? Number(fields[4]) : 0;
        return true;
    }

    public static string StoredName(string id) => id[..1] + "/" + id;

    internal static bool ArePacked(ResType kind) => kind is ResType.DATA or ResType.LUA or ResType.DATA_UPDATE;

    internal static bool IsId(string text) => text.Length == IdLength && !text.AsSpan().ContainsAnyExcept("0123456789abcdef");

    private static int Number(string text) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
