/*
 * Checks which calls a timeline makes on a cell as its time moves forward, backward or past the
 * cell. The constructor builds a timeline with one track and one cell, and LoggedCell writes down
 * the calls in order for the tests to compare.
 */
using Engine;
using Qelix;

namespace Client.Tests.timelines;

[Collection("engine")]
public sealed class TimelineCellTests : IDisposable
{
    private readonly Headless engine = new();
    private readonly XTimeline timeline;
    private readonly LoggedCell cell;

    public TimelineCellTests()
    {
        timeline = new SceneObject("timeline").Add<XTimeline>();
        var track = new SceneObject("track", timeline.Transform).Add<XTimelineTrackBase>();
        // The cell starts at 1 and lasts 2, so it covers the times from 1 to 3.
        cell = new SceneObject("cell", track.Transform).Add<LoggedCell>();
        (cell.StartTime, cell.Length) = (1, 2);
        track.Cells.Add(cell);
        timeline.Tracks.Add(track);
    }

    public void Dispose() => engine.Dispose();

    /// <summary>
    /// Both ends belong to the cell, as 1 and 3 are heard. A jump from before it to 4 gives in and
    /// out without a time between. Going back from 4 to 2 gives back-out and then 2, and leaving at
    /// the front gives back-in. A repeated time is heard again inside the cell, but not outside.
    /// </summary>
    [Theory]
    [InlineData("0.5 1 3 4", "in 1 3 out")]
    [InlineData("4", "in out")]
    [InlineData("4 0", "in out back-out back-in")]
    [InlineData("2 4 2 0.5", "in 2 out back-out 2 back-in")]
    [InlineData("2 2 0 0", "in 2 2 back-in")]
    public void A_cell_hears_how_the_time_passes_over_it(string times, string heard)
    {
        foreach (var time in times.Split(' ')) timeline.Current = float.Parse(time);
        Assert.Equal(heard, string.Join(' ', cell.Heard));
    }

    [Fact]
    public void A_stopped_timeline_takes_back_what_its_cells_did_and_can_run_again()
    {
        timeline.Simple(2);
        // The track is switched off after its cell was entered; Stop must still undo that, so
        // back-in is expected.
        timeline.Tracks[0].Disabled = true;
        timeline.Stop();
        timeline.Tracks[0].Disabled = false;
        timeline.Simple(2);
        Assert.Equal(["in", "2", "back-in", "in", "2"], cell.Heard);
        Assert.Same(timeline, cell.Root);
        Assert.Equal(3, timeline.ValidLength);
    }

    private sealed class LoggedCell : XTimelineCellBase
    {
        public List<string> Heard { get; } = [];

        public override void OnEnter() => Heard.Add("in");

        public override void OnEnterReverse() => Heard.Add("back-in");

        public override void Simple(float time) => Heard.Add(time.ToString());

        public override void OnExit() => Heard.Add("out");

        public override void OnExitReverse() => Heard.Add("back-out");
    }
}
