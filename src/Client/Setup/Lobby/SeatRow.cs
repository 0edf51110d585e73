/*
 * Places the seats and rods of a lobby by computed offsets. Show sorts the seats, fills both pools
 * and chooses between team rods and the common rod; Arrange then positions whatever is active in
 * the pools. The two methods rely on matching orders: active seats follow the sorted indexes, and
 * rods follow the team sizes.
 */
namespace EmberAndOath.Client;

/// <summary>The seats of a match in a row, sorted by team. Above each team is a rod with its name; without teams, a single rod.</summary>
public sealed class SeatRow<TItem, TData> : Widget where TItem : MatchSlotItem, IPoolObject<TData>, new()
{
    private const float GAP = 28, TEAM_GAP = 136, ROD_OVERHANG = 20, ROD = 54, VERSUS = 112;

    public readonly ObjectPool<TItem, TData> seatPool;

    private readonly ObjectPool<MatchTeamItem, int> teamPool;
    private readonly SymbolImage versusImage = new() { Symbol = "Attack" };
    private readonly Rod commonRod = new();

    /// <param name="connect">Called once for each seat that is created.</param>
    public SeatRow(Action<TItem> connect)
    {
        Place = LobbyLayout.Seats;
        AddChild(new Box { Place = Place.Fill() }.Pool(out seatPool, () =>
        {
            var seat = new TItem();
            connect(seat);
            return seat;
        }));
        AddChild(new Box { Touchable = false, Place = Place.Fill() }.Pool(out teamPool, () => new MatchTeamItem()));
        AddChild(commonRod);
        AddChild(versusImage);
    }

    /// <param name="describe">Returns the data of the seat with this index in the settings.</param>
    public void Show(GameSettings settings, Func<int, TData> describe)
    {
        // These are indexes into slotInfos, not positions in the row. OrderBy is stable, so seats
        // of the same team keep their order from the settings.
        int[] order = [.. Enumerable.Range(0, settings.slotInfos.Length).OrderBy(index => settings.slotInfos[index].teamId)];
        // Without teams every seat counts under key 0, which gives a single group. With team ids
        // 1, 0, 1, 0 the groups are team 0 with 2 seats and team 1 with 2 seats, in the sorted
        // order.
        var teams = order.CountBy(index => settings.teamGame ? settings.slotInfos[index].teamId : 0).ToList();
        seatPool.Set(order.Select(describe));
        // The rods must keep the order of the groups, because Arrange pairs them with the team
        // sizes by position.
        teamPool.Set(settings.teamGame ? teams.Select(team => team.Key) : [], sortItems: false);
        commonRod.Active = !settings.teamGame;
        versusImage.Active = teams.Count == 2;
        Arrange(teams.ConvertAll(team => team.Value), settings.teamGame ? [.. teamPool.GetActiveItems()] : [commonRod]);
    }

    /// <summary>
    /// There is one gap fewer than seats: three seats take three cloths and 2 * 28 = 56 for the
    /// gaps.
    /// </summary>
    private static float WidthOf(int seats) => seats * (SeatCloth.WIDTH + GAP) - GAP;

    private void Arrange(List<int> teamSizes, Widget[] rods)
    {
        Queue<TItem> seats = new(seatPool.GetActiveItems());
        // The sum counts a TEAM_GAP after the last team too, so one is added back before the
        // remaining width is halved into a left margin.
        float x = (LobbyLayout.SEATS_WIDTH - teamSizes.Sum(size => WidthOf(size) + TEAM_GAP) + TEAM_GAP) / 2;
        foreach ((int team, int size) in teamSizes.Index())
        {
            rods[team].Place = Place.At(Spot.TOP_LEFT, x - ROD_OVERHANG, -31, WidthOf(size) + 2 * ROD_OVERHANG, ROD);
            // Centres the picture in the gap before this team: it starts at x - 124 and ends at x
            // - 12, with 12 free on both sides. The last team's pass wins, which is the right gap
            // for two teams; with other counts the picture is inactive.
            versusImage.Place = Place.At(Spot.TOP_LEFT, x - (TEAM_GAP + VERSUS) / 2, 374, VERSUS, VERSUS);
            for (int seat = 0; seat < size; seat++)
                seats.Dequeue().Place = Place.Left(SeatCloth.WIDTH, x + seat * (SeatCloth.WIDTH + GAP));
            x += WidthOf(size) + TEAM_GAP;
        }
    }
}
