using ProtoCmd;
using zub.util;

namespace zub.game;

/// <summary>Hands each message of a command group to the handler of its sub-command.</summary>
public abstract class BaseCmdProcessor : ICmdProcessor
{
    private readonly Dictionary<int, Action<BaseCmd>?> _subFun = [];

    public void addProcessor<T>(int tp, CmdHandler<T>? d) where T : BaseCmd
    {
        if (d == null) LoggerHelper.Error("delegate should not be null", true);
        _subFun[tp] = d == null ? null : cmd => d((T)cmd);
    }

    public virtual bool process(BaseCmd cmd)
    {
        if (!_subFun.TryGetValue((int)cmd.paramVal, out var handler)) return false;
        if (handler == null)
        {
            LoggerHelper.Error("delegate should not be null:" + cmd.paramVal, true);
            return false;
        }
        try
        {
            handler(cmd);
            return true;
        }
        catch (Exception error)
        {
            // The command's text is its type's name; what it carries may be secret.
            LoggerHelper.Error("process2 cmd error:" + error + ",cmd:" + cmd, true);
            return false;
        }
    }
}
