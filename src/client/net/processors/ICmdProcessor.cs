using ProtoCmd;

namespace zub.game;

/// <summary>Serves the decoded messages of one command group.</summary>
public interface ICmdProcessor
{
    /// <summary>True when the command was handled.</summary>
    bool process(BaseCmd cmd);
}
