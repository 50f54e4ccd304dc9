namespace Engine.Tests.lua;

/// <summary>An engine without a window and an interpreter, as the client sets them up.</summary>
public abstract class LuaFixture : IDisposable
{
    private protected LuaFixture()
    {
        Runner.Open(RunMode.NoWindow, 750, 1334, "");
        State = new LuaState(Reader);
        State.Register();
        State.Start();
    }

    private protected TestReader Reader { get; } = new();

    private protected LuaState State { get; }

    public virtual void Dispose()
    {
        State.Dispose();
        Reader.Dispose();
        Runner.Close();
    }

    /// <summary>What a script returns, in one line.</summary>
    private protected string Run(string script) => string.Join(' ', State.DoString(script).Select(value => State.Text(value)));

    /// <summary>Lets both collectors take what nobody holds.</summary>
    private protected void CollectAll()
    {
        for (var i = 0; i < 3; i++)
        {
            State.Collect();
            GC.Collect();
            GC.WaitForPendingFinalizers();
            Runner.Tick();
        }
    }
}
