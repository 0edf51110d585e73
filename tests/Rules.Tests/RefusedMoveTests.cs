/*
 * Checks that the game names the right reason when it refuses a move, and that asking for the
 * reason changes nothing. Each case hands AssertRefused a piece of the expected reason and a
 * function that prepares a fresh match and returns the move. One test holds moves that a player
 * could attempt by mistake, the other holds values that have to be forged, such as unknown ids,
 * negative counts and made-up damage.
 */
namespace EmberAndOath.Rules.Tests;

/// <summary>Moves that break a rule, and moves that only a tampered client would send.</summary>
public class RefusedMoveTests
{
    /// <summary>
    /// User ids as the game knows them. The match has the players 1 and 2, so 99 fits nobody.
    /// </summary>
    private const int ANNA = 1, BEN = 2, NOBODY = 99;

    [Fact]
    public void Moves_against_the_rules_are_refused_with_a_reason()
    {
        AssertRefused("PlaceTroopAction invalid: target not owned by player", _ => new PlaceTroopAction(ANNA, 5, 1));
        AssertRefused("PlaceMilitiaTroopAction invalid: no militia reinforcements available", _ => new PlaceMilitiaTroopAction(ANNA, 4, 1));
        AssertRefused("fromNation not owned by player", game => new AttackOrTransferAction(game, ANNA, 5, 4, 1));
        // The nations form a ring, in which 4 touches only 3 and 5.
        AssertRefused("nations not connected", game => new AttackOrTransferAction(game, ANNA, 4, 9, 1));
        AssertRefused("max attack or move count reached", game =>
        {
            // The count already stands at the base limit and no card has raised it, so one more
            // attack is too many.
            game.Players[0].AttackOrMoveCount = AttackOrTransferAction.BASE_ATTACK_COUNT;
            return new AttackOrTransferAction(game, ANNA, 4, 5, 1);
        });
        AssertRefused("not enough troops in fromNation", game =>
        {
            // The last troop has to stay behind, so a nation with 1 troop cannot send even 1.
            game.Nation(4).Troops = 1;
            return new AttackOrTransferAction(game, ANNA, 4, 5, 1);
        });
        // Nation 9 belongs to no player. The next case shows that such land counts as held by the
        // rebels.
        AssertRefused("target has no owner", game => new KillTheGeneralAction(ANNA, 9, Deal(game, CardType.KILL_THE_GENERAL)));
        AssertRefused("target already owned by rebels", game => new InsurgenceAction(ANNA, 9, Deal(game, CardType.INSURGENCE)));
        AssertRefused("not enough rebels", game => new InsurgenceAction(ANNA, 5, Deal(game, CardType.INSURGENCE)));
        AssertRefused("cannot attack target", game => new CommsHackAction(ANNA, 4, 5, Deal(game, CardType.COMMS_HACK)));
        AssertRefused("cannot attack target from air", game =>
        {
            // Ben makes the alliance, and it binds Anna as well.
            game.Players[1].MakeAllianceWith(game.Players[0], duration: 1);
            return new ParatroopersAction(game, ANNA, 5, Deal(game, CardType.PARATROOPERS));
        });
        AssertRefused("target player not in the same team", _ => new GiftNationAction(ANNA, 4, BEN));
        AssertRefused("invalid card type MEDIC in tuple 0", game =>
        {
            // The first card has to come from the first pair on offer, and the medic is not in it.
            game.CardDraftTuples[ANNA] = [[CardType.AIR_RAID, CardType.BUNKER]];
            return new SelectCardsAction(ANNA, [CardType.MEDIC]);
        });
        AssertRefused("player cannot use card", game =>
        {
            // One less than the 10 energy that a medic costs.
            game.Players[0].Energy = 9;
            return new MedicAction(ANNA, 4, Deal(game, CardType.MEDIC));
        });
    }

    [Fact]
    public void Moves_that_no_honest_client_sends_are_refused()
    {
        AssertRefused("PlaceTroopAction actionOrigin is null userId=99 playerIds=1, 2", _ => new PlaceTroopAction(NOBODY, 4, 1));
        AssertRefused("PlaceTroopAction target is null targetNationId=99", _ => new PlaceTroopAction(ANNA, 99, 1));
        AssertRefused("fewer than 0 troops", _ => new PlaceTroopAction(ANNA, 4, -5));
        AssertRefused("fewer than 1 troop", game => new AttackOrTransferAction(game, ANNA, 4, 5, -5));
        AssertRefused("fewer than 1 troop", game => new AirTransportAction(ANNA, 4, 3, 0, Deal(game, CardType.AIR_TRANSPORT)));
        AssertRefused("target not in the match", game => new SabotageAction(ANNA, NOBODY, Deal(game, CardType.SABOTAGE)));
        AssertRefused("no such objective", _ => new SelectObjectiveAction(ANNA, 99));
        // No draft is open in this match, so there are no offers and a single card is already too
        // many.
        AssertRefused("more cards than offers", _ => new SelectCardsAction(ANNA, [CardType.MEDIC]));
        // The card exists and belongs to Anna, but it is of another type than the action.
        AssertRefused("player cannot use card", game => new MedicAction(ANNA, 4, Deal(game, CardType.AIR_TRANSPORT)));
        // Comparisons with NaN are false, so a plain test for below 0 or above 1 would let it
        // pass.
        AssertRefused("random outside 0 to 1", game =>
            new ChemicalWarfareAction(ANNA, 5, Deal(game, CardType.CHEMICAL_WARFARE)) { random = float.NaN });
        // The initializer runs after the constructor and overwrites the damage, as a forged
        // message would.
        AssertRefused("impossible damage", game =>
            new AirRaidAction(game, ANNA, 5, Deal(game, CardType.AIR_RAID)) { damage = new CardDamage { damage = 2 } });
        AssertRefused("impossible damage", game =>
            new KamikazeAction(game, ANNA, 4, 5, Deal(game, CardType.KAMIKAZE)) { damage = new CardDamage { damage = -1 } });
        AssertRefused("impossible damage", game =>
            new NuclearAction(game, ANNA, 5, Deal(game, CardType.NUCLEAR_BOMB)) { damage = null });
        // The neighbours of 5 are 4 and 6. The rows try a nation that is not next to the target,
        // the same neighbour twice, and no list at all.
        foreach (List<int> targets in new List<int>[] { [4, 8], [4, 4], null! })
            AssertRefused("indirect targets", game =>
                new NuclearAction(game, ANNA, 5, Deal(game, CardType.NUCLEAR_BOMB)) { indirectTargetIds = targets });
        foreach (List<int> nations in new List<int>[] { [], [1, 2, 3, 4], null! })
            AssertRefused("not one to three nations", game => new SkeletonArmyAction(ANNA, nations, Deal(game, CardType.SKELETON_ARMY)));
        AssertRefused("no transfer left", game =>
        {
            // Puts both in one team, so that the refusal comes from the used-up transfers and not
            // from the team rule.
            game.Players[1].TeamId = game.Players[0].TeamId;
            game.Players[0].TerritoryTransfersAvailable = 0;
            return new GiftNationAction(ANNA, 4, BEN);
        });
    }

    /// <summary>
    /// Starts a new match for each case, so the changes of one plan cannot reach the next. The
    /// reason only has to contain the given text.
    /// </summary>
    private static void AssertRefused(string reason, Func<Game, PlayerAction> plan)
    {
        Game game = CardPlay.Start().Game;
        PlayerAction action = plan(game);
        // Taken after the plan has run, because the plan itself may deal cards or change players.
        string before = game.Write();
        Assert.Contains(reason, game.WhyRefused(action));
        Assert.Equal(before, game.Write());
    }

    private static int Deal(Game game, CardType type) => game.Players[0].Deal(type);
}
