using Engine;

namespace zub.sdk;

/// <summary>Facts that the host activity of a device tells; the desktop has fixed answers.</summary>
public static class AndroidUtil
{
    public static string GetVersionName() => App.Version;

    public static string GetCpuInfo() => "";

    public static string GetOpenGLinfo() => "null";

    public static int getNotchHeight() => 0;

    public static int getSubGameID() => 0;
}
