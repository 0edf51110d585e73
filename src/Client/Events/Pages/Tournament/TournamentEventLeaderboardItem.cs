namespace EmberAndOath.Client;

/// <param name="qualificationCell">Whether it is the last place that qualifies for the next phase.</param>
public sealed record TournamentEventLeaderboardData(UserLeaderboardEntry entry, bool qualificationCell, bool qualifies) : InfiniteScrollEntry
{
    public int GetPosition() => entry.position;
}

/// <summary>A team on a tournament's leaderboard. Below the last one that qualifies for the next phase is a line.</summary>
public sealed class TournamentEventLeaderboardItem : Widget, InfiniteScrollItem<TournamentEventLeaderboardData>
{
    private const float HEIGHT = 110, LINE_HEIGHT = 100;

    public readonly UserLeaderboardEntryItem row = new(HEIGHT - ListRow.GAP) { Place = Place.Top(HEIGHT - ListRow.GAP) };
    public readonly Box qualificationZoneGo = new()
    {
        Place = Place.Bottom(LINE_HEIGHT, 0, ListRow.GAP / 2),
        Children =
        [
            new Image { Touchable = false, Color = Palette.VERDIGRIS.Bright, Place = Place.Top(5, 0, LINE_HEIGHT / 2 - 2) },
            new Ribbon { Text = Localization.Say(LocKey.QUALIFICATION_ZONE), IsGain = true, TextSize = 48, Place = Place.Centre(560, 76) },
        ],
    };

    public TournamentEventLeaderboardItem()
    {
        Height = HEIGHT;
        Children = [row, qualificationZoneGo];
    }

    public void Initialize(int position) => row.Initialize(position);

    public void Initialize(TournamentEventLeaderboardData data)
    {
        row.Initialize(data.entry);
        row.Wash = data.qualifies && !row.IsOwn ? Palette.VERDIGRIS.Dark.Fade(0.7f) : null;
        qualificationZoneGo.Active = data.qualificationCell;
        Height = data.qualificationCell ? HEIGHT + LINE_HEIGHT : HEIGHT;
    }

    public float GetHeight() => Height;
}
