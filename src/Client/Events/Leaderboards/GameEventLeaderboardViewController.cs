/*
 * Presents the leaderboard of one event group in a modal. Show stores which one it is, and Open
 * then requests the entries and the own rank side by side. The modal is used again for other
 * events, so each callback compares its board name with the current one and drops late answers.
 */
namespace EmberAndOath.Client;

/// <summary>A leaderboard of a past event.</summary>
public sealed class GameEventLeaderboardViewController() : UIModalViewController<GameEventLeaderboardView>(GameEventLeaderboardView.Build)
{
    private GameEvent gameEvent = null!;
    private int serie, phase, group;

    /// <summary>
    /// Worked out from the fields at each read, which is what lets the callbacks notice a change.
    /// </summary>
    private string Board => LeaderboardService.GetGameEventLeaderboardName(gameEvent.type, serie, phase, group);

    public void Show(GameEvent gameEvent, int serie, int phase, int group, UIViewController parent)
    {
        this.gameEvent = gameEvent;
        this.serie = serie;
        this.phase = phase;
        this.group = group;
        // Comes last, because Open reads the fields set above.
        parent.Present(this);
    }

    public override void Open()
    {
        base.Open();
        view.titleLabel.Text = Localization.Prepare(EventTexts.Title(gameEvent.type, serie));
        view.ShowOwner(InformationController.Instance.UserInfo);
        Load();
    }

    private void Load()
    {
        LoadLeaderboard(Board);
        LoadPosition(Board);
    }

    private void LoadLeaderboard(string board)
    {
        view.ShowLoading();
        LeaderboardService.GetUserRange(board, BoardView.DATA_PAGE_SIZE, 0, (result, leaderboardInfo) =>
        {
            if (board != Board)
                return;   // the modal shows another leaderboard now

            // The retry runs Load, so it requests the own rank again as well.
            if (result == LeaderboardServiceResult.SUCCESS)
                view.ShowEntries(leaderboardInfo!);
            else
                view.ShowLoadingError(result.GetLocKey(), Load);
        }, view.SceneObject);
    }

    private void LoadPosition(string board)
    {
        view.ownRank.ShowPositionLoading();
        // The board id of the player's entry in this series comes first. Without one, his user id
        // is looked up.
        string entryId = gameEvent.EntryIn(serie)?.BoardId ?? $"{InformationController.LocalUserId}";
        LeaderboardService.GetRank(board, entryId, (result, position, score) =>
        {
            if (board != Board)
                return;

            if (result == LeaderboardServiceResult.SUCCESS && position >= 0)
                view.ownRank.ShowPosition(position, score);
            else
                view.ownRank.ShowNoPosition();
        }, view.SceneObject);
    }
}
