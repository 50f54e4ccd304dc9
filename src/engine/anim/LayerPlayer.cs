/*
 * Steps run through Advance, which enters a state that has not been entered yet, moves the fading
 * and the current state on, and then takes at most one due transition. Take and Play both end in
 * Change, which sets up the fade and enters the new state. Behaviours and clip messages run game
 * code in between that may switch the animator off, so Plays is asked again before a state is
 * changed.
 */
namespace Engine;

/// <summary>
/// Leads one layer of an animator from state to state. A transition may come while another still fades: then the new
/// state fades in over the pose that was last shown.
/// </summary>
internal sealed class LayerPlayer
{
    private readonly Animator animator;
    private readonly GraphLayer layer;
    private readonly int index;
    private readonly Dictionary<GraphState, StateBehaviour[]> behaviours;

    /// <summary>
    /// True once the current state was entered, so that Exit is not told to a state that never
    /// heard Enter.
    /// </summary>
    private bool hasBegun;
    private float fadeSeconds;
    private float fadedSeconds;

    public LayerPlayer(Animator animator, GraphLayer layer, int index)
    {
        (this.animator, this.layer, this.index) = (animator, layer, index);
        // OfType leaves out the null entries of behaviours whose class is missing. The graph must
        // be linked by now, since Restart needs the layer's first state.
        behaviours = layer.States.ToDictionary(state => state, state => state.Behaviours.OfType<StateBehaviour>().Select(Own).ToArray());
        Restart();
    }

    public PlayingState Current { get; private set; } = new();

    /// <summary>What fades out, unless that is a mere pose.</summary>
    public PlayingState Last { get; private set; } = new();

    /// <summary>
    /// A duration of 0 never fades, which also keeps Share from dividing by 0. After 0.1 of 0.4
    /// seconds Share is 0.25.
    /// </summary>
    public bool IsFading => fadedSeconds < fadeSeconds;

    public bool FadesFromPose { get; private set; }

    /// <summary>How much of the current state shows, from 0 to 1.</summary>
    public float Share => IsFading ? fadedSeconds / fadeSeconds : 1;

    /// <summary>To the first state, which is entered with the next step.</summary>
    public void Restart()
    {
        Current.Start(layer.First, 0);
        fadeSeconds = 0;
        hasBegun = false;
    }

    public void Advance(float seconds)
    {
        if (!hasBegun) Enter();
        if (IsFading)
        {
            fadedSeconds += seconds;
            // The state that fades out plays on, so its clip still sends messages until the fade
            // ends.
            if (!FadesFromPose) Last.Advance(seconds, animator.Object);
        }
        Current.Advance(seconds, animator.Object);
        if (animator.Plays(this) && Due() is { } transition) Take(transition);
    }

    public void Play(GraphState? state, float at)
    {
        if (state != null) Change(state, at, 0);
    }

    public GraphState? Find(string state) => layer.Find(state);

    public GraphState? Find(int hash) => layer.Find(hash);

    public T? Behaviour<T>() where T : class
    {
        foreach (var state in layer.States)
        {
            foreach (var behaviour in behaviours[state])
            {
                if (behaviour is T found) return found;
            }
        }
        return null;
    }

    /// <summary>
    /// Copies the stored fields into a new object, so that animators sharing a graph do not share a
    /// behaviour's state.
    /// </summary>
    private static StateBehaviour Own(StateBehaviour stored)
    {
        var own = (StateBehaviour)StoredClass.New(stored.GetType());
        new StoredCopy([]).Fill(stored, own);
        return own;
    }

    private GraphTransition? Due()
    {
        foreach (var transition in layer.Transitions)
        {
            // The order in the list decides when several are due.
            if (transition.Leaves(Current.State) && Current.HasReached(transition.ExitTime) && animator.Meets(transition)) return transition;
        }
        return null;
    }

    private void Take(GraphTransition transition)
    {
        // Triggers are cleared before behaviours hear of the change, so one that a behaviour sets
        // again in answer stays set.
        animator.UseTriggers(transition);
        if (transition.Target == null) Tell(static (behaviour, a, info, i) => behaviour.MachineExit(a, info, i));
        Change(transition.Target ?? layer.First, 0, transition.Duration);
    }

    private void Change(GraphState to, float at, float duration)
    {
        if (hasBegun) Tell(static (behaviour, a, info, i) => behaviour.Exit(a, info, i));
        if (!animator.Plays(this)) return;

        // Must be read before the fade times are overwritten below. A fade that is cut short shows
        // a mixture that neither state could give alone, so the shown pose is kept as the start of
        // the next fade.
        FadesFromPose = IsFading;
        if (FadesFromPose) animator.KeepPose(index);
        (Last, Current) = (Current, Last);
        (fadeSeconds, fadedSeconds) = (duration, 0);
        // After the swap Current is the older of the two objects, which is used again for the new
        // state.
        Current.Start(to, at);
        Enter();
    }

    private void Enter()
    {
        // Set before the behaviours are told, so that a Play from inside Enter sends this state
        // its Exit.
        hasBegun = true;
        Tell(static (behaviour, a, info, i) => behaviour.Enter(a, info, i));
    }

    private void Tell(Action<StateBehaviour, Animator, StateInfo, int> call)
    {
        var info = Current.Info;
        // The array is fetched once: if a behaviour changes the state, the rest of the old state's
        // behaviours still hear this call. One that throws is logged and does not stop the others.
        foreach (var behaviour in behaviours[Current.State])
        {
            try
            {
                call(behaviour, animator, info, index);
            }
            catch (Exception failure)
            {
                Log.Exception(failure);
            }
        }
    }
}
