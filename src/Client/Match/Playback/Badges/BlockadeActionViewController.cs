/*
 * Plays through the inherited flight and landing, with its own sound and the card's picture shown
 * six times on arrival.
 */
namespace EmberAndOath.Client;

/// <summary>Puts barriers all around a territory.</summary>
public sealed class BlockadeActionViewController : BadgeViewController<BlockadeAction>
{
    private static readonly SoundClip blockadeAudioClip = ActionStage.Sound("BLOCKADE");

    protected override SoundClip AudioClip => blockadeAudioClip;

    protected override (Sprite? Picture, int Count) Brings => (Card.Type.GetSprite(), 6);
}
