using Engine;

namespace zub;

/// <summary>One command on its way to or from a game server, as developers see it.</summary>
[LuaClass("zub.ServerCmdDataNew")]
public sealed class ServerCmdDataNew
{
    private object? message;

    /// <param name="key">Command group and sub-command, as in "1_12".</param>
    /// <param name="data">The decoded message, or a text that tells why there is none.</param>
    [Lua]
    public ServerCmdDataNew(string key, object data, bool isSend)
    {
        (Key, IsSend) = (key, isSend);
        if (data is string) TypeName = "Error";
        else (TypeName, message) = (data.GetType().Name, data);
    }

    [Lua] public bool IsSend { get; set; }

    [Lua] public string Key { get; set; }

    [Lua] public string TypeName { get; set; }

    /// <summary>One node for each member of the message. A large message has tens of thousands, so they are made when somebody looks.</summary>
    [Lua]
    public List<ICmdData> Data
    {
        get
        {
            if (message != null) (field, message) = (CmdData.OfCommand(message), null);
            return field;
        }
        set => (field, message) = (value, null);
    } = [];

    [Lua] public override string ToString() => string.Concat(Data.Select(node => node + Environment.NewLine));
}
