using Engine;
using zub.ui.view;
using zub.util;

namespace zub;

/// <summary>
/// The fields that one kind of table may have. A misspelt field reads as 0 and fails nowhere, so the clients of authors
/// name each once, with the line of the script.
/// </summary>
/// <param name="table">What the table describes.</param>
internal sealed class TableKeys(string table, params string[] known)
{
    private readonly HashSet<string> expected = [.. known];

    public void Check(LuaTable fields)
    {
        if (!InitConfig.IsForAuthors) return;
        foreach (var (key, value) in fields.Pairs())
        {
            (value as LuaHandle)?.Dispose();
            if (key is string name && expected.Add(name)) LoggerHelper.Error($"the table of a {table} has an unknown field: {name}\n{LuaState.Calls}", false);
        }
    }
}
