using Engine;

namespace zub.Story;

/// <summary>Tells that the story has come to this moment.</summary>
[Stored]
public sealed class PlayableEndFrame : ClipAsset
{
    public override ClipBehaviour Create(TimelinePlayer player, SceneObject owner) => new Behaviour();

    private sealed class Behaviour : ClipBehaviour
    {
        public override void Play() => EndFrameDelegate.Run();
    }
}
