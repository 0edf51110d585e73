/*
 * Adds a league icon and an info button to a seasonal board; Build creates both, so it must run
 * before ShowGroup or any subscription to the button.
 */
namespace EmberAndOath.Client;

public sealed class UserSeasonLeaderboardView : UserBoardView
{
    public Medal groupIcon = null!;
    public RoundButton infoButton = null!;

    public static Page Build(UserSeasonLeaderboardView view) => BoardLayout.Seasonal(view,
        view.groupIcon = new Medal { Place = Place.At(Spot.TOP_LEFT, 56, 34, 190, 190) },
        view.infoButton = new RoundButton { Symbol = "Info", Radius = 60, Place = Place.At(Spot.TOP_RIGHT, 70, 60) });

    public void ShowGroup(int? league)
    {
        // Null hides the icon, although a sprite is still looked up for league 0.
        groupIcon.Active = league is not null;
        groupIcon.Sprite = LeagueUtils.GetLeagueIcon(league ?? 0);
    }
}
