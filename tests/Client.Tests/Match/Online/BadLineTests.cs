/*
 * Plays a whole match under the server's seeded mischief, then checks that the client's final
 * state equals the served one and that each served round holds exactly one end of turn and at
 * least one placement by the local player.
 */
namespace EmberAndOath.Client.Tests;

/// <summary>Requests are late, lost, refused, garbled and cut off at random.</summary>
public sealed class BadLineTests : ServerMatchTest
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_match_ends_as_on_the_server_with_every_turn_played_once(int seed)
    {
        Begin(QueueType.EMBER_AND_OATH, new { maxAttackRounds = 3, suddenDeath = false, objectives = false, turnDuration = 600 });
        // With this set, RunUntil moves the game's clock on even while an answer is awaited, so
        // delays cost game time.
        LetsAnswersBeLate = true;
        Server.StartMischief(seed);

        RunUntil(() =>
        {
            // While an alert is open no turn is planned, and an alert without a RETRY button is
            // only waited out.
            if (Alert != null)
                Eyes.All<EmberButton>().FirstOrDefault(button => button.Text == Localization.Say(LocKey.RETRY))?.Submit();
            else if (Match.CanMakeActions(Local))
                PlayTurn();
            return Game.Finished;
        });

        Assert.Equal(Served.gameJson, Game.Write());
        Assert.All(Served.rounds, round => Assert.Single(
            RulesJson.Read<List<PlayerAction>>(round).OfType<EndTurnAction>(), end => end.UserId == Local.UserId));
        Assert.All(Served.rounds, round => Assert.Contains(
            RulesJson.Read<List<PlayerAction>>(round), action => action is PlaceTroopAction && action.UserId == Local.UserId));
    }
}
