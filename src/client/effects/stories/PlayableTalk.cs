using System.Numerics;
using Engine;

namespace zub.Story;

/// <summary>Shows a line of dialogue in a talk bubble.</summary>
[Stored]
public sealed class PlayableTalk : ClipAsset
{
    /// <summary>The line's row in <c>PangBaiConfig</c>.</summary>
    public int TalkId;

    /// <summary>Of the words in the bubble, and their room.</summary>
    public Vector3 Position;
    public Vector2 SizeDelta;

    public FontStyle MessageStyle = new();

    public override ClipBehaviour Create(TimelinePlayer player, SceneObject owner) => new PlayableTalkBehaviour(this, owner);
}
