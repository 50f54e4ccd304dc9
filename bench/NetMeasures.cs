/*
 * Times how `ServerHandler` hands a backlog of commands to Lua. A local `GameListener` answers the
 * logon with 10,000 numbered commands; `LetArrive` pumps the socket for a second, then `HandOut`
 * calls `dispatchCmd` until the Lua table `bodies` holds them. That table is emptied before each
 * run and filled by a stub `CmdHandler`. Time and frame count keep the best of five runs, the
 * order check keeps the worst.
 */
using System.Diagnostics;
using Engine;
using ProtoCmd;
using Server.game;
using zub;
using zub.game;
using zub.game.model;
using zub.net;

namespace Bench;

/// <summary>How commands that have piled up reach the scripts.</summary>
internal static class NetMeasures
{
    private const int Commands = 10_000;
    private const int Runs = 5;
    private const string Key = "bench";

    private static readonly TimeSpan arrival = TimeSpan.FromSeconds(1);

    [Suite("net")]
    private static void PiledUpCommands()
    {
        Runner.Open(RunMode.NoWindow, 750, 1334, "");
        GameConfig.key = Key;
        var root = new SceneObject("gameroot");
        var scripts = root.Add<LuaManager>().luaState!;
        // The stub stores bodies undecoded, which keeps decoding out of the timed frames.
        // `ordered` decodes them afterwards and gives 0 at the first body whose frame differs from
        // its position, otherwise the number of bodies.
        scripts.DoString("""
            CmdHandler = { OnRecvCmd = function(group, number, body) bodies[#bodies + 1] = body end }
            function ordered()
              for i, body in ipairs(bodies) do
                if pb.decode("stChangeFrameUserCmd", body).frame ~= i then return 0 end
              end
              return #bodies
            end
            """);
        var context = new MyContext(root, true);
        context.Start();
        var session = context.Get<ServerHandler>();

        var requests = new Requests();
        requests.On<stPasswdLogonUserCmd>((connection, _) =>
        {
            // Numbering starts at 1 because `ordered` compares it with Lua positions, which start
            // there too.
            for (var i = 1u; i <= Commands; i++) connection.Send(new stChangeFrameUserCmd { frame = i });
        });
        var server = new GameListener(Key, requests);
        server.Start(0).Wait();

        var (longest, frames, inOrder) = (double.MaxValue, int.MaxValue, Commands);
        for (var run = 0; run < Runs; run++)
        {
            scripts.DoString("bodies = {}");
            session.connectGateway("ws://127.0.0.1", (ushort)server.Port, 1, "", "", "");
            LetArrive();
            var (slowest, count) = HandOut(session, scripts);
            (longest, frames) = (Math.Min(longest, slowest), Math.Min(frames, count));
            inOrder = Math.Min(inOrder, Convert.ToInt32(scripts.DoString("return ordered()")[0]));
        }
        Measure.AtLeast("net.commands-in-order-of-10000", inOrder, Commands);
        Measure.AtMost("net.frames-for-10000-commands", frames, 1);
        Measure.AtMost("net.longest-frame-ms", longest, 5);

        session.Dispose();
        server.DisposeAsync().AsTask().Wait();
        Runner.Close();
    }

    /// <summary>Opens the connection and takes its notifications, while the commands stay where they are.</summary>
    private static void LetArrive()
    {
        for (var started = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(started) < arrival; Thread.Sleep(1)) WebSocketManager.Instance.Update();
    }

    private static (double SlowestMs, int Frames) HandOut(ServerHandler session, LuaState scripts)
    {
        var (slowest, frames) = (0.0, 0);
        // The count comes back as a boxed double, and the pattern matches that type only: compared
        // with an int constant, the loop would end at once. Asking for the count stays outside the
        // timed part.
        while (scripts.DoString("return #bodies")[0] is < (double)Commands)
        {
            var started = Stopwatch.GetTimestamp();
            session.dispatchCmd();
            slowest = Math.Max(slowest, Stopwatch.GetElapsedTime(started).TotalMilliseconds);
            frames++;
        }
        return (slowest, frames);
    }
}
