using System.Net;
using System.Net.Http.Json;
using System.Text.Json;
using Engine;

namespace zub.sdk.host;

/// <summary>Asks the publisher's services. Every question ends within seconds.</summary>
internal static class HostService
{
    private const int LargestAnswer = 1024 * 1024;

    private static readonly HttpClient client = new(new SocketsHttpHandler { Proxy = PrescribedProxy.Instance })
    {
        Timeout = TimeSpan.FromSeconds(8),
        MaxResponseContentBufferSize = LargestAnswer,
    };

    /// <summary>The answer's texts, or the reason why there is none, in words for the player.</summary>
    /// <param name="needed">Names of texts without which an answer is none.</param>
    public static async Task<(Dictionary<string, string>? Answer, string Error, ServiceReply Reply)> Ask(string path, Dictionary<string, string> form, params string[] needed)
    {
        if (!Deployment.IsTrusted(HostSettings.Services))
        {
            Log.Error($"The service {path} is refused over a plain line: {HostSettings.Services}");
            return (null, "服务地址不安全，请联系客服", ServiceReply.NotSent);
        }
        try
        {
            using var answer = await client.PostAsync(HostSettings.Services + path, new FormUrlEncodedContent(form));
            if ((int)answer.StatusCode is >= 400 and < 500)
            {
                return (null, await answer.Content.ReadAsStringAsync(), answer.StatusCode == HttpStatusCode.Unauthorized ? ServiceReply.SessionOver : ServiceReply.Refused);
            }
            answer.EnsureSuccessStatusCode();
            var texts = await answer.Content.ReadFromJsonAsync<Dictionary<string, string>>();
            return texts != null && needed.All(texts.ContainsKey) ? (texts, "", ServiceReply.Given) : throw new JsonException("The answer is incomplete.");
        }
        catch (Exception failure) when (failure is HttpRequestException or TaskCanceledException or InvalidOperationException or JsonException)
        {
            Log.Warn($"The service {path} did not answer: {failure.Message}");
            return (null, "网络连接失败，请稍后再试", WasSent(failure) ? ServiceReply.Lost : ServiceReply.NotSent);
        }
    }

    private static bool WasSent(Exception failure) => failure is not HttpRequestException
    {
        HttpRequestError: HttpRequestError.NameResolutionError or HttpRequestError.ConnectionError or HttpRequestError.SecureConnectionError,
    };
}
