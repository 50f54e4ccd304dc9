/*
 * Gives senders and listeners of interface events one shared set of string keys, so that both
 * sides meet on the same text. The class holds no state and sends nothing itself; a note after a
 * constant shows the arguments that travel with that event. Being constants, the values are copied
 * into the code that uses them at compile time, so a changed value needs each user rebuilt.
 */
namespace zub.evt;

/// <summary>Names of the events about the layers of the interface.</summary>
public static class UILayerEvent
{
    public const string SHOW_MAIN_UI = "uilayer.show.main.ui";
    public const string HIDE_MAIN_UI = "uilayer.hide.main.ui";
    public const string SHOW_LOGIN = "uilayer.show.login";
    public const string SHOW_CREATEROLE = "uilayer.show.createrole"; // bool ignored
    public const string ENTER_DUP = "uilayer.enter.dup"; // SceneInfo info
    public const string LEAVE_DUP = "uilayer.leave.dup";
    /// <summary>
    /// The value spells "laoding", as does the one for hiding; code that writes the text out
    /// instead of using the constant has to match that spelling exactly.
    /// </summary>
    public const string SHOW_MAP_LOADING = "uilayer.show.map.laoding";
    public const string HIDE_MAP_LOADING = "uilayer.hide.map.laoding";
    public const string SHOW_DUP_LOADING = "uilayer.show.dup.loading";
    public const string CHECK_SHOW_LEVELUP_VIEW = "uilayer.check.show.levelup";
    public const string COMPLETE_LOADING = "uilayer.complete.loading";
    public const string LOGIN_ANIM_END = "uilayer.login.anim.end";
    public const string START_ENDTER_GAME_SCENE = "uilayer.start.enter.game.scene";
    public const string DISPLAY_TEXTURE = "display.texture"; // List<ImageInfo> pictures
    public const string TEXTURE_LOADER_LUA = "texture.loader.lua"; // LuaTable pictures
    public const string CLOSE_FPS_TIPS = "close.fps.tips";
    public const string OPEN_FPS_TIPS = "open.fps.tips";
    public const string END_OF_INIT_USER_DATA = "end.of.init.user.data";
    public const string UPDATE_MAIN_BUILD_NAME_STATE = "update.main.build.name.state";
    public const string GUIDE_MAINUI_LOADED = "guide.event.mainui.loaded";
    public const string PLAY_NEW_GUID_CAMERA_ANIMATION = "play.new.guid.camera.animation";
    public const string PLAY_TOUCH_SCREEN_EVENT = "play.touch.screen.event";
    public const string CLOSE_TOUCH_SCREEN_EFFECT = "close.touch.screen.effect";
    public const string SHOW_SMALL_PACKAGE_INFO = "show.small.package.info"; // string report
    public const string QUIT_FOCUS_ON_TARGET = "quit.focus.on.target";
    public const string START_FIX_TEAM = "start.fix.team";
    public const string UI_CHANGE_BLUR_LAYER = "ui.change.blur.layer"; // int ignored
    /// <summary>
    /// Shares its text with the constant below, so a listener to either name gets both forms: one
    /// argument, or two when a page is named.
    /// </summary>
    public const string SHOW_OR_HIDE_ASYNCVIEW = "show.or.hide.asyncview"; // bool isShown

    /// <summary>The same event when a tab's page is waited for: scripts also hear which one.</summary>
    public const string SHOW_OR_HIDE_ASYNCVIEW_OF_PAGE = SHOW_OR_HIDE_ASYNCVIEW; // bool isShown, string prefab
}
