/*
 * Holds the keys under which scene events meet in the hub, where the text identifies an event and
 * the constant's name plays no part. The comment behind a constant is its contract: listeners and
 * raisers must use those types in that order. The compiler can't check this, so a mismatch shows
 * at run time as a logged signature error or an exception.
 */
namespace zub.game.evt;

/// <summary>Names of the events about entering and leaving scenes.</summary>
public static class SceneEventType
{
    public const string ENTER_BATTLE_SCENE = "scene.enter.battle.scene"; // SceneInfo info
    public const string SELECT_HERO_END = "scene.select.hero.end";
    public const string INIT_END = "scene.init.end";
    public const string QUIT_SCENE = "scene.quit";
    public const string ENTER_CHALLENGEDUP_SCENE = "scene.enter.challenge.dup.scene";
    public const string SCENE_EVENT_PVE_START = "scene.pve.start";
    public const string HUNSHI_FOUND_DUP = "HUNSHI_FOUND_DUP";
    public const string ENTER_MAIN_SCENE = "scene.enter.main.scene";
    /// <summary>
    /// Listeners need a Callback&lt;bool&gt;; raising it without an argument finds a chain of
    /// another type and calls none of them.
    /// </summary>
    public const string CLOSE_SCENE = "close.scene"; // bool
    public const string ENTER_ETERNALISLAND_SCENE = "scene.enter.eternalIsland.scene";
    public const string PLUNDER_SCENE = "scene.plunder";
    public const string SCENE_CHANGE_NOTICE = "scene.change.evnet"; // string scene
    public const string GUILD_STATUE_SCENE = "scene.guild.statue";
    public const string GO_GUILD = "go.guild";
    /// <summary>
    /// All three are int, so swapped arguments pass the signature check unnoticed.
    /// </summary>
    public const string REMOVE_MOVE_HERO = "REMOVE_MOVE_HERO"; // int heroIndex, int posIndex, int heroId
    public const string ENTER_FIRSTBATTLE_SCENE = "enter.firstbattle.scene";
    public const string PLAYER_FIRST_LOGIN = "player.first.login";
    public const string SCENE_FIRST_BATTLE_QUIT_BEGIN = "scene.first.battle.quit.begin";
    public const string SCENE_FIRST_BATTLE_QUIT_END = "scene.first.battle.quit.end";
    public const string START_SCENE = "scene.start"; // CampaignSceneInfo info
    public const string SCENE_STARTFADEINWHITE_BEGIN = "scene_startfadeinwhite_begin";
    public const string SCENE_MAINSKILL_BEGIN = "mainskill.timeline.start";
    public const string SCENE_MAINSKILL_END = "mainskill.timeline.end";
    public const string SHOW_FIGHT_HERO = "prepare.fighthero.show"; // int roleId, int roleType
    /// <summary>
    /// The same argument types as the event below, so one handler type fits both and the text alone
    /// tells them apart.
    /// </summary>
    public const string SHOW_BOSS_DETAIL = "show.prepare.bossdetail"; // int roleId, bool isShown, bool moveBegin
    public const string SHOW_PREPARE_TITLE = "show.prepare.title"; // int roleId, bool isShown, bool moveBegin
}
