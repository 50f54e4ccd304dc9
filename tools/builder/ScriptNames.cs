using System.Reflection;
using System.Text.RegularExpressions;
using zub;

namespace Builder;

/// <summary>What scripts name in vain without any error while the game runs: events that the client does not have, and dialogs.</summary>
/// <param name="scripts">The files of all scripts.</param>
internal sealed partial class ScriptNames(IEnumerable<string> scripts)
{
    private const string Controllers = "/Jaxo/ctrl/", ControllerEnd = "Ctrl.lua";

    /// <summary>The client declares each event as a constant.</summary>
    private static readonly HashSet<string> events =
    [
        .. from type in typeof(Messenger).Assembly.GetTypes()
           from field in type.GetFields(BindingFlags.Public | BindingFlags.Static)
           where field.IsLiteral && field.FieldType == typeof(string)
           select (string)field.GetRawConstantValue()!,
    ];

    private readonly HashSet<string> dialogs =
    [
        .. from script in scripts
           let start = script.IndexOf(Controllers, StringComparison.Ordinal)
           where start >= 0 && script.EndsWith(ControllerEnd, StringComparison.Ordinal)
           select script[(start + Controllers.Length)..^ControllerEnd.Length],
    ];

    public IEnumerable<string> Mistakes(string file, string text)
    {
        foreach (var (number, line) in text.Split('\n').Index())
        {
            foreach (Match call in Event().Matches(line))
            {
                if (!events.Contains(call.Groups[1].Value)) yield return ContentException.At(file, number + 1, $"the client has no event \"{call.Groups[1].Value}\"");
            }
            foreach (Match call in Dialog().Matches(line))
            {
                if (!dialogs.Contains(call.Groups[1].Value)) yield return ContentException.At(file, number + 1, $"there is no dialog \"{call.Groups[1].Value}\"");
            }
        }
    }

    [GeneratedRegex(@"\bMessenger\.\w+\(""([^""]*)""\s*[,)]")]
    private static partial Regex Event();

    [GeneratedRegex(@"\bUIController\.(?:Open|Close)\(""([^""]*)""\s*[,)]")]
    private static partial Regex Dialog();
}
