using Engine;

namespace zub.game;

/// <summary>Gives the session its turn in each frame.</summary>
public sealed class CmdRunner : Component
{
    public ServerHandler? serverHandler { get; set; }

    protected override void EachFrame() => serverHandler?.dispatchCmd();
}
