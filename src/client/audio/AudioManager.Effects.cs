using System.Collections;
using Engine;

namespace zub.util;

public sealed partial class AudioManager
{
    private const string FreeSourceName = "sound";

    /// <summary>The kind of effects that a battle can mute and pause as a whole.</summary>
    private const byte SkillSound = 1;

    private const byte HitSound = 2;

    /// <summary>Milliseconds between a clip's end and the return of its source.</summary>
    private const uint SourceRestMs = 5;

    private static readonly TableKeys soundKeys = new("sound", "fileName", "delay", "type", "volume");

    private readonly Dictionary<string, float> audioClipPlayTimeDic = [];
    private readonly List<DelayPlayItem> delayPlayDic = [];

    /// <summary>The playing sources of skill sounds, by the names of their objects.</summary>
    private readonly Dictionary<string, AudioSource> audioSourceDic = [];

    private ObjectPool<AudioSource>? m_pool;

    /// <summary>Seconds within which an effect is not repeated.</summary>
    private float intervalTm;

    public void onPlaySound(string fileName, float delay, byte type, uint volume)
    {
        if (delay == 0) PlaySound(fileName, type, volume);
        else delaySound.Add(new DelayItem { soundName = fileName, delayTime = Clock.Now + delay, type = type, volume = volume });
    }

    public void onPlayLuaSound(LuaTable table)
    {
        soundKeys.Check(table);
        onPlaySound(table.Text("fileName"), table.Number("delay"), (byte)table.Number("type"), (uint)table.Number("volume"));
    }

    public void PlaySound(string fileName, byte type, uint volume)
    {
        if (stopHitSound && type is SkillSound or HitSound) return;
        GetAndPlay(fileName, clip => PlaySound1(clip, fileName, volume, type == SkillSound));
    }

    public void StartHitSound() => stopHitSound = false;

    public void StopHitSound() => stopHitSound = true;

    public void MuteOnAudio()
    {
        foreach (var source in audioSourceDic.Values) source.Mute = true;
    }

    /// <summary>Pauses the skill sounds of a battle, but not its speech.</summary>
    public void PauseOnAudio()
    {
        foreach (var source in audioSourceDic.Values)
        {
            if (source.Clip == null || fightSpeakAudioNameDic.Contains(source.Clip.Name)) continue;
            source.Mute = false;
            source.Pause();
        }
    }

    public void PauseOffAudio()
    {
        foreach (var source in audioSourceDic.Values)
        {
            source.Mute = false;
            source.Play();
        }
    }

    public void Pause(AudioSource source) => source.Pause();

    /// <summary>Steps that give a source back after a frame.</summary>
    public IEnumerator playSoundEffect(AudioSource source)
    {
        if (source.IsPlaying) yield return null;
        SetTimeOut(source);
    }

    /// <summary>Empty by design: each sound is asked for by itself.</summary>
    public void onPlayAllSound(float a, float b, float c)
    {
    }

    private void PlaySound1(AudioClip? clip, string name, uint volume, bool needScale)
    {
        if (clip == null) return;
        if (audioClipPlayTimeDic.TryGetValue(name, out var last) && Clock.Now - last <= intervalTm) return;
        KeepClip(name, clip);
        audioClipPlayTimeDic[name] = Clock.Now;
        if (clip.State == LoadState.Loading) delayPlayDic.Add(new DelayPlayItem(clip, needScale));
        else PlayAudio(clip, m_soundNum * volume / 100, needScale);
    }

    /// <summary>Plays a clip on a free source, which is named after the timer that ends it.</summary>
    private void PlayAudio(AudioClip clip, float volume, bool needScale)
    {
        if (m_pool == null || !effectroot.Alive()) return;
        var source = m_pool.GetObject();
        source.Enabled = true;
        Play(source, clip, volume, false, 0);
        var lengthMs = (uint)MathF.Ceiling(clip.Length) * 1000 + SourceRestMs;
        var name = TimerManager.AddTimer(lengthMs, 0, SetTimeOut, source).ToString();
        source.Object.Name = name;
        if (needScale) audioSourceDic[name] = source;
    }

    private void PlayLoadedEffects()
    {
        for (var i = 0; i < delayPlayDic.Count; i++)
        {
            var (clip, needScale) = delayPlayDic[i];
            if (clip.State == LoadState.Loading) continue;
            delayPlayDic.RemoveAt(i--);
            if (clip.State == LoadState.Ready) PlayAudio(clip, m_soundNum, needScale);
        }
    }

    /// <summary>Gives a source back, once: its timer may come while somebody else is about to.</summary>
    private void SetTimeOut(AudioSource source)
    {
        if (!source.Alive() || !source.Enabled) return;
        audioSourceDic.Remove(source.Object.Name);
        if (uint.TryParse(source.Object.Name, out var timer)) TimerManager.DelTimer(timer);
        source.Stop();
        source.Clip = null;
        source.Mute = false;
        source.Enabled = false;
        m_pool?.DisposeObject(source);
    }
}
