/*
 * Holds the keys of trade, payment and advertisement events; two constants with equal text would
 * share one listener chain.
 */
namespace zub.game.evt;

/// <summary>Names of the events about trade, payment and advertisements.</summary>
public static class TradeEventType
{
    public const string SELF_STALL_CHANGE = "trace.self.stall.change";
    public const string STALL_RESULT = "trace.stall.result";
    public const string STALL_INFO = "trace.stall.info";
    public const string TRADE_INFO = "trace.trade.info";
    public const string SELF_STALL_NAME_CHANGE = "trade.stall.name.change";
    public const string PLATFORM_OPEN_VIP = "platform.open.vip";
    public const string DO_LUA_PAY = "trade.lua.pay"; // LuaTable order
    /// <summary>
    /// Success carries a string and failure declares no argument, so the two need handlers of
    /// different types, Callback&lt;string&gt; and Callback.
    /// </summary>
    public const string PAY_SDK_SUCCESS = "trade.pay.sdk.success"; // string result
    public const string PAY_SDK_FAILED = "trade.pay.sdk.failed";
    public const string DO_LUA_REQUEST_LOGIN = "do.lua.request.login";
    public const string DO_LUA_LOGIN = "do.lua.login";
    public const string DO_LUA_LOGIN_CHECK_EVENT = "do.lua.login.check.event";
    /// <summary>
    /// The three advertisement results take the same string. A handler registered for all of them
    /// isn't told which event was raised, because the hub passes on the arguments without the name.
    /// </summary>
    public const string ADS_RESULT_SUCCESS = "ads.result.success"; // string advert
    public const string ADS_RESULT_CLOSE = "ads.result.close"; // string advert
    public const string ADS_RESULT_ERROR = "ads.result.error"; // string advert
    public const string WX_SHOW_RESULT = "wx.show.result";
    public const string WX_GAME_CLUB_RESULTS = "wx.game.club.results";
}
