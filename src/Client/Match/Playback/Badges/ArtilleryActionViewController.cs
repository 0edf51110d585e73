namespace EmberAndOath.Client;

/// <summary>Puts a gun on a territory. Its shots are actions of their own.</summary>
public sealed class ArtilleryActionViewController : BadgeViewController<ArtilleryAction>
{
    private static readonly SoundClip artilleryAudioClip = ActionStage.Sound("ARTILLERY");

    protected override SoundClip AudioClip => artilleryAudioClip;

    protected override (Sprite? Picture, int Count) Brings => (Artwork.MapPiece("Prop_Gun"), 1);
}
