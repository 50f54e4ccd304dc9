using Engine;
using zub.cfgutil;
using zub.evt;

namespace zub.util;

/// <summary>
/// Plays music, speech and effects, mostly on events that scripts, panels and battles raise. A sound is known by the name of
/// its clip; "" and "0" name none. Volumes are per cent, times are seconds of game time.
/// </summary>
public sealed partial class AudioManager
{
    public const string MUSIC_VALUE_SET = "BGMCTRL";
    public const string SOUND_VALUE_SET = "SOUNDCTRL";

    /// <summary>The row of the constants table with the seconds between two plays of one effect.</summary>
    private const int RepeatGuardConstant = 801;

    private static AudioManager? m_instance;

    private readonly List<DelayItem> delaySound = [];
    private readonly List<DelayItem> removeKey = [];
    private SceneObject? root;
    private SceneObject? effectroot;
    private float m_musicNum = 1;
    private float m_soundNum = 1;

    /// <summary>Battle sounds are suppressed.</summary>
    private bool stopHitSound;

    private bool mSilence_BG;
    private bool mSilence_Effect;

    public static AudioManager Instance => m_instance ??= new AudioManager();

    /// <summary>The service, or null before its first use.</summary>
    public static AudioManager? GetInst() => m_instance;

    /// <summary>Builds the sound objects and listens to the events; called again after every restart.</summary>
    public void Init()
    {
        AddListeners();
        BuildSources();
        m_musicNum = Settings.Int(MUSIC_VALUE_SET, 1);
        m_soundNum = Settings.Int(SOUND_VALUE_SET, 1);
        intervalTm = ConstantsConfigUtil.GetFloatVal(RepeatGuardConstant);
        TimerManager2.AddTimer(0, ClipCheckMs, checkClearAudio);
    }

    /// <summary>Once a frame. Idle before <see cref="Init"/> and between the two halves of a restart.</summary>
    public void Update()
    {
        if (!root.Alive()) return;
        PushBackForTimeline();
        PlayDueSounds();
        PlayLoadedEffects();
        ReportSpeechEnd();
    }

    /// <summary>Forgets all clips and everything that waits: the game is being restarted.</summary>
    public void clearAudioClipDic()
    {
        audioClipDic.Clear();
        audioClipDelayUnloadTimeDic.Clear();
        audioClipPlayTimeDic.Clear();
        fightSpeakAudioNameDic.Clear();
        delaySound.Clear();
        delayPlayDic.Clear();
        curBgMusic = OldBgMusic = "";
        oldSpeakIsPlaying = stopHitSound = false;
        ClearTimelineAudio();
        m_pool?.Clear();
    }

    public void SetMusicVolume(float val)
    {
        m_musicNum = val;
        ResetBGVolume();
    }

    /// <summary>Counts for what is played from now on.</summary>
    public void SetSoundVolume(float val) => m_soundNum = val;

    public float GetSoundNumM() => m_soundNum;

    /// <summary>How loud the player wants music to be, from 0 to 1. Sources that play music by themselves follow it.</summary>
    public float MusicLevel => mSilence_BG ? 0 : m_musicNum;

    /// <summary>The same for all other sounds.</summary>
    public float SoundLevel => mSilence_Effect ? 0 : m_soundNum;

    /// <summary>Silences music, effects or both, or lets them be heard again.</summary>
    public void onSilence(int mode, bool b)
    {
        if (mode is AuidoSilenceMode.All or AuidoSilenceMode.EffectSound) mSilence_Effect = b;
        if (mode is AuidoSilenceMode.All or AuidoSilenceMode.BGSound && mSilence_BG != b)
        {
            mSilence_BG = b;
            ResetBGVolume();
        }
        effectroot?.SetActive(!mSilence_Effect);
    }

    private void AddListeners()
    {
        Messenger.AddListener<string, float, byte, uint>(AudioEventType.PLAY_SOUND, onPlaySound);
        Messenger.AddListener<string, uint>(AudioEventType.PLAY_BG, onPlayBG);
        Messenger.AddListener(AudioEventType.PLAY_OLD_BG, onPlayOldBg);
        Messenger.AddListener<LuaTable>(AudioEventType.PLAY_LUA_SOUND, onPlayLuaSound);
        Messenger.AddListener<LuaTable>(AudioEventType.PLAY_LUA_SOUND_SPEAK, onPlayLuaSoundSpeak);
        Messenger.AddListener(AudioEventType.STOP_LUA_SOUND_SPEAK, onStopLuaSoundSpeak);
        Messenger.AddListener<LuaTable>(AudioEventType.PLAY_LUA_BG, onPlayLuaBG);
        Messenger.AddListener<LuaTable>(AudioEventType.STOP_BG, StopBG);
        Messenger.AddListener(AudioEventType.START_BATTLE_SOUND, StartHitSound);
        Messenger.AddListener(AudioEventType.STOP_BATTLE_SOUND, StopHitSound);
    }

    private void BuildSources()
    {
        root = new SceneObject("soundroot");
        SceneUtil.AddToNoDestroy(root);
        root.Add<AudioListener>();
        m_BGMusic = NewSource("BGMusic", root);
        speakMusic = NewSource("speakMusic", root);
        effectroot = new SceneObject("effectroot", root.Transform);
        effectroot.SetActive(!mSilence_Effect);
        m_pool = new ObjectPool<AudioSource>(() => NewSource(FreeSourceName, effectroot), _ => { });
    }

    private static AudioSource NewSource(string name, SceneObject parent)
    {
        var source = new SceneObject(name, parent.Transform).Add<AudioSource>();
        source.Spatial = 0;
        return source;
    }

    private void PlayDueSounds()
    {
        foreach (var sound in delaySound)
        {
            if (sound.delayTime <= Clock.Now) removeKey.Add(sound);
        }
        foreach (var sound in removeKey)
        {
            // One before it may have ended all speech.
            if (!delaySound.Remove(sound)) continue;
            if (sound.isSpeak) PlaySpeak(sound.soundName, sound.volume);
            else PlaySound(sound.soundName, sound.type, sound.volume);
        }
        removeKey.Clear();
    }

    private static void Play(AudioSource source, AudioClip clip, float volume, bool loop, int priority)
    {
        source.Clip = clip;
        source.Volume = volume;
        source.Loop = loop;
        source.Priority = priority;
        source.Pan = 0;
        if (!source.IsPlaying) source.Play();
    }
}
