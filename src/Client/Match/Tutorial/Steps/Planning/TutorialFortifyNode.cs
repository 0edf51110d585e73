namespace EmberAndOath.Client;

/// <summary>A move that stays on the land of the player's own side.</summary>
public sealed class TutorialFortifyNode : TutorialMoveNode
{
    protected override bool CanEnter(Nation nation) => Player.CanTransferTroopsTo(nation);
}
