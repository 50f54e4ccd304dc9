/*
 * Runs web requests as coroutines, so that callers return at once and results arrive later. The
 * public methods start a routine on one shared component, which is created on first use and
 * survives scene changes.
 */
using System.Collections;
using System.Text;
using Engine;

namespace zub.util;

/// <summary>Web requests of the main thread.</summary>
[LuaClass("zub.util.WWWUtil")]
public static class WWWUtil
{
    private const int PatienceSeconds = 10;
    /// <summary>
    /// Declares the body as form data; the message is sent as given, so the caller must have
    /// encoded it.
    /// </summary>
    private const string FormType = "application/x-www-form-urlencoded;charset=utf-8";

    private static WWWRunner? runner;

    /// <summary>Whether a tracking point is being posted.</summary>
    [Lua]
    public static bool InPostBI { get; set; }

    private static WWWRunner Runner
    {
        get
        {
            // A destroyed component may still be referenced, so a null check alone would not do; a
            // new holder is made then.
            if (runner.Alive()) return runner;
            var holder = new SceneObject("wwwrunner");
            holder.KeepAcrossScenes();
            return runner = holder.Add<WWWRunner>();
        }
    }

    /// <summary>Loads a picture; null when none arrives.</summary>
    [Lua]
    public static void GetTexture(string url, Action<Texture?>? cb) => Runner.Run(LoadTexture(url, cb));

    /// <summary>Posts a tracking point once; a failure is logged.</summary>
    [Lua]
    public static void StartPostBIEvent(string url, string msg)
    {
        // Set before the routine starts, so the flag is already true when this method returns.
        InPostBI = true;
        Runner.Run(PostBIEvent(url, msg));
    }

    private static IEnumerator LoadTexture(string url, Action<Texture?>? cb)
    {
        using var request = WebRequest.Get(url, PatienceSeconds);
        yield return request;
        cb?.Invoke(request.Result == WebResult.Success ? Texture.Decode(request.Bytes) : null);
    }

    private static IEnumerator PostBIEvent(string url, string msg)
    {
        using var request = WebRequest.Post(url, Encoding.UTF8.GetBytes(msg), FormType);
        yield return request;
        // Cleared before the result is examined, so a failed post resets it too.
        InPostBI = false;
        if (request.Result != WebResult.Success) Log.Error("SendPostBIEvent failed : " + request.Result);
    }

    private sealed class WWWRunner : Component;
}
