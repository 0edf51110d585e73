namespace EmberAndOath.Client;

/// <summary>A move between territories of the player's own team.</summary>
public sealed class TutorialFortifyNode : TutorialMoveNode
{
    protected override bool CanEnter(Nation nation) => Player.CanTransferTroopsTo(nation);
}
