/*
 * Describes a lobby page with pools of seats and team rods, and computes where the pooled items
 * go. Arrange walks along the seats with a running x, counted from the left edge of the seats'
 * area. It takes the active items of both pools by index, so there must be one for each seat and
 * each team, in the same order.
 */
namespace EmberAndOath.Client;

public static class OfflineLobbyLayout
{
    private const float SEATS_X = 1068, SEATS_Y = 94, ROOM_BELOW = 512, GAP = 28, TEAM_GAP = 136, ROD_OVERHANG = 20;
    /// <summary>
    /// Six seats have five gaps between them; here four are plain and one parts two teams, which
    /// adds 4 * 28 + 136 = 248 to the seats.
    /// </summary>
    private const float SEATS_WIDTH = 6 * SeatCloth.WIDTH + 4 * GAP + TEAM_GAP;

    public static OfflineLobbyView Build(SceneObject parent)
    {
        var view = new OfflineLobbyView();
        parent.AddChild(new Page(view)
        {
            Children =
            [
                new Box
                {
                    Place = PlayLayout.Sheet,
                    Children =
                    [
                        view.info = new LobbyInfoView { Place = Place.Left(LobbyInfoView.WIDTH, 48, 12, 48) },
                        new Box { Place = Place.Left(SEATS_WIDTH, SEATS_X, SEATS_Y, ROOM_BELOW) }.Pool(out view.seatPool, () => new OfflineMatchSlotItem(), item =>
                        {
                            item.OnSetOpen.SetListener(view.OnSetOpen.Invoke);
                            item.OnSetCpu.SetListener(view.OnSetCpu.Invoke);
                        }),
                        new Box { Touchable = false, Place = Place.At(Spot.TOP_LEFT, SEATS_X, SEATS_Y, SEATS_WIDTH, 0) }.Pool(out view.teamPool, () => new MatchTeamItem()),
                        view.versusImage = new SymbolImage { Symbol = "Attack" },
                        view.startButton = new EmberButton
                        {
                            Text = Localization.Say(LocKey.START), TextSize = 150, Glow = 110,
                            Place = Place.At(Spot.BOTTOM_LEFT, SEATS_X + (SEATS_WIDTH - 960) / 2, 126, 960, 250),
                        },
                    ],
                },
            ],
        });
        return view;
    }

    /// <summary>Seats in a row from left to right, with a wider gap between teams and a rod over each of them.</summary>
    internal static void Arrange(OfflineLobbyView view, IReadOnlyList<OfflineMatchSlotItemData> seats, IReadOnlyList<int> teams)
    {
        // Each seat brings a gap, less one at the end, and each team after the first adds 136 - 28
        // = 108. Six seats in two teams fill SEATS_WIDTH exactly, so x starts at 0; fewer seats
        // are centred.
        float width = seats.Count * (SeatCloth.WIDTH + GAP) - GAP + Math.Max(0, teams.Count - 1) * (TEAM_GAP - GAP);
        float x = (SEATS_WIDTH - width) / 2;
        List<OfflineMatchSlotItem> items = view.seatPool.GetActiveItems();
        List<MatchTeamItem> rods = view.teamPool.GetActiveItems();
        view.versusImage.Active = teams.Count == 2;
        int team = -1;
        for (int i = 0; i < seats.Count; i++)
        {
            // A team starts where the id differs from that of the seat to the left, so the seats
            // of a team must be adjacent.
            if (teams.Count > 0 && (i == 0 || seats[i].slotInfo.teamId != seats[i - 1].slotInfo.teamId))
            {
                if (++team > 0)
                {
                    x += TEAM_GAP - GAP;
                    // Here x is already the left edge of the next seat. Going back (136 + 112) / 2
                    // = 124 centres the image in the gap, with 12 free on either side.
                    view.versusImage.Place = Place.At(Spot.TOP_LEFT, SEATS_X + x - (TEAM_GAP + 112) / 2, SEATS_Y + 374, 112, 112);
                }

                int size = seats.Count(seat => seat.slotInfo.teamId == teams[team]);
                rods[team].Place = Place.At(Spot.TOP_LEFT, x - ROD_OVERHANG, -31, size * (SeatCloth.WIDTH + GAP) - GAP + 2 * ROD_OVERHANG, 54);
            }

            items[i].Place = Place.Left(SeatCloth.WIDTH, x);
            x += SeatCloth.WIDTH + GAP;
        }
    }
}
