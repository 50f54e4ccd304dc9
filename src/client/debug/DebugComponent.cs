using Engine;
using zub.game;

namespace zub;

/// <summary>The developers' tools. They exist only in debug clients.</summary>
[Stored("zub.DebugComponent")]
public sealed class DebugComponent : Component
{
    public static DebugComponent? Instance { get; private set; }

    /// <summary>Every command that went to or came from the game servers, oldest first.</summary>
    public List<ServerCmdDataNew> CmdList { get; } = [];

    public static void New()
    {
        if (Instance != null) return;
        var tools = new SceneObject("[--Debug--]");
        tools.KeepAcrossScenes();
        tools.Add<DebugComponent>();
    }

    public void AddCmd(string key, object data, bool isSend)
    {
        CmdList.Add(new ServerCmdDataNew(key, data, isSend));
        Messenger.Broadcast("servercmdUpdate");
    }

    protected override void WhenCreated()
    {
        Instance = this;
        ServerHandler.Recorder = AddCmd;
    }

    protected override void WhenDestroyed()
    {
        Instance = null;
        ServerHandler.Recorder = null;
    }
}
