using System.Collections;
using Engine;

/// <summary>On a part of an effect: shows it for some seconds, again and again. Its calls come while it is hidden, too.</summary>
public sealed class ParticleCycle : Component
{
    /// <summary>Seconds from one showing to the next.</summary>
    public float interval;

    /// <summary>Seconds of one showing.</summary>
    public float endtm;

    /// <summary>Seconds before the first one.</summary>
    public float delay;

    /// <summary>Whether somebody else has hidden it, so that it begins anew when it is back.</summary>
    private bool startOnEnable;

    private bool started;

    public bool isActive => Object.ActiveInTree;

    public void Restart() => DelayStart();

    public void DelayStart()
    {
        Object.SetActive(true);
        if (isActive) Run(Cycle());
        else startOnEnable = true;
    }

    /// <summary>A message of the pool: nothing may wake it there, and its next use begins like the first.</summary>
    public void OnDespawn()
    {
        startOnEnable = false;
        Object.SetActive(true);
        CancelLater();
        StopAll();
        startOnEnable = started;
    }

    protected override void WhenStarted()
    {
        started = true;
        Begin();
    }

    protected override void WhenEnabled()
    {
        if (!startOnEnable) return;
        startOnEnable = false;
        Begin();
    }

    private void Begin()
    {
        if (delay <= 0)
        {
            Run(Cycle());
            return;
        }
        Object.SetActive(false);
        Later(DelayStart, delay);
    }

    private IEnumerator Cycle()
    {
        startOnEnable = true;
        yield return Wait.Seconds(endtm);
        startOnEnable = false;
        Object.SetActive(false);
        Later(Restart, interval - endtm);
    }
}
