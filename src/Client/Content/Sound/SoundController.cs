using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Plays one track of music at a time and any number of effects over it, as loud as the player set them.</summary>
public sealed class SoundController : Singleton<SoundController>
{
    /// <summary>The seconds in which the music fades out, and the next track fades in.</summary>
    private const float CLIP_FADE_TIME = 0.5f;

    private const float SILENT = 0.01f;
    private const float LEAST_GAP = 0.05f;
    private const int LOUDEST = 10;

    private readonly Mixer mixer;
    private readonly SoundPlayer musicSource;
    private readonly List<SoundPlayer> fxAudioSources = [];
    private readonly Dictionary<SFX, SoundClip?> soundDictionary = [];
    private readonly Dictionary<BGS, SoundClip?> musicDictionary = [];
    private readonly Dictionary<SoundClip, float> lastStarts = [];
    private float musicVolume = 1, fxVolume = 1;
    private BGS currentBackgroundMusic = BGS.BG_NOTHING;
    private Routine? trackChange;

    public SoundController(Mixer? mixer = null)
    {
        this.mixer = mixer ?? Mixer.Main;
        musicSource = new SoundPlayer(this.mixer);
    }

    /// <summary>False when the player has turned the music off. Some moments have a sound effect in its place then.</summary>
    public bool HasMusic => musicVolume > SILENT;

    public bool IsMusicPlaying => musicSource.IsPlaying;

    /// <summary>How many effects are heard at this moment.</summary>
    internal int EffectsPlaying => fxAudioSources.Count(source => source.IsPlaying);

    protected override void Awake()
    {
        base.Awake();
        fxVolume = ReadVolume(Variables.EFFECTS_OPTION);
        musicVolume = ReadVolume(Variables.MUSIC_OPTION);
        musicSource.Volume = musicVolume;
        Scenes.Loaded += PlayMenuMusic;
    }

    protected override void OnDestroy()
    {
        Scenes.Loaded -= PlayMenuMusic;
        musicSource.Stop();
        fxAudioSources.ForEach(source => source.Stop());
        base.OnDestroy();
    }

    /// <summary>The current track fades out before the next one starts. <see cref="BGS.BG_NOTHING"/> only fades it out.</summary>
    public void PlayBackgroundMusic(BGS bgs, bool loop, bool skipIfAlreadyPlaying)
    {
        if (skipIfAlreadyPlaying && bgs == currentBackgroundMusic && musicSource.IsPlaying)
            return;

        trackChange?.Stop();
        if (bgs == BGS.BG_NOTHING)
            musicSource.FadeTo(0, CLIP_FADE_TIME);
        else if (currentBackgroundMusic == BGS.BG_NOTHING)
            StartTrack(bgs, loop);
        else
            trackChange = StartRoutine(ChangeTrack(bgs, loop));
        currentBackgroundMusic = bgs;
    }

    /// <summary>Gives null when there is no such sound.</summary>
    public SoundPlayer? PlayClip(SFX sfx) => FindEffect(sfx) is { } clip ? PlayClip(clip) : null;

    /// <summary>The caller may stop or fade the returned player. Once it is silent, it is used again for other sounds.</summary>
    public SoundPlayer PlayClip(SoundClip clip)
    {
        SoundPlayer? source = fxAudioSources.Find(source => !source.IsPlaying);
        if (source == null)
        {
            source = new SoundPlayer(mixer);
            fxAudioSources.Add(source);
        }

        source.Volume = fxVolume;
        source.Loop = false;
        source.Pitch = 1;
        source.Clip = clip;
        source.Play();
        return source;
    }

    /// <summary>
    /// For sounds that many things can cause at once. Playing the same sound several times at once distorts it, so it starts at
    /// most every 50 ms. In between this gives null.
    /// </summary>
    public SoundPlayer? PlayClipSpaced(SoundClip clip)
    {
        if (GameTime.RealNow - lastStarts.GetValueOrDefault(clip, float.NegativeInfinity) < LEAST_GAP)
            return null;

        lastStarts[clip] = GameTime.RealNow;
        return PlayClip(clip);
    }

    /// <inheritdoc cref="PlayClipSpaced(SoundClip)"/>
    public SoundPlayer? PlayClipSpaced(SFX sfx) => FindEffect(sfx) is { } clip ? PlayClipSpaced(clip) : null;

    /// <param name="pref"><see cref="Variables.MUSIC_OPTION"/> or <see cref="Variables.EFFECTS_OPTION"/>.</param>
    /// <param name="value">0 to 10.</param>
    public void ChangeVolume(string pref, int value)
    {
        PersistentData.SetInt(pref, value);
        PersistentData.Save();
        if (pref == Variables.MUSIC_OPTION)
            ChangeMusicVolume((float)value / LOUDEST);
        else if (pref == Variables.EFFECTS_OPTION)
            ChangeEffectsVolume((float)value / LOUDEST);
    }

    public void PlayClaimedSoftCurrency() => StartRoutine(PlayInARow(SFX.COIN, 0.08f));

    public void PlayClaimedHardCurrency() => StartRoutine(PlayInARow(SFX.DIAMOND, 0.08f));

    public void PlayClaimedTokens() => StartRoutine(PlayInARow(SFX.CARD_INCREMENT, 0.1f));

    private static float ReadVolume(string pref) => (float)PersistentData.GetInt(pref, LOUDEST) / LOUDEST;

    // Also remembers that a file is missing, so that the disk is accessed once for each sound.
    private static SoundClip? FindClip<TKey>(Dictionary<TKey, SoundClip?> known, TKey key, string folder, Func<string, SoundClip> open)
        where TKey : Enum
    {
        if (known.TryGetValue(key, out SoundClip? clip))
            return clip;

        string file = $"{folder}/{key}.ogg";
        clip = Resources.Exists(file) ? open(file) : null;
        known[key] = clip;
        return clip;
    }

    private SoundClip? FindEffect(SFX sfx)
    {
        SoundClip? clip = FindClip(soundDictionary, sfx, "Sounds", SoundClip.Effect);
        if (clip is null)
            Log.Error($"Clip not found for {sfx}");
        return clip;
    }

    private void PlayMenuMusic(string scene)
    {
        if (scene is Constants.MENU_SCENE or Constants.MENU_OFFLINE_SCENE)
            PlayBackgroundMusic(BGS.BG_MENU, loop: true, skipIfAlreadyPlaying: true);
    }

    private IEnumerator ChangeTrack(BGS bgs, bool loop)
    {
        musicSource.FadeTo(0, CLIP_FADE_TIME);
        yield return Wait.RealSeconds(CLIP_FADE_TIME);
        musicSource.Volume = 0;
        StartTrack(bgs, loop);
    }

    // Fades from the current volume. So the first track starts at full volume, and a track after silence fades in.
    private void StartTrack(BGS bgs, bool loop)
    {
        musicSource.Loop = loop;
        musicSource.Clip = FindClip(musicDictionary, bgs, "Music", SoundClip.Music);
        musicSource.Play();
        musicSource.FadeTo(musicVolume, CLIP_FADE_TIME);
    }

    private void ChangeMusicVolume(float volume)
    {
        bool wasSilent = !HasMusic;
        musicVolume = volume;
        if (currentBackgroundMusic == BGS.BG_NOTHING && musicSource.IsPlaying)
            return;   // the music is fading out, and the new volume counts for the next track
        musicSource.Volume = volume;
        if (wasSilent && HasMusic && !musicSource.IsPlaying && currentBackgroundMusic != BGS.BG_NOTHING)
            musicSource.Play();   // it had stopped when the volume was 0
    }

    private void ChangeEffectsVolume(float volume)
    {
        fxVolume = volume;
        foreach (SoundPlayer source in fxAudioSources)
            source.Volume = volume;
    }

    private IEnumerator PlayInARow(SFX sfx, float interval)
    {
        for (int i = 0; i < 10; i++)
        {
            PlayClip(sfx);
            yield return Wait.Seconds(interval);
        }
    }
}
