/*
 * Connects events from the scripts and the interface with AndroidUtil and the SDK adapter.
 * Creating the object is what subscribes the handlers; they are static, and what they share is
 * ClicksVibrate and InitConfig.VibrateDuration. A share goes out through AndroidUtil, and its
 * result comes back from Connector as LITTLE_LETTER_SHARE_BACK.
 */
using System.Globalization;
using Engine;
using zub.game.evt;
using zub.sdk;
using zub.ui.view;

namespace zub.game;

/// <summary>Shares, copies, vibrates and shows adverts when the scripts or a click ask for it.</summary>
public sealed class PlayerShareController
{
    public PlayerShareController()
    {
        Messenger.AddListener<string, string, string>(PlayerCommonEvent.PLAYER_LITTLE_LETTER_SHARE, onPlayerShare);
        // The type argument selects the overload that takes a table, which unpacks it and calls
        // the one with three strings.
        Messenger.AddListener<LuaTable>(PlayerCommonEvent.PLAYER_LITTLE_LETTER_SHARE_TO_LUA, onPlayerShare);
        Messenger.AddListener<string>(UIEventType.LITTLE_LETTER_SHARE_BACK, onShareBack);
        Messenger.AddListener<LuaTable>(PlayerCommonEvent.PLAYER_COPY_LABLE_TEXT_LUA, onPlayerCopyLableText);
        Messenger.AddListener(UIEventType.UI_CLICK_VIBRATE, OnUIClickVibrate);
        Messenger.AddListener<LuaTable>(UIEventType.SET_VIBRATE_DURATION, OnSetUIClickVibrateDuration);
        Messenger.AddListener<LuaTable>(UIEventType.UI_CLICK_SHOW_ADS, OnUIClickShowAds);
    }

    /// <summary>Whether the player wants to feel clicks.</summary>
    internal static bool ClicksVibrate { get; set; } = true;

    private static void onPlayerShare(string title, string desc, string url) => AndroidUtil.ShareLittleLetter(title, desc, url);

    private static void onPlayerShare(LuaTable share) => onPlayerShare(share.Text("title"), share.Text("desc"), share.Text("url"));

    private static void onShareBack(string result)
    {
        // These are the two codes that Connector.shareCallback produces; another text would log
        // nothing.
        if (result == "0") Log.Info("分享成功");
        if (result == "-2") Log.Info("分享失败");
    }

    private static void onPlayerCopyLableText(LuaTable copy) => AndroidUtil.CopyLableText(copy.Text("copyText"));

    private static void OnUIClickVibrate()
    {
        // Reads the duration at each click, so a new setting counts from the next one.
        if (ClicksVibrate) AndroidUtil.Vibrate(InitConfig.VibrateDuration);
    }

    private static void OnSetUIClickVibrateDuration(LuaTable setting)
    {
        // An empty or non-numeric text throws here, before the assignment, so the old duration
        // stays. After a good one the call below lets the player feel it, unless ClicksVibrate is
        // off.
        InitConfig.VibrateDuration = int.Parse(setting.Text("duration"), CultureInfo.InvariantCulture);
        OnUIClickVibrate();
    }

    private static void OnUIClickShowAds(LuaTable advert)
    {
        // Copies the three texts out of the table while it is still alive; nothing may read it
        // after the release below.
        SDKFactory.getInterface.Ads(advert.Text("adsId"), advert.Text("adsDesc"), advert.Text("adsExtra"));
        // The scripts hear the event after this, with the same table.
        advert.SafeDispose();
    }
}
