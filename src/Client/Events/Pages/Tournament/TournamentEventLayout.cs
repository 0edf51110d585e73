/*
 * Builds the widget tree of a tournament's page and stores the parts that change later in the
 * fields of the view, so Build has to run before the view updates itself. Board is used here and
 * again at each redraw of the leaderboard.
 */
namespace EmberAndOath.Client;

public static class TournamentEventLayout
{
    private const float MARGIN = 56;

    public static Page Build(TournamentEventView view)
    {
        view.vipGo = new PictureCount(76, "Shop_Crown");
        view.vipGo.label.Text = "VIP";
        var entitlement = new Row { Height = 110, Children = [view.ticketsGo = new PictureCount(76, "ticket"), view.vipGo] };

        return EventPageLayout.Contest(view, view.teamGo = new EventTeam(), entitlement,
            view.leaderboardPhase = EventPageLayout.Pager(),
            view.leaderboardGroupLabel = new Caption
            {
                Format = TextStyle.Body(46).In(Palette.TEXT_FAINT).Centred, Place = Place.Top(60, 400, 146, 400),
            },
            view.leaderboardInfiniteScroll = new(gap: 0) { Reserve = 2, Place = Board(withStanding: false) },
            view.localPlayerGo = new TournamentStanding { Place = Place.Bottom(TournamentStanding.HEIGHT, MARGIN, MARGIN, MARGIN) });
    }

    /// <summary>
    /// With a standing, the bottom inset is 240 + 56 + 20 = 316, which keeps the list 20 above the
    /// standing's panel; without one it is 24.
    /// </summary>
    public static Place Board(bool withStanding) =>
        Place.Fill(MARGIN, 216, MARGIN - ScrollList.BAR_WIDTH + 8, withStanding ? TournamentStanding.HEIGHT + MARGIN + 20 : 24);
}
