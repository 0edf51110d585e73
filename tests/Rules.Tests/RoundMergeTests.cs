/*
 * Checks how the separately planned moves of all players become one round. RoundMerge waits until
 * the living players have ended their turns, sorts the moves into phases and adds the ones the
 * game makes itself, and RoundPlay then carries the moves out and reports for each whether it
 * worked.
 */
namespace EmberAndOath.Rules.Tests;

public class RoundMergeTests
{
    [Fact]
    public void A_round_is_played_phase_by_phase_and_in_each_phase_player_by_player()
    {
        var game = TestMatch.WithNations(TestMatch.Settings(players: 2), 4, 4);
        int airRaid = game.Players[1].GetCard(CardType.AIR_RAID)!.Id;
        // The first player's attack is listed before the placement on purpose, since the merge has
        // to put the placement first.
        var planned = new Dictionary<long, List<PlayerAction>>
        {
            [1] = [new AttackOrTransferAction(game, 1, 4, 5, 2), new PlaceTroopAction(1, 4, 1), new EndTurnAction(1, false)],
            [2] = [new AirRaidAction(game, 2, 4, airRaid), new EndTurnAction(2, false)],
        };

        Assert.Equal(
            [
                (1L, PlayerActionType.PREPARE_REINFORCEMENTS_ACTION), (1L, PlayerActionType.PLACE_TROOP_ACTION),
                (2L, PlayerActionType.PREPARE_REINFORCEMENTS_ACTION),
                (1L, PlayerActionType.ATTACK_OR_TRANSFER_ACTION), (2L, PlayerActionType.AIR_RAID_ACTION),
                (1L, PlayerActionType.END_TURN_ACTION), (2L, PlayerActionType.END_TURN_ACTION),
            ],
            RoundMerge.Merge(game, planned).Select(action => (action.UserId, action.Type)));
        // The merge adds moves to its result only, not to the lists it was given.
        Assert.Equal(3, planned[1].Count);
    }

    [Fact]
    public void Loaded_guns_fire_before_those_that_are_only_planned()
    {
        var game = TestMatch.WithNations(TestMatch.Settings(players: 2), 4, 4);
        game.Map.GetNationWithId(3).ArtilleryAmmo = 6;
        List<PlayerAction> actions = [new ArtilleryAction(game, 1, 2, 0)];

        // Appends to the given list. Nation 3 is loaded already and fires first, although nation 2
        // has the lower number and its artillery is planned in the list.
        RoundMerge.GenerateArtilleryAttackActions(game, game.Players[0], actions);

        Assert.Equal([3, 2], actions.OfType<ArtilleryAttackAction>().Select(action => action.nationId));
    }

    [Fact]
    public void The_round_waits_for_every_living_player()
    {
        var game = TestMatch.WithNations(TestMatch.Settings(players: 3), 4, 4, 4);
        game.Players[2].SetPlayerLost(LostReason.LOST_REASON_SURRENDERED);
        // The empty list of the second player means still planning. The third has lost and needs
        // no entry at all.
        var planned = new Dictionary<long, List<PlayerAction>> { [1] = [new EndTurnAction(1, false)], [2] = [] };
        Assert.False(RoundMerge.AllPlayersEndedTurn(game, planned));

        planned[2].Add(new EndTurnAction(2, false));
        Assert.True(RoundMerge.AllPlayersEndedTurn(game, planned));
    }

    [Fact]
    public void An_action_that_fails_counts_as_invalid_and_the_round_goes_on()
    {
        var game = TestMatch.WithNations(TestMatch.Settings(players: 2), 4, 4);
        var outcomes = new List<bool>();

        RoundPlay.Play(
            game, [new BrokenAction(), new EndTurnAction(1, false), new EndTurnAction(2, false)], (_, executed) => outcomes.Add(executed));

        Assert.Equal([false, true, true], outcomes);
        Assert.Equal(2, game.RoundNumber);
    }

    /// <summary>
    /// Throws when it is executed. The round must report it as failed and still carry out both ends
    /// of turn.
    /// </summary>
    private sealed class BrokenAction() : PlayerAction(PlayerActionType.SURRENDER_ACTION, 1)
    {
        public override void Execute(Game game) => throw new InvalidOperationException("broken");
    }
}
