using System.Collections;
using System.Text;
using System.Text.Json;
using Engine;
using zub.game.model;
using zub.util;

namespace zub;

/// <summary>
/// Asks the configured addresses in turn, three times over, for the server configuration. The request is signed with a
/// key that the server knows too; neither the key nor the signature reaches a log.
/// </summary>
/// <param name="take">Takes an answer, null when it is no JSON object; false lets the next address try.</param>
/// <param name="anyStatus">Whether an error page counts as an answer too.</param>
/// <param name="tell">Shows a sentence to the player, who would otherwise look at an empty bar.</param>
public sealed class ServerConfigRequest(Func<JsonElement?, bool> take, bool anyStatus, Action<string> tell)
{
    private const int Passes = 3;
    private const int TimeoutSeconds = 10;
    private const float PatienceSeconds = 3;

    /// <summary>Ends when an answer was taken, or calls <paramref name="failed"/> when no address gave one.</summary>
    public IEnumerator Run(Action failed)
    {
        var notes = new StringBuilder();
        // The address that answered last goes first.
        var addresses = (GameConfig.baseUrlArr ?? []).Where(address => address.Length > 0)
            .OrderByDescending(address => address == GameConfig.baseUrl).ToList();
        for (var pass = 0; pass < Passes; pass++)
        {
            foreach (var address in addresses)
            {
                if (!Deployment.IsTrusted(address))
                {
                    notes.Append("refused plain line:").Append(address);
                    continue;
                }
                GameConfig.baseUrl = address;
                var (query, sign) = Sign(DateTimeOffset.UtcNow.ToUnixTimeSeconds());
                var shown = address + "/getcfg.php?" + query;
                Log.Info("GetAllUrl:" + shown);
                using var request = WebRequest.Get(shown + "&sign=" + sign, TimeoutSeconds);
                for (var asked = Clock.Now; !request.Done;)
                {
                    if (Clock.Now - asked > PatienceSeconds) tell("服务器还没有回应，请稍候……");
                    yield return null;
                }

                var answered = request.Error.Length == 0 || anyStatus && request.Result == WebResult.ProtocolError;
                if (answered && take(Parse(request.Text))) yield break;
                notes.Append("get url:").Append(shown).Append(" error:").Append(answered ? "unusable answer" : request.Error);
            }
        }
        LoggerHelper.Error("GetAllUrlFail cache is empty：" + notes, false);
        failed();
    }

    private static (string Query, string Sign) Sign(long time)
    {
        var query = $"ptid={GameConfig.ptid}&reviewid={GameConfig.reviewId}&time={time}";
        return (query, CommonUtil.Md5Sum($"{query}&key={Deployment.Text("configKey")}"));
    }

    private static JsonElement? Parse(string text)
    {
        try
        {
            var answer = JsonSerializer.Deserialize<JsonElement>(text);
            return answer.ValueKind == JsonValueKind.Object ? answer : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
