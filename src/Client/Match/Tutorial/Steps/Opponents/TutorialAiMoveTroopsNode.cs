namespace EmberAndOath.Client;

/// <summary>Plans an attack or a move for a computer player.</summary>
public sealed class TutorialAiMoveTroopsNode : TutorialNode
{
    public int userId, moveFrom, moveTo, troops;

    protected override void Act() => Match.PlayAction(new AttackOrTransferAction(Match.Game, userId, moveFrom, moveTo, troops));
}
