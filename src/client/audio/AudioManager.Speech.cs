using Engine;
using zub.evt;

namespace zub.util;

public sealed partial class AudioManager
{
    private readonly HashSet<string> fightSpeakAudioNameDic = [];
    private AudioSource? speakMusic;
    private string? curSpeakMusic;

    /// <summary>The line asked for last: one whose clip arrives after a newer one was asked for, or after the end of all speech, is dropped.</summary>
    private string? wantedSpeak;

    private bool oldSpeakIsPlaying;

    /// <summary>Plays a line for a script. Its delay is in milliseconds and cut to whole seconds.</summary>
    public void onPlayLuaSoundSpeak(LuaTable table)
    {
        soundKeys.Check(table);
        var fileName = table.Text("fileName");
        var delay = (int)table.Number("delay");
        var volume = (uint)table.Number("volume");
        if (delay == 0) PlaySpeak(fileName, volume);
        else SpeakLater(fileName, delay / 1000, volume);
    }

    /// <summary>Plays a line of a battle; the delay is in milliseconds.</summary>
    public void onPlayLuaSoundSpeak(string fileName, float delay, uint volume)
    {
        if (delay != 0)
        {
            SpeakLater(fileName, delay / 1000, volume);
            return;
        }
        fightSpeakAudioNameDic.Add(fileName);
        PlaySpeak(fileName, volume);
    }

    public void PlaySpeak(string fileName, uint volume)
    {
        if (!IsName(fileName)) return;
        wantedSpeak = fileName;
        GetAndPlay(fileName, clip => OnPlaySpeak(clip, fileName, volume));
    }

    /// <summary>Ends the line that is heard, and those that were still to come.</summary>
    public void onStopLuaSoundSpeak()
    {
        wantedSpeak = null;
        delaySound.RemoveAll(static sound => sound.isSpeak);
        speakMusic?.Stop();
    }

    private void SpeakLater(string fileName, float seconds, uint volume) => delaySound.Add(new DelayItem
    {
        soundName = fileName, delayTime = Clock.Now + seconds, volume = volume, isSpeak = true,
    });

    private void OnPlaySpeak(AudioClip? clip, string name, uint volume)
    {
        if (clip == null || name != wantedSpeak || !speakMusic.Alive()) return;
        Play(speakMusic, clip, m_soundNum * volume / 100, false, LowPriority);
        curSpeakMusic = name;
        KeepClip(name, clip);
        Messenger.Tell(AudioEventType.SOUND_SPEAK_START_PLAY, name);
    }

    private void ReportSpeechEnd()
    {
        var isPlaying = speakMusic is { IsPlaying: true };
        var hasEnded = oldSpeakIsPlaying && !isPlaying;
        oldSpeakIsPlaying = isPlaying;
        if (hasEnded) Messenger.Tell(AudioEventType.SOUND_SPEAK_STOP);
    }
}
