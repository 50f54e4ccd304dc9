/*
 * Gives scripts the engine's loaded scenes, preloading, switches for garbage collection and a few
 * reports for developers. SetActiveScene remembers the name of the scene it replaces, and
 * RestorePrevActiveScene goes back to it; neither loads anything. Preloading of models and audio
 * runs in OnScene, though the ModelManager does the work and the scene is not used.
 */
using Engine;
using zub.battlescene;
using zub.game.model;
using zub.game.service.ModelRes;
using zub.ui.common;
using zub.util;

namespace zub.BattleScene;

/// <summary>Scenes of the engine, files and memory, and what developers want to know.</summary>
public static partial class FightUtil
{
    /// <summary>Stands between a player's id and the text of a report.</summary>
    private const string ReportMark = "<==log==>";

    /// <summary>
    /// Null until the first SetActiveScene. It holds one step only: after going from A to B to C it
    /// names B, so A cannot be restored.
    /// </summary>
    private static string? prevLevelName;

    [Lua]
    public static bool CheckSceneLoaded(string sceneName) => SceneHelper.IsLoaded(sceneName);

    [Lua]
    public static void SetActiveScene(string levelName)
    {
        var scene = Scenes.Get(levelName);
        // Must be read before the next statement, which replaces the active scene.
        prevLevelName = Scenes.Active.Name;
        Scenes.Active = scene ?? throw new ArgumentException($"the scene {levelName} is not loaded");
    }

    [Lua]
    public static void RestorePrevActiveScene()
    {
        // Without an earlier SetActiveScene this does nothing, but a remembered scene that has
        // since been unloaded throws. The name is kept, so a second call activates the same scene
        // again.
        if (prevLevelName != null) Scenes.Active = Scenes.Get(prevLevelName) ?? throw new ArgumentException($"the scene {prevLevelName} is not loaded");
    }

    /// <summary>
    /// Looks at root objects only, not at their children, and takes the first of several with the
    /// same name. Null means that the scene is not loaded or has no such root.
    /// </summary>
    [Lua]
    public static SceneObject? GetRootObj(string levelName, string objName) => Scenes.Get(levelName)?.Roots.FirstOrDefault(root => root.Name == objName);

    /// <summary>Empty by design, as the next two: scripts call them.</summary>
    [Lua]
    public static void LoadScene(string sceneName)
    {
    }

    [Lua]
    public static void LoadSceneAdd(string sceneName, bool unloadPrevOnLoad)
    {
    }

    [Lua]
    public static void UnloadScene(string sceneName)
    {
    }

    /// <summary>Packages of models, separated by commas.</summary>
    [Lua]
    public static void PreloadRes(string res) => OnScene("PreloadRes error:", _ => ModelManager.GetInst().PreloadRes(res));

    [Lua]
    public static void PreloadAudioRes(string res) => OnScene("PreloadAudioRes error:", _ => ModelManager.GetInst().PreloadAudio(res));

    [Lua]
    public static void PreloadSpriteCat(string cat) => SpritePool.instance.cacheAllSprite(cat);

    [Lua]
    public static void PreloadUnitMainSkillNameImg() => Try("PreloadUnitMainSkillNameImg error:", static () =>
    {
        foreach (var role in Everybody()) role.PreLoadMainSkillName();
    });

    /// <summary>
    /// Models and audio get the same flag, so the two caches are switched together.
    /// </summary>
    [Lua]
    public static void SetAssetsCanGc(bool canGc)
    {
        ModelManager.GetInst().setCanGcState(canGc);
        AudioManager.Instance.setCanGcState(canGc);
    }

    [Lua]
    public static void SetLuaGc() => LuaManager.Instance?.LuaGC();

    [Lua]
    public static string WeaponNames(int heroId, t_Hero_Client hero) => hero.weaponName;

    [Lua]
    public static int AnimStrToHash(string val) => Names.Hash(val);

    /// <summary>Reports a text of the battle, given as the player's id, a mark and the text.</summary>
    [Lua]
    public static void ShowBattleLog(string log)
    {
        // Nothing to report is no error, unlike a text without the mark.
        if (string.IsNullOrEmpty(log)) return;
        var mark = log.IndexOf(ReportMark, StringComparison.Ordinal);
        if (mark < 0) throw new ArgumentException($"a battle's report needs \"{ReportMark}\" between the player's id and the text");
        // For "42<==log==>a b" the mark is at 2, which gives user "42" and message "a%20b". The
        // first mark splits, and later ones stay in the message. Escaping keeps an & in the text
        // from starting a new parameter in the query.
        var (user, message) = (Uri.EscapeDataString(log[..mark]), Uri.EscapeDataString(log[(mark + ReportMark.Length)..]));
        LoggerHelper.reportData($"{GameConfig.reportDataUrl1}method=int_error_inside_temp|&msg={message}&userid={user}");
    }

    [Lua]
    public static void TestTime() => LoggerHelper.Error($"GetCurTime realtimeSinceStartup:{Clock.RealNow},time:{Clock.Now}", true);
}
