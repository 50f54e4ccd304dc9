using System.Globalization;
using Engine;

namespace zub;

/// <summary>What the scripts' clocks show, as texts in the language of the system.</summary>
internal static class GameClocks
{
    /// <summary>Local time zones count as they did then.</summary>
    private static readonly DateTime Epoch = DateTime.UnixEpoch.ToLocalTime();

    public static bool AreReady => LuaManager.Instance?.luaState != null;

    public static string Server => Text(static lua => lua.CallFunction("ServerTimeData.getServerTime"));

    public static string Local => Text(static lua => lua.CallFunction("os.time"));

    /// <summary>The day on which the server was opened.</summary>
    public static string Opening => Text(static lua => lua.CallFunction("DataRepo.Get", lua.GetObject("DataKey.OPEN_SERVER_TIME")));

    /// <summary>Without an answer the clock stands at its beginning; a script that fails shows why.</summary>
    private static string Text(Func<LuaManager, object?> ask)
    {
        try
        {
            return Epoch.AddSeconds(ask(LuaManager.Instance!) is double seconds ? seconds : 0).ToString(CultureInfo.CurrentCulture);
        }
        catch (Exception failure) when (failure is LuaError or ArgumentOutOfRangeException)
        {
            return failure.Message;
        }
    }
}
