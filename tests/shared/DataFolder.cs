using System.Runtime.CompilerServices;

namespace Tests;

/// <summary>Gives the tests a data folder of their own, so that they never touch a player's.</summary>
internal static class DataFolder
{
    [ModuleInitializer]
    internal static void Create()
    {
        var folder = Directory.CreateTempSubdirectory("lantern-tests").FullName;
        Environment.SetEnvironmentVariable("LANTERN_DATA", folder);
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, true);
    }
}
