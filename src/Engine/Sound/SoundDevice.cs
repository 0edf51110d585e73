/*
 * Opens the default playback device through SDL and lets a sound thread pull stereo float samples
 * from a mixer. Open tries the real device first, then SDL's dummy driver, which goes on asking
 * for samples though nothing is heard. Feed finds its device through a handle passed as the
 * callback's pointer, so Dispose destroys the stream before it frees that handle.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace EmberAndOath.Engine;

/// <summary>Makes a mixer heard. Where there is no sound device, time passes all the same and nothing is heard.</summary>
public sealed unsafe class SoundDevice : IDisposable
{
    private const int FRAMES = 1024;

    private readonly Mixer mixer;
    private readonly float[] samples = new float[FRAMES * 2];
    /// <summary>
    /// Native code holds only this handle's value, so the handle must keep the object from being
    /// collected while callbacks may come.
    /// </summary>
    private readonly GCHandle self;
    private SDL_AudioStream* stream;

    private SoundDevice(Mixer mixer)
    {
        this.mixer = mixer;
        self = GCHandle.Alloc(this);
    }

    public static SoundDevice Open(Mixer? mixer = null)
    {
        // 43 ms, twice the usual: on a busy computer the music then has far fewer gaps.
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "2048"u8);
        var device = new SoundDevice(mixer ?? Mixer.Main);
        if (device.Start())
            return device;
        Log.Info($"No sound device ({SDL_GetError()}): playing silently.");
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, "dummy"u8, SDL_HintPriority.SDL_HINT_OVERRIDE);
        device.Start();
        return device;
    }

    public void Dispose()
    {
        if (stream == null)
            return;
        SDL_DestroyAudioStream(stream);   // returns when the sound thread has left us
        stream = null;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        self.Free();
    }

    private bool Start()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            return false;
        var spec = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.SAMPLE_RATE };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &spec, &Feed, GCHandle.ToIntPtr(self));
        if (stream == null)
        {
            // Balances the init above, so that a second Start initialises audio afresh and takes
            // up the driver hint set in between.
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            return false;
        }
        return SDL_ResumeAudioStreamDevice(stream);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(nint self, SDL_AudioStream* stream, int bytesWanted, int bytesInAll)
    {
        var device = (SoundDevice)GCHandle.FromIntPtr(self).Target!;
        fixed (float* samples = device.samples)
        {
            // Only whole blocks are sent: one is 2048 floats or 8192 bytes, so a wish for 10,000
            // bytes gets two, and the 6384 bytes too many wait in the stream.
            for (int left = bytesWanted; left > 0; left -= device.samples.Length * sizeof(float))
            {
                device.mixer.Render(device.samples);
                SDL_PutAudioStreamData(stream, (nint)samples, device.samples.Length * sizeof(float));
            }
        }
    }
}
