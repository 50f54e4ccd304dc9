namespace Engine;

/// <summary>A state and how far it has played, in clip lengths.</summary>
internal sealed class PlayingState
{
    /// <summary>Sums of steps miss round times by less than this.</summary>
    private const double Rounding = 1e-5;

    private double before;
    private double time;
    private double told;

    public GraphState State { get; private set; } = null!;

    public StateInfo Info => new(State, (float)(State.Loops ? time : Math.Min(time, 1)));

    /// <summary>Where the clip is, in seconds.</summary>
    public float ClipTime => (float)(State.Loops ? time - Math.Floor(time) : Math.Min(time, 1)) * State.Length;

    public void Start(GraphState state, float at)
    {
        State = state;
        time = at;
        before = told = at - 2 * Rounding;
    }

    /// <summary>Goes on, and sends the clip's messages that are due to an object.</summary>
    public void Advance(float seconds, SceneObject hearer)
    {
        before = told;
        time += (double)seconds * State.Speed / State.Length;
        told = time;
        if (State.Playing is not { } clip) return;
        foreach (var message in clip.Events)
        {
            if (Passes(message.Time / State.Length)) hearer.Send(message.Message);
            if (State.Playing != clip) return;
        }
    }

    /// <summary>Whether a transition with this exit time may begin.</summary>
    public bool HasReached(float exitTime) =>
        exitTime < 0 || (State.Loops && exitTime < 1 ? Passes(exitTime) : time + Rounding >= exitTime);

    /// <summary>Whether the last step came past a point of the clip.</summary>
    private bool Passes(float share) => Rounds(time, share) > Rounds(before, share);

    private double Rounds(double until, float share) => Math.Clamp(Math.Floor(until - share + Rounding), -1, State.Loops ? double.MaxValue : 0);
}
