using System.Runtime.InteropServices;
using Engine;

namespace Client.Tests.play;

/// <summary>What the running game holds on to, after everything that can go has gone.</summary>
internal sealed record Holdings(int Objects, int Packages, int LuaKb, long ManagedKb)
{
    private const int WithoutCompiled = 0x200;

    public static Holdings Now()
    {
        // The interpreter compiles what runs often, and counts that as memory of the scripts.
        if (LuaManager.Instance?.luaState is { } scripts) _ = luaJIT_setmode(scripts.L, 0, WithoutCompiled);
        for (var i = 0; i < 3; i++)
        {
            LuaManager.Instance?.LuaGC();
            GC.Collect();
            GC.WaitForPendingFinalizers();
            Game.Frame();
        }
        var objects = Scenes.Open.SelectMany(scene => scene.Roots).Concat(Scenes.Kept).Sum(root => Count(root.Transform));
        return new(objects, Package.OpenCount, LuaManager.Instance?.LuaMem() ?? 0, GC.GetTotalMemory(true) / 1024);
    }

    /// <summary>Memory may breathe a little, since caches fill; numbers of things may not.</summary>
    /// <param name="pooled">As many objects more may wait in pools for their next use.</param>
    public void AssertNoMoreThan(Holdings before, int pooled = 0)
    {
        Assert.True(
            Objects <= before.Objects + 5 + pooled && Packages <= before.Packages && LuaKb < before.LuaKb * 1.15 + 100 && ManagedKb < before.ManagedKb * 1.15 + 2000,
            $"It grew from {before} to {this}.");
    }

    private static int Count(Transform top)
    {
        var all = 1;
        for (var i = 0; i < top.ChildCount; i++) all += Count(top.Child(i));
        return all;
    }

    [DllImport("libluajit-5.1.so.2")]
    private static extern int luaJIT_setmode(nint state, int index, int mode);
}
