/*
 * Builds the event leaderboard's modal from the shared parts, with an empty title that the
 * controller fills on opening.
 */
namespace EmberAndOath.Client;

public sealed class GameEventLeaderboardView : UserBoardView
{
    public Caption titleLabel = null!;

    public static LargeModal Build(GameEventLeaderboardView view) => new(view)
    {
        Title = Localization.Say(LocKey.GAME_EVENT_LEADERBOARD_TITLE),
        Content = BoardLayout.Parts(view, view.titleLabel = BoardLayout.Title("")),
    };
}
