namespace EmberAndOath.Engine;

/// <summary>
/// Plays one clip at a time, an effect or a track. Everything can be changed while it plays, and no change clicks.
/// </summary>
public sealed class SoundPlayer(Mixer? mixer = null)
{
    private readonly Mixer mixer = mixer ?? Mixer.Main;
    private Voice? voice;
    private float volume = 1, pitch = 1;
    private bool loop, isFadeAsked;

    /// <summary>What the next <see cref="Play"/> plays.</summary>
    public SoundClip? Clip { get; set; }

    /// <summary>False again after the last sample, after <see cref="Stop"/>, and after a fade to silence.</summary>
    public bool IsPlaying => voice is { IsOver: false };

    public bool IsFading => isFadeAsked && voice is { IsFading: true };

    public bool Loop
    {
        get => loop;
        set
        {
            loop = value;
            if (voice != null)
                voice.Source.Loop = value;
        }
    }

    /// <summary>1 as recorded, 2 an octave higher and twice as fast.</summary>
    public float Pitch
    {
        get => pitch;
        set
        {
            pitch = Math.Clamp(value, 0.05f, 8);
            if (voice != null)
                voice.Pitch = pitch;
        }
    }

    /// <summary>From 0 to 1. During a fade it is what is heard now; setting it ends the fade.</summary>
    public float Volume
    {
        get => IsFading ? voice!.Gain : volume;
        set
        {
            volume = Math.Clamp(value, 0, 1);
            isFadeAsked = false;
            voice?.FadeTo(volume, 0);
        }
    }

    /// <summary>Plays the clip from its beginning.</summary>
    public void Play()
    {
        Stop();
        if (Clip == null)
            return;
        voice = new Voice(Clip.Open(loop), volume, pitch);
        mixer.Add(voice);
    }

    public void Stop()
    {
        volume = Volume;
        voice?.Stop();
        voice = null;
    }

    /// <summary>Changes the volume little by little, in place of any fade before. A fade to silence stops the player at its end.</summary>
    public void FadeTo(float targetVolume, float fadeTime)
    {
        volume = Math.Clamp(targetVolume, 0, 1);
        isFadeAsked = true;
        voice?.FadeTo(volume, fadeTime, thenEnd: volume == 0);
    }
}
