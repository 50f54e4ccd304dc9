/*
 * Answers each SDK call with a fixed value or an empty body, and SDKFactory creates it once on
 * first use. Members are virtual, so a derived adapter can replace just those it needs.
 */
namespace zub.sdk;

/// <summary>The adapter of a build without a publisher: everybody is logged in, and nothing else happens.</summary>
public class BaseSDKInterface : ISDKInterface
{
    /// <summary>
    /// Serves as user, channel and session id alike, so these cannot tell two players apart.
    /// </summary>
    private const string NoAccount = "AMD-BRENNIC";

    public virtual string loginUin => NoAccount;

    public virtual string loginSdkchannelUid => NoAccount;

    public virtual string sessionId => NoAccount;

    public virtual string extraInfo => "";

    public virtual string biUid => "";

    public virtual string biChannnel => "";

    public virtual string pfChannel => "";

    /// <summary>
    /// Announces readiness within the call itself, as there is nothing to wait for.
    /// </summary>
    public virtual void Init() => Messenger.Broadcast("sdk.init.ready");

    public virtual void Login(int param)
    {
    }

    public virtual int Logout(int param) => 0;

    public virtual int IsSdkPause() => 0;

    public virtual void Expenditure(string orderId, string productId, string productName, int price, int count, string desc, object?[] param)
    {
    }

    public virtual bool IsLogined() => true;

    public virtual void JaxoEventExternReport(int point)
    {
    }
}
