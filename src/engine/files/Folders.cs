namespace Engine;

/// <summary>Where files lie. No path ends with a slash.</summary>
public static class Folders
{
    private const string PackagedName = "packaged";

    /// <summary>What the system answers when another program holds a file.</summary>
    private const int InUse = 11;

    private static FileStream? taken;

    /// <summary>What the program keeps for the player; the environment may name another place.</summary>
    public static string Data { get; internal set; } = DataFolder();

    /// <summary>What came with the application: the nearest folder of that name at or above the program.</summary>
    public static string Packaged { get; internal set; } = PackagedFolder();

    public static string Application { get; } = AppContext.BaseDirectory.TrimEnd('/');

    public static string Platform => "linux";

    private static string DataFolder()
    {
        var folder = Environment.GetEnvironmentVariable("LANTERN_DATA") is { Length: > 0 } named
            ? Path.GetFullPath(named).TrimEnd('/')
            : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "lantern-isles");
        return folder;
    }

    /// <summary>Makes the data folder and takes it for this program alone, until <see cref="Leave"/>.</summary>
    internal static void Take()
    {
        Leave();
        try
        {
            var sign = Data + "/.running";
            WholeFile.MakeWay(sign);
            taken = new FileStream(sign, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw new StartFailure(failure.HResult == InUse ? StartNeed.FreeDataFolder : StartNeed.DataFolder, failure.Message, failure);
        }
    }

    internal static void Leave()
    {
        taken?.Dispose();
        taken = null;
    }

    private static string PackagedFolder()
    {
        var program = AppContext.BaseDirectory.TrimEnd('/');
        for (var folder = program; folder != null; folder = Path.GetDirectoryName(folder))
        {
            var packaged = Path.Combine(folder, PackagedName);
            if (Directory.Exists(packaged)) return packaged;
        }
        return Path.Combine(program, PackagedName);
    }
}
