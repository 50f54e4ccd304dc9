/*
 * Show runs at each step: it remembers the resting value when movement starts, passes it up
 * through the layers in order, and writes the result. Locate must have found the target first, or
 * Show does nothing. Keep saves one layer's result for a fade from a pose, and Rest puts the
 * remembered value back.
 */
namespace Engine;

/// <summary>
/// A value that rests where the game puts it until a clip moves it; when none does any more, it goes back there once and
/// is free again.
/// </summary>
internal sealed class MovedValue<T> : MovedValue
{
    private readonly MemberAccess<T> member;
    private readonly ClipTrack place;
    private readonly Dictionary<AnimationClip, ClipTrack> tracks = [];
    private readonly Pose[] poses;

    private Component? target;
    private bool isMoved;
    private T rest = default!;

    public MovedValue(MemberAccess<T> member, ClipTrack place, AnimatorGraph graph)
    {
        (this.member, this.place) = (member, place);
        poses = new Pose[graph.Layers.Count];
        // Clips without a track for this value get no entry, which later means that they leave it
        // alone.
        foreach (var clip in graph.Clips)
        {
            if (clip.Tracks.Find(place.Moves) is { } track) tracks.Add(clip, track);
        }
    }

    public override void Locate(Transform top)
    {
        if (target.Alive()) return;
        // A newly found target has no remembered resting value yet, so the old one must not be
        // written to it.
        isMoved = false;
        target = place.Path == "" ? top : top.Find(place.Path);
        if (place.Component != "") target = target?.Object.Get(StoredClass.Find(place.Component)!.Type);
    }

    public override void Show(LayerPlayer[] layers)
    {
        if (!target.Alive()) return;
        if (!IsWanted(layers))
        {
            Rest();
            return;
        }
        // Read only when movement starts; later the member holds what the clips wrote, not the
        // game's value.
        if (!isMoved) rest = member.Get(target);
        var value = rest;
        // Each layer's result is what the next one starts from. With a rest of 1, a first layer
        // playing 5 and a second without a track here, 5 is written; if the second plays 2, 2 is.
        for (var i = 0; i < layers.Length; i++) value = poses[i].Shown = Mixed(layers[i], poses[i], value);
        isMoved = true;
        Write(value);
    }

    /// <summary>
    /// When nothing is moved, Shown is left from earlier or was never set, so IsKept marks whether
    /// the copy counts.
    /// </summary>
    public override void Keep(int layer) => (poses[layer].Kept, poses[layer].IsKept) = (poses[layer].Shown, isMoved);

    public override void Rest()
    {
        if (!isMoved) return;
        isMoved = false;
        if (target.Alive()) Write(rest);
    }

    private bool IsWanted(LayerPlayer[] layers)
    {
        for (var i = 0; i < layers.Length; i++)
        {
            var layer = layers[i];
            if (TrackOf(layer.Current) != null) return true;
            // A state that is fading out still counts, so the value glides back to rest instead of
            // jumping when the new state has no track for it.
            if (layer.IsFading && (layer.FadesFromPose ? poses[i].IsKept : TrackOf(layer.Last) != null)) return true;
        }
        return false;
    }

    private T Mixed(LayerPlayer layer, Pose pose, T below)
    {
        var to = Played(layer.Current, below);
        if (!layer.IsFading) return to;
        // A pose that was not kept fades from the value below, as if the layer had shown nothing.
        var from = !layer.FadesFromPose ? Played(layer.Last, below) : pose.IsKept ? pose.Kept : below;
        return ClipValue<T>.Mix(from, to, layer.Share);
    }

    private T Played(PlayingState playing, T below) =>
        TrackOf(playing) is { } track ? ClipValue<T>.At(track, playing.ClipTime, below) : below;

    private ClipTrack? TrackOf(PlayingState playing) => playing.State.Playing is { } clip ? tracks.GetValueOrDefault(clip) : null;

    private void Write(T value)
    {
        // An unchanged value is not set again, which spares the setter's work and the call to
        // Animated.
        if (EqualityComparer<T>.Default.Equals(member.Get(target!), value)) return;
        member.Set(target!, value);
        if (place.Component != "" && target is ITreeListener listener) listener.Animated();
    }

    private struct Pose
    {
        public T Shown;
        public T Kept;
        public bool IsKept;
    }
}
