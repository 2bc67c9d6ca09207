using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Pellomar.Engine;

/// <summary>The sound device, fed by the <see cref="Mixer"/>. Without one the game runs on in silence.</summary>
public sealed unsafe class SoundOutput : IDisposable
{
    private static readonly float[] buffer = new float[2048];
    private readonly SDL_AudioStream* stream;

    public SoundOutput()
    {
        // Twice the usual: on a busy machine the mixer often comes too late for less, and 23 ms more are not heard.
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "2048"u8);
        var form = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Sound.Rate };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, &Feed, 0);
        Mixer.IsHeard = stream != null && SDL_ResumeAudioStreamDevice(stream);
        if (!Mixer.IsHeard) Device.Missing.Add("a sound device");
    }

    public void Dispose()
    {
        Mixer.IsHeard = false;
        SDL_DestroyAudioStream(stream);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(nint state, SDL_AudioStream* stream, int wanted, int total)
    {
        for (var count = wanted / sizeof(float); count > 0; count -= buffer.Length)
        {
            var part = buffer.AsSpan(0, Math.Min(count, buffer.Length));
            Mixer.Mix(part);
            fixed (float* samples = part) SDL_PutAudioStreamData(stream, (nint)samples, part.Length * sizeof(float));
        }
    }
}
