using Engine;

namespace zub.sdk.host;

/// <summary>Accounts: signing in and out, and what the game asks of the account in use.</summary>
public sealed partial class DesktopHost
{
    private const string DeviceSetting = "host.device";

    /// <summary>The signing-in under way; a second request joins it.</summary>
    private Task signIn = Task.CompletedTask;

    private string lastUin = "";

    /// <summary>The publisher's services no longer know the account's session. The next question for an account tells so.</summary>
    private bool isSessionOver;

    private bool IsSigningIn => !signIn.IsCompleted;

    public string SdkUid() => account.Uin;

    public string SdkchannelUid() => account.Uin;

    public string SdkTokenId() => account.Session;

    public string SdkNickName() => account.NickName;

    public string SdkbiUid() => account.Uin;

    public string SdkExtraInfo() => account.ExtraInfo;

    public string SdkbiChannnel() => HostSettings.Channel;

    public string SdkpfChannel() => HostSettings.Platform;

    /// <summary>A random text, made at the first run.</summary>
    public string SdkbiImei()
    {
        if (!Settings.Has(DeviceSetting)) Settings.Set(DeviceSetting, Guid.NewGuid().ToString("N"));
        return Settings.Text(DeviceSetting);
    }

    public void SdkLogin(int param) => StartSignIn(choose: false);

    public void SdkSwitchAccount() => StartSignIn(choose: true);

    public void doSdkShowUserCenter() => SdkSwitchAccount();

    /// <summary>Empty by design: an account is the same on all servers.</summary>
    public void SdkChangeServer()
    {
    }

    /// <summary>No answer follows: it would restart the game a second time.</summary>
    public void SdkLoginOut()
    {
        if (account.Uin.Length == 0) return;
        _ = HostService.Ask("/host/sign-out", new() { ["uin"] = account.Uin, ["session"] = account.Session });
        account.Clear();
    }

    /// <summary>The game begins anew. It must find nobody signed in, or it would take the same session to its server.</summary>
    private void LoseSession()
    {
        account.Clear();
        Answer("SessionInvalid", "");
    }

    private void StartSignIn(bool choose)
    {
        if (!IsSigningIn) signIn = SignIn(choose);
    }

    private async Task SignIn(bool choose)
    {
        var automatic = HostSettings.AutomaticAccount;
        var window = automatic == null ? AccountWindow.Open(choose ? "" : HostAccount.LastName) : null;
        var refusal = isSessionOver ? "登录已过期，请重新登录" : "";
        isSessionOver = false;
        while (true)
        {
            var name = automatic ?? await window!.Ask(refusal);
            var answer = name == null ? null : await HostService.Ask("/host/sign-in", new() { ["account"] = name }, HostAccount.IsIn);
            if (answer == null || automatic == null && !window.Alive())
            {
                Answer("LoginResultFail", "已取消登录");
                return;
            }
            if (answer.IsGiven)
            {
                account.Enter(name!, answer);
                break;
            }
            refusal = answer.Problem;
            if (automatic == null) continue;
            Answer("LoginResultFail", refusal);
            return;
        }
        if (window.Alive()) Life.Destroy(window.Object);
        var isOther = lastUin.Length > 0 && lastUin != account.Uin;
        lastUin = account.Uin;
        Answer(isOther ? "LoginResultChangeOk" : "LoginResultSuccess", account.Uin);
    }
}
