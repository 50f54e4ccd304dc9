namespace zub.evt;

/// <summary>Names of the events about reports of what players do and spend.</summary>
public static class BIEventType
{
    public const string BI_REPROT_ECONOMY = "bi.report_economy";
    public const string BI_REPROT_ECONOMY_DATA = "bi.report.economy.data"; // LuaTable data
    public const string BI_ACTION_EVENT = "bi.action.event";
    public const string BI_ACTION_EVENT_DATA = "bi.action.event.data"; // LuaTable data
}
