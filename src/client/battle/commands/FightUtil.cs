using System.Globalization;
using Engine;
using zub.battlescene;
using zub.game.evt;
using zub.model;
using zub.util;

namespace zub.BattleScene;

/// <summary>
/// The commands by which scripts lead a battle. Without a battle they do nothing. Most log what fails and go on, so that no
/// failure of the picture stops the fight that the scripts simulate; the texts before an error are known to the scripts'
/// authors and stay as they are.
/// </summary>
[LuaClass("zub.BattleScene.FightUtil")]
public static partial class FightUtil
{
    /// <summary>The battle that scripts command; null outside of one.</summary>
    public static IBattleScene? curScene { get => field.Alive() ? field : null; set; }

    /// <summary>Begins a battle; whoever shows battles hears of it within the call.</summary>
    /// <param name="battleLeftHeroId">The player's heroes, separated by commas.</param>
    [Lua]
    public static void StartScene(int tp, int dupid, int mapid, int compainID, int chapterID, string battleLeftHeroId) => Try("StartScene error:", () =>
    {
        var heroes = battleLeftHeroId.Split(',', StringSplitOptions.RemoveEmptyEntries);
        Messenger.Tell(SceneEventType.START_SCENE, new CampaignSceneInfo
        {
            dupID = dupid,
            sceneId = mapid,
            tp = tp,
            chapterID = chapterID,
            compainID = compainID,
            selectUnits = [.. heroes.Select(static id => uint.Parse(id, CultureInfo.InvariantCulture))],
        });
    });

    /// <param name="b">Whether the units go, too.</param>
    [Lua]
    public static void QuitScene(bool b) => OnScene("QuitScene error:", scene => scene.QuitScene(b));

    /// <summary>Leaves scripts without a battle, whatever its name says.</summary>
    [Lua]
    public static void SetCurScene() => curScene = null;

    [Lua]
    public static void OnDestroyAllRoles() => OnScene("reset role error:", static scene => scene.DestroyAllRoles());

    [Lua]
    public static void OnDestroySceneRoot() => OnScene("OnDestroySceneRoot error:", static scene => scene.OnDestroySceneRoot());

    [Lua]
    public static void SetActiveSceneRoot(bool show) => OnScene("SetActiveSceneRoot error:", scene => scene.SetActiveSceneRoot(show));

    /// <summary>Empty by design: scripts call it.</summary>
    [Lua]
    public static void ResetHeroPos()
    {
    }

    private static void Try(string log, Action command)
    {
        try
        {
            command();
        }
        catch (Exception failure)
        {
            LoggerHelper.Error(log + failure, true);
        }
    }

    private static T? Try<T>(string log, Func<T?> command)
    {
        try
        {
            return command();
        }
        catch (Exception failure)
        {
            LoggerHelper.Error(log + failure, true);
            return default;
        }
    }

    private static void OnScene(string log, Action<IBattleScene> command)
    {
        if (curScene is { } scene) Try(log, () => command(scene));
    }

    /// <summary>Hands a script's table on and lets it go; after a failure its owner does that.</summary>
    private static void OnScene(string log, LuaTable table, Action<IBattleScene> command) => Try(log, () =>
    {
        if (curScene is { } scene) command(scene);
        table.Dispose();
    });

    private static void OnRole(string log, uint unitid, Action<Role> command)
    {
        if (curScene is { } scene) Try(log, () =>
        {
            if (scene.GetRoleById(unitid) is { } role) command(role);
        });
    }
}
