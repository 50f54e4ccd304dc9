using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;

namespace Qelix;

/// <summary>
/// Log lines in which a server tells of its own messages, taken apart. Their names come from the servers' code; a client
/// that runs without it keeps none of these lines.
/// </summary>
public sealed partial class ServerMessageLogs
{
    private const string ServerCode = "Orvy.";

    private static ServerMessageLogs? instance;

    private readonly Dictionary<ushort, string> _opCode2Name = [];
    private readonly Dictionary<ushort, Type?> _opcode2Type = [];

    private ServerMessageLogs(IEnumerable<Type> codes)
    {
        foreach (var field in codes.SelectMany(type => type.GetFields(BindingFlags.Public | BindingFlags.Static)).Where(field => field.IsLiteral))
        {
            var code = Convert.ToUInt16(field.GetRawConstantValue(), CultureInfo.InvariantCulture);
            _opCode2Name[code] = field.Name;
            _opcode2Type[code] = field.DeclaringType!.Assembly.GetType(ServerCode + field.Name);
        }
    }

    public enum LogType
    {
        Server = 2,
        Client = 4,
    }

    public enum MsgType
    {
        Inner = 2,
        Mongo = 4,
        Outer = 8,
    }

    /// <summary>Null as long as the servers' code is not loaded; it is never fetched for this.</summary>
    public static ServerMessageLogs? Instance => instance ??= Find();

    public List<MsgContent> Msgs { get; } = [];

    /// <summary>Keeps a line, unless its numbers are none or its message has no name.</summary>
    public void Add(string line)
    {
        var isKnown = true;
        var zone = Number(_zone(), int.MaxValue);
        var opCode = Number(_opcode(), ushort.MaxValue);
        var (actor, time) = (Number(_actorId(), long.MaxValue), Number(_serverTime(), long.MaxValue));
        var title = "";
        if (opCode is { } code && !_opCode2Name.TryGetValue((ushort)code, out title) || !isKnown) return;
        Msgs.Add(new MsgContent(
            line.Contains("<client>") ? LogType.Client : LogType.Server,
            opCode switch { null => 0, >= 10000 and <= 19999 => MsgType.Outer, >= 20000 and <= 29999 => MsgType.Inner, _ => MsgType.Mongo },
            (ushort)(opCode ?? 0), (int)(zone ?? 0), actor ?? 0, title!, Text(_msg()),
            _opcode2Type.GetValueOrDefault((ushort)(opCode ?? 0)), time ?? 0, line.Contains("<send>"), Text(_symbol())));

        string Text(Regex mark) => mark.Match(line).Groups[1].Value;

        long? Number(Regex mark, long largest)
        {
            if (mark.Match(line) is not { Success: true } match) return null;
            isKnown &= long.TryParse(match.Groups[1].Value, CultureInfo.InvariantCulture, out var number) && number <= largest && number >= (largest == ushort.MaxValue ? 0 : -largest - 1);
            return number;
        }
    }

    private static ServerMessageLogs? Find()
    {
        var codes = new[] { "InnerMessage", "OuterMessage", "MongoMessage" }
            .Select(name => AppDomain.CurrentDomain.GetAssemblies().Select(assembly => assembly.GetType(ServerCode + name)).FirstOrDefault(type => type != null)).ToArray();
        return codes.Contains(null) ? null : new ServerMessageLogs(codes!);
    }

    [GeneratedRegex("<msg>(.*)</msg>")] private static partial Regex _msg();

    [GeneratedRegex("<zone>(.*)</zone>")] private static partial Regex _zone();

    [GeneratedRegex("<actorId>(.*)</actorId>")] private static partial Regex _actorId();

    [GeneratedRegex("<opcode>(.*)</opcode>")] private static partial Regex _opcode();

    [GeneratedRegex("<time>(.*)</time>")] private static partial Regex _serverTime();

    [GeneratedRegex(@"<symbol=(\w)>")] private static partial Regex _symbol();

    /// <param name="title">The name of the message's code.</param>
    /// <param name="clientToServer">Whether it was sent, not received.</param>
    public readonly record struct MsgContent(
        LogType logType, MsgType msgType, ushort opCode, int zone, long actorId, string title, string msg, Type? type, long timeTick, bool clientToServer, string symbol);
}
