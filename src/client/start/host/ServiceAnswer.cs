namespace zub.sdk.host;

/// <summary>
/// How a question to a service ended. <paramref name="Problem"/> tells the player why there is no answer. A given one
/// has been checked by whoever asked.
/// </summary>
internal sealed record ServiceAnswer(ServiceReply Reply, string Problem, IReadOnlyDictionary<string, string> Texts)
{
    public bool IsGiven => Reply == ServiceReply.Given;

    public string this[string name] => Texts[name];
}
