using System.Collections;
using System.Globalization;
using Engine;
using zub.evt;
using zub.sdk;

namespace zub.view;

/// <summary>
/// Shows how fast the game runs and how much memory it takes, when scripts ask for it. It lies on the very object that it
/// shows and hides, so it measures only while it can be seen.
/// </summary>
[Stored("zub.view.FPS")]
public sealed class FPS : Component
{
    private const float updateInterval = 0.5f;
    private const float SlowFrame = 0.05f;
    private const float MemoryInterval = 5;

    /// <summary>Dialogs have canvases of their own; this one lies above them.</summary>
    private const int AboveDialogs = 5000;

    private float accum;
    private int frames;
    private float timeleft = updateInterval;

    /// <summary>The time that the last slow frame took.</summary>
    private float maxTm;
    private string memInfo = "";
    private UiText guiText = null!;
    private Routine? memory;

    protected override void WhenStarted()
    {
        guiText = Object.Get<UiText>()!;
        var canvas = Object.GetOrAddComponent<Canvas>();
        (canvas.OverrideSorting, canvas.SortingOrder) = (true, AboveDialogs);
        foreach (var evt in (string[])[UILayerEvent.OPEN_FPS_TIPS, UILayerEvent.CLOSE_FPS_TIPS]) Messenger.MarkAsPermanent(evt);
        Messenger.AddListener(UILayerEvent.OPEN_FPS_TIPS, Open);
        Messenger.AddListener(UILayerEvent.CLOSE_FPS_TIPS, Close);
        Close();
    }

    protected override void EachLateFrame()
    {
        // While the game is paused there is nothing to measure.
        if (Clock.Step <= 0) return;
        timeleft -= Clock.Step;
        accum += Clock.Scale / Clock.Step;
        frames++;
        if (Clock.Step > SlowFrame) maxTm = Clock.Step;
        if (timeleft > 0) return;

        var fps = accum / frames;
        guiText.text = string.Create(CultureInfo.InvariantCulture, $"{fps:F2} FPS/{maxTm:F3}\n memory:{memInfo}\n");
        guiText.Color = fps < 10 ? new Color(1, 0, 0) : fps < 30 ? new Color(1, 0.92f, 0.016f) : new Color(0, 1, 0);
        (accum, frames, timeleft) = (0, 0, updateInterval);
    }

    protected override void WhenDestroyed()
    {
        Messenger.RemoveListener(UILayerEvent.OPEN_FPS_TIPS, Open);
        Messenger.RemoveListener(UILayerEvent.CLOSE_FPS_TIPS, Close);
    }

    private void Open()
    {
        Object.SetActive(true);
        Stop(memory);
        memory = Run(ReadMemory());
    }

    private void Close() => Object.SetActive(false);

    private IEnumerator ReadMemory()
    {
        while (true)
        {
            yield return Wait.Seconds(MemoryInterval);
            memInfo = AndroidUtil.GetPss().ToString(CultureInfo.InvariantCulture);
            if (LuaManager.Instance is { luaState: not null } scripts) memInfo += ",lua:" + scripts.LuaMem().ToString(CultureInfo.InvariantCulture);
        }
    }
}
