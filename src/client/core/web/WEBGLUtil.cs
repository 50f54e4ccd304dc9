namespace zub.util;

/// <summary>Answers for questions that only a build for the web browser asks.</summary>
public sealed class WEBGLUtil
{
    /// <summary>The configured content address of the developers' own server.</summary>
    public static string GetCDNUrl() => Deployment.Text("developerContentUrl");

    public static int GetDeviceBenchmarkInfo() => 1;

    /// <summary>Empty by design: only a browser scales its page.</summary>
    public static void WXPixelRatio(float ratio)
    {
    }
}
