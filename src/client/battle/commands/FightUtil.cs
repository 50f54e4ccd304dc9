using zub.battlescene;

namespace zub.BattleScene;

/// <summary>The commands by which scripts lead a battle.</summary>
public static partial class FightUtil
{
    /// <summary>The battle that scripts command; null outside of one.</summary>
    public static IBattleScene? curScene { get; set; }

    public static bool CheckSceneLoaded(string sceneName) => SceneHelper.IsLoaded(sceneName);
}
