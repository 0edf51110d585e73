/*
 * Fills one row of a match list from a MatchInfo. The constructor builds the cells and connects
 * the button once; Initialize then writes a match into these same widgets and can run again for
 * another match. A press on the button goes through ButtonClick_Join to OnJoin, which carries the
 * matchId of the match that Initialize got last.
 */
namespace EmberAndOath.Client;

/// <summary>A row with a match that waits for players.</summary>
public sealed class MatchLayoutItem : ListRow, IPoolObject<MatchInfo>
{
    private const string VERSUS = " <color=#a69f8d>vs</color> ";

    public Signal<long> OnJoin = new();

    public readonly EmberButton joinButton = new()
    {
        Text = Localization.Say(LocKey.JOIN), Kind = ButtonKind.IRON, Width = 380, Height = 140, Sizing = { MinWidth = 380 },
    };

    private readonly MapImage mapImage = new() { Bite = 24, Touchable = false, Width = 450, Height = 266, Sizing = { MinWidth = 450 } };
    private readonly Caption matchNameLabel = new() { Format = TextStyle.Display(76), Place = Place.Top(110, 24, 0, 0) };
    private readonly Caption playersModeLabel = new() { Format = TextStyle.LEAD.In(Palette.BRASS.Bright), Place = Place.Bottom(80, 24, 0, 0) };
    private readonly SeatHoneycomb seats = new();
    private readonly Label participantsLabel = new()
    {
        Format = TextStyle.NUMBER.Centred, Width = 190, Height = 100, Sizing = { MinWidth = 190 },
    };

    public MatchLayoutItem()
    {
        Height = 306;
        var words = new Box { Grow = 1, Width = 0, Height = 190, Children = [matchNameLabel, playersModeLabel] };
        Cells = [mapImage, words, seats, participantsLabel, joinButton];
        joinButton.onClick += ButtonClick_Join;
    }

    /// <summary>
    /// Null until Initialize has run, so that has to come before any press on the join button.
    /// </summary>
    public MatchInfo MatchInfo { get; private set; } = null!;

    public void Initialize(MatchInfo content)
    {
        MatchInfo = content;
        GameSettings settings = content.gameSettings;
        // Enumerable.Repeat throws on a negative count, and there can't be more teams than slots,
        // so the number is held between the two. With 3 teams and a teamPlayerAmount of 2, the
        // label reads 2 vs 2 vs 2.
        int teams = Math.Clamp(settings.teamAmount, 0, settings.slotInfos.Length);
        mapImage.Show(MapChoice.Of(settings));
        matchNameLabel.Written = settings.gameName;
        playersModeLabel.Text = settings.teamGame
            ? Localization.Prepare(string.Join(VERSUS, Enumerable.Repeat(settings.teamPlayerAmount, teams)))
            : Localization.Say(LocKey.GAME_FREE_FOR_ALL_SHORT);
        seats.Seats = (settings.GetOccupiedSlots(), settings.GetTotalSlots());
        // Reads the pair back from the honeycomb, so that the figures and the hexagons come from
        // the same count.
        participantsLabel.Text = Formats.Write($"{seats.Seats.Taken}/{seats.Seats.All}");
    }

    public void ButtonClick_Join() => OnJoin.Invoke(MatchInfo.matchId);
}
