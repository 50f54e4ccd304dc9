using Engine;

namespace zub.sdk.host;

/// <summary>The signed-in account. Its texts hold only letters that may stand in an address as they are.</summary>
internal sealed class HostAccount
{
    private const string LastNameSetting = "host.account";

    /// <summary>The account that signed in last, on this machine.</summary>
    public static string LastName => Settings.Text(LastNameSetting);

    public string Uin { get; private set; } = "";

    public string Session { get; private set; } = "";

    public string NickName { get; private set; } = "";

    /// <summary>Never empty while somebody is signed in.</summary>
    public string ExtraInfo { get; private set; } = "";

    /// <summary>Whether an answer names an account and its session.</summary>
    public static bool IsIn(IReadOnlyDictionary<string, string> answer) => IsPlain(answer.GetValueOrDefault("uin")) && IsPlain(answer.GetValueOrDefault("session"));

    public void Enter(string name, ServiceAnswer answer)
    {
        Settings.Set(LastNameSetting, name);
        (Uin, Session, NickName, ExtraInfo) = (answer["uin"], answer["session"], name, "channel=" + Uri.EscapeDataString(HostSettings.Channel));
    }

    public void Clear() => (Uin, Session, NickName, ExtraInfo) = ("", "", "", "");

    private static bool IsPlain(string? text) => !string.IsNullOrEmpty(text) && Uri.EscapeDataString(text) == text;
}
