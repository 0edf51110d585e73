/*
 * Supplies the sound and the text with the militia troops worked out from the card, while the base
 * class times the panel and applies the action.
 */
namespace EmberAndOath.Client;

/// <summary>Shows how much militia a player gets.</summary>
public sealed class MilitiaSupportActionViewController : GainViewController<MilitiaSupportAction>
{
    private static readonly SoundClip militiaSupportAudioClip = ActionStage.Sound("MILITIA_SUPPORT");

    protected override SoundClip AudioClip => militiaSupportAudioClip;

    protected override string Amount => Say(LocKey.X_DEFENSIVE_TROOPS, MilitiaSupportAction.GetMilitiaTroops(Card));
}
