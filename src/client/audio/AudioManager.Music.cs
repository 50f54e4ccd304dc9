using Engine;

namespace zub.util;

public sealed partial class AudioManager
{
    /// <summary>Music and speech give way to effects when too many sounds play.</summary>
    private const int LowPriority = 256;

    private static readonly TableKeys musicKeys = new("piece of music", "fileName", "mode", "volume");

    private AudioSource? m_BGMusic;
    private float m_musicVolume = 20;
    private string curBgMusic = "";

    /// <summary>The music asked for last: one whose clip arrives later than that of a newer one is dropped.</summary>
    private string? wantedBgMusic;

    private string OldBgMusic = "";
    private float OldBgVolume;

    public void onPlayBG(string fileName, uint volume) => PlayBG(fileName, true, volume);

    /// <summary>Plays what a script asks for and remembers the music before it.</summary>
    public void onPlayLuaBG(LuaTable table)
    {
        musicKeys.Check(table);
        if (curBgMusic != "")
        {
            OldBgMusic = curBgMusic;
            OldBgVolume = m_musicVolume;
        }
        PlayBG(table.Text("fileName"), table.Flag("mode"), table.Number("volume"));
    }

    /// <summary>Goes back to the music before the last one.</summary>
    public void onPlayOldBg()
    {
        if (OldBgMusic != "") PlayBG(OldBgMusic, true, OldBgVolume);
    }

    /// <summary>Starts music; the same music simply goes on.</summary>
    public void PlayBG(string fileName, bool mode, float volume)
    {
        if (!IsName(fileName)) return;
        wantedBgMusic = fileName;
        if (fileName == curBgMusic && m_BGMusic is { IsPlaying: true }) return;
        GetAndPlay(fileName, clip => OnPlayBG(clip, fileName, mode, volume));
    }

    public void StopBG(LuaTable table) => StopBGM(true);

    public void StopBGM(bool stop)
    {
        wantedBgMusic = null;
        m_BGMusic?.Stop();
    }

    private void OnPlayBG(AudioClip? clip, string name, bool mode, float volume)
    {
        if (clip == null || name != wantedBgMusic || !m_BGMusic.Alive()) return;
        curBgMusic = name;
        m_musicVolume = volume;
        Play(m_BGMusic, clip, MusicLevel * volume / 100, mode, LowPriority);
    }

    private void ResetBGVolume()
    {
        if (m_BGMusic.Alive()) m_BGMusic.Volume = MusicLevel * m_musicVolume / 100;
    }
}
