/*
 * Takes a territory from its owner and leaves it ownerless with half its troops and no militia,
 * provided that its troops don't exceed the number read from the card.
 */
using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>Rebels make a weakly held enemy territory neutral. Half of its troops join them.</summary>
public sealed class InsurgenceAction(long userId, int targetNationId, int cardId)
    : TerritoryCardAction(PlayerActionType.INSURGENCE_ACTION, userId, targetNationId, cardId)
{
    /// <summary>Who held the territory before.</summary>
    [JsonIgnore] public Player? Defender;

    public InsurgenceAction() : this(0, 0, 0) { }

    protected override string? WhyInvalid(Game game, Player player, Card card, Nation target) =>
        target.Owner == null ? "target already owned by rebels"
        : Player.SameTeam(player, target.Owner) ? "target owned by ally"
        : target.Troops > card.Read(Card.INSURGENCE_REBELS) ? "not enough rebels"
        : null;

    protected override void Play(Game game, Player player, Card card, Nation target)
    {
        // Kept before Owner is cleared, because LoseNation has to be called on the old owner
        // afterwards.
        Defender = target.Owner!;
        target.Owner = null;
        Defender.LoseNation(target.NationId);
        // Rounds up: 5 troops leave 3, and 1 leaves 1.
        target.Troops = (target.Troops + 1) / 2;
        target.MilitiaTroops = 0;
    }
}
