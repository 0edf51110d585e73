namespace EmberAndOath.Client;

/// <summary>An action that has just had its turn, as one player's missions see it. The match is as the action left it.</summary>
/// <param name="OwnRound">What that player has done in this round so far.</param>
public sealed record PlayedAction(Game Game, PlayerAction Action, long UserId, IReadOnlyList<PlayerAction> OwnRound)
{
    public Player User => Game.GetPlayerWithId(UserId)!;
    public bool IsOwn => Action.UserId == UserId;

    /// <summary>The player's own attack, if it took a territory.</summary>
    public AttackOrTransferAction? Conquest => Own<AttackOrTransferAction>() is { AttackOutcome.conquest: true } attack ? attack : null;

    public AttackOrTransferAction? EnemyAttack => IsOwn ? null : Action as AttackOrTransferAction;

    /// <summary>An enemy's attack on a territory that is still the player's.</summary>
    public AttackOrTransferAction? AttackOnUser => EnemyAttack is { } attack && attack.GetToNation(Game).OwnerId == UserId ? attack : null;

    public T? Own<T>() where T : PlayerAction => IsOwn ? Action as T : null;

    public bool RoundHas<T>(Func<T, bool>? condition = null) where T : PlayerAction => OwnRound.OfType<T>().Any(condition ?? (_ => true));
}
