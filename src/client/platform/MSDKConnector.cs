/*
 * Adds messages on downloads, payment logs and VIP to those inherited from Connector, and forwards
 * each with its text, except OpenQQVipSuccess, which drops it and raises the bare event.
 */
using Engine;

namespace zub.sdk;

/// <summary>The messages of a channel that also tells of downloads.</summary>
[Stored("zub.sdk.MSDKConnector")]
public sealed class MSDKConnector : Connector
{
    public void OnDownloadAppStateChanged(string result) => Messenger.Tell(SDKEventType.DOWNLOAD_STATE, result);

    public void OnDownloadAppProgressChanged(string result) => Messenger.Tell(SDKEventType.DOWNLOAD_PROGRESS, result);

    public void OnPayLog(string result) => Messenger.Tell(SDKEventType.PAY_LOG, result);

    public void OpenQQVipSuccess(string result) => Messenger.Tell(SDKEventType.VIP_OPENED);
}
