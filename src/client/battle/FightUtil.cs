using Engine;

namespace zub.BattleScene;

/// <summary>Questions about the battle that scripts ask.</summary>
public static class FightUtil
{
    public static bool CheckSceneLoaded(string sceneName) => Scenes.Get(sceneName) is { Loaded: true };
}
