/*
 * Floods the client with damaged messages over many connections, then checks that an undamaged one
 * still arrives. At each logon the gateway's handler sends a batch drawn from samples, then an
 * end-of-init message, and closes. PlayRound opens such a connection and runs frames until the
 * script counter handled stands still. The test steers the handler between rounds through the
 * captured variables samples and damaged.
 */
using ProtoCmd;
using Server.game;
using zub.game;
using zub.util;

namespace Client.Tests.net;

/// <summary>A server that has gone mad, for minutes.</summary>
[Collection("engine")]
public sealed class SessionSoakTests
{
    private const int Frames = 1_000_000;
    private const int FramesARound = 20_000;

    /// <summary>
    /// The fixed seed makes the contents and the choice of messages repeat from run to run.
    /// </summary>
    private readonly Random random = new(7);
    private readonly Requests requests = new();

    [Fact(Explicit = true)]
    public async Task After_a_million_damaged_frames_good_ones_still_arrive()
    {
        var levels = LoggerHelper.CurrentLogLevels;
        LoggerHelper.CurrentLogLevels = 0;
        using var client = new SessionClient("Ada", "session");
        HearEverything(client);
        await using var server = new GameListener(SessionClient.Key, requests);
        await server.Start(0);

        // Most rounds leave out what rightly ends a session, or they would all be short.
        var all = proto.Catalogue.Messages.Select(type => (Message)proto.Catalogue.Fill(type, random)).ToArray();
        // Compares cmdVal alone, so this leaves out the whole group of messages that share the
        // kick-out's first number.
        var harmless = all.Where(message => message.cmdVal != stKickOutUserCmd.TYPE).ToArray();
        // The handler captures these variables, not their values, so what is assigned between
        // rounds takes effect at the next logon.
        var (samples, damaged) = (all, FramesARound);
        requests.On<stPasswdLogonUserCmd>((connection, _) =>
        {
            server.Faults.Damage = damaged;
            for (var i = 0; i < damaged; i++) connection.Send(random.GetItems(samples, 1)[0]);
            connection.Send(new stEndOfInitDataDataUserCmd());
            connection.Close();
        });

        // Counts what reached the scripts, not what was sent, so lost messages mean more rounds.
        // Rounds 0, 10, 20 and so on draw from all messages, kick-outs included.
        for (var round = 0; Count(client, "handled") < Frames; round++)
        {
            samples = round % 10 == 0 ? all : harmless;
            PlayRound(client, server.Port);
        }
        // With damaged at 0 the handler sends nothing but the end-of-init message, so good must
        // rise from 0 to exactly 1.
        damaged = 0;
        client.Scripts.DoString("good = 0");
        PlayRound(client, server.Port);
        Assert.Equal(1, Count(client, "good"));
        LoggerHelper.CurrentLogLevels = levels;
    }

    /// <summary>Scripts that decode every kind of message, as a whole game would.</summary>
    private static void HearEverything(SessionClient client)
    {
        foreach (var type in proto.Catalogue.Messages)
        {
            var key = (type.GetField("TYPE")!.GetRawConstantValue(), type.GetField("SUBTYPE")!.GetRawConstantValue());
            client.Scripts.DoString($"CmdHandler.On({key.Item1}, {key.Item2}, '{type.Name}', function() end)");
        }
        // Wraps the dispatcher and counts before passing the command on, so a message whose
        // decoding fails is counted too.
        client.Scripts.DoString("""
            handled, good = 0, 0
            CmdHandler.On(3, 255, "stEndOfInitDataDataUserCmd", function() good = good + 1 end)
            local receive = CmdHandler.OnRecvCmd
            function CmdHandler.OnRecvCmd(...)
              handled = handled + 1
              receive(...)
            end
            """);
    }

    /// <summary>One connection, from its opening until all that came over it is handed out.</summary>
    private static void PlayRound(SessionClient client, int port)
    {
        client.Session.start();
        client.Session.connectGateway("ws://127.0.0.1", (ushort)port, 1, "Ada", "1", "key");
        client.Until(() => ServerHandler.OpenGatewaySocket);
        client.Until(() => !ServerHandler.OpenGatewaySocket);
        // A closed socket may leave commands still queued for later frames, so this goes on until
        // a frame adds nothing. Starting at -1 guarantees at least one frame, even if handled is
        // 0.
        for (var before = -1; before != Count(client, "handled"); client.Frame()) before = Count(client, "handled");
        // Boxes opened by damaged or refused messages would otherwise pile up from round to round.
        UGUIUtil.ClearCommonRoot();
    }

    private static int Count(SessionClient client, string name) => Convert.ToInt32(client.Scripts.Get(name));
}
