/*
 * Checks the forecasts that NationUtils and PlayerUtils make from a list of planned actions before
 * any of them is carried out. Each test starts a small match, deals the cards it needs, builds the
 * plan by hand and passes game and plan to the helpers. Cards have to be dealt first, because the
 * actions refer to them by id.
 */
namespace EmberAndOath.Rules.Tests;

public class PlanningTests
{
    [Fact]
    public void Planned_moves_count_before_they_happen()
    {
        var (game, anna, ben) = CardPlay.Start();
        // The medic heals this loss although it is entered before the round starts: 5 standing, 2
        // placed and 1 healed make the 8 below, and the 3 sent out leave 5.
        anna.TroopsLostInTurn[4] = 1;
        game.StartRound();
        game.Nation(4).Troops = 5;
        anna.Energy = 50;
        anna.Reinforcements = 0;
        List<PlayerAction> planned =
        [
            new PlaceTroopAction(anna.UserId, 4, 2),
            new MedicAction(anna.UserId, 4, anna.Deal(CardType.MEDIC)),
            new AttackOrTransferAction(game, anna.UserId, 4, 5, 3),
            new PowerplantAction(anna.UserId, anna.Deal(CardType.POWERPLANT)),
            new BlitzkriegAction(anna.UserId, anna.Deal(CardType.BLITZKRIEG, 3)),
            new WarProductionAction(anna.UserId, anna.Deal(CardType.WAR_PRODUCTION, 5)),
            new ForcedAllianceAction(anna.UserId, ben.UserId, anna.Deal(CardType.FORCED_ALIANCE)),
            new SetCommandCenterAction(anna.UserId, 1),
            new SetCommandCenterAction(anna.UserId, 2),
        ];
        // Taken after the plan is built, since dealing cards changes the game. The comparison at
        // the end then proves that the forecasts left the state alone.
        string before = game.Write();

        Assert.Equal(5, NationUtils.GetTroopsAfterActions(game, planned, 4));
        Assert.Equal(8, NationUtils.GetReinforcedTroopsAfterActions(game, planned, 4));
        Assert.Equal(0, NationUtils.GetNeighboringEnemyTerritoriesAfterActions(game, planned, 4));
        Assert.Equal(1, NationUtils.GetNeighboringEnemyTerritoriesAfterActions(game, [], 4));
        // Her own store is zero, so this is 8 of income and 3 from the planned level 5 factory,
        // less the 2 troops that the plan places.
        Assert.Equal(8 + 3 - 2, PlayerUtils.GetReinforcements(game, planned, anna.UserId));
        Assert.Equal(50 - 10 + 20 - 5 - 15 - 15, PlayerUtils.GetEnergy(game, planned, anna.UserId));
        Assert.Equal(1, PlayerUtils.GetAttackOrMoveCount(game, planned, anna.UserId));
        Assert.Equal(6, PlayerUtils.GetMaxAttackOrMoveCount(game, planned, anna.UserId));
        // Two command centres are planned, and the later one counts.
        Assert.Equal(2, PlayerUtils.GetCommandCenterNationId(game, planned, anna.UserId));
        Assert.False(PlayerUtils.CanAttackNationFromGround(game, planned, anna.UserId, game.Nation(5)));
        Assert.True(PlayerUtils.CanAttackNationFromGround(game, planned, anna.UserId, game.Nation(12)));
        Assert.Equal(before, game.Write());
    }

    [Fact]
    public void Cards_are_ready_when_they_are_rested_unplanned_and_paid_for()
    {
        var (game, anna, _) = CardPlay.Start();
        anna.Cards.Clear();
        anna.Energy = 25;
        anna.Deal(CardType.FLAK_TOWER);
        anna.Deal(CardType.NUCLEAR_BOMB);
        int cardOfANewerGame = anna.Deal(CardType.UNSUPPORTED);
        int medic = anna.Deal(CardType.MEDIC), bunker = anna.Deal(CardType.BUNKER), raid = anna.Deal(CardType.AIR_RAID);

        Assert.Equal([cardOfANewerGame, medic, bunker, raid], Ready([]));
        // The medic takes 10 of the 25 energy, so the remaining 15 still pay for the bunker but
        // not for the raid.
        Assert.Equal([cardOfANewerGame, bunker], Ready([new MedicAction(anna.UserId, 4, medic)]));

        IEnumerable<int> Ready(List<PlayerAction> planned) =>
            PlayerUtils.GetCardsReadyToUse(game, planned, anna.UserId).Select(card => card.Id);
    }

    [Fact]
    public void A_launcher_planned_in_this_round_can_fire_in_it()
    {
        var (game, anna, _) = CardPlay.Start();
        game.Nation(2).Rockets = new Rockets { ammo = 2, level = 1 };
        int card = anna.Deal(CardType.ROCKETS, 3);
        var planned = new List<PlayerAction> { new RocketAttackAction(game, anna.UserId, 2, 5) };
        // Two rockets are loaded and one is planned to fly, yet none is available: one planned
        // shot takes the launcher out for the round.
        Assert.False(PlayerUtils.HasAvailableRocket(game, planned, anna.UserId, 2));

        planned.Add(new RocketsAction(game, anna.UserId, 3, card));
        var launchers = new List<int>();
        // The call also fills the list with the launchers that can still fire.
        Assert.Equal(1, PlayerUtils.GetRockets(game, planned, anna.UserId, launchers));
        Assert.Equal([3], launchers);
        Assert.True(PlayerUtils.HasAvailableRocket(game, planned, anna.UserId, 3));
    }

    [Fact]
    public void Planned_strikes_thin_out_the_defenders_in_turn()
    {
        var (game, anna, _) = CardPlay.Start();
        List<PlayerAction> planned =
        [
            new AirRaidAction(game, anna.UserId, 5, anna.Deal(CardType.AIR_RAID, 2)),
            new NuclearAction(game, anna.UserId, 6, anna.Deal(CardType.NUCLEAR_BOMB)),
            new ChemicalWarfareAction(anna.UserId, 5, anna.Deal(CardType.CHEMICAL_WARFARE)),
            new RocketAttackAction(game, anna.UserId, 4, 5),
        ];
        anna.Deal(CardType.ROCKETS, 2);

        // 20, less 2 by the raid and 1 by the strike next door; gas takes half of 17, the rocket 3.
        Assert.Equal(6, PlayerUtils.GetTroopsAfterActions(5, 20, game, planned));
        // The raid and the strike next door already kill all 3, and the later strikes must not
        // push the count below zero.
        Assert.Equal(0, PlayerUtils.GetTroopsAfterActions(5, 3, game, planned));
    }
}
