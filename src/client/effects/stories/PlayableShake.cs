using System.Numerics;
using Engine;

namespace zub.Story;

/// <summary>Shakes something of the story. It calms down until the clip's end.</summary>
[Stored]
public sealed class PlayableShake : ClipAsset
{
    /// <summary>The name that the timeline knows it by.</summary>
    public string target = "";

    /// <summary>The widest swing on each axis.</summary>
    public Vector3 posStrength = Vector3.One;

    /// <summary>Swings a second.</summary>
    public int posVibrato = 10;

    /// <summary>Degrees by which a swing may leave the line of the one before.</summary>
    public float posRandomness = 90;

    /// <summary>Keeps to whole numbers.</summary>
    public bool posSnapping;

    /// <summary>The same for its turns, in degrees.</summary>
    public Vector3 rotStrength = Vector3.One;

    public int rotVibrato = 10;
    public float rotRandomness = 90;

    public override ClipBehaviour Create(TimelinePlayer player, SceneObject owner) => new Behaviour(this, player.Resolve<Transform>(target));

    private sealed class Behaviour(PlayableShake shake, Transform? target) : ClipBehaviour
    {
        private Tween? posShakeTweener, rotShakeTweener;

        public override void Play()
        {
            if (!target.Alive()) return;
            if (posShakeTweener != null)
            {
                posShakeTweener.Play();
                rotShakeTweener?.Play();
                return;
            }
            posShakeTweener = target.ShakePosition(ClipDuration, shake.posStrength, shake.posVibrato, shake.posRandomness, shake.posSnapping).OnDone(() => posShakeTweener = null);
            rotShakeTweener = target.ShakeRotation(ClipDuration, shake.rotStrength, shake.rotVibrato, shake.rotRandomness).OnDone(() => rotShakeTweener = null);
        }

        public override void Pause()
        {
            if (ClipTime >= ClipDuration)
            {
                Calm();
                return;
            }
            posShakeTweener?.Pause();
            rotShakeTweener?.Pause();
        }

        public override void GraphStop() => Calm();

        /// <summary>Leaves the target where it stood before.</summary>
        private void Calm()
        {
            posShakeTweener?.Kill(complete: true);
            rotShakeTweener?.Kill(complete: true);
        }
    }
}
