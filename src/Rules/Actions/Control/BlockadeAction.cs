namespace EmberAndOath.Rules;

/// <summary>Closes an own territory for the rest of the round: no ground attack enters it, none leaves it.</summary>
public sealed class BlockadeAction(long userId, int targetNationId, int cardId)
    : OwnTerritoryCardAction(PlayerActionType.BLOCKADE_ACTION, userId, targetNationId, cardId)
{
    public BlockadeAction() : this(0, 0, 0) { }

    protected override void Play(Game game, Player player, Card card, Nation target) =>
        target.BlockadeDuration += Card.BLOCKADE_DURATION;
}
