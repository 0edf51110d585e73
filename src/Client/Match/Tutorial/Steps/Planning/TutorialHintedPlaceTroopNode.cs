namespace EmberAndOath.Client;

/// <summary>Suggests a territory to a player who hesitates.</summary>
public sealed class TutorialHintedPlaceTroopNode : TutorialPlaceTroopNode
{
    public int hintNationId;
}
