using System.Collections;
using Engine;
using zub.game.evt;
using zub.util;

namespace zub;

/// <summary>The full restart: the game ends, and a new root object begins again.</summary>
public sealed partial class Loader
{
    private const float SecondsOfParting = 0.3f;

    private ProjectRoot? root;
    private Routine? restart;

    /// <summary>A request during a restart is part of it.</summary>
    private void onRestart()
    {
        if (restart is null or { Done: true }) restart = Run(DoRestart());
    }

    private IEnumerator DoRestart()
    {
        // With it come the pictures of "loading", which would hold up the frame that shows them.
        var pictures = BuiltIn.Prepare(SceneHelper.FirstScene);
        while (!pictures.IsCompleted) yield return null;
        var parting = SceneObject.Find("Parting/Picture")?.Get<PartingPicture>();
        parting?.Keep();
        yield return null;
        parting?.Fade(SecondsOfParting);
        ShowFirstPicture();
        Clean();
        yield return null;
        SceneHelper.Enter("main", true);
        yield return null;
        Log.Info("load scene end");
        Context.First = null;
        Package.FreeUnused();
        App.FullCollect();
        if (CameraManager.RootCamera is { } camera) camera.CullingMask = mainCameraMask;
        yield return null;
        StartGame();
    }

    /// <summary>As at the first start, until the version check takes its place: the screen would be black.</summary>
    private static void ShowFirstPicture()
    {
        if (SceneObject.Find("loading") != null || UGUIUtil.getUIRoot() is not { } ui || BuiltIn.Load<SceneObject>("loading") is not { } picture) return;
        picture.Copy(ui.Transform).Name = "loading";
    }

    private void Clean()
    {
        Log.Info("begin clean");
        root?.End();
        Messenger.AddListener(UIEventType.RESTART_GAME, onRestart);
    }
}
