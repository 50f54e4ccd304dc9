namespace zub.sdk;

/// <summary>Everything the game asks of the publisher's own SDK. Results come back later as events.</summary>
public interface ISDKInterface
{
    void Init();

    void Login(int param);

    int Logout(int param);

    /// <summary>Not 0 while the game is paused because of the SDK itself.</summary>
    int IsSdkPause();

    void Expenditure(string orderId, string productId, string productName, int price, int count, string desc, object?[] param);

    bool IsLogined();

    void JaxoEventExternReport(int point);

    string loginUin { get; }

    string loginSdkchannelUid { get; }

    string sessionId { get; }

    string extraInfo { get; }

    string biUid { get; }

    string biChannnel { get; }

    string pfChannel { get; }
}
