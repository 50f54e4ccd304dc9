using System.Numerics;

namespace Engine;

/// <summary>One value in the tree that clips of an animator move.</summary>
internal abstract class MovedValue
{
    private static readonly MemberAccess<Vector3> position = new(
        o => o is RectTransform rect ? rect.AnchoredPosition3D : ((Transform)o).LocalPosition,
        (o, place) =>
        {
            if (o is RectTransform rect) rect.AnchoredPosition3D = place;
            else ((Transform)o).LocalPosition = place;
        });

    private static readonly MemberAccess<Quaternion> rotation = new(o => ((Transform)o).LocalRotation, (o, turn) => ((Transform)o).LocalRotation = turn);
    private static readonly MemberAccess<Vector3> scale = new(o => ((Transform)o).LocalScale, (o, size) => ((Transform)o).LocalScale = size);
    private static readonly MemberAccess<bool> active = new(o => ((Transform)o).Object.ActiveSelf, (o, on) => ((Transform)o).Object.SetActive(on));

    /// <summary>The value that a track moves; null when there can be none.</summary>
    public static MovedValue? Of(ClipTrack track, AnimatorGraph graph)
    {
        if (track.Component == "")
        {
            switch (track.Field)
            {
                case "position": return new MovedValue<Vector3>(position, track, graph);
                case "rotation": return new MovedValue<Quaternion>(rotation, track, graph);
                case "scale": return new MovedValue<Vector3>(scale, track, graph);
                case "active": return new MovedValue<bool>(active, track, graph);
            }
        }
        var field = StoredClass.Find(track.Component)?.Field(track.Field);
        if (field?.Type == typeof(float)) return new MovedValue<float>(field.Access<float>(), track, graph);
        if (field?.Type == typeof(int)) return new MovedValue<int>(field.Access<int>(), track, graph);
        if (field?.Type == typeof(bool)) return new MovedValue<bool>(field.Access<bool>(), track, graph);
        if (field?.Type == typeof(Color)) return new MovedValue<Color>(field.Access<Color>(), track, graph);
        if (field?.Type == typeof(Vector2)) return new MovedValue<Vector2>(field.Access<Vector2>(), track, graph);
        if (field?.Type == typeof(Vector3)) return new MovedValue<Vector3>(field.Access<Vector3>(), track, graph);
        if (field?.Type == typeof(Vector4)) return new MovedValue<Vector4>(field.Access<Vector4>(), track, graph);
        if (field?.Type == typeof(Sprite)) return new MovedValue<Sprite?>(field.Access<Sprite?>(), track, graph);
        graph.Warn($"clips cannot move \"{track.Field}\" of \"{track.Component}\".");
        return null;
    }

    /// <summary>Looks for the moved object again where it is missing.</summary>
    public abstract void Locate(Transform top);

    /// <summary>Shows what the layers play.</summary>
    public abstract void Show(LayerPlayer[] layers);

    /// <summary>Keeps what a layer shows, so that its next state fades in over it.</summary>
    public abstract void Keep(int layer);

    /// <summary>Goes back to where it was before any clip moved it.</summary>
    public abstract void Rest();
}
