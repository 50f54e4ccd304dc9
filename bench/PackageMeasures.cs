using System.Runtime.CompilerServices;
using Engine;

namespace Bench;

/// <summary>Whether opening, copying, destroying and unloading over and over leaves anything behind.</summary>
internal static class PackageMeasures
{
    private const int Rounds = 1000;

    [Suite("engine")]
    private static void PackageRounds()
    {
        Runner.Open(RunMode.NoWindow, 750, 1334, "main");
        var before = Scenes.Active.Roots.Sum(root => ComponentsOf(root).Count);
        Round([]);
        var filesBefore = OpenFiles();

        var made = new List<WeakReference>();
        for (var i = 0; i < Rounds; i++) Round(made);
        Runner.Tick();
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();

        var left = made.Count(o => o.IsAlive);
        Measure.AtMost("engine.objects-after-1000-package-rounds", (before + left) / (double)before, 1);
        Measure.AtMost("engine.files-after-1000-package-rounds", OpenFiles() / (double)filesBefore, 1);
        Runner.Close();
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void Round(List<WeakReference> made)
    {
        var package = Package.Open(Folders.Packaged + "/builtin.qpk")!;
        var template = (SceneObject)package.Load("ConfirmDialog", typeof(SceneObject))!;
        var copy = template.Copy();
        foreach (var o in (EngineObject[])[package, template, copy, .. ComponentsOf(copy)]) made.Add(new WeakReference(o));
        Life.Destroy(copy);
        Runner.Tick();
        package.Unload(withAssets: true);
    }

    private static List<Component> ComponentsOf(SceneObject root)
    {
        var components = new List<Component>();
        root.GetAllDown(components, inactive: true);
        return components;
    }

    private static int OpenFiles() => Directory.GetFileSystemEntries("/proc/self/fd").Length;
}
