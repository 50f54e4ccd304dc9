using System.Net.Http.Json;
using System.Text.Json;
using Engine;

namespace zub.sdk.host;

/// <summary>Asks the publisher's services. Every question ends within seconds.</summary>
internal static class HostService
{
    private const int LargestAnswer = 1024 * 1024;

    private static readonly HttpClient client = new() { Timeout = TimeSpan.FromSeconds(8), MaxResponseContentBufferSize = LargestAnswer };

    /// <summary>The answer's texts, or the reason why there is none.</summary>
    /// <param name="needed">Names of texts without which an answer is none.</param>
    public static async Task<(Dictionary<string, string>? Answer, string Error)> Ask(string path, Dictionary<string, string> form, params string[] needed)
    {
        if (!Deployment.IsTrusted(HostSettings.Services))
        {
            Log.Error($"The service {path} is refused over a plain line: {HostSettings.Services}");
            return (null, "服务地址不安全，请联系客服");
        }
        try
        {
            using var answer = await client.PostAsync(HostSettings.Services + path, new FormUrlEncodedContent(form));
            if (!answer.IsSuccessStatusCode) return (null, await answer.Content.ReadAsStringAsync());
            var texts = await answer.Content.ReadFromJsonAsync<Dictionary<string, string>>();
            return texts != null && needed.All(texts.ContainsKey) ? (texts, "") : throw new JsonException("The answer is incomplete.");
        }
        catch (Exception failure) when (failure is HttpRequestException or TaskCanceledException or InvalidOperationException or JsonException or UriFormatException)
        {
            Log.Warn($"The service {path} did not answer: {failure.Message}");
            return (null, "网络连接失败，请稍后再试");
        }
    }
}
