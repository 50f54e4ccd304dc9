using System.Diagnostics;
using Engine;

namespace Tests;

/// <summary>The real program in its window, playing on a server of the test and with a data folder of its own.</summary>
internal sealed class GameProgram : IDisposable
{
    private static readonly TimeSpan longestWait = TimeSpan.FromMinutes(1);

    private readonly Process process;
    private readonly List<string> lines = [];

    /// <param name="server">The address of the web services.</param>
    /// <param name="data">Where the program keeps its files.</param>
    public GameProgram(string server, string data)
    {
        var build = Path.GetFileName(Folders.Application);
        var start = new ProcessStartInfo(Path.GetFullPath($"../bin/Desktop/{build}/lantern", Folders.Packaged), server)
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        start.Environment["LANTERN_DATA"] = data;
        start.Environment["LANTERN_ACCOUNT"] = "tester";
        process = Process.Start(start)!;
        process.OutputDataReceived += (_, line) => Take(line.Data);
        process.ErrorDataReceived += (_, line) => Take(line.Data);
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
    }

    /// <summary>All that it has printed.</summary>
    public string Log
    {
        get { lock (lines) return string.Join('\n', lines); }
    }

    /// <summary>Waits until it prints a line that holds a text.</summary>
    public void WaitFor(string text)
    {
        var until = DateTime.UtcNow + longestWait;
        lock (lines)
        {
            while (!lines.Exists(line => line.Contains(text, StringComparison.Ordinal)))
            {
                if (DateTime.UtcNow > until || process.HasExited) throw new TimeoutException($"The program never said \"{text}\":\n{string.Join('\n', lines)}");
                Monitor.Wait(lines, 100);
            }
        }
    }

    /// <summary>Ends it at once, as a dying machine would.</summary>
    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }

    private void Take(string? line)
    {
        if (line == null) return;
        lock (lines)
        {
            lines.Add(line);
            Monitor.PulseAll(lines);
        }
    }
}
