/*
 * Shows one match as two stacked sides and redraws it from the match object in its data. The view
 * puts the player's own match first and then repeats it among all matches, so the flag in the
 * data, not the match itself, decides whether the heading and the extra height appear. Clicks on
 * the spectate button leave the row through OnSpectateMatch.
 */
namespace EmberAndOath.Client;

/// <param name="isLocalMatch">The player's own match, which is shown a second time above the list of all matches.</param>
public sealed record EliminationEventMatchData(int position, GameEventEliminationMatch match, bool isLocalMatch) : InfiniteScrollEntry
{
    public int GetPosition() => position;
}

/// <summary>A match of an elimination: one team above the other.</summary>
public sealed class EliminationEventMatchItem : Widget, InfiniteScrollItem<EliminationEventMatchData>
{
    /// <summary>
    /// The two sides take 104 + 2 + 104 = 210. The own match gets 100 more, for the heading of 88
    /// below it.
    /// </summary>
    private const float HEIGHT = 220, LOCAL_HEIGHT = 320;

    public readonly EliminationSide top = new() { Place = Place.Top(EliminationSide.HEIGHT) };
    public readonly EliminationSide bottom = new() { Place = Place.Top(EliminationSide.HEIGHT, 0, EliminationSide.HEIGHT + 2) };
    public readonly EmberButton bottomSpectateButtonGo = new()
    {
        Text = Localization.Say(LocKey.SPECTATE), Symbol = "Spectate", TextSize = 44, Place = Place.At(Spot.RIGHT, 14, -4, 320, 80),
    };
    public readonly Heading allMatchesGo = new() { Text = Localization.Say(LocKey.ALL_MATCHES), Place = Place.Bottom(88) };

    public Signal<long> OnSpectateMatch = new();

    public EliminationEventMatchItem()
    {
        Height = HEIGHT;
        Children = [top, bottom, allMatchesGo];
        bottom.AddChild(bottomSpectateButtonGo).onClick += ButtonClick_Spectate;
    }

    public EliminationEventMatchData? Data { get; private set; }

    /// <summary>
    /// Marks a row whose data isn't there yet. UpdateUI and the spectate click need data, so
    /// callers have to check for null first.
    /// </summary>
    public void Initialize(int position) => Data = null;

    public void Initialize(EliminationEventMatchData data)
    {
        Data = data;
        UpdateUI();
    }

    public void UpdateUI()
    {
        GameEventEliminationMatch match = Data!.match;
        bool isPending = match.state == GameEventEliminationMatchState.PENDING;
        // Numbers the teams through the whole round: match 0 has teams 1 and 2, match 3 has teams
        // 7 and 8.
        top.Show(2 * match.index + 1, match, match.topUserIds, match.GetTopTeamStatus(), match.GetTopTeamColor());
        // A pending match has no text here, because the spectate button lies at the same end of
        // this side.
        bottom.Show(2 * match.index + 2, match, match.bottomUserIds, isPending ? "" : match.GetBottomTeamStatus(), match.GetBottomTeamColor());
        // A pending match can be watched only once it has an id other than 0.
        bottomSpectateButtonGo.Active = isPending && match.matchId != 0;
        allMatchesGo.Active = Data.isLocalMatch;
        Height = Data.isLocalMatch ? LOCAL_HEIGHT : HEIGHT;
    }

    public float GetHeight() => Height;

    /// <summary>
    /// Reads the id at the click, so one subscription serves whichever match the row holds.
    /// </summary>
    public void ButtonClick_Spectate() => OnSpectateMatch.Invoke(Data!.match.matchId);
}
