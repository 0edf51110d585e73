namespace EmberAndOath.Client;

/// <summary>Shows how many more attacks and moves a player has in this round.</summary>
public sealed class BlitzkriegActionViewController : GainViewController<BlitzkriegAction>
{
    private static readonly SoundClip blitzAudioClip = ActionStage.Sound("BLITZ");

    protected override SoundClip AudioClip => blitzAudioClip;

    protected override string Amount => Say(LocKey.EXTRA_ATTACK_AMOUNT, Card.Read(Card.BLITZKRIEG_AMOUNT));
}
