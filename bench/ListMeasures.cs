/*
 * Flicks long lists from end to end and limits what a frame may create, allocate and draw. The
 * keeper list and the chat tell frames with new entries from those without, and only the latter
 * must be free of allocations. The two cell lists share MeasureCells, which expects no allocation
 * even while cells move, once a first way there and back is done. Byte counts are sorted and
 * judged by the value that 99 of 100 frames don't exceed, so rare frames with other work don't
 * spoil them.
 */
using System.Diagnostics;
using Engine;
using Gallery;
using Model;
using uiext;
using zub.ui.ext;

namespace Bench;

/// <summary>What a list of ten thousand keepers costs while it is flicked from end to end.</summary>
internal static class ListMeasures
{
    private const int SettleFrames = 30;
    private const float FlickSpeed = 60_000;

    /// <summary>
    /// Entries made in the current frame: Step sets it to zero before the tick, and the list's
    /// create action raises it.
    /// </summary>
    private static int created;

    [Suite("ui")]
    private static void LongList()
    {
        Runner.Open(RunMode.Window, 750, 1334, "");
        var canvas = Panel.Open().Transform;
        UIList? list = null;
        KeeperList.WithEntries(() => list = KeeperList.Put(canvas, 30, 110, 690, 1190));
        Until(() => list != null);

        var first = Open(list!);
        // Has to be read while the list is filled, as the next call empties it.
        var entriesInView = list!.Transform.ChildCount;
        list.UpdateItems(0);
        Runner.Ticks(SettleFrames);
        var second = Open(list);
        // Opening the list again after it was emptied may take at most half as long as the first
        // time.
        Measure.AtMost("ui.list-open-again-share", second / first, 0.5);

        list.createItemAction += (_, _) => created++;
        var scroll = list.Object.GetUp<ScrollRectEx>()!;
        var (mostCreated, mostDrawCalls) = (0, 0);
        var idleBytes = new List<long>(10_000);
        // The first way runs until the position is close to 0, the second back until it is close
        // to 1. The small margin keeps the loops from waiting for an exact end.
        for (var way = 1; way >= -1; way -= 2)
        {
            while (way > 0 ? scroll.verticalNormalizedPosition > 0.0001f : scroll.verticalNormalizedPosition < 0.9999f)
            {
                // Set anew before each frame, so that the flick doesn't lose speed on its way.
                scroll.Velocity = new(0, way * FlickSpeed);
                Step();
            }
        }
        // Slowly enough for frames in which no entry comes.
        for (var i = 0; i < 600; i++)
        {
            scroll.Velocity = new(0, 300);
            Step();
        }
        // The limit follows from the view: one frame may replace all entries in it and make two
        // more.
        Measure.AtMost("ui.list-most-entries-a-frame", mostCreated, entriesInView + 2);
        Measure.AtMost("ui.list-draw-calls", mostDrawCalls, 20);
        // Now and then a frame closes unused packages.
        idleBytes.Sort();
        // With 600 sorted values this is the one at index 594, so the five largest are passed
        // over.
        Measure.AtMost("ui.list-bytes-without-new-entries", idleBytes[idleBytes.Count * 99 / 100], 0);
        Runner.Close();

        void Step()
        {
            created = 0;
            var before = GC.GetAllocatedBytesForCurrentThread();
            Runner.Tick();
            // The difference is taken before Add runs, so growth of this list isn't counted in the
            // frame.
            if (created == 0) idleBytes.Add(GC.GetAllocatedBytesForCurrentThread() - before);
            mostCreated = Math.Max(mostCreated, created);
            mostDrawCalls = Math.Max(mostDrawCalls, Draw.Stats.DrawCalls);
        }
    }

    [Suite("ui")]
    private static void CellList()
    {
        Runner.Open(RunMode.Window, 750, 1334, "");
        XUIList? list = null;
        CellLists.WithBadges(Panel.Open().Transform, ready => list = ready);
        Until(() => list != null);
        MeasureCells("cells", list!.Object.Get<ScrollView>()!);
        Runner.Close();
    }

    [Suite("ui")]
    private static void RenderedList()
    {
        Runner.Open(RunMode.Window, 750, 1334, "");
        // The settings on the next line come before MeasureCells, whose first frames let the list
        // arrange itself in the new layout.
        var list = RenderedLists.Put(Panel.Open().Transform, BadgeLook.Numbers(), 30, 110, 690, 1190);
        (list._alignNum, list.Layout) = (5, UIList2.ListLayout.Grid);
        MeasureCells("rendered-cells", list._scrollRect);
        Runner.Close();
    }

    /// <summary>Five hundred lines with links and emoji: frames without a new line cost nothing.</summary>
    [Suite("ui")]
    private static void Chat()
    {
        Runner.Open(RunMode.Window, 750, 1334, "");
        UIList2? list = null;
        var canvas = Panel.Open().Transform;
        OwnPackages.OpenGame(() => list = LongChat.Put(canvas));
        Until(() => list != null);
        Runner.Ticks(SettleFrames);
        var scroll = list!._scrollRect;
        // Taken once the list has settled, as the limit for the lines written in one frame.
        var inView = scroll.Content!.ChildCount;
        var (mostWritten, mostDrawCalls) = (0, 0);
        var idleBytes = new List<long>(10_000);
        // Runs at 60,000, 6,000 and 600, with 600 frames each; 60 ends the loop. The slower speeds
        // bring frames without a new line.
        for (var speed = FlickSpeed; speed > 100; speed /= 10)
        {
            for (var i = 0; i < 600; i++)
            {
                // Back and forth, quickly and slowly.
                scroll.Velocity = new(0, i % 300 < 150 ? speed : -speed);
                // Written keeps counting up, so the difference around the tick gives the lines of
                // this frame.
                var (before, written) = (GC.GetAllocatedBytesForCurrentThread(), LongChat.Written);
                Runner.Tick();
                written = LongChat.Written - written;
                if (written == 0) idleBytes.Add(GC.GetAllocatedBytesForCurrentThread() - before);
                mostWritten = Math.Max(mostWritten, written);
                mostDrawCalls = Math.Max(mostDrawCalls, Draw.Stats.DrawCalls);
            }
        }
        idleBytes.Sort();
        Measure.AtMost("ui.chat-most-lines-a-frame", mostWritten, inView);
        Measure.AtMost("ui.chat-draw-calls", mostDrawCalls, 20);
        Measure.AtMost("ui.chat-bytes-without-new-lines", idleBytes[idleBytes.Count * 99 / 100], 0);
        Runner.Close();
    }

    /// <summary>Cells go round without new objects: the second way through a list allocates nothing at all.</summary>
    private static void MeasureCells(string name, ScrollView scroll)
    {
        Runner.Ticks(SettleFrames);
        // Counted before any flicking, so cells added in either round trip show up in the measure
        // below.
        var cells = scroll.Content!.ChildCount;
        var bytes = new List<long>(10_000);
        Flick(1);
        Flick(-1);
        // Forgets the first way there and back, in which buffers may still grow. The list keeps
        // its capacity.
        bytes.Clear();
        Flick(1);
        Flick(-1);
        // Now and then a frame closes unused packages.
        bytes.Sort();
        Measure.AtMost($"ui.{name}-bytes-in-a-flicked-frame", bytes[bytes.Count * 99 / 100], 0);
        Measure.AtMost($"ui.{name}-made-by-flicking", scroll.Content.ChildCount - cells, 0);
        // Speaks of the last flicked frame only, unlike the other lists, which keep the highest
        // number.
        Measure.AtMost($"ui.{name}-draw-calls", Draw.Stats.DrawCalls, 20);

        // Flicks to one end, down for 1 and up for -1, and notes the bytes of each frame. The
        // second call of a pair brings the list back to where it started.
        void Flick(int way)
        {
            while (way > 0 ? scroll.verticalNormalizedPosition > 0.0001f : scroll.verticalNormalizedPosition < 0.9999f)
            {
                scroll.Velocity = new(0, way * FlickSpeed);
                var before = GC.GetAllocatedBytesForCurrentThread();
                Runner.Tick();
                bytes.Add(GC.GetAllocatedBytesForCurrentThread() - before);
            }
        }
    }

    /// <summary>Milliseconds of work until the list shows its entries.</summary>
    private static double Open(UIList list)
    {
        var work = Stopwatch.StartNew();
        // The entries appear in later frames: the loop waits for the first one, and one more tick
        // adds a frame with it in place to the time.
        list.UpdateItems(KeeperList.Keepers);
        while (list.GetItem(0) == null) Runner.Tick();
        Runner.Tick();
        return work.Elapsed.TotalMilliseconds;
    }

    /// <summary>
    /// Runs frames until the condition holds, without a time limit. The short sleep leaves room for
    /// the threads that load packages.
    /// </summary>
    private static void Until(Func<bool> holds)
    {
        while (!holds())
        {
            Runner.Tick();
            Thread.Sleep(1);
        }
    }
}
