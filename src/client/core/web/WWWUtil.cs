using System.Collections;
using System.Numerics;
using System.Text;
using Engine;

namespace zub.util;

/// <summary>Web requests of the main thread.</summary>
[LuaClass("zub.util.WWWUtil")]
public sealed class WWWUtil
{
    private const int PatienceSeconds = 10;
    private const string FormType = "application/x-www-form-urlencoded;charset=utf-8";

    private static WWWRunner? runner;

    [Lua]
    public WWWUtil()
    {
    }

    /// <summary>Whether a tracking point is being posted.</summary>
    [Lua]
    public static bool InPostBI { get; set; }

    private static WWWRunner Runner
    {
        get
        {
            if (runner.Alive()) return runner;
            var holder = new SceneObject("wwwrunner");
            holder.KeepAcrossScenes();
            return runner = holder.Add<WWWRunner>();
        }
    }

    /// <summary>Gives a script the text of an address, or the picture when the address ends in "png"; "" when it fails.</summary>
    [Lua]
    public static void GetUrl(string url, LuaFunction? cb)
    {
        var kept = cb?.Share();
        if (url.EndsWith("png", StringComparison.Ordinal)) Runner.Run(LoadSprite(url, Answer));
        else GetUrl(url, Answer);

        void Answer(object answer)
        {
            kept?.Run(answer);
            kept?.Dispose();
        }
    }

    /// <summary>Gives the text of an address; "" when it fails.</summary>
    public static void GetUrl(string url, Action<string>? cb) => GetUrl2(url, PatienceSeconds, cb);

    [Lua]
    public static void GetUrl2(string url, int timeout, Action<string>? cb) => Runner.Run(LoadText(url, timeout, cb));

    /// <summary>Loads a picture; null when none arrives.</summary>
    [Lua]
    public static void GetTexture(string url, Action<Texture?>? cb) => Runner.Run(LoadTexture(url, PatienceSeconds, (texture, _) => cb?.Invoke(texture)));

    /// <summary>Posts a table as a form and gives the answer's text, or what went wrong.</summary>
    [Lua]
    public static void PostUrlDic(string url, LuaTable luatable, Action<string>? cb) => Runner.Run(PostForm(url, luatable.ToTexts(), cb));

    /// <summary>Posts a tracking point once; a failure is logged.</summary>
    [Lua]
    public static void StartPostBIEvent(string url, string msg)
    {
        InPostBI = true;
        Runner.Run(PostBIEvent(url, msg));
    }

    /// <summary>Makes a texture of a picture file, null when it is none, without holding up the frames.</summary>
    internal static IEnumerator Decode(byte[] picture, Action<Texture?> take)
    {
        var decoding = Task.Run(() => Texture.Decode(picture));
        while (!decoding.IsCompleted) yield return null;
        take(decoding.Result);
    }

    private static IEnumerator LoadText(string url, int seconds, Action<string>? cb)
    {
        using var request = WebRequest.Get(url, seconds);
        yield return request;
        cb?.Invoke(request.Error.Length == 0 ? request.Text : "");
    }

    private static IEnumerator LoadSprite(string url, Action<object> cb) => LoadTexture(url, 0, (texture, error) =>
    {
        if (texture == null) Log.Error("GetCo3 " + error);
        cb(texture == null ? "" : new Sprite(texture, new Rect(0, 0, texture.Width, texture.Height), Vector2.Zero));
    });

    private static IEnumerator LoadTexture(string url, int seconds, Action<Texture?, string> cb)
    {
        using var request = WebRequest.Get(url, seconds);
        yield return request;
        if (request.Error.Length > 0) cb(null, request.Error);
        else yield return Decode(request.Bytes, texture => cb(texture, "no picture"));
    }

    private static IEnumerator PostForm(string url, Dictionary<string, string> form, Action<string>? cb)
    {
        using var request = WebRequest.PostForm(url, form);
        yield return request;
        cb?.Invoke(request.Error.Length == 0 ? request.Text : request.Error);
    }

    /// <summary>The next point waits for this one, so a host that hangs must not hold it for ever.</summary>
    private static IEnumerator PostBIEvent(string url, string msg)
    {
        using var request = WebRequest.Post(url, Encoding.UTF8.GetBytes(msg), FormType, PatienceSeconds);
        yield return request;
        InPostBI = false;
        if (request.Result != WebResult.Success) Log.Error("SendPostBIEvent failed : " + request.Result);
    }

    private sealed class WWWRunner : Component;
}
