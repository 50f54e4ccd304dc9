/*
 * Checks the log from the file writer up to the helpers that stamp, filter and announce lines.
 * LogWriter takes lines from many threads, LoggerHelper and CombatLoggerHelper each write through
 * one of their own, and LogTexts shortens errors for the console. Levels, listeners and writers
 * are static, so the cases find their own lines by a random mark and undo what would disturb
 * others.
 */
using System.Text.RegularExpressions;
using Engine;
using zub;
using zub.util;

namespace Client.Tests.core;

[Collection("engine")]
public sealed class LogTests
{
    [Fact]
    public void Lines_of_many_threads_all_arrive_whole_and_in_each_threads_order()
    {
        var log = new LogWriter("log", $"load_{Guid.NewGuid():N}.txt", FileMode.Create);
        Parallel.For(0, 8, new ParallelOptions { MaxDegreeOfParallelism = 8 }, thread =>
        {
            for (var i = 0; i < 10_000; i++) log.WriteLog($"{thread} {i}", LogLevel.ERROR, false);
        });
        // Release comes before the reading, so that all lines have reached the file.
        log.Release();

        var lines = File.ReadAllLines(log.FilePath);
        File.Delete(log.FilePath);
        Assert.Equal("start.....", lines[0]);
        foreach (var thread in lines.Skip(1).Select(line => line.Split(' ')).GroupBy(parts => parts[0]))
        {
            // Order is checked within one thread only, since lines of different threads may mix
            // freely; a torn line would fail to parse or break the count.
            Assert.Equal(Enumerable.Range(0, 10_000), thread.Select(parts => int.Parse(parts[1])));
        }
        // 8 * 10,000 lines and the opening one.
        Assert.Equal(80_001, lines.Length);
    }

    [Fact]
    public void Errors_are_stamped_and_written_and_the_levels_decide_on_the_rest()
    {
        using var frames = new Headless();
        var mark = Guid.NewGuid().ToString("N");
        LoggerHelper.CurrentLogLevels = (LogLevel)56;
        LoggerHelper.Info(mark + "info", false);
        Engine.Log.Warn(mark + "warning");
        Engine.Log.Error(mark + "engine");
        // Braces in a message without arguments must arrive as they are and not be taken for a
        // format.
        LoggerHelper.Error(mark + "error {0}", false);
        LoggerHelper.Error(mark + "plain {x}");
        LoggerHelper.Except(new InvalidOperationException("outer", new ArgumentException("inner")), mark + "thrown");
        // The shared writer stays open, so its waiting lines are written out before the file is
        // read.
        LoggerHelper.LogWriter.WriteWaiting();

        var text = File.ReadAllText(LoggerHelper.LogWriter.FilePath);
        var stamped = Regex.Matches(text, @"^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d,\d{3} (.*)" + mark + "(.*)$", RegexOptions.Multiline);
        // The information and the warning are missing, as the chosen levels leave them out.
        Assert.Equal(["[SYS_ERROR]: engine", "[ERROR]: error {0}", "[ERROR]: plain {x}", "[EXCEPT]: thrown"], stamped.Select(line => line.Groups[1].Value + line.Groups[2].Value));
        // With false as second argument an empty line follows at once, with no stack between.
        Assert.Contains(mark + "error {0}\n\n", text);
        Assert.Contains(mark + "thrown\nouter", text);
    }

    /// <summary>Script authors would have to search for their line among those of the client.</summary>
    [Fact]
    public void Of_an_error_that_scripts_led_to_the_console_shows_their_calls_alone()
    {
        const string Scripted = " [ERROR]: no picture\nstack traceback:\n\t[C]: in function 'native'\n\tengine/base.lua:84: in function 'SetImage'\n\tbag/BagCtrl.lua:5: in function 'Show'\n   at zub.Pictures.Load()\n";
        // Calls marked [C], those under engine/ and the client's own "at" lines are dropped, which
        // leaves the one in BagCtrl. A text without a script traceback stays whole.
        Assert.Equal(" [ERROR]: no picture\nstack traceback:\n\tbag/BagCtrl.lua:5: in function 'Show'\n", LogTexts.ForConsole(Scripted));
        const string Own = " [ERROR]: no server\n   at zub.Net.Connect()\n";
        Assert.Equal(Own, LogTexts.ForConsole(Own));
    }

    /// <summary>The viewer on the screen hears of errors by an event, and its own must not come back to it for ever.</summary>
    [Fact]
    public void A_viewer_that_fails_at_an_error_hears_of_it_once()
    {
        using var frames = new Headless();
        var told = 0;
        LoggerHelper.ShowLogLocal = true;
        // The number is raised before the throw, so each call counts although none returns.
        Messenger.AddListener<string>(LoggerHelper.SHOW_STATUS, _ => throw new InvalidOperationException($"{++told}"));
        LoggerHelper.Error("one", false);
        Messenger.Cleanup();
        LoggerHelper.ShowLogLocal = false;
        Assert.Equal(1, told);
    }

    [Fact]
    public void A_new_log_makes_room_by_those_that_are_old_or_too_much()
    {
        var folder = Directory.CreateDirectory(Folders.Data + "/many").FullName;
        // Two files of 8 MB may stay, but with three the oldest, sunday, must go. The one of last
        // month is empty and goes by age alone.
        foreach (var (name, days, megabytes) in new[] { ("yesterday", 1, 8), ("monday", 3, 8), ("sunday", 4, 8), ("last month", 30, 0) })
        {
            File.WriteAllBytes($"{folder}/{name}.txt", new byte[megabytes * 1024 * 1024]);
            File.SetLastWriteTimeUtc($"{folder}/{name}.txt", DateTime.UtcNow.AddDays(-days));
        }
        // Creating the writer is what clears the folder.
        new LogWriter("many", "today.txt", FileMode.Append).Release();
        Assert.Equal(["monday", "today", "yesterday"], Directory.GetFiles(folder).Select(Path.GetFileNameWithoutExtension).Order());
        Directory.Delete(folder, true);
    }

    [Fact]
    public void A_battle_log_stays_in_its_folder_and_holds_the_lines_as_they_are()
    {
        CombatLoggerHelper.InitLogWriter("../{0}/x");
        CombatLoggerHelper.Debug("left out", false);
        // Debug lines pass only from here on, so "left out" must not be in the file.
        CombatLoggerHelper.CurrentLogLevels = (LogLevel)63;
        CombatLoggerHelper.Debug("a line", false);
        CombatLoggerHelper.CurrentLogLevels = (LogLevel)62;
        CombatLoggerHelper.Release();

        var path = CombatLoggerHelper.LogWriter!.FilePath;
        // GetFullPath resolves any "..", so a file outside the log folder would show here.
        Assert.Equal(CombatLoggerHelper.LogWriter.LogPath, Path.GetDirectoryName(Path.GetFullPath(path)) + "/");
        Assert.Equal(["start.....", "a line"], File.ReadAllLines(path));
        File.Delete(path);
    }
}
