/*
 * Plays two rounds by hand and waits after each until the next one begins. A handler collects who
 * placed troops while the round plays, and everyone who hasn't lost must be among them. At the end
 * it waits for one more turn and leaves that turn's state as the note.
 */
namespace EmberAndOath.Playthrough;

internal sealed class FirstRounds : Chapter
{
    private const int ROUNDS = 2;

    public override string Title => "A person plans by hand, the computers answer, and the next round comes";

    public override void Play(LiveGame game)
    {
        MatchHand hand = game.Hand;
        var movers = new HashSet<long>();
        EventsManager.Instance.OnActionExecuted += (_, action, _) =>
        {
            if (action is PlaceTroopAction)
                movers.Add(action.UserId);
        };
        for (int round = 1; round <= ROUNDS; round++)
        {
            Check(hand.WaitForTurn(), "The match is over already");
            Check(hand.Game.RoundNumber == round, $"Round {hand.Game.RoundNumber} follows round {round - 1}");
            // Taken before the round plays, so players beaten during it are still in the list. The
            // check below excuses them.
            List<Player> players = hand.Game.GetPlayersAlive();
            // Ids from the round before would hide a player who does nothing in this one.
            movers.Clear();
            hand.PlayTurn();
            game.TakePicture($"Round{round}");
            GameTime.Scale = 4;   // watching needs no patience
            game.StepUntil(() => hand.Game.RoundNumber > round);
            // The next turn is planned by hand again, with presses and pauses at normal speed.
            GameTime.Scale = 1;
            Check(players.TrueForAll(player => player.Lost || movers.Contains(player.UserId)), $"Only {string.Join(", ", movers)} placed troops");
        }

        Check(hand.WaitForTurn(), "The match is over already");
        game.TakePicture("Planning");
        game.Note = hand.Match.GameJsonAtBeginningOfTurn;
    }
}
