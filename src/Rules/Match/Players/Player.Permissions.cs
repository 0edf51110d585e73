/*
 * Answers whether a player may attack, transfer troops or play a card, from teams, alliances,
 * energy and the timers on nations. The checks on a target go through CanAttackPlayer, which asks
 * HasAllianceWith. Source and target are judged separately, so a full check of an attack needs
 * both CanUseNationToAttack and a CanAttackNation variant.
 */
namespace EmberAndOath.Rules;

/// <summary>What a player may do.</summary>
public sealed partial class Player
{
    /// <summary>
    /// Two nulls count as the same team, a null and a player don't.
    /// </summary>
    public static bool SameTeam(Player? a, Player? b) => a?.TeamId == b?.TeamId;

    // An alliance binds both sides, whichever of them made it.
    public bool HasAllianceWith(Player? other) =>
        other != null && other != this && (RoundsLeftWith(other) > 0 || other.RoundsLeftWith(this) > 0);

    /// <summary>
    /// Extends a running alliance: 2 rounds left and a duration of 3 give 5.
    /// </summary>
    public void MakeAllianceWith(Player other, int duration) => Alliances[other.UserId] = RoundsLeftWith(other) + duration;

    public bool CanAttackPlayer(Player? other) =>
        other != null && other != this && other.TeamId != TeamId && !HasAllianceWith(other);

    public bool CanAttackNation(Nation nation) => nation.Owner is not { } owner || CanAttackPlayer(owner);

    public bool CanAttackNationFromAir(Nation nation) => CanAttackNation(nation);

    public bool CanAttackNationFromGround(Nation nation) => CanAttackNation(nation) && nation.BlockadeDuration <= 0;

    /// <summary>
    /// Null gives false. Who owns the nation isn't checked here.
    /// </summary>
    public bool CanUseNationToAttack(Nation? nation) => nation is { GeneralKilledDuration: <= 0, BlockadeDuration: <= 0 };

    public bool CanUseNationToTransfer(Nation? nation) => nation is { GeneralKilledDuration: <= 0 };

    public bool CanTransferTroopsTo(Nation nation) => nation.Owner is { } owner && owner.TeamId == TeamId;

    public bool CanUseCard(Card card) =>
        Cards.Contains(card) && card.Cooldown <= 0 && Energy >= card.Type.GetEnergyCost() && !HasReachedCardUseLimit(card.Type);

    public bool HasReachedCardUseLimit(CardType type) => type == CardType.TRANSFER_TERRITORY && TerritoryTransfersAvailable <= 0;

    public Card? GetCard(CardType type) => Cards.Find(card => card.Type == type);

    private int RoundsLeftWith(Player other) => Alliances.GetValueOrDefault(other.UserId);
}
