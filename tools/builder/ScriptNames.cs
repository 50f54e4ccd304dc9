/*
 * Searches Lua scripts with regular expressions for names and calls that cannot work, and tells
 * each with its file and line. Construction makes a plain form of the scripts, without comments
 * and with double quotes, on which the patterns for names rely; the words are counted in the raw
 * scripts. Mistakes compares what it finds with the other scripts, the screens, the config tables,
 * and the events and commands that reflection reads from the client. Untranslated and Warnings
 * search the same plain texts for lesser faults. Nothing changes after construction, so these can
 * be called in any order, but only for files among the given scripts.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using ProtoCmd;
using zub;
using zub.config;

namespace Builder;

/// <summary>
/// What is wrong in scripts that Lua takes: signs of another writing system, and names that lead nowhere. While the game
/// runs, most of it does nothing at all.
/// </summary>
/// <param name="scripts">The texts of all scripts by their files.</param>
/// <param name="assets">What the packages of screens hold, by file names.</param>
internal sealed partial class ScriptNames(IReadOnlyDictionary<string, string> scripts, IReadOnlyCollection<string> assets)
{
    /// <summary>
    /// Paths are compared by these prefixes and cut by their lengths, so the slashes at their ends
    /// must stay. "content/lua/Jaxo/ctrl/bag/BagCtrl.lua" is the dialog "bag/Bag".
    /// </summary>
    private const string Root = "content/lua/", Controllers = Root + "Jaxo/ctrl/", ControllerEnd = "Ctrl.lua";
    private const string Models = Root + "Jaxo/model/", StartOfModels = Models + "Jaxo_Models.lua";

    /// <summary>The client declares each event as a constant.</summary>
    private static readonly HashSet<string> events =
    [
        .. from type in typeof(Messenger).Assembly.GetTypes()
           from field in type.GetFields(BindingFlags.Public | BindingFlags.Static)
           where field.IsLiteral && field.FieldType == typeof(string)
           select (string)field.GetRawConstantValue()!,
    ];

    /// <summary>Each command's group and number.</summary>
    private static readonly Dictionary<string, string> commands = (
        from type in typeof(Message).Assembly.GetTypes()
        where type.IsSubclassOf(typeof(Message)) && type.GetField("TYPE") != null
        select type).ToDictionary(type => type.Name, type => $"{type.GetField("TYPE")!.GetRawConstantValue()}, {type.GetField("SUBTYPE")!.GetRawConstantValue()}");

    /// <summary>What the client calls of a dialog by itself.</summary>
    private static readonly HashSet<string> callbacks = ["OnCreate", "OnFocus", "OnBlur", "OnHide", "OnClose"];

    /// <summary>The folders in which dialogs lie.</summary>
    private readonly HashSet<string> places = [.. scripts.Keys.Where(IsDialog).Select(PlaceOf)];

    /// <summary>
    /// Made for all scripts at once, as IsLeftOut looks into another script than the one it is
    /// asked about.
    /// </summary>
    private readonly Dictionary<string, string> texts = scripts.ToDictionary(script => script.Key, script => Plain(script.Value));

    /// <summary>
    /// Counted over all scripts together, comments included. A name with the count 1 stands nowhere
    /// but at its declaration, by which Warnings knows callbacks that nobody calls; even a comment
    /// that mentions one makes it 2 and silences the warning.
    /// </summary>
    private readonly Dictionary<string, int> words = scripts.Values.SelectMany(text => Word().Matches(text)).CountBy(word => word.Value).ToDictionary();

    /// <summary>A script without comments, in which an author may name anything, and with one form of quotes. Its lines keep their numbers.</summary>
    public static string Plain(string script) => Part().Replace(script, static part => part.Value switch
    {
        ['-', ..] => new string('\n', part.Value.Count(sign => sign == '\n')),
        ['\'', .. var text, '\''] => $"\"{Quote().Replace(text, static sign => sign.Value switch { "\"" => "\\\"", "\\'" => "'", var other => other })}\"",
        var other => other,
    });

    /// <summary>
    /// The list is filled before this returns, and is ordered by check, not by line. It is empty
    /// when nothing is wrong.
    /// </summary>
    public IEnumerable<string> Mistakes(string file)
    {
        var text = texts[file];
        return
        [
            .. IsDialog(file) ? MistakesOfDialog() : [],
            .. Find(Part(), part => part.Groups["sign"] is { Success: true } sign ? $"\"{sign}\" is no sign of Lua" : null),
            .. Find(Module(), call => IsModule(call.Groups[1].Value) ? null : $"there is no script \"{call.Groups[1]}\""),
            .. Find(Event(), call => events.Contains(call.Groups[1].Value) ? null : $"the client has no event \"{call.Groups[1]}\""),
            .. Find(Dialog(), name => IsNoDialog(name.Groups[2].Value, isCalled: name.Groups[1].Success) ? $"there is no dialog \"{name.Groups[2]}\"" : null),
            .. Find(Table(), call => ConfigTables.All.Any(table => table.Name == call.Groups[1].Value) ? null : $"there is no table \"{call.Groups[1]}\""),
            .. Find(Unfilled(), text => $"\"{text.Groups[1]}\" needs values"),
            .. Find(Colon(), call => $"{call.Groups[1]} is called with \".\""),
            .. Find(Command(), call => MistakeInCommand(call.Groups[2].Value, call.Groups[1].Value)),
            .. Find(Asked(), call => IsOnlySent(call.Groups[1].Value) ? $"MayAsk needs the numbers of the answer; {call.Groups[1]} is what is sent" : null),
        ];

        IEnumerable<string> MistakesOfDialog()
        {
            // The cut is possible because IsDialog has checked both ends. For "bag/Bag" the
            // controller below is "BagCtrl": folders count for the dialog's name, but not for its
            // table.
            var dialog = file[Controllers.Length..^ControllerEnd.Length];
            var controller = dialog.Split('/')[^1] + "Ctrl";
            // The name must begin a line, so "local BagCtrl =" does not pass as a global table.
            if (!Regex.IsMatch(text, $@"^{controller}\s*=", RegexOptions.Multiline)) yield return ContentException.At(file, $"the dialog must be the global table {controller}");
            // Where the pattern finds nothing, the two searches below yield nothing either, so
            // this alone tells of a missing or differently written GetPanelName. IndexOf gives -1
            // if the name is absent, and At then names the file without a line.
            if (!Panel().IsMatch(text)) yield return At(text.IndexOf("GetPanelName", StringComparison.Ordinal), "GetPanelName must give the names of the dialog and of its screen");
            foreach (var mistake in Find(Panel(), panel => panel.Groups[1].Value == dialog ? null : $"this is the dialog \"{dialog}\"")) yield return mistake;
            foreach (var mistake in Find(Panel(), panel => assets.Contains(panel.Groups[2] + ".prefab") ? null : $"there is no screen \"{panel.Groups[2]}\"")) yield return mistake;
        }

        // Looks only into this script. The comma after the numbers keeps "12, 3" from being found
        // in "12, 34".
        bool IsOnlySent(string numbers) =>
            text.Contains($"CmdHandler.Send({numbers},", StringComparison.Ordinal) && !text.Contains($"CmdHandler.On({numbers},", StringComparison.Ordinal);

        // The function gets each match and returns null where nothing is wrong; any other text
        // becomes a mistake at the start of the match.
        IEnumerable<string> Find(Regex names, Func<Match, string?> mistake) =>
            from name in names.Matches(text)
            let wrong = mistake(name)
            where wrong != null
            select At(name.Index, wrong);

        string At(int place, string mistake) =>
            place < 0 ? ContentException.At(file, mistake) : ContentException.At(file, text.AsSpan(0, place).Count('\n') + 1, mistake);
    }

    /// <summary>Texts of a script for players, with their lines. Many are translated far from where they stand.</summary>
    public IEnumerable<string> Untranslated(string file, Translations words) =>
        from line in texts[file].Split('\n').Index()
        from Match text in Text().Matches(line.Item)
        let said = text.Groups[1].Value.Replace("\\\"", "\"")
        where Translations.IsChinese(said) && words.NumberOf(said.Replace(@"\n", "\n")) == null
        select $"{file}({line.Index + 1}): warning : no translation of \"{said}\"";

    /// <summary>A model that hears nothing, as nobody starts it; callbacks of a dialog that nobody calls, as they are misspelt, and what goes on when it is closed.</summary>
    public IEnumerable<string> Warnings(string file)
    {
        var text = texts[file];
        // A model that is never started gets this one warning; the checks below are for dialogs
        // only.
        if (IsLeftOut(file)) return [$"{file} : warning : Jaxo_Models.lua does not start this model"];
        if (!IsDialog(file)) return [];
        return
        [
            .. from callback in Callback().Matches(text)
               where words[callback.Groups[1].Value] == 1 && !callbacks.Contains(callback.Groups[1].Value)
               select At(callback, $"nobody calls {callback.Groups[1]}"),
            .. from listening in Listening().Matches(text)
               let end = listening.Groups[1].Value.Replace(":Add(", ":Remove(").Replace(".add(", ".remove(").Replace(".AddListener(", ".RemoveListener(")
               where !text.Contains(end, StringComparison.Ordinal)
               select At(listening, $"{listening.Groups[1]} goes on when the dialog is closed"),
            .. from hearing in Hearing().Matches(text) select At(hearing, $"{hearing.Groups[1]}) hears once more after each opening; it belongs outside of functions"),
        ];

        string At(Match place, string warning) => $"{file}({text.AsSpan(0, place.Groups[1].Index).Count('\n') + 1}): warning : {warning}";
    }

    /// <summary>
    /// Numbers are compared as text, so the form "12, 3" with one space must be the same in the
    /// commands and in the pattern that finds the call.
    /// </summary>
    private static string? MistakeInCommand(string name, string numbers) =>
        !commands.TryGetValue(name, out var known) ? $"there is no command \"{name}\"" : known != numbers ? $"{name} has the numbers {known}" : null;

    /// <summary>
    /// Only a model with an Init needs starting. Its file name must stand as a whole word in
    /// Jaxo_Models.lua outside of comments, so "BagItems" there does not start "Bag". If that
    /// script is missing, every model with an Init counts as left out.
    /// </summary>
    private bool IsLeftOut(string file) =>
        file.StartsWith(Models, StringComparison.Ordinal) && Beginning().IsMatch(texts[file])
        && !Regex.IsMatch(texts.GetValueOrDefault(StartOfModels, ""), $@"\b{Path.GetFileNameWithoutExtension(file)}\b");

    /// <summary>
    /// The module of the texts' numbers is accepted by name, as the builder writes it and it need
    /// not be among the scripts.
    /// </summary>
    private bool IsModule(string name) => name == Translations.Module || scripts.ContainsKey($"{Root}{name}.lua");

    /// <summary>Outside of a call, only what lies in a place of dialogs is meant as one.</summary>
    private bool IsNoDialog(string name, bool isCalled) =>
        !scripts.ContainsKey(Controllers + name + ControllerEnd) && (isCalled || places.Contains(PlaceOf(Controllers + name)));

    /// <summary>
    /// The path must hold a slash, or the range fails; callers pass only paths that begin with
    /// Controllers.
    /// </summary>
    private static string PlaceOf(string file) => file[..file.LastIndexOf('/')];

    private static bool IsDialog(string file) => file.StartsWith(Controllers, StringComparison.Ordinal) && file.EndsWith(ControllerEnd, StringComparison.Ordinal);

    /// <summary>Comments and texts, in which everything may stand, and signs that Lua does not have.</summary>
    [GeneratedRegex("""--\[(=*)\[[\s\S]*?\]\1\]|--[^\n]*|\[(=*)\[[\s\S]*?\]\2\]|"(?:\\[\s\S]|[^"\\\n])*"?|'(?:\\[\s\S]|[^'\\\n])*'?|(?<sign>[^\x00-\x7F\p{L}\p{N}\p{M}])""")]
    private static partial Regex Part();

    /// <summary>Quotes in a text, and whatever is escaped.</summary>
    [GeneratedRegex(@"\\[\s\S]|""")]
    private static partial Regex Quote();

    /// <summary>
    /// Only names with a slash are checked. One that is continued by ".." is known only when the
    /// script runs, and is passed over.
    /// </summary>
    [GeneratedRegex(@"\brequire\s*\(?\s*""([^""]*/[^""]*)""(?!\s*\.\.)")]
    private static partial Regex Module();

    [GeneratedRegex(@"\b(?:Messenger\.\w+|\w+\.Hears)\(""([^""]*)""\s*[,)]")]
    private static partial Regex Event();

    /// <summary>
    /// The first group is set only for a call of Open or Close. Without it this finds any text of
    /// letters, digits, "_" and slashes, which IsNoDialog then sorts by folder.
    /// </summary>
    [GeneratedRegex(@"(\bUIController\.(?:Open|Close)\()?""([\w/]*)""(?!\s*\.\.)")]
    private static partial Regex Dialog();

    [GeneratedRegex(@"\bGetPanelName\(\)\s*return ""([^""]*)"",\s*""([^""]*)""")]
    private static partial Regex Panel();

    [GeneratedRegex(@"\bConfigAsset\.(?:GetById|GetAll)\(""([^""]*)""")]
    private static partial Regex Table();

    /// <summary>
    /// The bracket must close right after the text: T("%d coins") is found, T("%d coins", n) is
    /// not.
    /// </summary>
    [GeneratedRegex(@"\bT\(""([^""]*%[-+ #0]*\d*(?:\.\d+)?[a-zA-Z][^""]*)""\)")]
    private static partial Regex Unfilled();

    [GeneratedRegex(@"\b(UIController|CmdHandler|ConfigAsset|Messenger|LuaUtil|ModelUtil|FightUtil|EffectUtil|MessageBox2?):\w+")]
    private static partial Regex Colon();

    /// <summary>
    /// The first group holds both numbers with the comma, for instance "12, 3", the second the
    /// command's name.
    /// </summary>
    [GeneratedRegex(@"\bCmdHandler\.(?:On|Send)\((\d+, \d+), ""(\w*)""")]
    private static partial Regex Command();

    [GeneratedRegex(@"\bCmdHandler\.MayAsk\((\d+, \d+)\)")]
    private static partial Regex Asked();

    /// <summary>
    /// An Init that is indented or declared in another way is not seen, and its model is then never
    /// warned about.
    /// </summary>
    [GeneratedRegex(@"^function \w+\.Init\(\)", RegexOptions.Multiline)]
    private static partial Regex Beginning();

    [GeneratedRegex(@"^function \w+[.:](On\w+)", RegexOptions.Multiline)]
    private static partial Regex Callback();

    /// <summary>Not that of the dialog's own parts, which end with it.</summary>
    [GeneratedRegex(@"^[ \t]+((?:\w+(?:\.\w+)?:Add|EachFrame\.add|Messenger\.AddListener)\((?:""[^""]*"", )?(?:[\w.]+\)|function))", RegexOptions.Multiline)]
    private static partial Regex Listening();

    /// <summary>
    /// Indentation is taken as the sign of standing inside a function; a call at the start of a
    /// line is not found. The group ends before the bracket, which the warning adds.
    /// </summary>
    [GeneratedRegex(@"^[ \t]+(CmdHandler\.On\(\d+, \d+)", RegexOptions.Multiline)]
    private static partial Regex Hearing();

    [GeneratedRegex(@"""((?:\\.|[^""\\])*)""")]
    private static partial Regex Text();

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();
}
