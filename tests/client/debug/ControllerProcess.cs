using System.Diagnostics;

namespace Client.Tests.debug;

/// <summary>A test controller in a process of its own, as testers have it. It ends when all is said and answered.</summary>
internal sealed class ControllerProcess : IDisposable
{
    /// <summary>Names the file in which the process tells its port.</summary>
    public const string PortVariable = "TEST_CONTROLLER_PORT";

    public const string PieceVariable = "TEST_CONTROLLER_PIECE";

    private readonly string folder = Directory.CreateTempSubdirectory("controller").FullName;
    private readonly Process process;

    /// <param name="piece">How many bytes it writes at once.</param>
    public ControllerProcess(int piece)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true };
        foreach (var argument in (string[])["-method", $"{typeof(TalkingController).FullName}.{nameof(TalkingController.Child_that_says_its_talk)}", "-explicit", "only"])
        {
            start.ArgumentList.Add(argument);
        }
        (start.Environment[PortVariable], start.Environment[PieceVariable]) = (PortFile, piece.ToString());
        process = Process.Start(start)!;
    }

    /// <summary>Empty until it listens.</summary>
    public string Port => File.Exists(PortFile) ? File.ReadAllText(PortFile) : "";

    public bool HasEnded => process.HasExited;

    private string PortFile => folder + "/port";

    /// <summary>Whether it got its answers.</summary>
    public bool IsContent(out string log)
    {
        log = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0;
    }

    public void Dispose()
    {
        if (!process.HasExited) process.Kill();
        process.Dispose();
        Directory.Delete(folder, true);
    }
}
