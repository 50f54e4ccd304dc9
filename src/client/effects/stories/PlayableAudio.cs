using Engine;
using zub.evt;
using zub.util;

namespace zub.Story;

/// <summary>Plays music or a sound, as loud as the player's settings allow.</summary>
[Stored]
public sealed class PlayableAudio : ClipAsset
{
    /// <summary>Whether it is music, which comes from the source on the story itself; sounds come from that on its camera.</summary>
    public bool IsBgMusic;

    /// <summary>Whether clicks on the dialogue move the sound on: speech that is longer than one line.</summary>
    public bool effectByDuihual;

    public AudioClip? Clip;

    /// <summary>Where each click goes, in seconds of the sound; 0 = the sound just goes on. A click after the last ends it.</summary>
    public List<float> times = [];

    public override ClipBehaviour Create(TimelinePlayer player, SceneObject owner) =>
        new Behaviour(this, (IsBgMusic ? owner : owner.Transform.Find("Camera")?.Object)?.Get<AudioSource>());

    private sealed class Behaviour(PlayableAudio sound, AudioSource? source) : ClipBehaviour
    {
        /// <summary>Each run of the story begins with all of them.</summary>
        private readonly Queue<float> timeQueue = new(sound.times);

        private readonly float volume = source?.Volume ?? 0;

        /// <summary>A later clip may have taken the source.</summary>
        private bool HasSource => source.Alive() && source.Clip == sound.Clip;

        public override void Play()
        {
            if (!source.Alive()) return;
            source.Clip = sound.Clip;
            FollowSettings();
            source.Play();
            if (sound.effectByDuihual) Messenger.AddListener(StoryEventType.DIALOGUE_CLICK, GoOn);
        }

        public override void ProcessFrame() => FollowSettings();

        public override void Pause()
        {
            Messenger.RemoveListener(StoryEventType.DIALOGUE_CLICK, GoOn);
            if (!HasSource) return;
            source!.Stop();
            source.Volume = volume;
        }

        private void FollowSettings()
        {
            if (source.Alive()) source.Volume = volume * (sound.IsBgMusic ? AudioManager.Instance.MusicLevel : AudioManager.Instance.SoundLevel);
        }

        private void GoOn()
        {
            if (!HasSource) return;
            if (!timeQueue.TryDequeue(out var time))
            {
                Pause();
                source = null;
            }
            else if (time != 0)
            {
                source!.Stop();
                source.Time = time;
                source.Play();
            }
        }
    }
}
