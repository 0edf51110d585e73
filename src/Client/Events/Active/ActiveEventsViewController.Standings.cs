/*
 * Fetches standings and matches while a page is open, and drops answers that have been overtaken.
 * Leaderboard answers are compared with shownBoard, because the player can change the phase within
 * one visit; match answers are compared with visit. Each loading method shows a waiting state
 * first and offers a retry on failure. The rules, the bracket and the live view are opened from
 * here too.
 */
namespace EmberAndOath.Client;

// Loads what the open page shows about other players: the leaderboards of a tournament, the matches of an elimination.
public sealed partial class ActiveEventsViewController
{
    /// <summary>The name of the leaderboard that is shown. Answers about any other one are ignored.</summary>
    private string? shownBoard;

    public void ChangeLeaderboardPhase(GameEvent gameEvent, int serie, int phase)
    {
        // Cleared before the early return, so a late answer for the previous phase can't fill a
        // phase that has nothing to show.
        shownBoard = null;
        UserGameEventPhase? standing = gameEvent.StandingIn(serie, phase);
        // Nothing is loaded for a phase that hasn't been reached, for example phase 2 while
        // CurrentPhase is 1, nor for an earlier phase than the last in which the player has no
        // standing.
        if (view.tournamentEventView.CurrentPhase < phase || (standing is null && phase != gameEvent.LastPhase))
            return;

        // The final has one group, which everybody may see.
        shownBoard = LeaderboardService.GetGameEventLeaderboardName(gameEvent.type, serie, phase, standing?.group ?? 0);
        LoadLeaderboard(shownBoard, retry: () => ChangeLeaderboardPhase(gameEvent, serie, phase));
        // Someone who only watches the final has no rank to ask for.
        if (standing is not null && gameEvent.EntryIn(serie) is { } entry)
            LoadLeaderboardPosition(shownBoard, entry.BoardId);
    }

    public void LoadEliminationMatches(GameEvent gameEvent, int serie)
    {
        int asked = visit;
        EliminationEventView elimination = view.eliminationEventView;
        elimination.ShowMatchesLoading();
        GameEventModule.GetGameEventEliminationMatches(gameEvent.type, serie, (result, matches) =>
        {
            // The player has left or changed the page since asking, so neither the records nor the
            // view may be touched.
            if (asked != visit)
                return;

            if (result != GameEventModuleResult.SUCCESS)
            {
                elimination.ShowMatchesLoadingError(result.GetLocKey(), () => LoadEliminationMatches(gameEvent, serie));
                return;
            }

            // Stored first, because the bracket is opened with the matches from the records.
            Records.SetGameEventEliminationMatches(matches);
            elimination.UpdateUI();
            elimination.UpdateMatchesUI();
        }).CancelWith(view.SceneObject);
    }

    public void ShowEliminationRules()
    {
        // Needs an open page, since currentGameEvent is null while the list is shown.
        GameEvent cup = currentGameEvent!;
        string rules = Localization.Fill(LocKey.GAME_EVENT_ELIMINATION_RULES,
            EventTexts.Duration(cup.eliminationJoinDurationInMinutes), cup.maxTeams,
            EventTexts.Duration(cup.eliminationStartMatchDurationInMinutes),
            EventTexts.Duration(cup.eliminationWaitForMatchesMaxDurationInMinutes));
        Screens.Get<GenericInfoViewController>().Show(Localization.LocalizeKey(LocKey.RULES_TITLE), rules, this);
    }

    public void ShowEliminationBracket() =>
        Screens.Get<BracketViewController>().Show(currentGameEvent!, currentSerie, Records.GameEventEliminationMatches, this);

    public static void SpectateMatch(long matchId) => Menu.ViewLive(matchId);

    private void OnGameEventEliminationMatchUpdated(GameEventType type, int serie, int round, int index)
    {
        // The signal also reports matches of other events. A page that isn't null implies that
        // currentGameEvent is set, so the type can be compared without a check.
        if (page is EliminationEventView elimination && type == currentGameEvent!.type && serie == currentSerie)
            elimination.EliminationMatchUpdated(type, serie, round, index);
    }

    private void LoadLeaderboard(string board, Action retry)
    {
        TournamentEventView tournament = view.tournamentEventView;
        tournament.ShowLeaderboardLoading();
        LeaderboardService.GetUserRange(board, BoardView.DATA_PAGE_SIZE, 0, (result, leaderboardInfo) =>
        {
            if (board != shownBoard)
                return;

            if (result == LeaderboardServiceResult.SUCCESS)
                tournament.ShowLeaderboardEntries(leaderboardInfo!);
            else
                tournament.ShowLeaderboardLoadingError(result.GetLocKey(), retry);
        }, view.SceneObject);
    }

    /// <summary>
    /// A failure is ignored here, because the request for the entries has its own error message and
    /// retry.
    /// </summary>
    private void LoadLeaderboardPosition(string board, string entryId) => LeaderboardService.GetRank(board, entryId, (result, position, _) =>
    {
        if (result == LeaderboardServiceResult.SUCCESS && board == shownBoard)
            view.tournamentEventView.ShowLeaderboardPosition(position);
    }, view.SceneObject);
}
