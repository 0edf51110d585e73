/*
 * Fills the information modal when it opens and again at the start of each round while it is open.
 * Show sets both pools from the current game, then orders their items as siblings in the shared
 * column. In a game without teams there are no headings, and the ordering step has nothing to do.
 */
namespace EmberAndOath.Client;

/// <summary>Shows what the viewer may know of every player: territories, troops, energy and cards.</summary>
public sealed class InfoViewController() : UIModalViewController<InfoView>(InfoLayout.Build)
{
    public required GameViewController gameViewController;

    public override void Open()
    {
        base.Open();
        Show();
        WhileOpen.Listen(EventsManager.Instance.OnRoundStarted, _ => Show());   // a round can be played meanwhile
    }

    private void Show()
    {
        Game game = gameViewController.Game;
        // OrderBy is stable, so players of one team keep the order they have in the game.
        List<Player> players = [.. game.Players.OrderBy(player => player.TeamId)];
        view.panel.Title = RoundTitle.Write(game);
        view.playerPool.Set(players, sortItems: false);
        // Distinct leaves one id per team. An empty list removes the headings when the game has no
        // teams.
        view.teamPool.Set(game.gameSettings.teamGame ? players.Select(player => player.TeamId).Distinct() : [], sortItems: false);
        PutTeamsBeforeTheirPlayers(players);
    }

    /// <summary>
    /// Numbers headings and rows in one sequence. With two teams of two, the first heading gets 0,
    /// its players 1 and 2, the second heading 3 and its players 4 and 5. Both pools must have been
    /// set from the same players before, or Find returns null.
    /// </summary>
    private void PutTeamsBeforeTheirPlayers(List<Player> players)
    {
        int place = 0;
        foreach (InfoTeamItem team in view.teamPool.GetActiveItems())
        {
            team.SceneObject.SiblingIndex = place++;
            foreach (Player player in players.Where(player => player.TeamId == team.TeamId))
                view.playerPool.Find(item => item.player == player)!.SceneObject.SiblingIndex = place++;
        }
    }
}
