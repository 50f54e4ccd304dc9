using System.Globalization;
using Engine;

namespace zub.Story;

/// <summary>Hides the scene behind the story, whose own camera shows the picture meanwhile.</summary>
[Stored]
public sealed class PlayableMainCamera : ClipAsset
{
    /// <summary>Whether the scene's camera goes on.</summary>
    public bool Active;

    public override ClipBehaviour Create(TimelinePlayer player, SceneObject owner) => new Behaviour(Active, owner);

    private sealed class Behaviour(bool isActive, SceneObject owner) : ClipBehaviour
    {
        private static int made;

        /// <summary>Of its own: several clips may hide the scene at once.</summary>
        private readonly string reason = string.Create(CultureInfo.InvariantCulture, $"clip {++made} of story {owner.Id}");

        private CameraManager? cameras;

        public override void Play()
        {
            if (isActive) return;
            cameras = CameraManager.Instance;
            cameras.Cover(reason, true);
        }

        public override void Pause() => Show();

        public override void GraphStop() => Show();

        private void Show()
        {
            if (cameras.Alive()) cameras.Cover(reason, false);
            cameras = null;
        }
    }
}
