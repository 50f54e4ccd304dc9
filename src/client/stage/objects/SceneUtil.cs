using Engine;

namespace zub.util;

/// <summary>The root of everything that outlives scenes until the game is restarted.</summary>
public static class SceneUtil
{
    private const string RootName = "nodestroy";

    private static SceneObject? noDestroy;

    public static void AddToNoDestroy(SceneObject obj) => obj.Transform.SetParent(Root().Transform, keepWorld: false);

    public static void ClearNoDestroy()
    {
        if (noDestroy.Alive()) Life.Destroy(noDestroy);
        noDestroy = null;
    }

    /// <summary>Puts an object and all below it on a layer.</summary>
    public static void ChangeLayers(SceneObject? go, int layer)
    {
        if (!go.Alive()) return;
        go.Layer = layer;
        for (var i = 0; i < go.Transform.ChildCount; i++) ChangeLayers(go.Transform.Child(i).Object, layer);
    }

    /// <summary>Gives every shared material below an object the shader that its name now stands for.</summary>
    public static void replaceShader(SceneObject obj)
    {
        if (obj.Get<Renderer>()?.Shared is { Shader: { } old } material)
        {
            if (Shader.Find(old.Name) is { } shader) material.Shader = shader;
            else Log.Info("failed to find shader");
        }
        for (var i = 0; i < obj.Transform.ChildCount; i++) replaceShader(obj.Transform.Child(i).Object);
    }

    /// <summary>The one persistent root, made on first use and after every restart.</summary>
    internal static SceneObject Root()
    {
        if (noDestroy.Alive()) return noDestroy;
        noDestroy = new SceneObject(RootName);
        noDestroy.KeepAcrossScenes();
        return noDestroy;
    }
}
