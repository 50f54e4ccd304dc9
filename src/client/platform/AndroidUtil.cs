/*
 * Reaches the host's activity from C# by naming its methods in strings. The public members pass
 * through Call, Text or Number, which take the activity from getActivity. That handle is shared
 * and stays in use until ForgetActivity drops it. DalvFusionSDK goes past this cache and takes a
 * handle of its own from FindActivity for each call.
 */
using Engine;

namespace zub.sdk;

/// <summary>Facts and services of the host's activity.</summary>
public static class AndroidUtil
{
    internal const string PlayerClass = "Engine.Activity";
    internal const string ActivityField = "currentActivity";

    /// <summary>
    /// Callers of getActivity share this handle, so they must not dispose it: the cache would go on
    /// handing out the dead object until ForgetActivity clears it.
    /// </summary>
    private static HostObject? obj_Activity;

    /// <summary>The activity, which is looked up once.</summary>
    public static HostObject getActivity() => obj_Activity ??= FindActivity();

    /// <summary>Another host has taken the place of the one before.</summary>
    internal static void ForgetActivity() => obj_Activity = null;

    /// <summary>
    /// Looks the activity up anew at each call and does not store it, so the caller disposes the
    /// result. When the field holds null it throws instead of returning, which leaves getActivity's
    /// cache empty, and the next call tries again.
    /// </summary>
    internal static HostObject FindActivity()
    {
        using var player = new HostClass(PlayerClass);
        return player.Get<HostObject>(ActivityField) ?? throw new HostError("The host has no activity.");
    }

    public static void ReportMsg(string msg) => Call("ReportError", msg);

    /// <summary>There is no folder for downloads.</summary>
    public static string GetDownLoadPath()
    {
        Log.Error("GetDownloadPath");
        return "";
    }

    public static void ShowExit() => Call("ShowExit");

    public static string GetMemInfo() => Text("GetMemInfo");

    /// <summary>Memory of the process in KB.</summary>
    public static int GetPss() => Number("GetPss");

    public static void TestCrash() => Call("TestCrash");

    public static string GetVersionName() => Text("GetVersionName");

    public static int GetVersionCode() => Number("GetVersionCode");

    public static string GetDCIMPath() => Text("GetDCIMPath");

    public static void RefreshFile(string filename) => Call("RefreshFile", filename);

    public static void ShareLittleLetter(string title, string desc, string url) => Call("ShareLittleLetter", title, desc, url);

    /// <summary>
    /// The string must be the host's spelling, CopyLabelText, not this method's; the compiler
    /// checks none of these names.
    /// </summary>
    public static void CopyLableText(string msg) => Call("CopyLabelText", msg);

    public static void Vibrate(long duration) => Call("Vibrate", duration);

    public static string GetCpuInfo() => Text("GetCpuInfo");

    public static string GetChannelResName() => Text("GetChannelResName");

    public static string GetOpenGLinfo() => Text("GetOpenGLinfo");

    /// <summary>In per cent.</summary>
    public static int getProcessCpuRate() => Number("getProcessCpuRate");

    public static int getNotchHeight() => Number("GetNotchHeight");

    public static int getSubGameID() => Number("getSubGameID");

    /// <summary>A file of the application's package, null when there is none.</summary>
    public static byte[]? ReadAssetFile(string filename) => getActivity().Call<byte[]>("getAssetBytes", [filename]);

    private static void Call(string method, params object?[] args) => getActivity().Call(method, args);

    /// <summary>
    /// A null answer from the host becomes an empty string, so callers need no null check.
    /// </summary>
    private static string Text(string method) => getActivity().Call<string>(method, []) ?? "";

    private static int Number(string method) => getActivity().Call<int>(method, []);
}
