using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Client.Tests;

/// <summary>
/// The outer end of the line to a debug client: it plays a game and hears what a tester does in it, and shares nothing with
/// the game but the line.
/// </summary>
/// <param name="frame">Keeps the game going while the controller waits.</param>
internal sealed partial class TestController(Action frame) : IDisposable
{
    private readonly TcpListener listener = Listen();
    private readonly List<JsonNode> heard = [];
    private TcpClient? line;

    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    /// <summary>Waits for a client, which calls when somebody presses its button.</summary>
    /// <param name="press">Presses it until the client calls; while it has not noticed the end of its last line, it has no button.</param>
    public void Answer(Action? press = null)
    {
        Until("call", () =>
        {
            press?.Invoke();
            return listener.Pending();
        });
        line?.Dispose();
        line = listener.AcceptTcpClient();
        line.NoDelay = true;
    }

    public void HangUp() => line?.Dispose();

    public void Send(string kind, string data = "", string data2 = "") => Write(Frame(new JsonObject { ["tp"] = kind, ["data"] = data, ["data2"] = data2 }.ToJsonString()));

    public void Write(ReadOnlySpan<byte> bytes) => line!.GetStream().Write(bytes);

    /// <summary>The next message of a kind; those of other kinds wait.</summary>
    public JsonNode Hear(string kind)
    {
        JsonNode? found = null;
        Until($"message \"{kind}\"", () => (found = Heard().FirstOrDefault(message => KindOf(message) == kind)) != null);
        heard.Remove(found!);
        return found!;
    }

    public void WaitForAnswers(int count) => Until($"{count} messages", () => Heard().Count >= count);

    /// <summary>All messages that have arrived and that nobody has taken.</summary>
    public List<JsonNode> Heard()
    {
        while (line!.Available >= 4)
        {
            var stream = line.GetStream();
            var length = new byte[4];
            stream.ReadExactly(length);
            var text = new byte[BitConverter.ToInt32(length)];
            stream.ReadExactly(text);
            heard.Add(JsonNode.Parse(text)!);
        }
        return heard;
    }

    public void Dispose()
    {
        line?.Dispose();
        listener.Dispose();
    }

    public static string KindOf(JsonNode message) => (string)message["tp"]!;

    public static byte[] Frame(string text) => [.. BitConverter.GetBytes(Encoding.UTF8.GetByteCount(text)), .. Encoding.UTF8.GetBytes(text)];

    private void Until(string what, Func<bool> happened) => Patience.Until(happened, frame, () => $"No {what} came. Heard: {JsonSerializer.Serialize(heard)}");

    private static TcpListener Listen()
    {
        var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return listener;
    }
}
