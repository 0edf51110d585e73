/*
 * Builds the modal with a row of tabs and, below it, the room for the selected leaderboard. The
 * five labels have to keep the order of LeaderboardTab and of the controllers passed to AddTabs.
 */
namespace EmberAndOath.Client;

public sealed class LeaderboardView : View
{
    public TabRow tabs = null!;
    public Box room = null!;

    public static LargeModal Build(LeaderboardView view) => new(view)
    {
        Title = Localization.Say(LocKey.LEADERBOARD_TITLE),
        Content =
        [
            view.tabs = new TabRow(
                (LocKey.SEASON, "User"), (LocKey.LEADERBOARD_TAB_GLOBAL, "Trophy"), (LocKey.LEADERBOARD_TAB_LEVEL, "Rank"),
                (LocKey.LEADERBOARD_TAB_CLAN_SEASON, "Clan"), (LocKey.LEADERBOARD_TAB_CLAN_POINTS, "Clan")),
            view.room = new Box { Place = TabRow.Below },
        ],
    };
}
