/*
 * Checks through weak references and Linux's `/proc` that packages give back what they take and
 * read no more than they need. `PackageRounds` loads, copies, destroys and unloads a dialog 1,000
 * times, then counts the tracked objects that survive collection and the descriptors still open.
 * `OneOfManyAssets` writes a temporary package, loads one asset from it and compares the bytes the
 * process read with that asset's length.
 */
using System.Globalization;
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
        var before = Scenes.Active.Roots.Sum(root => root.GetAllDown<Component>(inactive: true).Count);
        // One round goes untracked first, so that files opened once and then kept are already part
        // of `filesBefore`.
        Round([]);
        var filesBefore = OpenFiles();

        var made = new List<WeakReference>();
        for (var i = 0; i < Rounds; i++) Round(made);
        Runner.Tick();
        GC.Collect();
        GC.WaitForPendingFinalizers();
        // Finalizers may let go of further objects, for instance by freeing handles, so a second
        // collection follows them.
        GC.Collect();

        var left = made.Count(o => o.IsAlive);
        // The ratio stays at 1 only if `left` is 0: with 50 components before and one survivor it
        // is 1.02, above the bound.
        Measure.AtMost("engine.objects-after-1000-package-rounds", (before + left) / (double)before, 1);
        Measure.AtMost("engine.files-after-1000-package-rounds", OpenFiles() / (double)filesBefore, 1);
        Runner.Close();
    }

    /// <summary>Taking one asset out of a large package reads the package's index and that asset, and not the others.</summary>
    [Suite("res")]
    private static void OneOfManyAssets()
    {
        const int Assets = 200;
        const int Length = 256 * 1024;
        var path = Path.GetTempFileName();
        var random = new Random(1);
        PackageWriter.Write(path, "res", "many.qpk", Enumerable.Range(0, Assets).Select(i =>
        {
            var bytes = new byte[Length];
            // Random bytes hardly compress, so the package stays near 50 MiB however it is packed;
            // the fixed seed repeats them in each run.
            random.NextBytes(bytes);
            return new AssetEntry("asset" + i, nameof(TextAsset), bytes);
        }));

        Runner.Open(RunMode.NoWindow, 750, 1334, "");
        var before = BytesRead();
        var package = Package.Open(path)!;
        if (package.Load("asset100", typeof(TextAsset)) is not TextAsset { Bytes.Length: Length }) throw new InvalidDataException("The asset did not arrive.");
        // The bound allows 393,216 bytes for an asset of 262,144, which leaves half an asset's
        // length for the index.
        Measure.AtMost("package.bytes-read/bytes-of-the-one-asset-of-200", (BytesRead() - before) / (double)Length, 1.5);
        package.Unload(withAssets: true);
        Runner.Close();
        File.Delete(path);
    }

    /// <summary>
    /// Inlined into the caller, the locals here could stay reachable from its frame and be counted
    /// as leaks.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void Round(List<WeakReference> made)
    {
        var package = Package.Open(Folders.Packaged + "/builtin.qpk")!;
        var template = (SceneObject)package.Load("ConfirmDialog", typeof(SceneObject))!;
        var copy = template.Copy();
        foreach (var o in (EngineObject[])[package, template, copy, .. copy.GetAllDown<Component>(inactive: true)]) made.Add(new WeakReference(o));
        Life.Destroy(copy);
        Runner.Tick();
        package.Unload(withAssets: true);
    }

    /// <summary>What this process has read from files so far.</summary>
    private static long BytesRead() =>
        long.Parse(File.ReadLines("/proc/self/io").First(line => line.StartsWith("rchar:", StringComparison.Ordinal))["rchar:".Length..], CultureInfo.InvariantCulture);

    /// <summary>
    /// The descriptor that lists the directory may be counted as well, but equally before and
    /// after.
    /// </summary>
    private static int OpenFiles() => Directory.GetFileSystemEntries("/proc/self/fd").Length;
}
