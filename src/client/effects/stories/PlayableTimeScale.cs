using Engine;
using zub.util;

namespace zub.Story;

/// <summary>Lets the game run slower or faster for a moment.</summary>
[Stored]
public sealed class PlayableTimeScale : ClipAsset
{
    /// <summary>The speed over the clip, whose whole length counts as 1.</summary>
    public Curve mCurve = new();

    public override ClipBehaviour Create(TimelinePlayer player, SceneObject owner) => new Behaviour(mCurve);

    private sealed class Behaviour(Curve mCurve) : ClipBehaviour
    {
        /// <summary>The story moves by game time, too: at 0 it would never go on.</summary>
        private const float Slowest = 0.01f;

        private TimeScale.Claim? speed;
        private float curTime;

        public override void Play()
        {
            curTime = 0;
            speed = TimeScale.Take(SpeedNow());
        }

        public override void PrepareFrame(float step)
        {
            curTime += step;
            speed!.Speed = SpeedNow();
        }

        public override void Pause() => speed?.Dispose();

        private float SpeedNow() => MathF.Max(mCurve.At(ClipDuration > 0 ? curTime / ClipDuration : 1), Slowest);
    }
}
