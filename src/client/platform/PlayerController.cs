/*
 * Turns reports into calls on the current SDK adapter. Script reports arrive as Lua tables through
 * the two listeners that AddListener registers: economy data becomes one JSON record, and role
 * data goes to the method that fits its action type. Points of the client itself come in as BiInfo
 * through onBIExternDataInfo. The class keeps no data between reports.
 */
using System.Globalization;
using System.Net;
using System.Text.Json.Nodes;
using Engine;
using zub.evt;
using zub.sdk;
using zub.util;

namespace zub.game;

/// <summary>Forwards what the scripts and the client report to the publisher: purchases, roles and points of the start-up.</summary>
public sealed class PlayerController
{
    /// <summary>
    /// Created at the first read and then kept. Reading it registers no listeners; that takes a
    /// call of AddListener.
    /// </summary>
    public static PlayerController Instance => field ??= new PlayerController();

    /// <summary>Hears the scripts' reports; each start of the game needs it anew.</summary>
    public void AddListener()
    {
        Messenger.AddListener<LuaTable>(BIEventType.BI_REPROT_ECONOMY_DATA, onReprotEconomyData);
        Messenger.AddListener<LuaTable>(BIEventType.BI_ACTION_EVENT_DATA, onBIExternData);
    }

    public void onReprotEconomyData(LuaTable economyData)
    {
        // Decides on the "extra" entry: level "12" with downloadfrom "abc" gives
        // "download_from:abc,user_level:12", while an empty level leaves out both parts.
        var level = economyData.Text("roleLevel");
        // The table's own currency goes under "family", because "currency" is always "yb". The
        // scripts' keys "Data" and "Time" start with capitals, unlike the keys written here.
        var record = new JsonObject
        {
            ["currency"] = "yb",
            ["family"] = economyData.Text("currency"),
            ["amount"] = economyData.Text("amount"),
            ["value"] = economyData.Text("value"),
            ["kingdom"] = economyData.Text("kingdom"),
            ["phylum"] = economyData.Text("phylum"),
            ["classfield"] = "",
            ["genus"] = economyData.Text("genus"),
            ["date"] = economyData.Text("Data"),
            ["time"] = economyData.Text("Time"),
            ["extra"] = level.Length > 0 ? $"download_from:{ChannelConstant.downloadfrom},user_level:{level}" : "",
            ["udid"] = SDKFactory.getInterface.biImei,
            ["roleid"] = economyData.Text("roleid"),
        };
        SDKFactory.getInterface.sendBIData("economy", record.ToJsonString(PlainJson.Options));
    }

    public void onBIExternData(LuaTable bi_data)
    {
        var type = bi_data.Text("action_type");
        var server = bi_data.Text("action_serverId");
        // The scripts send the name URL-encoded: "East%201" becomes "East 1", and a plus sign
        // becomes a space too.
        var serverName = WebUtility.UrlDecode(bi_data.Text("serName"));
        var level = bi_data.Text("action_roleLevel");
        var balance = bi_data.Text("action_balance");
        var vipLevel = bi_data.Text("action_vipLevel");
        // The publisher expects the time of the role's creation where its interface names a faction.
        var created = bi_data.Text("action_createtime");
        var name = bi_data.Text("action_roleName");
        var role = bi_data.Text("action_role_id");

        var sdk = SDKFactory.getInterface;
        // The type is compared exactly. The three named cases have methods of their own and do not
        // pass the type on.
        switch (type)
        {
            case "ACTION_ENTER_SERVER":
                sdk.SdkUpExternData(server, serverName, level, balance, vipLevel, created, name, role);
                break;
            case "ACTION_CREATE_ROLE":
                sdk.SdkUpExternDataCreateRole(server, serverName, level, balance, vipLevel, created, name, role);
                break;
            case "ACTION_LEVEL_UP":
                sdk.SdkUpExternDataLevelup(server, serverName, level, balance, vipLevel, created, name, role);
                break;
            default:
                // Any other type, even an empty or misspelt one, lands here and is sent along as
                // the action, so a new action of the scripts needs no new case. Only this call
                // reads the phylum and the class field.
                sdk.SdkUpExternDataInfo(
                    type, bi_data.Text("action_phylum"), bi_data.Text("action_classfield"),
                    server, serverName, level, balance, vipLevel, created, name, role);
                break;
        }
    }

    /// <summary>
    /// Fills the places for server and role with the text "null" or "0", not with null references.
    /// The phylum is written independently of the device's language, so -1 is sent as "-1".
    /// </summary>
    public void onBIExternDataInfo(BiInfo biInfo) =>
        SDKFactory.getInterface.SdkUpExternDataInfo(
            biInfo.action, biInfo.phylum.ToString(CultureInfo.InvariantCulture), biInfo.classfield,
            "null", "null", "0", "0", "0", "null", "null", "null");

    /// <summary>One point, by its name and number; -1 where it has none.</summary>
    public sealed class BiInfo(string action, int phylum, string classfiled = "null")
    {
        public string action { get; } = action;

        public int phylum { get; } = phylum;

        /// <summary>
        /// The default is the word "null" as text. A named argument must use the parameter's
        /// spelling, classfiled.
        /// </summary>
        public string classfield { get; } = classfiled;
    }
}
