using System.Collections.Immutable;
using Engine.Tests.scene;

namespace Engine.Tests;

/// <summary>Opens the engine without a window and without a first scene, and closes it.</summary>
[Collection("engine")]
public abstract class EngineTest : IDisposable
{
    private ImmutableList<string> complaints = [];

    protected EngineTest()
    {
        Log.OnAny += Keep;
        Runner.Open(RunMode.NoWindow, 750, 1334, "");
    }

    /// <summary>The entries above mere information, as "kind text".</summary>
    protected ImmutableList<string> Complaints => complaints;

    public virtual void Dispose()
    {
        Runner.Close();
        Probe.Reset();
        Log.OnAny -= Keep;
        GC.SuppressFinalize(this);
    }

    private void Keep(string text, string stack, LogKind kind)
    {
        if (kind != LogKind.Log) ImmutableInterlocked.Update(ref complaints, lines => lines.Add($"{kind} {text}"));
    }
}
