/*
 * Opens the default playback device through SDL and feeds it from AudioMixer. Once IsWanted is
 * set, OpenIfWanted tries to open a stream, and SDL calls Fill when it needs samples. IsRunning
 * holds only while there is a stream that is not paused.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The system's loudspeaker. It asks for sound on a thread of its own.</summary>
internal static unsafe class AudioDevice
{
    /// <summary>
    /// Room for 1024 pairs of samples, reused so that Fill allocates nothing.
    /// </summary>
    private static readonly float[] buffer = new float[2 * 1024];

    private static SDL_AudioStream* stream;

    /// <summary>Lets the first sound open the device.</summary>
    public static bool IsWanted { get; set; }

    /// <summary>Whether the device moves the voices on.</summary>
    public static bool IsRunning { get; private set; }

    /// <summary>A computer without sound is no error.</summary>
    public static void OpenIfWanted()
    {
        if (!IsWanted || AudioOut.Silent) return;
        // Cleared before the attempt, so a missing device is not tried again until someone asks
        // anew.
        IsWanted = false;
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = AudioMixer.Rate };
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, 0);
        if (stream == null) Log.Info($"No sound device: {SDL_GetError()}");
        // SDL opens such a stream paused, so it has to be resumed before it plays.
        Pause(false);
    }

    public static void Pause(bool on)
    {
        if (stream == null) return;
        if (on) SDL_PauseAudioStreamDevice(stream);
        else SDL_ResumeAudioStreamDevice(stream);
        IsRunning = !on;
    }

    public static void Close()
    {
        IsWanted = false;
        if (stream == null) return;
        SDL_DestroyAudioStream(stream);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        stream = null;
        IsRunning = false;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(IntPtr data, SDL_AudioStream* to, int wantedBytes, int totalBytes)
    {
        for (var left = wantedBytes / sizeof(float); left > 0;)
        {
            // An odd rest is rounded up, since Mix needs whole pairs. For 2401 samples the parts
            // are 2048 and 354; left ends at -1, which stops the loop.
            var part = buffer.AsSpan(0, Math.Min(left + left % 2, buffer.Length));
            AudioMixer.Mix(part);
            // SDL copies the samples, so the buffer is free for the next part.
            fixed (float* samples = part) SDL_PutAudioStreamData(to, (IntPtr)samples, part.Length * sizeof(float));
            left -= part.Length;
        }
    }
}
