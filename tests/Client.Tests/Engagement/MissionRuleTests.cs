/*
 * Measures how much a mission would progress when certain actions are played in a three-player
 * match. A test arranges territories through the table, builds its actions and hands them to
 * Count, which plays them as a round and adds up what the mission rules report for Anna. Missions
 * that need no special cases are listed in DEEDS with a fitting round, and two theories run over
 * that list. The small helpers below deal cards and arrange the map while the actions are being
 * built, so this setup is finished before the first action is played.
 */
using static EmberAndOath.Client.CardTable;
using static EmberAndOath.Rules.MissionType;

namespace EmberAndOath.Client.Tests;

/// <summary>Plays actions in a real match and checks the progress of Anna's missions.</summary>
public sealed class MissionRuleTests : ClientTest
{
    /// <summary>
    /// Taken from a game of its own, as territory ids depend on the map and not on the match.
    /// </summary>
    private static readonly int[] SOUTH_AMERICA_BUT_BRAZIL = [.. NewGame().Map.GetNationWithId(BRAZIL).Continent.NationIds.Except([BRAZIL])];

    /// <summary>A round that fulfils the mission, for each one that has no test of its own.</summary>
    private static readonly Dictionary<MissionType, Func<MissionRuleTests, PlayerAction[]>> DEEDS = new()
    {
        [KILL_WITH_NUCLEAR_BOMB] = t => [new NuclearAction(t.Game, ANNA, RUSSIA, t.Deal(CardType.NUCLEAR_BOMB))],
        [GET_TROOPS_WITH_REINFORCEMENTS] = t => [new ReinforcementsAction(ANNA, GERMANY, t.Deal(CardType.REINFORCEMENTS))],
        [CONQUER_WITH_REINFORCEMENTS] = t => [new ReinforcementsAction(ANNA, GERMANY, t.Deal(CardType.REINFORCEMENTS)), t.Overrun()],
        [DEFEND_WITH_DEFENSE_BONUS] = t =>
            [new MilitiaSupportAction(ANNA, t.Deal(CardType.DEFENSE_BONUS)), new PlaceMilitiaTroopAction(ANNA, GERMANY, 1), t.Probe()],
        [CANCEL_ATTACKS_WITH_FORCED_ALLIANCE] = t => [new ForcedAllianceAction(ANNA, BEN, t.Deal(CardType.FORCED_ALIANCE)), t.Probe()],
        [SABOTAGE_PLAYERS] = t => [new SabotageAction(ANNA, BEN, t.Deal(CardType.SABOTAGE))],
        [SABOTAGE_PLAYER_WITH_CONTINENTS] = t => [new SabotageAction(ANNA, t.WithTwoContinents(BEN), t.Deal(CardType.SABOTAGE))],
        [DEFEND_WITH_AIR_TRANSPORT] = t => [new AirTransportAction(ANNA, BRAZIL, GERMANY, 1, t.Deal(CardType.AIR_TRANSPORT)), t.Probe()],
        [USE_WAR_PRODUCTION] = t => [new WarProductionAction(ANNA, t.Deal(CardType.WAR_PRODUCTION))],
        [USE_WAR_PRODUCTION_WITH_CONTINENTS] = t => [new WarProductionAction(t.WithTwoContinents(ANNA), t.Deal(CardType.WAR_PRODUCTION))],
        [KILL_WITH_CHEMICAL_WARFARE] = t => [new ChemicalWarfareAction(ANNA, RUSSIA, t.Deal(CardType.CHEMICAL_WARFARE))],
        [KILL_MANY_TROOPS_WITH_SINGLE_CHEMICAL_WARFARE] = t =>
            [new ChemicalWarfareAction(ANNA, t.Held(RUSSIA, BEN, 200), t.Deal(CardType.CHEMICAL_WARFARE))],
        [TRANSFER_TERRITORIES] = t => [new GiftNationAction(ANNA, BRAZIL, t.table.Ally(CARL))],
        [GIVE_CONTINENT_WITH_TRANSFER_TERRITORIES] = t =>
            [new GiftNationAction(ANNA, t.Held(BRAZIL, ANNA, 2, rest: CARL), t.table.Ally(CARL))],
        [KILL_WITH_KAMIKAZE] = t => [new KamikazeAction(t.Game, ANNA, GERMANY, RUSSIA, t.Deal(CardType.KAMIKAZE))],
        [CONQUER_WITH_KAMIKAZE] = t => [new KamikazeAction(t.Game, ANNA, GERMANY, RUSSIA, t.Deal(CardType.KAMIKAZE)), t.Overrun()],
        [CONQUER_WITH_PARATROOPERS] = t => [new ParatroopersAction(t.Game, ANNA, ALGERIA, t.Deal(CardType.PARATROOPERS))],
        [REMOVE_CONTINENT_WITH_PARATROOPERS] = t =>
            [new ParatroopersAction(t.Game, ANNA, t.Held(BRAZIL, BEN, 1, rest: BEN), t.Deal(CardType.PARATROOPERS))],
        [GET_ATTACKS_WITH_BLITZKRIEG] = t => [new BlitzkriegAction(ANNA, t.Deal(CardType.BLITZKRIEG))],
        [CONQUER_WITH_MEDIC] = t => [new MedicAction(ANNA, GERMANY, t.Deal(CardType.MEDIC)), t.Overrun()],
        [KILL_WITH_ARTILLERY] = t => [new ArtilleryAttackAction(t.Game, ANNA, t.table.Arm(GERMANY))],
        [MAKE_NEUTRALS_WITH_ARTILLERY] = t => [new ArtilleryAttackAction(t.Game, ANNA, t.table.Arm(t.Held(BRAZIL, ANNA, 2, rest: BEN)))],
        [MOVE_TROOPS_WITH_COMMS_HACK] = t => [new CommsHackAction(ANNA, RUSSIA, GERMANY, t.Deal(CardType.COMMS_HACK))],
        [CONQUER_WITH_COMMS_HACK] = t => [new CommsHackAction(ANNA, RUSSIA, GERMANY, t.Deal(CardType.COMMS_HACK)), t.Overrun()],
        [TRANSFORM_WITH_INSURGENCE] = t => [new InsurgenceAction(ANNA, ALGERIA, t.Deal(CardType.INSURGENCE))],
        [REVIVE_TROOPS_WITH_SKELETON_ARMY] = t => [new SkeletonArmyAction(ANNA, [GERMANY], t.Deal(CardType.SKELETON_ARMY))],
        [GET_TROOPS_WITH_ATTACK_BONUS] = t => [new MoraleBoostAction(ANNA, t.Deal(CardType.ATTACK_BONUS))],
        [KILL_WITH_ROCKETS] = t => [new RocketAttackAction(t.Game, ANNA, t.table.Arm(GERMANY), RUSSIA)],
    };

    /// <summary>
    /// xUnit makes a new instance for each case, so no case sees the cards or troops of another.
    /// </summary>
    private readonly CardTable table = new(NewGame());

    /// <summary>
    /// A new entry in DEEDS thereby gets both tests: its round must count, and plain attacks must
    /// not.
    /// </summary>
    public static TheoryData<MissionType> DeedTypes => [.. DEEDS.Keys];

    private Game Game => table.Game;

    /// <summary>
    /// Both cases conquer Russia with 80 troops, and only the raided territory differs. A raid on
    /// Spain earns nothing for a conquest in Russia.
    /// </summary>
    [Theory]
    [InlineData(RUSSIA, 1)]
    [InlineData(SPAIN, 0)]
    public void A_conquest_counts_only_where_the_raid_struck(int raided, int counted)
    {
        table.Give(GERMANY, ANNA, 90);
        Assert.Equal(counted, Count(CONQUER_WITH_AIR_RAID, Raid(raided), Attack(ANNA, GERMANY, RUSSIA, 80)));
    }

    /// <summary>
    /// Russia starts with 9 troops, so if 6 are left, 3 must have been counted. Ben's raid in the
    /// same round must add nothing. The check for more than 0 rules out a raid without victims, for
    /// which the sum would be right as well.
    /// </summary>
    [Fact]
    public void A_raid_counts_its_victims_and_an_enemys_raid_nothing()
    {
        int counted = Count(KILL_WITH_AIR_RAID, Raid(RUSSIA), new AirRaidAction(Game, BEN, GERMANY, table.Deal(BEN, CardType.AIR_RAID)));
        Assert.True(counted > 0);
        Assert.Equal(9 - Game.Map.GetNationWithId(RUSSIA).Troops, counted);
    }

    /// <summary>
    /// Territories with one troop are emptied by the bomb, and those with 500 withstand it. Brazil
    /// and one neighbour are too few neutrals, Brazil and two are enough; the continent mission
    /// needs all three others to fall.
    /// </summary>
    [Theory]
    [InlineData(MAKE_NEUTRALS_WITH_NUCLEAR_BOMB, 1, 0)]
    [InlineData(MAKE_NEUTRALS_WITH_NUCLEAR_BOMB, 2, 1)]
    [InlineData(CONTINENT_NEUTRAL_WITH_NUCLEAR_BOMB, 2, 0)]
    [InlineData(CONTINENT_NEUTRAL_WITH_NUCLEAR_BOMB, 3, 1)]
    public void A_bomb_must_empty_enough(MissionType type, int weakNeighbours, int counted)
    {
        Nation brazil = Game.Map.GetNationWithId(BRAZIL);
        table.Give(BRAZIL, BEN, 1);
        // Strengthens the neighbours first, including those outside the continent. The loop below
        // then weakens some again; in the reverse order they would be back at 500.
        brazil.ConnectingNationIds.ForEach(id => table.Give(id, BEN, 500));
        foreach ((int index, int id) in SOUTH_AMERICA_BUT_BRAZIL.Index())
            table.Give(id, BEN, index < weakNeighbours ? 1 : 500);

        Assert.Equal(counted, Count(type, new NuclearAction(Game, ANNA, BRAZIL, table.Deal(ANNA, CardType.NUCLEAR_BOMB))));
    }

    /// <summary>
    /// A null owner means neutral. The same attack on one troop of Ben's must not count.
    /// </summary>
    [Theory]
    [InlineData(null, 1)]
    [InlineData(BEN, 0)]
    public void A_blitz_counts_a_neutral_territory_only(long? owner, int counted)
    {
        table.Give(RUSSIA, owner, 1);
        Assert.Equal(counted, Count(
            RECOVER_NEUTRAL_WITH_BLITZKRIEG, new BlitzkriegAction(ANNA, table.Deal(ANNA, CardType.BLITZKRIEG)), Attack(ANNA, GERMANY, RUSSIA, 11)));
    }

    /// <summary>
    /// With one other card the slice holds the power plant and one raid, with two it holds all
    /// three actions. The cards are dealt for the whole array either way.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 1)]
    public void A_power_plant_needs_two_other_cards(int others, int counted)
    {
        PlayerAction[] cards = [new PowerplantAction(ANNA, table.Deal(ANNA, CardType.POWERPLANT)), Raid(RUSSIA), Raid(SPAIN)];
        Assert.Equal(counted, Count(THROW_CARDS_WITH_POWERPLANT, cards[..(1 + others)]));
    }

    /// <summary>
    /// When Ben has the rest too, the uprising in Brazil costs him a continent. When Carl has it,
    /// the continent was already divided and there is nothing to break.
    /// </summary>
    [Theory]
    [InlineData(BEN, 1)]
    [InlineData(CARL, 0)]
    public void An_uprising_breaks_a_continent_that_was_whole(long ownerOfTheRest, int counted)
    {
        table.Give(BRAZIL, BEN, 1);
        Array.ForEach(SOUTH_AMERICA_BUT_BRAZIL, id => table.Give(id, ownerOfTheRest, 3));
        Assert.Equal(counted, Count(REMOVE_CONTINENT_WITH_INSURGENCE, new InsurgenceAction(ANNA, BRAZIL, table.Deal(ANNA, CardType.INSURGENCE))));
    }

    /// <summary>
    /// Against 200 attackers the mines go off but Germany falls, so only the trigger mission
    /// counts. Against 8 it holds.
    /// </summary>
    [Theory]
    [InlineData(TRIGGER_MINEFIELD, 200, 1)]
    [InlineData(DEFEND_WITH_MINEFIELD, 200, 0)]
    [InlineData(DEFEND_WITH_MINEFIELD, 8, 1)]
    public void Mines_count_when_they_go_off_and_defend_when_the_territory_holds(MissionType type, int attackers, int counted)
    {
        // One more than attack, so that a troop stays behind in Russia.
        table.Give(RUSSIA, BEN, attackers + 1);
        Assert.Equal(counted, Count(
            type, new MinefieldAction(ANNA, GERMANY, table.Deal(ANNA, CardType.MINEFIELD)), Attack(BEN, RUSSIA, GERMANY, attackers)));
    }

    /// <summary>
    /// Nine troops satisfy the plain mission but not the one for big attacks; ten satisfy that as
    /// well. The stopped attack is never executed, so Count judges it by StoppedAttackRules.
    /// </summary>
    [Theory]
    [InlineData(CANCEL_ATTACKS_WITH_KILL_THE_GENERAL, 9, 1)]
    [InlineData(CANCEL_BIG_ATTACK_WITH_KILL_THE_GENERAL, 9, 0)]
    [InlineData(CANCEL_BIG_ATTACK_WITH_KILL_THE_GENERAL, 10, 1)]
    public void The_sniper_stops_a_big_attack_from_ten_troops_on(MissionType type, int troops, int counted)
    {
        table.Give(RUSSIA, BEN, 30);
        Assert.Equal(counted, Count(
            type, new KillTheGeneralAction(ANNA, RUSSIA, table.Deal(ANNA, CardType.KILL_THE_GENERAL)), Attack(BEN, RUSSIA, GERMANY, troops)));
    }

    /// <summary>
    /// Russia to Germany stays within one continent and meets more than a single defender, so only
    /// the general mission counts it. Algeria to Brazil crosses from one continent to another,
    /// which the continent mission asks for.
    /// </summary>
    [Theory]
    [InlineData(DEFEND_WITH_BLOCKADE, RUSSIA, GERMANY, 1)]
    [InlineData(DEFEND_SINGLE_TROOP_WITH_BLOCKADE, RUSSIA, GERMANY, 0)]
    [InlineData(DEFEND_CONTINENT_WITH_BLOCKADE, RUSSIA, GERMANY, 0)]
    [InlineData(DEFEND_CONTINENT_WITH_BLOCKADE, ALGERIA, BRAZIL, 1)]
    public void A_blockade_counts_by_where_the_attack_came_from(MissionType type, int from, int to, int counted)
    {
        table.Give(from, BEN, 9);
        Assert.Equal(counted, Count(type, new BlockadeAction(ANNA, to, table.Deal(ANNA, CardType.BLOCKADE)), Attack(BEN, from, to, 5)));
    }

    /// <summary>
    /// The same three cards are played in each case and only the mission changes, so an amount
    /// can't leak from one card to another mission. The transport's 3 is the number of troops it
    /// moves. The mission for the second turn stays at 0, as everything happens in one turn.
    /// </summary>
    [Theory]
    [InlineData(GET_ENERGY_WITH_POWERPLANT, 35)]
    [InlineData(REVIVE_TROOPS_WITH_MEDIC, 4)]
    [InlineData(MOVE_TROOPS_WITH_AIR_TRANSPORT, 3)]
    [InlineData(THROW_CARD_IN_SECOND_TURN_WITH_POWERPLANT, 0)]
    public void Each_mission_takes_the_amount_of_its_own_card(MissionType type, int counted) => Assert.Equal(counted, Count(type,
        new PowerplantAction(ANNA, table.Deal(ANNA, CardType.POWERPLANT)), new MedicAction(ANNA, GERMANY, table.Deal(ANNA, CardType.MEDIC)),
        new AirTransportAction(ANNA, GERMANY, BRAZIL, 3, table.Deal(ANNA, CardType.AIR_TRANSPORT))));

    /// <summary>
    /// A goal of up to 10 is taken to count deeds, so one round must give exactly 1. Larger goals
    /// count troops or the like, where the amount may vary by chance but must not be 0.
    /// </summary>
    [Theory]
    [MemberData(nameof(DeedTypes))]
    public void A_mission_counts_the_deed_that_its_title_asks_for(MissionType type)
    {
        int counted = Count(type, DEEDS[type](this));
        Assert.InRange(counted, 1, type.GetMissionGoal() <= 10 ? 1 : int.MaxValue);
    }

    /// <summary>
    /// The counterpart to the test above: Ben's small attack and Anna's large one use no card, so a
    /// mission that counts here would be rewarding ordinary fighting.
    /// </summary>
    [Theory]
    [MemberData(nameof(DeedTypes))]
    public void Plain_attacks_of_either_side_fulfil_no_mission_of_a_card(MissionType type)
    {
        table.Give(GERMANY, ANNA, 90);
        Assert.Equal(0, Count(type, Attack(BEN, RUSSIA, GERMANY, 2), Attack(ANNA, GERMANY, SPAIN, 60)));
    }

    /// <summary>
    /// Starts a match of three humans with consecutive ids, beginning with firstPlayer. Teams and
    /// objectives are switched off so that they can't influence the result.
    /// </summary>
    internal static Game NewGame(long firstPlayer = ANNA)
    {
        GameSettings settings = GameSettings.CreateMockGameSettings();
        settings.mapType = MapType.CLASSIC_WORLD;
        settings.teamGame = false;
        settings.objectives = false;
        settings.slotInfos = [.. new[] { firstPlayer, firstPlayer + 1, firstPlayer + 2 }
            .Select((id, seat) => new SlotInfo { slotState = SlotState.HUMAN, userId = id, teamId = seat })];
        Game game = Game.Create(RulesJson.Read<MapData>(Resources.ReadText("Maps/CLASSIC_WORLD.json")!), settings);
        game.StartGame();
        return game;
    }

    /// <summary>
    /// Deals the card at once, so the action holds the id of a card that Anna really has.
    /// </summary>
    private AirRaidAction Raid(int territory) => new(Game, ANNA, territory, table.Deal(ANNA, CardType.AIR_RAID));

    private AttackOrTransferAction Attack(long player, int from, int to, int troops) => new(Game, player, from, to, troops);

    private int Deal(CardType card) => table.Deal(ANNA, card);

    /// <summary>
    /// Sends 60 of 90 troops, far more than Russia has, so that the conquest doesn't hang on luck.
    /// Germany is filled up while the arguments are evaluated, before the action is built.
    /// </summary>
    private AttackOrTransferAction Overrun() => Attack(ANNA, Held(GERMANY, ANNA, 90), RUSSIA, 60);

    /// <summary>
    /// Two attackers are few enough for Germany to hold, which the defence missions need.
    /// </summary>
    private AttackOrTransferAction Probe() => Attack(BEN, RUSSIA, GERMANY, 2);

    /// <param name="rest">The owner of the other territories of the continent, which have one troop each.</param>
    private int Held(int territory, long owner, int troops, long? rest = null)
    {
        // The continent goes first because it includes the territory itself, whose owner and
        // troops are then set below. A null rest leaves the others alone, so it can't be used to
        // make them neutral.
        if (rest is not null)
            Game.Map.GetNationWithId(territory).Continent.Nations.ToList().ForEach(nation => table.Give(nation.NationId, rest, 1));
        table.Give(territory, owner, troops);
        // Handed back so that the call can stand in an action's argument list.
        return territory;
    }

    /// <summary>
    /// Brazil and Algeria stand for their continents: each call gives the player the whole of one.
    /// Returning the player lets the call replace him as an argument.
    /// </summary>
    private long WithTwoContinents(long player)
    {
        Held(BRAZIL, player, 1, rest: player);
        Held(ALGERIA, player, 1, rest: player);
        return player;
    }

    /// <summary>
    /// Returns the total progress of one mission over the actions, which are played in the given
    /// order. The running total lives in counted, not in a mission slot, as each executed action
    /// gets a new slot.
    /// </summary>
    private int Count(MissionType type, params PlayerAction[] actions)
    {
        int counted = 0;
        List<PlayerAction> ownRound = [];
        RoundPlay.Play(Game, actions, (action, isExecuted) =>
        {
            if (action.UserId == ANNA)
            {
                // An action of Anna's that the game refuses would otherwise look like a mission
                // that doesn't count, and tests expecting 0 would pass for the wrong reason. Ben's
                // attacks may fail, since some missions are about stopping them.
                Assert.True(isExecuted, $"{action} wasn't possible");
                // Added before the rules run, so they see Anna's round up to and including this
                // action. That is how a conquest can be linked to an earlier raid.
                ownRound.Add(action);
            }
            var played = new PlayedAction(Game, action, ANNA, ownRound);
            // An executed action reports its own amount, such as 35 energy, through the callback.
            // One that was stopped can add no more than 1.
            if (isExecuted)
                new ExecutedActionRules(played, new MissionSlot { mission = new() { type = type } }, amount => counted += amount).Apply();
            else if (StoppedAttackRules.Counts(type, played))
                counted++;
        });
        return counted;
    }
}
