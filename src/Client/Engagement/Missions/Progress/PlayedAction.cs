namespace EmberAndOath.Client;

/// <summary>An action that was just played, for the rules of one player's missions. The match already contains its effects.</summary>
/// <param name="OwnRound">The actions of that player in this round so far.</param>
public sealed record PlayedAction(Game Game, PlayerAction Action, long UserId, IReadOnlyList<PlayerAction> OwnRound)
{
    public Player User => Game.GetPlayerWithId(UserId)!;
    public bool IsOwn => Action.UserId == UserId;

    /// <summary>The player's own attack, if it has conquered a territory.</summary>
    public AttackOrTransferAction? Conquest => Own<AttackOrTransferAction>() is { AttackOutcome.conquest: true } attack ? attack : null;

    public AttackOrTransferAction? EnemyAttack => IsOwn ? null : Action as AttackOrTransferAction;

    /// <summary>An enemy's attack on a territory that is still the player's.</summary>
    public AttackOrTransferAction? AttackOnUser => EnemyAttack is { } attack && attack.GetToNation(Game).OwnerId == UserId ? attack : null;

    public T? Own<T>() where T : PlayerAction => IsOwn ? Action as T : null;

    public bool RoundHas<T>(Func<T, bool>? condition = null) where T : PlayerAction => OwnRound.OfType<T>().Any(condition ?? (_ => true));
}
