namespace EmberAndOath.Client;

public sealed class PlaySFXAnim : ActionAnim
{
    public static readonly IReadOnlyList<string> sfxDropdownValues = Enum.GetNames<SFX>();

    /// <summary>The name of an <see cref="SFX"/>.</summary>
    public string sfx = "";

    protected override void BeginAnimation() => SoundController.Instance?.PlayClip(Enum.Parse<SFX>(sfx));
}

public sealed class PlayAudioClipAnim : ActionAnim
{
    public SoundClip? audioClip;

    protected override void BeginAnimation()
    {
        if (audioClip is not null)
            SoundController.Instance?.PlayClip(audioClip);
    }
}
