using Engine;
using zub.res;

namespace zub.util;

public sealed partial class AudioManager
{
    private const string SOUND_PATH = "sound/";
    private const int ClipCheckMs = 5000;

    /// <summary>Seconds after which an unused clip is forgotten.</summary>
    private const float ClipIdleTime = 180;

    private readonly Dictionary<string, AudioClip?> audioClipDic = [];
    private readonly Dictionary<string, float> audioClipDelayUnloadTimeDic = [];
    private readonly List<string> needDeleteAudio = [];
    private bool canReleaseAudio = true;

    /// <summary>Whether unused clips may be forgotten; battles keep theirs.</summary>
    public void setCanGcState(bool b) => canReleaseAudio = b;

    /// <summary>
    /// Loads clips ahead. Every entry is a folder, "/" and a clip's name; what is no such name or cannot be loaded counts
    /// as done, so <paramref name="loadOver"/> is always called, once.
    /// </summary>
    public void PreLoadSound(string[] fileNames, Action? loadOver)
    {
        var open = 1;
        foreach (var entry in fileNames)
        {
            if (!IsName(entry) || entry.Split('/') is not [_, var name, ..] || audioClipDic.ContainsKey(name)) continue;
            open++;
            Load((entry + ".qpk").ToLowerInvariant(), name, clip =>
            {
                KeepClip(name, clip);
                CountDone();
            });
        }
        CountDone();

        void CountDone()
        {
            if (--open == 0) loadOver?.Invoke();
        }
    }

    private static bool IsName(string? fileName) => !string.IsNullOrEmpty(fileName) && fileName != "0";

    /// <summary>Calls back with the clip, at once when it is known, and with null when it cannot be loaded.</summary>
    private void GetAndPlay(string fileName, Action<AudioClip?> callBack)
    {
        if (!IsName(fileName)) return;
        if (audioClipDic.TryGetValue(fileName, out var known))
        {
            callBack(known);
            return;
        }
        var assetName = fileName.Split('.')[0];
        Load((SOUND_PATH + assetName + ".qpk").ToLowerInvariant(), assetName, callBack);
    }

    private static void Load(string bundle, string assetName, Action<AudioClip?> callBack)
    {
        if (!AssetLoader2.Instance.Alive()) callBack(null);
        else AssetLoader2.Instance.resLoader.LoadAsset(bundle, assetName, typeof(AudioClip), (clip, _) => callBack(clip as AudioClip), []);
    }

    private void KeepClip(string name, AudioClip? clip)
    {
        audioClipDic[name] = clip;
        audioClipDelayUnloadTimeDic[name] = Clock.Now;
    }

    private void checkClearAudio()
    {
        if (!canReleaseAudio) return;
        foreach (var (name, usedAt) in audioClipDelayUnloadTimeDic)
        {
            if (Clock.Now - usedAt > ClipIdleTime) needDeleteAudio.Add(name);
        }
        foreach (var name in needDeleteAudio)
        {
            audioClipDic.Remove(name);
            audioClipDelayUnloadTimeDic.Remove(name);
        }
        needDeleteAudio.Clear();
    }
}
