using System.Collections;
using System.Text.Json;
using zub.game.model;
using zub.util;

namespace zub.res;

/// <summary>Asks once more for the server configuration, for the addresses that the files come from.</summary>
public sealed partial class ResUpdate
{
    private IEnumerator getAllUrl()
    {
        JsonElement? answer = null;
        var failed = false;
        var request = new ServerConfigRequest(taken => { answer = taken; return true; }, anyStatus: true, sentence => showInfo(sentence, 0));
        yield return request.Run(() => failed = true);

        if (!failed && answer is { } config && CreateAllParam(config))
        {
            yield return StartCheck();
            yield break;
        }
        if (!failed) LoggerHelper.Error("GetAllUrl error url:" + GameConfig.baseUrl + ",result: no usable configuration", false);
        MessageBox.ShowOK("获取网络配置失败，请检查网络配置!", onRetryGetAllUrl);
    }

    public void onRetryGetAllUrl(object? param) => Run(getAllUrl());

    /// <summary>False when the answer lacks an address that the update needs, or gives one that scripts may not come from.</summary>
    private static bool CreateAllParam(JsonElement config)
    {
        GameConfig.srvListUrl = Text(config, "srvListUrl");
        if (!string.IsNullOrEmpty(GameConfig.resBaseUrl) && !string.IsNullOrEmpty(GameConfig.dataBaseUrl)) return true;

        string[] bases = [Text(config, "resUrl"), Text(config, "uiUrl"), Text(config, "dataUrl")];
        if (Array.Find(bases, address => !Deployment.IsTrusted(address)) is { } refused)
        {
            LoggerHelper.Error($"refused content base:{refused}", false);
            return false;
        }
        (GameConfig.resBaseUrl, GameConfig.dataBaseUrl, GameConfig.dbBaseUrl) = (bases[0], bases[1], bases[2]);
        GameConfig.isReview = bool.TryParse(Text(config, "isReview"), out var review) && review;
        return true;
    }

    private static string Text(JsonElement config, string key) =>
        config.TryGetProperty(key, out var value) ? value.ToString() : "";
}
