/*
 * Names a channel's login, payment and session answers as methods. Connector does not declare it,
 * and its LoginResultFail takes a string where this one takes nothing.
 */
namespace zub.sdk;

/// <summary>What every channel's SDK answers.</summary>
public interface ISDKCallback
{
    void InitReady();

    void LoginResultSuccess(string uin);

    void LoginResultChangeOk(string uin);

    void LoginResultFail();

    void PauseExit();

    void PayResultUserCancel(string result);

    void PayResultNetworkFail(string result);

    void PayResultServerReturnError(string result);

    void PayResultOrderSerialSubmitted(string result);

    void PayResultOtherError(string result);

    void SessionInvalid(string result);
}
