/*
 * Hands each step of the frame to the running components that take part in it. Enter files a
 * component in one FrameList for each step that its ComponentKind declares, and the step methods
 * walk those lists. Nothing here takes a single component out again: a list drops an entry on its
 * next walk, once the component is off or was switched on anew. An exception from a callback is
 * logged by the walk, which then goes on to the next component.
 */
namespace Engine;

/// <summary>The steps of a frame that call components.</summary>
internal static class FrameSteps
{
    private static readonly FrameList starting = new(untilStarted: true);
    private static readonly FrameList frames = new();
    private static readonly FrameList guidances = new();
    private static readonly FrameList movements = new();
    private static readonly FrameList corrections = new();
    private static readonly FrameList lateFrames = new();
    private static readonly FrameList emissions = new();
    private static readonly FrameList guis = new();
    private static readonly FrameList pauses = new();

    public static void Start() => starting.Walk(static component =>
    {
        // One that is not due yet keeps its entry and is asked again on the next walk.
        if (component.IsDueToStart) component.RunStarted();
    });

    public static void Frame() => frames.Walk(static component =>
    {
        if (component.HasStarted) component.RunFrame();
    });

    /// <summary>What the engine itself moves, in three turns, so that the order of switching on decides nothing.</summary>
    public static void Movement()
    {
        guidances.Walk(static component => component.RunGuidance());
        movements.Walk(static component => component.RunMovement());
        corrections.Walk(static component => component.RunCorrection());
    }

    public static void LateFrame() => lateFrames.Walk(static component =>
    {
        if (component.HasStarted) component.RunLateFrame();
    });

    public static void Emission() => emissions.Walk(static component => component.RunEmission());

    /// <param name="draw">Prepares what a component finds, and runs its callback.</param>
    public static void Gui(Action<Component> draw) => guis.Walk(draw);

    /// <summary>Tells of minimising and restoring, strictly in turn.</summary>
    public static void Pause(bool on)
    {
        if (App.IsMinimised == on) return;
        // Set before the walk, so that the callbacks already read the new state.
        App.IsMinimised = on;
        if (on) pauses.Walk(static component => component.RunPaused(true));
        else pauses.Walk(static component => component.RunPaused(false));
    }

    /// <summary>
    /// To be called once per activation, after Activation has its new value: each entry stores that
    /// number and counts only while it still matches.
    /// </summary>
    public static void Enter(Component component)
    {
        var kind = component.ComponentKind;
        if (kind.Starts && !component.HasStarted) starting.Add(component);
        if (kind.HasFrame) frames.Add(component);
        if (kind.HasGuidance) guidances.Add(component);
        if (kind.HasMovement) movements.Add(component);
        if (kind.HasCorrection) corrections.Add(component);
        if (kind.HasLateFrame) lateFrames.Add(component);
        if (kind.HasEmission) emissions.Add(component);
        if (kind.HasGui) guis.Add(component);
        if (!kind.HasPaused) return;
        // This list is walked only when minimising changes, so entries left behind by switching
        // off and on would pile up in between.
        pauses.Tidy();
        pauses.Add(component);
    }

    public static void Reset()
    {
        App.IsMinimised = false;
        foreach (var list in (FrameList[])[starting, frames, guidances, movements, corrections, lateFrames, emissions, guis, pauses]) list.Clear();
    }
}
