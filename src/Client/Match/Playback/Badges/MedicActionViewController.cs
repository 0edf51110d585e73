namespace EmberAndOath.Client;

/// <summary>Brings back troops that fell in a territory.</summary>
public sealed class MedicActionViewController : NewTroopsViewController<MedicAction>
{
    private static readonly SoundClip medicAudioClip = ActionStage.Sound("MEDIC");

    protected override SoundClip AudioClip => medicAudioClip;

    protected override (Sprite? Picture, int Count) Brings => (Artwork.MapPiece("Prop_Cross"), 6);

    protected override (int Troops, int Deducted) Gain => (MedicAction.GetRevivedTroops(Actor, Target, Card), 0);
}
