using System.Runtime.InteropServices;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>Facts of the machine.</summary>
public static class Device
{
    private const string IdSetting = "device.id";

    private static readonly string[] softwareRenderers = ["none", "llvmpipe", "softpipe", "swrast", "software"];

    public static PlatformKind Platform { get; set; }

    public static Reach Reach { get; set; } = Reach.Local;

    public static string Model => RuntimeInformation.OSArchitecture.ToString();

    public static string System => RuntimeInformation.OSDescription;

    public static string Graphics { get; internal set; } = "none";

    public static string GraphicsApi { get; internal set; } = "none";

    /// <summary>There is no graphics card to speak of: every pixel costs time.</summary>
    public static bool DrawsBySoftware => softwareRenderers.Any(name => Graphics.Contains(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>Two letters for the language that the system speaks, for instance "en"; empty when nobody has told it one.</summary>
    public static string Language
    {
        get
        {
            var setting = new[] { "LC_ALL", "LC_MESSAGES", "LANG" }.Select(Environment.GetEnvironmentVariable).FirstOrDefault(static value => !string.IsNullOrEmpty(value));
            return Regex.Match(setting ?? "", "^[a-z]{2}(?![a-z])").Value;
        }
    }

    /// <summary>Made at the first start and kept.</summary>
    public static string UniqueId
    {
        get
        {
            if (!Settings.Has(IdSetting)) Settings.Set(IdSetting, Guid.NewGuid().ToString("N"));
            return Settings.Text(IdSetting);
        }
    }

    public static string HostName => Environment.MachineName;

    public static int MemoryMb => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);
}
