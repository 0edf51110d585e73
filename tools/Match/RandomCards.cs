/*
 * Builds the action for a given card and draws at random whatever target it needs. Play chooses by
 * the type of the card and takes its targets from Any, Own and Anybody, or from a helper where one
 * choice depends on another. The draws use RulesHost.Random, so their number and order affect all
 * later random choices of the run.
 */
using EmberAndOath.Rules;

namespace EmberAndOath.Tools.Match;

/// <summary>Creates actions that play a card on a random target. The caller must check whether they are allowed.</summary>
internal sealed class RandomCards(Game game, Player player)
{
    private readonly long userId = player.UserId;

    /// <summary>
    /// A type without a case throws, so a newly playable card needs one here. Arguments are drawn
    /// from left to right; swapping them changes a seeded run. Air transport moves 1 to 8 troops,
    /// as the bound 9 is exclusive, and its two territories may coincide. The skeleton army draws
    /// three of its own and drops repeats, so it gets one to three.
    /// </summary>
    public PlayerAction Play(Card card) => card.Type switch
    {
        CardType.AIR_RAID => new AirRaidAction(game, userId, Any(), card.Id),
        CardType.NUCLEAR_BOMB => new NuclearAction(game, userId, Any(), card.Id),
        CardType.ATTACK_BONUS => new MoraleBoostAction(userId, card.Id),
        CardType.REINFORCEMENTS => new ReinforcementsAction(userId, Own(), card.Id),
        CardType.DEFENSE_BONUS => new MilitiaSupportAction(userId, card.Id),
        CardType.STEAL_CARD => StealCard(card),
        CardType.FORCED_ALIANCE => new ForcedAllianceAction(userId, Anybody().UserId, card.Id),
        CardType.KILL_THE_GENERAL => new KillTheGeneralAction(userId, Any(), card.Id),
        CardType.SABOTAGE => new SabotageAction(userId, Anybody().UserId, card.Id),
        CardType.AIR_TRANSPORT => new AirTransportAction(userId, Own(), Own(), RulesHost.Random.Next(1, 9), card.Id),
        CardType.BLOCKADE => new BlockadeAction(userId, Own(), card.Id),
        CardType.WAR_PRODUCTION => new WarProductionAction(userId, card.Id),
        CardType.CHEMICAL_WARFARE => new ChemicalWarfareAction(userId, Any(), card.Id),
        CardType.KAMIKAZE => new KamikazeAction(game, userId, Own(), Any(), card.Id),
        CardType.POWERPLANT => new PowerplantAction(userId, card.Id),
        CardType.ARTILLERY => new ArtilleryAction(game, userId, Own(), card.Id),
        CardType.MINEFIELD => new MinefieldAction(userId, Own(), card.Id),
        CardType.INSURGENCE => new InsurgenceAction(userId, Any(), card.Id),
        CardType.PARATROOPERS => new ParatroopersAction(game, userId, Any(), card.Id),
        CardType.BLITZKRIEG => new BlitzkriegAction(userId, card.Id),
        CardType.MEDIC => new MedicAction(userId, Own(), card.Id),
        CardType.COMMS_HACK => HackComms(card),
        CardType.SKELETON_ARMY => new SkeletonArmyAction(userId, [.. new[] { Own(), Own(), Own() }.Distinct()], card.Id),
        CardType.ROCKETS => new RocketsAction(game, userId, Own(), card.Id),
        CardType.BUNKER => new BunkerAction(game, userId, Own(), card.Id),
        _ => throw new ArgumentOutOfRangeException(nameof(card), card.Type, null),
    };

    private StealCardAction StealCard(Card card)
    {
        // The victim is kept in a variable because the stolen card must come from the same
        // player's hand.
        var victim = Anybody();
        return new StealCardAction(userId, victim.UserId, card.Id, Pick(victim.Cards).Id);
    }

    private CommsHackAction HackComms(Card card)
    {
        // The second territory is drawn from the neighbours of the first, so the two are always
        // connected.
        var from = Pick(game.Map.Nations);
        return new CommsHackAction(userId, from.NationId, Pick(from.ConnectingNations).NationId, card.Id);
    }

    /// <summary>
    /// Draws from the whole map, the player's own territories included.
    /// </summary>
    private int Any() => Pick(game.Map.Nations).NationId;

    private int Own() => Pick(player.NationsOwnedIds);

    /// <summary>
    /// Nobody is filtered out, so the player itself can be drawn.
    /// </summary>
    private Player Anybody() => Pick(game.Players);

    /// <summary>
    /// Needs at least one entry: for an empty list Next(0) gives 0, and the index throws.
    /// </summary>
    private static T Pick<T>(List<T> choices) => choices[RulesHost.Random.Next(choices.Count)];
}
