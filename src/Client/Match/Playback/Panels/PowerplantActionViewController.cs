/*
 * Supplies the sound and the text with the card's energy after a plus sign, while the base class
 * times the panel and applies the action.
 */
namespace EmberAndOath.Client;

/// <summary>Shows how much energy a player gets.</summary>
public sealed class PowerplantActionViewController : GainViewController<PowerplantAction>
{
    private static readonly SoundClip powerplantAudioClip = ActionStage.Sound("POWERPLANT");

    protected override SoundClip AudioClip => powerplantAudioClip;

    protected override string Amount => Say(LocKey.START_TURN_ENERGY, Card.Read(Card.POWERPLANT_ENERGY), "+");
}
