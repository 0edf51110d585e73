namespace EmberAndOath.Client;

/// <summary>Puts a bunker on a territory.</summary>
public sealed class BunkerActionViewController : BadgeViewController<BunkerAction>
{
    private static readonly SoundClip bunkerAudioClip = ActionStage.Sound("BUNKER");

    protected override SoundClip AudioClip => bunkerAudioClip;
}
