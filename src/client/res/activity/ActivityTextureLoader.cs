using System.Collections;
using System.Text.Json;
using Engine;
using zub.evt;
using zub.game.model;
using zub.util;

namespace zub.game.service;

/// <summary>
/// Brings the pictures of the activities in the player's zone, one after the other, and hands them to the scripts in one
/// event. What the player does not want to see again is left out.
/// </summary>
public sealed class ActivityTextureLoader : Component
{
    private const float RetrySeconds = 2;
    private const int FirstServerFault = 500;

    private readonly List<ImageInfo> ImgeInfos = [];
    private Routine? run;

    /// <summary>How many pictures the server has announced for the present run.</summary>
    public int TextureCount { get; private set; }

    /// <summary>Begins anew when it is under way already.</summary>
    public void GetTexture(string zone)
    {
        Stop(run);
        run = Run(Load(zone));
    }

    protected override void WhenStarted() => Messenger.AddListener<LuaTable>(UILayerEvent.TEXTURE_LOADER_LUA, request => GetTexture(request.Text("zone")));

    private IEnumerator Load(string zone)
    {
        var asked = $"?ptid={GameConfig.ptid}&zone={Uri.EscapeDataString(zone)}";
        var count = "";
        yield return Ask($"{GameConfig.srvListUrl}/getimgnu.php{asked}", "nu", answer => count = answer);
        TextureCount = int.TryParse(count, out var pictures) ? pictures : 0;
        if (TextureCount <= 0) yield break;

        ImgeInfos.Clear();
        for (var n = 1; n <= TextureCount; n++)
        {
            string? address = null;
            yield return Ask($"{GameConfig.srvListUrl}/getimg2.php{asked}&img={n}", "src", answer => address = answer);
            if (address == null) yield break;
            yield return LoadPicture(address);
        }
        Messenger.Tell(UILayerEvent.DISPLAY_TEXTURE, ImgeInfos);
        ImgeInfos.Clear();
    }

    /// <summary>Calls back with a value of the server's answer, and not at all when the answer lacks it.</summary>
    private static IEnumerator Ask(string address, string key, Action<string> take) => Fetch(address, answer =>
    {
        try
        {
            var found = JsonSerializer.Deserialize<JsonElement>(answer);
            if (found.ValueKind == JsonValueKind.Object && found.TryGetProperty(key, out var value)) take(value.ToString());
        }
        catch (JsonException)
        {
            LoggerHelper.Error("unusable answer from " + address, false);
        }
    });

    private IEnumerator LoadPicture(string address)
    {
        Texture? picture = null;
        if (ActivityCache.Read(address) is { } kept) yield return WWWUtil.Decode(kept, decoded => picture = decoded);
        if (picture == null && IsOnTheWeb(address))
        {
            byte[] bytes = [];
            yield return Fetch(address, answer => bytes = answer);
            yield return WWWUtil.Decode(bytes, decoded => picture = decoded);
            if (picture != null) ActivityCache.Keep(address, bytes);
        }
        if (picture == null) LoggerHelper.Error("no activity picture at " + address, false);
        else if (Settings.Int(ImageInfo.HiddenBy(NameOf(address))) != 1) ImgeInfos.Add(new ImageInfo(picture, NameOf(address)));
    }

    private static bool IsOnTheWeb(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps);

    private static string NameOf(string address)
    {
        var file = address[(address.LastIndexOf('/') + 1)..];
        return file.LastIndexOf('.') is >= 0 and var dot ? file[..dot] : file;
    }

    /// <summary>Tries until the server answers.</summary>
    private static IEnumerator Fetch(string address, Action<byte[]> take)
    {
        while (true)
        {
            using (var request = WebRequest.Get(address))
            {
                yield return request;
                if (request.Result != WebResult.ConnectionError && request.Status < FirstServerFault)
                {
                    take(request.Bytes);
                    yield break;
                }
            }
            yield return Wait.Seconds(RetrySeconds);
        }
    }
}
