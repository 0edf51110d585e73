namespace EmberAndOath.Playthrough;

internal sealed class FirstRounds : Chapter
{
    private const int ROUNDS = 2;

    public override string Title => "A person plans by hand, the computers answer, and the next round comes";

    public override void Play(LiveGame game)
    {
        MatchHand hand = game.Hand;
        for (int round = 1; round <= ROUNDS; round++)
        {
            Check(hand.WaitForTurn(), "The match is over already");
            Check(hand.Game.RoundNumber == round, $"Round {hand.Game.RoundNumber} follows round {round - 1}");
            string before = Describe(hand);
            hand.PlayTurn();
            game.TakePicture($"Round{round}");
            GameTime.Scale = 4;   // watching needs no patience
            game.StepUntil(() => hand.Game.RoundNumber > round);
            GameTime.Scale = 1;
            Check(Describe(hand) != before, "No computer player did anything");
        }

        Check(hand.WaitForTurn(), "The match is over already");
        game.TakePicture("Planning");
        game.Note = hand.Match.GameJsonAtBeginningOfTurn;
    }

    private static string Describe(MatchHand hand) => string.Join(' ',
        hand.Game.Map.Nations.Where(nation => nation.Owner is { } owner && owner != hand.Player).Select(nation => $"{nation.NationId}:{nation.Owner!.UserId}:{nation.Troops}"));
}
