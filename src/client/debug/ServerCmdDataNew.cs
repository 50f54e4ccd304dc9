namespace zub;

/// <summary>One command on its way to or from a game server.</summary>
/// <param name="key">Command group and sub-command, as in "1_12".</param>
/// <param name="data">The decoded message, or a text that tells why there is none.</param>
public sealed class ServerCmdDataNew(string key, object data, bool isSend)
{
    public string Key { get; } = key;

    public object Data { get; } = data;

    public bool IsSend { get; } = isSend;
}
