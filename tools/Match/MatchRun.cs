using EmberAndOath.Rules;

namespace EmberAndOath.Tools.Match;

/// <summary>Plays one match to its end.</summary>
public sealed class MatchRun(MatchSetup match, IPlanner planner, bool check)
{
    /// <summary>Far beyond any limit that a match is set up with; sudden death takes a few rounds more.</summary>
    private const int ENDLESS = 500;

    /// <summary>Called after every action, with whether it could be carried out.</summary>
    public Action<PlayerAction, bool>? Played { get; init; }

    /// <summary>Called after every round.</summary>
    public Action<Game>? RoundPlayed { get; init; }

    public MatchResult Play()
    {
        var start = Environment.CpuUsage.TotalTime;
        var game = Game.Create(match.Map, match.Settings);
        game.StartGame();
        while (!game.Finished)
        {
            if (game.RoundNumber > ENDLESS)
                throw new BrokenMatchException($"The match doesn't end. Its settings: {RulesJson.Write(match.Settings)}");
            PlayRound(game);
            RoundPlayed?.Invoke(game);
        }

        return MatchResult.Of(game, Environment.CpuUsage.TotalTime - start);
    }

    private void PlayRound(Game game)
    {
        var planned = new Dictionary<long, List<PlayerAction>>();
        foreach (var seat in match.Settings.slotInfos)
            if (game.GetPlayerWithId(seat.userId) is { Lost: false } player)
                planned[player.UserId] = planner.PlanTurn(game, player);

        var round = RoundMerge.Merge(game, planned);
        var other = check ? SecondTable.Open(game, round, match.Map) : null;
        RoundPlay.Play(game, round, Played);
        other?.PlayAndCompare(game);
    }
}
