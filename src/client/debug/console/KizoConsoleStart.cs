/*
 * Draws a hint about the console while InitConfig.m_ShowConsole is on, until its object is
 * destroyed, and offers IEDebug, an iterator that fills the log with long numbered lines.
 */
using System.Collections;
using Engine;
using zub.ui.view;

/// <summary>Announces the console on the screen, and fills it with lines for a trial.</summary>
[Stored("KizoConsoleStart")]
public sealed class KizoConsoleStart : Component
{
    private const float Lifetime = 5;

    private static readonly string trialText = string.Concat(Enumerable.Repeat(" The lamp is lit and the tide is coming in.", 9));

    [Stored] public int max { get; set; } = 10;

    [Stored] public bool start { get; set; }

    public SceneObject? go { get; set; }

    /// <summary>Writes numbered long lines, one a frame.</summary>
    public IEnumerator IEDebug()
    {
        var counter = 0;
        yield return null;
        while (counter != max)
        {
            counter++;
            Log.Info(counter + trialText);
            yield return null;
        }
        Log.Info("gogogogo");
        start = !start;
    }

    public void OnSubmit(InputField field) => Log.Info(field.text);

    protected override void WhenStarted()
    {
        Log.Info("Hello Console");
        // Takes the whole object away, not just this component.
        Life.Destroy(Object, Lifetime);
    }

    protected override void WhenGui()
    {
        if (!InitConfig.m_ShowConsole) Enabled = false;
        else Gui.Label("Press ~ button to open the console in destop. 3 touches upside screen in mobiles.");
    }
}
