using System.Text.RegularExpressions;
using Engine;
using Qelix;
using zub.game;
using zub.ui.view;

namespace zub;

/// <summary>The root of the developers' tools and the list of all commands to and from the servers. It exists only in debug clients.</summary>
[LuaClass("zub.DebugComponent")]
[Stored("zub.DebugComponent")]
public sealed partial class DebugComponent : Component
{
    public const string COMMANDS_CHANGED = "servercmdUpdate";

    [Lua] public static DebugComponent? Instance { get; set; }

    [Lua] public static bool Open { get; set; }

    /// <summary>The scripts' own.</summary>
    [Lua] public static string LoginZoneName { get; set; } = "";

    /// <summary>Every command that went to or came from the game servers, oldest first.</summary>
    [Lua] public List<ServerCmdDataNew> CmdList { get; set; } = [];

    /// <summary>Does nothing in a client for players, and where the tools exist already.</summary>
    [Lua]
    public static void New()
    {
        if (Instance != null || !InitConfig.IsDebug) return;
        var tools = new SceneObject("[--Debug--]");
        tools.KeepAcrossScenes();
        tools.Add<DebugComponent>();
    }

    /// <summary>The times of server and device; nothing while no scripts run.</summary>
    [Lua] public static string? GetTimeShow() => GameClocks.AreReady ? $"time:{GameClocks.Server},{GameClocks.Local}" : null;

    [Lua]
    public void AddCmd(string key, object data, bool isSend)
    {
        CmdList.Add(new ServerCmdDataNew(key, data, isSend));
        Messenger.Tell(COMMANDS_CHANGED);
    }

    /// <summary>The commands whose class name matches a regular expression.</summary>
    [Lua] public ServerCmdDataNew[] FilterCmd(string filter) => [.. CmdList.Where(cmd => Regex.IsMatch(cmd.TypeName, filter))];

    [Lua] public void ClearCmd() => CmdList.Clear();

    protected override void WhenCreated()
    {
        if (!InitConfig.IsDebug)
        {
            Enabled = false;
            return;
        }
        (Instance, Open) = (this, true);
        ServerHandler.Recorder = AddCmd;
        Object.Add<DebugWindow>();
        SceneObject.Find("/Root")?.GetOrAddComponent<WeTestManager>();
    }

    protected override void WhenDestroyed()
    {
        (Instance, Open) = (null, false);
        ServerHandler.Recorder = null;
    }
}
