namespace EmberAndOath.Rules;

/// <summary>
/// A move that plays a card. The card is spent even when a bunker or a flak tower stops its effect. This class finds the card, and
/// those for one kind of target find the target, so both <see cref="WhyInvalid(Game, Player, Card)"/> and <see cref="Play"/> get them.
/// </summary>
public abstract class CardAction(PlayerActionType type, long userId, int cardId) : PlayerAction(type, userId)
{
    public int cardId = cardId;

    public Card? GetCard(Game game) => game.GetCardWithId(cardId);

    public sealed override void Execute(Game game)
    {
        Card card = GetCard(game)!;
        Play(game, GetActionOrigin(game)!, card);
        UsedCard(game, card);
    }

    protected sealed override string? WhyInvalid(Game game, Player player) =>
        GetCard(game) is { } card && card.Type.IsPlayedBy(Type) && player.CanUseCard(card)
            ? WhyInvalid(game, player, card)
            : "player cannot use card";

    protected virtual string? WhyInvalid(Game game, Player player, Card card) => null;

    protected abstract void Play(Game game, Player player, Card card);
}
