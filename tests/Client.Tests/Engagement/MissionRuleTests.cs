using static EmberAndOath.Client.CardTable;
using static EmberAndOath.Rules.MissionType;

namespace EmberAndOath.Client.Tests;

/// <summary>Real actions are played in a real match, and Anna's missions are asked what they make of them.</summary>
public sealed class MissionRuleTests : ClientTest
{
    private static readonly int[] SOUTH_AMERICA_BUT_BRAZIL = [.. NewGame().Map.GetNationWithId(BRAZIL).Continent.NationIds.Except([BRAZIL])];

    private readonly CardTable table = new(NewGame());

    private Game Game => table.Game;

    [Theory]
    [InlineData(RUSSIA, 1)]
    [InlineData(SPAIN, 0)]
    public void A_conquest_counts_only_where_the_raid_struck(int raided, int counted)
    {
        table.Give(GERMANY, ANNA, 90);
        Assert.Equal(counted, Count(CONQUER_WITH_AIR_RAID, Raid(raided), Attack(ANNA, GERMANY, RUSSIA, 80)));
    }

    [Fact]
    public void A_raid_counts_its_victims_and_an_enemys_raid_nothing()
    {
        int counted = Count(KILL_WITH_AIR_RAID, Raid(RUSSIA), new AirRaidAction(Game, BEN, GERMANY, table.Deal(BEN, CardType.AIR_RAID)));
        Assert.True(counted > 0);
        Assert.Equal(9 - Game.Map.GetNationWithId(RUSSIA).Troops, counted);
    }

    [Theory]
    [InlineData(MAKE_NEUTRALS_WITH_NUCLEAR_BOMB, 1, 0)]
    [InlineData(MAKE_NEUTRALS_WITH_NUCLEAR_BOMB, 2, 1)]
    [InlineData(CONTINENT_NEUTRAL_WITH_NUCLEAR_BOMB, 2, 0)]
    [InlineData(CONTINENT_NEUTRAL_WITH_NUCLEAR_BOMB, 3, 1)]
    public void A_bomb_must_empty_enough(MissionType type, int weakNeighbours, int counted)
    {
        Nation brazil = Game.Map.GetNationWithId(BRAZIL);
        table.Give(BRAZIL, BEN, 1);
        brazil.ConnectingNationIds.ForEach(id => table.Give(id, BEN, 500));
        foreach ((int index, int id) in SOUTH_AMERICA_BUT_BRAZIL.Index())
            table.Give(id, BEN, index < weakNeighbours ? 1 : 500);

        Assert.Equal(counted, Count(type, new NuclearAction(Game, ANNA, BRAZIL, table.Deal(ANNA, CardType.NUCLEAR_BOMB))));
    }

    [Theory]
    [InlineData(null, 1)]
    [InlineData(BEN, 0)]
    public void A_blitz_counts_a_neutral_territory_only(long? owner, int counted)
    {
        table.Give(RUSSIA, owner, 1);
        Assert.Equal(counted, Count(
            RECOVER_NEUTRAL_WITH_BLITZKRIEG, new BlitzkriegAction(ANNA, table.Deal(ANNA, CardType.BLITZKRIEG)), Attack(ANNA, GERMANY, RUSSIA, 11)));
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 1)]
    public void A_power_plant_needs_two_other_cards(int others, int counted)
    {
        PlayerAction[] cards = [new PowerplantAction(ANNA, table.Deal(ANNA, CardType.POWERPLANT)), Raid(RUSSIA), Raid(SPAIN)];
        Assert.Equal(counted, Count(THROW_CARDS_WITH_POWERPLANT, cards[..(1 + others)]));
    }

    [Theory]
    [InlineData(BEN, 1)]
    [InlineData(CARL, 0)]
    public void An_uprising_breaks_a_continent_that_was_whole(long ownerOfTheRest, int counted)
    {
        table.Give(BRAZIL, BEN, 1);
        Array.ForEach(SOUTH_AMERICA_BUT_BRAZIL, id => table.Give(id, ownerOfTheRest, 3));
        Assert.Equal(counted, Count(REMOVE_CONTINENT_WITH_INSURGENCE, new InsurgenceAction(ANNA, BRAZIL, table.Deal(ANNA, CardType.INSURGENCE))));
    }

    [Theory]
    [InlineData(TRIGGER_MINEFIELD, 200, 1)]
    [InlineData(DEFEND_WITH_MINEFIELD, 200, 0)]
    [InlineData(DEFEND_WITH_MINEFIELD, 8, 1)]
    public void Mines_count_when_they_go_off_and_defend_when_the_territory_holds(MissionType type, int attackers, int counted)
    {
        table.Give(RUSSIA, BEN, attackers + 1);
        Assert.Equal(counted, Count(
            type, new MinefieldAction(ANNA, GERMANY, table.Deal(ANNA, CardType.MINEFIELD)), Attack(BEN, RUSSIA, GERMANY, attackers)));
    }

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

    [Theory]
    [InlineData(GET_ENERGY_WITH_POWERPLANT, 35)]
    [InlineData(REVIVE_TROOPS_WITH_MEDIC, 4)]
    [InlineData(MOVE_TROOPS_WITH_AIR_TRANSPORT, 3)]
    [InlineData(THROW_CARD_IN_SECOND_TURN_WITH_POWERPLANT, 0)]
    public void Each_mission_takes_the_amount_of_its_own_card(MissionType type, int counted) => Assert.Equal(counted, Count(type,
        new PowerplantAction(ANNA, table.Deal(ANNA, CardType.POWERPLANT)), new MedicAction(ANNA, GERMANY, table.Deal(ANNA, CardType.MEDIC)),
        new AirTransportAction(ANNA, GERMANY, BRAZIL, 3, table.Deal(ANNA, CardType.AIR_TRANSPORT))));

    private static Game NewGame()
    {
        GameSettings settings = GameSettings.CreateMockGameSettings();
        (settings.mapType, settings.teamGame, settings.objectives) = (MapType.CLASSIC_WORLD, false, false);
        settings.slotInfos = [.. new[] { ANNA, BEN, CARL }.Select(id => new SlotInfo { slotState = SlotState.HUMAN, userId = id, teamId = (int)id })];
        Game game = Game.Create(RulesJson.Read<MapData>(Resources.ReadText("Maps/CLASSIC_WORLD.json")!), settings);
        game.StartGame();
        return game;
    }

    private AirRaidAction Raid(int territory) => new(Game, ANNA, territory, table.Deal(ANNA, CardType.AIR_RAID));

    private AttackOrTransferAction Attack(long player, int from, int to, int troops) => new(Game, player, from, to, troops);

    private int Count(MissionType type, params PlayerAction[] actions)
    {
        int counted = 0;
        List<PlayerAction> ownRound = [];
        RoundPlay.Play(Game, actions, (action, isExecuted) =>
        {
            if (action.UserId == ANNA)
            {
                Assert.True(isExecuted, $"{action} wasn't possible");
                ownRound.Add(action);
            }
            var played = new PlayedAction(Game, action, ANNA, ownRound);
            if (isExecuted)
                new ExecutedActionRules(played, new MissionSlot { mission = new() { type = type } }, amount => counted += amount).Apply();
            else if (StoppedAttackRules.Counts(type, played))
                counted++;
        });
        return counted;
    }
}
