using System.Globalization;
using Engine;
using SQLiteWrapper;
using zub.config;
using zub.res;
using zub.util;

namespace zub;

/// <summary>
/// Texts and pictures in the player's language. Components act only while one of these lies in the scene; until a
/// language is chosen every text id stands for itself.
/// </summary>
[LuaClass("zub.Localization"), Stored("zub.Localization")]
public sealed class Localization : Component
{
    public const string OnLocalizationChangeEventStr = "OnLocalizationChangeEvent";

    private static readonly Dictionary<int, string> _moxMap = [];
    private static readonly Dictionary<string, string> _cfgMap = [];

    private static Localization? _instance;

    /// <summary>For each language the name of its table, which its picture packages carry too.</summary>
    private static string[] _languageExtension = [];

    private static bool _inited;

    public enum FileType
    {
        Image,
    }

    public static bool Enable => _instance.Alive() && _instance.Enabled;

    /// <summary>The names of the languages.</summary>
    [Lua] public static string[] LanguageEnum { get; private set; } = [];

    [Lua] public static int SelectedIndex { get; private set; }

    /// <summary>Whether the translations are loaded.</summary>
    public static bool ConfigLoaded { get; private set; }

    public static LocalizeManager Manager { get; } = new();

    /// <summary>Changes the language of everything that can be seen.</summary>
    [Lua]
    public static void SetLanguage(string lang)
    {
        _inited = false;
        Settings.Set(OwnTexts.LanguageSetting, lang);
        InitLang();
        LoadTranslationConfig();
        Manager.UpdateLocalization();
        Messenger.Tell(OnLocalizationChangeEventStr);
    }

    /// <summary>Loads the languages and the numbered texts of the chosen one.</summary>
    public static void InitLang()
    {
        if (_inited) return;
        LoadLanguageEnum();
        var chosen = Settings.Text(OwnTexts.LanguageSetting, LanguageEnum.FirstOrDefault(""));
        SelectedIndex = Math.Max(Array.IndexOf(LanguageEnum, chosen), 0);
        _moxMap.Clear();
        foreach (var line in Lines("mox_chinese"))
        {
            var pieces = line.Split('|');
            if (int.TryParse(pieces[0], CultureInfo.InvariantCulture, out var number)) _moxMap[number] = pieces.ElementAtOrDefault(SelectedIndex + 1) ?? "";
            else Log.Error(pieces[0] + "格式有错误");
        }
        _inited = true;
    }

    public static void LoadLanguageEnum()
    {
        if (_inited) return;
        var languages = Lines("languages").Select(line => line.Split('|')).ToArray();
        if (languages.Length == 0) return;
        LanguageEnum = Array.ConvertAll(languages, pieces => pieces[0]);
        // The numbered texts stand in this order, so a language without a table keeps its place.
        _languageExtension = Array.ConvertAll(languages, pieces => pieces.ElementAtOrDefault(1) ?? "");
    }

    /// <summary>Loads the translations of the chosen language in place of the old ones.</summary>
    public static void LoadTranslationConfig()
    {
        ConfigLoaded = false;
        _cfgMap.Clear();
        if (Extension.Length == 0) return;
        var path = AssetLoader2.Instance?.getRealPath(ResUtil.GetBundleName("language.db")) ?? "";
        if (!File.Exists(path))
        {
            Log.Info("不存在db.--" + path);
            return;
        }
        var database = new SQLiteBase(path, true);
        try
        {
            using var rows = database.ExecuteQuery($"select key,val from \"{Extension.Replace("\"", "\"\"")}\"");
            while (rows.Step()) _cfgMap[SqlUtil.SafeGetStr(rows.Value(0))] = SqlUtil.SafeGetStr(rows.Value(1));
            ConfigLoaded = true;
        }
        catch (SqliteException)
        {
            // The query has logged why; texts stay as they are.
        }
        finally
        {
            database.CloseDatabase();
        }
    }

    /// <summary>A numbered text, null when there is none of that number.</summary>
    [Lua]
    public static string? GetByKey(int key) => _moxMap.GetValueOrDefault(key);

    /// <summary>The translation of a text id, or the id itself.</summary>
    [Lua]
    public static string GetLanguageCfg(string key) => _cfgMap.GetValueOrDefault(key, key);

    /// <summary>The package that holds a picture in the chosen language.</summary>
    public static string FormatBundleName(string bundleName, FileType fileType) =>
        fileType == FileType.Image && Extension.Length > 0
            ? bundleName.Replace("uinew", ("uinew_" + Extension).ToLowerInvariant().Trim('_'))
            : bundleName;

    /// <summary>An asset from the package of the chosen language, otherwise from the common one.</summary>
    public static T? LoadAssetFromMain<T>(string assetName, FileType type) where T : EngineObject
    {
        var common = ResUtil.GetBundleName(assetName);
        var own = FormatBundleName(common, type);
        var name = Path.GetFileNameWithoutExtension(assetName);
        return AssetBundleHelper.LoadUI<T>(own, name) ?? (own == common ? null : AssetBundleHelper.LoadUI<T>(common, name));
    }

    protected override void WhenCreated() => _instance = this;

    private static string Extension => _languageExtension.ElementAtOrDefault(SelectedIndex) ?? "";

    private static string[] Lines(string name) =>
        AssetBundleHelper.LoadUI<TextAsset>(ResUtil.GetBundleName(name + ".txt"), name)?.Text.Split("\r\n", StringSplitOptions.RemoveEmptyEntries) ?? [];
}
