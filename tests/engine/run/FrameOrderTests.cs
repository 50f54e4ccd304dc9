/*
 * Prepares one frame in which each step of the engine has something to report and checks the order
 * of the reports. Witness overrides the callbacks of a component and adds a word in each;
 * Newcomer, LastWords, the routine and the lambdas add the rest. They all write to the static list
 * steps, which is cleared just before the frame that counts.
 */
using System.Collections;
using Engine.Tests.ui;

namespace Engine.Tests.run;

/// <summary>One frame with something to do in each of its steps.</summary>
public sealed class FrameOrderTests : UiFixture
{
    private static readonly List<string> steps = [];

    [Fact]
    public void The_steps_of_a_frame_come_in_their_order()
    {
        var witness = Box("witness", 0, 0, 800, 600).Object.Add<Witness>();
        witness.Object.Add<Image>();
        witness.Object.Add<Camera>();
        // This tick gets the witness's own start over with; Newcomer is added afterwards so that
        // its start falls into the frame that counts.
        Runner.Tick();
        witness.Object.Add<Newcomer>();
        witness.Run(ThroughFrame());
        witness.Later(() => steps.Add("delayed call"), 0.01f);
        Tweens.To(() => 0f, _ => steps.Add("tween"), 1, 1);
        // Destroyed now, but its last callback waits for the end of the coming frame.
        Life.Destroy(new SceneObject("old").Add<LastWords>().Object);
        MainThread.Post(() => steps.Add("posted work"));
        // Registering makes the layout call Rebuild, which reports the interface step.
        Layout.Register(witness);
        // The middle of the 800 by 600 box, so the press lands on the witness.
        InputFeed.PointerAt(400, 300);
        InputFeed.ButtonDown(0);
        steps.Clear();

        Runner.Tick();
        // Distinct keeps the first report of each step, so a callback that runs several times in
        // the frame counts where it first appears.
        Assert.Equal(
            [
                "posted work", "input", "start", "frame", "routine", "delayed call", "tween", "guidance", "movement", "correction", "late",
                "interface", "emission", "before cull", "before render", "after render", "tools", "end of frame", "destruction",
            ], steps.Distinct());
    }

    private static IEnumerator ThroughFrame()
    {
        // Everything up to here runs before the list is cleared, so the routine reports when the
        // next frame resumes it.
        yield return null;
        steps.Add("routine");
        yield return Wait.FrameEnd;
        steps.Add("end of frame");
    }

    private sealed class Newcomer : Component
    {
        protected override void WhenStarted() => steps.Add("start");
    }

    private sealed class LastWords : Component
    {
        protected override void WhenDestroyed() => steps.Add("destruction");
    }

    /// <summary>
    /// The private protected overrides compile only while the engine's internals are visible to
    /// this assembly.
    /// </summary>
    private sealed class Witness : UiComponent, ICanvasElement, IPointerDown
    {
        public void OnPointerDown(PointerEvent e) => steps.Add("input");

        public void Rebuild(CanvasStage stage) => steps.Add("interface");

        public void LayoutDone()
        {
        }

        public void MeshesDone()
        {
        }

        protected override void EachFrame() => steps.Add("frame");

        protected override void EachLateFrame() => steps.Add("late");

        private protected override void EachEmission() => steps.Add("emission");

        private protected override void EachCorrection() => steps.Add("correction");

        private protected override void EachMovement() => steps.Add("movement");

        private protected override void EachGuidance() => steps.Add("guidance");

        protected override void BeforeCull() => steps.Add("before cull");

        protected override void BeforeRender() => steps.Add("before render");

        protected override void AfterRender() => steps.Add("after render");

        protected override void WhenGui() => steps.Add("tools");
    }
}
