using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Facts of the machine.</summary>
public static class Device
{
    private const string IdSetting = "device.id";

    public static PlatformKind Platform { get; set; }

    public static Reach Reach { get; set; } = Reach.Local;

    public static string Model => RuntimeInformation.OSArchitecture.ToString();

    public static string System => RuntimeInformation.OSDescription;

    public static string Graphics { get; internal set; } = "none";

    public static string GraphicsApi { get; internal set; } = "none";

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
