using System.Numerics;
using Engine;

namespace Qelix;

/// <summary>Marks an object with a key and remembers where it stood at first, so that animations can move it from there.</summary>
public sealed class IDObj : Component
{
    public string key = "";

    public Vector3 AnchorPosition { get; set; }

    public Vector3 LocalPosition { get; set; }

    /// <summary>Degrees.</summary>
    public Vector3 OriginRot { get; set; }

    public Vector3 OriginScale { get; set; }

    protected override void WhenCreated()
    {
        IDObjManager.Instance.Add(this);
        LocalPosition = Transform.LocalPosition;
        OriginRot = Transform.LocalEuler;
        OriginScale = Transform.LocalScale;
        if (Object.Rect is { } rect) AnchorPosition = new Vector3(rect.anchoredPosition, 0);
    }

    protected override void WhenDestroyed() => IDObjManager.Instance.Remove(this);
}
