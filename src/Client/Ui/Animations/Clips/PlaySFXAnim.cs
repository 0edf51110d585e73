/*
 * Plays a sound when its delay has passed. Jumping to the end before that skips BeginAnimation and
 * stays silent.
 */
namespace EmberAndOath.Client;

public sealed class PlaySFXAnim : ActionAnim
{
    public static readonly IReadOnlyList<string> sfxDropdownValues = Enum.GetNames<SFX>();

    /// <summary>The name of an <see cref="SFX"/>.</summary>
    public string sfx = "";

    protected override void BeginAnimation() => SoundController.Instance?.PlayClip(Enum.Parse<SFX>(sfx));
}
