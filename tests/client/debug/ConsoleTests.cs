/*
 * Checks that ConsoleLogs stays bounded and keeps its counters right under writes from many
 * threads, and that DebugWindowLog turns stack lines into links with a file and a line number.
 */
using Engine;
using Qelix;

namespace Client.Tests.debug;

/// <summary>The console's store of errors, and how their sources are shown.</summary>
public sealed class ConsoleTests
{
    [Fact]
    public void A_flood_from_many_threads_stays_bounded_and_counted()
    {
        var logs = new ConsoleLogs();
        LogKind[] kinds = [LogKind.Error, LogKind.Exception, LogKind.Warning, LogKind.Assert];
        Parallel.For(0, 8, thread =>
        {
            for (var i = 0; i < 3000; i++)
            {
                logs.Add($"{thread} {i}", "", kinds[(thread + i) % kinds.Length]);
                if (i % 100 == 0) Assert.InRange(logs.Logs.Count, 0, 1000);
            }
        });
        logs.Add("[Message]<opcode>10001</opcode>", "", LogKind.Error);

        // Of the 24000 entries each kind makes up 6000, yet each pair of counters stops at 1000,
        // also with the one error added last.
        Assert.Equal((1000, 1000), (logs.errorCount + logs.fatalCount, logs.warnCount + logs.logCount));
        Assert.Equal(logs.errorCount, logs.Logs.Count(entry => entry.logType == LogKind.Error));
        logs.Clear();
        Assert.Equal((0, 0), (logs.errorCount + logs.fatalCount + logs.warnCount + logs.logCount, logs.Logs.Count));
    }

    /// <summary>
    /// An unknown source, or one without a line number, empties the text as well, while a line that
    /// names no source comes back as it is.
    /// </summary>
    [Theory]
    [InlineData("Lamp.Light () (at Lamp.cs:12)", "Lamp.Light () (at <a href=\"Lamp.cs\" line=\"12\">Lamp.cs:12</a>)", "Lamp.cs", 12)]
    [InlineData("at Lamp.Light() in /src/Lamp.cs:7", "Lamp.Light()(at <a href=\"/src/Lamp.cs\" line=\"7\">/src/Lamp.cs:7</a>)", "/src/Lamp.cs", 7)]
    [InlineData("Lamp.Light () (at <unknown>:0)", "", "", 0)]
    [InlineData("Lamp.Light () (at Lamp.cs)", "", "", 0)]
    [InlineData("no source", "no source", "", 0)]
    public void Stack_lines_link_to_their_source(string line, string text, string file, int number) =>
        Assert.Equal((text, file, number), DebugWindowLog.StacktraceWithHyperlinks(line));
}
