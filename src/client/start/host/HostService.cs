/*
 * Posts a form to the publisher's services and turns every outcome into a ServiceAnswer instead of
 * an exception. Ask checks the address first, then sorts what comes back: a 4xx is a refusal, a
 * checked dictionary is Given, and all else lands in the catch. There WasSent decides between
 * NotSent, where nothing can have happened, and Lost, where the service may have acted.
 */
using System.Net;
using System.Net.Http.Json;
using System.Text.Json;
using Engine;

namespace zub.sdk.host;

/// <summary>Asks the publisher's services. Every question ends within seconds, and with an answer, whatever comes over the line.</summary>
internal static class HostService
{
    private const int LargestAnswer = 1024 * 1024;
    private const int LongestSentence = 60;

    private static readonly HttpClient client = new(new SocketsHttpHandler { Proxy = PrescribedProxy.Instance })
    {
        Timeout = TimeSpan.FromSeconds(8),
        MaxResponseContentBufferSize = LargestAnswer,
        DefaultRequestHeaders = { { HostSettings.Mark.Name, HostSettings.Mark.Value } },
    };

    /// <param name="isAnswer">Whether the texts of an answer are one to this question.</param>
    public static async Task<ServiceAnswer> Ask(string path, Dictionary<string, string> form, Predicate<IReadOnlyDictionary<string, string>>? isAnswer = null)
    {
        if (!Deployment.IsTrusted(HostSettings.Services))
        {
            Log.Error($"The service {path} is refused over a plain line: {HostSettings.Services}");
            return Without(ServiceReply.NotSent, "服务地址不安全，请联系客服");
        }
        try
        {
            // PostAsync returns only after the whole body is buffered, so the timeout and the size
            // limit cover the body too.
            using var answer = await client.PostAsync(HostSettings.Services + path, new FormUrlEncodedContent(form));
            if ((int)answer.StatusCode is >= 400 and < 500)
            {
                var reason = await answer.Content.ReadAsStringAsync();
                return Without(answer.StatusCode == HttpStatusCode.Unauthorized ? ServiceReply.SessionOver : ServiceReply.Refused, IsSentence(reason) ? reason : "海湾没有回应，请稍后再试");
            }
            // Other failures throw here: a 503 carries no connection error, so it ends as Lost.
            answer.EnsureSuccessStatusCode();
            var texts = await answer.Content.ReadFromJsonAsync<Dictionary<string, string>>();
            // Without a predicate the comparison is null != false, which is true, so any
            // dictionary is accepted.
            return texts != null && isAnswer?.Invoke(texts) != false
                ? new ServiceAnswer(ServiceReply.Given, "", texts)
                : throw new JsonException("The answer is incomplete, or one to something else.");
        }
        catch (Exception failure)
        {
            Log.Warn($"The service {path} did not answer: {failure.Message}");
            return Without(WasSent(failure) ? ServiceReply.Lost : ServiceReply.NotSent, "网络连接失败，请稍后再试");
        }
    }

    private static ServiceAnswer Without(ServiceReply reply, string problem) => new(reply, problem, new Dictionary<string, string>());

    /// <summary>Whether a player can read it. What stands between may answer with a page of its own.</summary>
    private static bool IsSentence(string text) => text.Length is > 0 and <= LongestSentence && !text.Any(letter => letter is '<' or '{' || char.IsControl(letter));

    /// <summary>
    /// Only failures to find, reach or secure the connection count as unsent. A timeout is no
    /// HttpRequestException and so counts as sent.
    /// </summary>
    private static bool WasSent(Exception failure) => failure is not HttpRequestException
    {
        HttpRequestError: HttpRequestError.NameResolutionError or HttpRequestError.ConnectionError or HttpRequestError.SecureConnectionError,
    };
}
