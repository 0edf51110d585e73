using EmberAndOath.Rules;
using EmberAndOath.Tools.Match;

namespace EmberAndOath.Maps;

/// <summary>Lets computer players fight over a new map, to see how often each of its missions wins.</summary>
public sealed class Trial
{
    private const int MATCHES = 5000;
    private const int ROUNDS = 25;

    private readonly Dictionary<int, int> dealt = [], won = [];

    public Trial(MapData map)
    {
        // The same matches at every run, so that a map changes only when its recipe does.
        RulesHost.Random = new Random(7);
        var maker = new MatchMaker(new MatchOptions { Map = MapType.CLASSIC_WORLD, Rounds = ROUNDS });
        for (int match = 0; match < MATCHES; match++)
        {
            GameSettings settings = maker.NextMatch().Settings;
            settings.objectives = true;
            Play(Game.Create(map, settings));
        }
    }

    public double ChanceOf(ObjectiveData mission) => won.GetValueOrDefault(mission.id) / (double)Math.Max(1, dealt.GetValueOrDefault(mission.id));

    private void Play(Game game)
    {
        var planner = new ComputerPlanner();
        game.StartGame();
        while (!game.Finished)
        {
            var plans = game.Players.Where(player => !player.Lost).ToDictionary(player => player.UserId, player => planner.PlanTurn(game, player));
            RoundPlay.Play(game, RoundMerge.Merge(game, plans), null);
        }

        foreach (Player player in game.Players)
        {
            dealt[player.ObjectiveId] = dealt.GetValueOrDefault(player.ObjectiveId) + 1;
            if (player is { Won: true, FinishedObjective: true })
                won[player.ObjectiveId] = won.GetValueOrDefault(player.ObjectiveId) + 1;
        }
    }
}
