/*
 * Turns calls about the player, the interface and errors into queued reports. Each method hands
 * its own name and its arguments to the shared ReportQueue, which stores them as one JSON line and
 * lets its own thread send it. The caller waits for the disk write at most, not for the service.
 */
namespace zub.sdk.host;

/// <summary>What the game reports to the publisher.</summary>
public sealed partial class DesktopHost
{
    /// <summary>
    /// Arguments are stored by position, without names, so their order is part of what the service
    /// receives. Through nameof the method's name is too: a rename changes the report.
    /// </summary>
    public void SdkUpExternDataInfo(
        string action, string phylum, string classfield, string serverId, string severName, string roleLevel, string balance,
        string vipLevel, string faction, string roleName, string roleid) =>
        reports.Add(nameof(SdkUpExternDataInfo),
            action, phylum, classfield, serverId, severName, roleLevel, balance, vipLevel, faction, roleName, roleid);

    public void SdkUpExternData(
        string serverId, string severName, string roleLevel, string balance, string vipLevel, string faction, string roleName,
        string roleid) =>
        reports.Add(nameof(SdkUpExternData), serverId, severName, roleLevel, balance, vipLevel, faction, roleName, roleid);

    public void SdkUpExternDataCreateRole(
        string serverId, string severName, string roleLevel, string balance, string vipLevel, string faction, string roleName,
        string roleid) =>
        reports.Add(nameof(SdkUpExternDataCreateRole), serverId, severName, roleLevel, balance, vipLevel, faction, roleName, roleid);

    public void SdkUpExternDataLevelup(
        string serverId, string severName, string roleLevel, string balance, string vipLevel, string faction, string roleName,
        string roleid) =>
        reports.Add(nameof(SdkUpExternDataLevelup), serverId, severName, roleLevel, balance, vipLevel, faction, roleName, roleid);

    /// <summary>
    /// The json text goes in as a string, so the report holds it quoted, not as a nested object.
    /// </summary>
    public void SdkSendBIData(string metric, string json) => reports.Add(nameof(SdkSendBIData), metric, json);

    public void doSdkregister() => reports.Add(nameof(doSdkregister));

    public void doSdkprivacy() => reports.Add(nameof(doSdkprivacy));

    public void ReportError(string msg) => reports.Add(nameof(ReportError), msg);
}
