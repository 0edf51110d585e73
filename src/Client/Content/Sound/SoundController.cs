using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Plays one track of music at a time and any number of effects over it, as loud as the player set them.</summary>
public sealed class SoundController : Singleton<SoundController>
{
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

    /// <summary>Whether the player wants music; some moments get an effect in its place.</summary>
    public bool HasMusic => musicVolume > SILENT;

    public bool IsMusicPlaying => musicSource.IsPlaying;

    /// <summary>How many effects are heard at this moment.</summary>
    internal int EffectsPlaying => fxAudioSources.Count(source => source.IsPlaying);

    protected override void Awake()
    {
        base.Awake();
        fxVolume = ReadVolume(Variables.EFFECTS_OPTION);
        musicSource.Volume = musicVolume = ReadVolume(Variables.MUSIC_OPTION);
        Scenes.Loaded += PlayMenuMusic;
    }

    protected override void OnDestroy()
    {
        Scenes.Loaded -= PlayMenuMusic;
        musicSource.Stop();
        fxAudioSources.ForEach(source => source.Stop());
        base.OnDestroy();
    }

    /// <summary>One track fades into the next; <see cref="BGS.BG_NOTHING"/> fades into silence.</summary>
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

    /// <summary>The player that plays it; none when there is no such sound.</summary>
    public SoundPlayer? PlayClip(SFX sfx)
    {
        if (FindClip(soundDictionary, sfx, "Sounds", SoundClip.Effect) is { } clip)
            return PlayClip(clip);
        Log.Error($"Clip not found for {sfx}");
        return null;
    }

    /// <summary>The player may be stopped or faded by the caller. Once it is silent, another sound may use it.</summary>
    public SoundPlayer PlayClip(SoundClip clip)
    {
        SoundPlayer? source = fxAudioSources.Find(source => !source.IsPlaying);
        if (source == null)
            fxAudioSources.Add(source = new SoundPlayer(mixer));
        source.Volume = fxVolume;
        source.Loop = false;
        source.Pitch = 1;
        source.Clip = clip;
        source.Play();
        return source;
    }

    /// <summary>
    /// For what can happen many times at once. The same sound laid over itself distorts, so it begins at most every 50 ms;
    /// in between there is no player.
    /// </summary>
    public SoundPlayer? PlayClipSpaced(SoundClip clip)
    {
        if (GameTime.RealNow - lastStarts.GetValueOrDefault(clip, float.NegativeInfinity) < LEAST_GAP)
            return null;

        lastStarts[clip] = GameTime.RealNow;
        return PlayClip(clip);
    }

    /// <inheritdoc cref="PlayClipSpaced(SoundClip)"/>
    public SoundPlayer? PlayClipSpaced(SFX sfx) =>
        FindClip(soundDictionary, sfx, "Sounds", SoundClip.Effect) is { } clip ? PlayClipSpaced(clip) : PlayClip(sfx);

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

    // The disk is asked once for each, and not with every click.
    private static SoundClip? FindClip<TKey>(Dictionary<TKey, SoundClip?> known, TKey key, string folder, Func<string, SoundClip> open)
        where TKey : Enum
    {
        if (known.TryGetValue(key, out SoundClip? clip))
            return clip;

        string file = $"{folder}/{key}.ogg";
        return known[key] = Resources.Exists(file) ? open(file) : null;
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

    // From wherever the volume is: the first track of all begins at full volume, one after a silence fades in.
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
            return;   // on its way out, whatever its volume will be next time
        musicSource.Volume = volume;
        if (wasSilent && HasMusic && !musicSource.IsPlaying && currentBackgroundMusic != BGS.BG_NOTHING)
            musicSource.Play();   // a fade to silence had stopped it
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
