namespace EmberAndOath.Rules;

/// <summary>Mines an own territory against the next attack by troops, wherever they come from.</summary>
public sealed class MinefieldAction(long userId, int targetNationId, int cardId)
    : OwnTerritoryCardAction(PlayerActionType.MINEFIELD_ACTION, userId, targetNationId, cardId)
{
    public MinefieldAction() : this(0, 0, 0) { }

    protected override string? WhyInvalid(Game game, Player player, Card card, Nation target) =>
        base.WhyInvalid(game, player, card, target) ?? (target.HasMinefield ? "target already has minefield" : null);

    protected override void Play(Game game, Player player, Card card, Nation target)
    {
        target.HasMinefield = true;
        target.MinefieldLevel = card.Level;
    }
}
