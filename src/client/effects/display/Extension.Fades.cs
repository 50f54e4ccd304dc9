using Engine;

namespace zub;

public static partial class Extension
{
    /// <summary>Lets a model appear within some seconds.</summary>
    [Lua]
    public static void FadeIn(this SceneObject obj, float time) => obj.GetOrAddComponent<ModelDisappear>().FadeIn(time, true);

    [Lua]
    public static void FadeOut(this SceneObject obj, float time) => obj.GetOrAddComponent<ModelDisappear>().FadeOut(time, true);

    /// <summary>Lets a model appear; the task ends with the fade.</summary>
    [Lua]
    public static Task FadeInAsync(this SceneObject obj, float time) => obj.GetOrAddComponent<ModelDisappear>().FadeInAsync(time);

    [Lua]
    public static Task FadeOutAsync(this SceneObject obj, float time) => obj.GetOrAddComponent<ModelDisappear>().FadeOutAsync(time);
}
