using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Client.Tests.play;

/// <summary>The development server as a process of its own. It can die at any moment, and come back with what it has kept.</summary>
internal sealed class ServerProcess : IDisposable
{
    private const int Ports = 3;

    private readonly string folder = Directory.CreateTempSubdirectory("server").FullName;
    private readonly int firstPort = FirstFree();
    private Process process;
    private Task coming = Task.CompletedTask;

    public ServerProcess() => process = Begin();

    public string Address => $"http://127.0.0.1:{firstPort}";

    public int LoginPort => firstPort + 1;

    /// <summary>A command for its console.</summary>
    public void Tell(string command)
    {
        coming.Wait();
        process.StandardInput.WriteLine(command);
    }

    /// <summary>Ends all faults that its console was told to make.</summary>
    public void Mend()
    {
        foreach (var fault in (string[])["drop", "damage", "delay"]) Tell($"gateway {fault} 0");
    }

    /// <summary>Dies at once; the game goes on while it is away.</summary>
    public void Restart(TimeSpan away)
    {
        coming.Wait();
        End();
        coming = Task.Run(async () =>
        {
            await Task.Delay(away);
            process = Begin();
        });
    }

    public void Dispose()
    {
        coming.Wait();
        End();
        Directory.Delete(folder, true);
    }

    private Process Begin()
    {
        var started = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Server"), [folder, $"{firstPort}"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
        })!;
        while (started.StandardOutput.ReadLine() is { } line)
        {
            if (!line.StartsWith("Web on", StringComparison.Ordinal)) continue;
            _ = started.StandardOutput.ReadToEndAsync();
            return started;
        }
        throw new InvalidOperationException("The development server did not start.");
    }

    private void End()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }

    /// <summary>The first of some free ports in a row, below those that the system gives out by itself.</summary>
    private static int FirstFree()
    {
        while (true)
        {
            var first = Random.Shared.Next(20_000, 30_000);
            if (Enumerable.Range(first, Ports).All(IsFree)) return first;
        }
    }

    private static bool IsFree(int port)
    {
        using var probe = new TcpListener(IPAddress.Loopback, port);
        try
        {
            probe.Start();
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }
}
