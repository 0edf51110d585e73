/*
 * Shows one ended serie as a poster, with its result in two columns, and is reused for other
 * series through Initialize. UpdateUI sets what is common to all events, then branches: events
 * with series show the winners and the player's team, others a summary and a remark. Clicks on the
 * three buttons leave as signals that carry the event and serie shown at that moment. The player's
 * entry decides which remark and buttons appear.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A serie that has ended: its winners, and the result of the player.</summary>
public sealed class PastGameEventItem : EventPoster, IPoolObject<(GameEvent GameEvent, GameEventSerie Serie)>
{
    private const float LEAST_HEIGHT = 440, CUP_ROOM = 500, COLUMN = 800;

    /// <summary>
    /// Shares its column with collectionLabel, at 1490, as ownTeam does with remarkLabel, at 640.
    /// In each pair just one may be active, or they would overlap.
    /// </summary>
    public readonly TeamColumn winners = new() { Place = Place.Right(COLUMN, 1490, 50, 40) };
    public readonly TeamColumn ownTeam = new() { Place = Place.Right(COLUMN, 640, 50, 40) };
    public readonly Caption collectionLabel = Remark(Palette.TEXT, 1490), remarkLabel = Remark(Palette.TEXT_QUIET, 640);
    public readonly EmberButton rewardsButton = BuildButton(LocKey.REWARDS, "Gift", ButtonKind.EMBER);
    public readonly EmberButton leaderboardButton = BuildButton(LocKey.GAME_EVENT_LEADERBOARD_TITLE, "Rank", ButtonKind.IRON);
    public readonly EmberButton bracketButton = BuildButton(LocKey.BRACKET, "Trophy", ButtonKind.IRON);

    public Signal<GameEvent, int> OnShowRewards = new(), OnShowBracket = new();

    /// <summary>With serie, phase and group.</summary>
    public Signal<GameEvent, int, int, int> OnShowLeaderboard = new();

    private readonly SymbolPill timeLabel = new() { Symbol = "Calendar" };
    private GameEvent gameEvent = null!;
    private GameEventSerie serie = null!;

    public PastGameEventItem()
    {
        CupRoom = CUP_ROOM;
        cup.Place = Place.Left(CUP_ROOM - 60, 40, 30, 30);
        titleLabel.Height = 130;
        Children =
        [
            new Column
            {
                Place = Place.Fill(CUP_ROOM + 20, 0, 2330, 0), Along = Align.CENTRE, Across = Align.START, Spacing = 14,
                Children = [titleLabel, leaguesLabel, timeLabel],
            },
            winners, ownTeam, collectionLabel, remarkLabel,
            new Column
            {
                Place = Place.Right(520, 70), Along = Align.CENTRE, Spacing = 32, Children = [rewardsButton, leaderboardButton, bracketButton],
            },
        ];
        // Attached once, in the constructor, because the item is pooled: attaching in Initialize
        // would add another handler at each reuse.
        rewardsButton.onClick += ButtonClick_Rewards;
        leaderboardButton.onClick += ButtonClick_ShowLeaderboard;
        bracketButton.onClick += ButtonClick_ShowBracket;
    }

    /// <summary>
    /// Looked up anew at each use, so that it follows the records when they are replaced. Null if
    /// the player didn't take part.
    /// </summary>
    private UserGameEvent? Entry => gameEvent.EntryIn(serie.serie);

    public void Initialize((GameEvent GameEvent, GameEventSerie Serie) gameEventEntry)
    {
        (gameEvent, serie) = gameEventEntry;
        UpdateUI();
    }

    public void UpdateUI()
    {
        ShowEvent(gameEvent, serie.serie);
        // The date is taken in UTC, so it doesn't depend on the time zone of the device, and is
        // written as a short date in the selected language.
        timeLabel.Text =
            Localization.Prepare(TimeUtils.TimestampToDateTimeInUtc(serie.startDate).ToString("d", Localization.SelectedLanguageCulture));
        UpdateRewardsButton();
        leaderboardButton.Active = gameEvent.type.IsTournamentEvent();
        bracketButton.Active = gameEvent.type.IsEliminationEvent();
        winners.Active = gameEvent.type.HasSeries();
        collectionLabel.Active = !gameEvent.type.HasSeries();
        if (gameEvent.type.HasSeries())
            UpdateContestUI();
        else
            UpdateCollectionUI();
    }

    /// <summary>
    /// A missing entry doesn't match the pattern, so the button is hidden then too. The tab also
    /// calls this when a modal closes.
    /// </summary>
    public void UpdateRewardsButton() => rewardsButton.Active = Entry is { HasUnclaimedRewards: true };

    public void ButtonClick_Rewards() => OnShowRewards.Invoke(gameEvent, serie.serie);

    /// <summary>
    /// Opens on the final, at group 0.
    /// </summary>
    public void ButtonClick_ShowLeaderboard() => OnShowLeaderboard.Invoke(gameEvent, serie.serie, gameEvent.LastPhase, 0);

    public void ButtonClick_ShowBracket() => OnShowBracket.Invoke(gameEvent, serie.serie);

    private static Caption Remark(SKColor color, float right) =>
        new() { Format = TextStyle.Body(58).In(color) with { Wrap = true }, LocalizesAlignment = true, Place = Place.Right(COLUMN, right, 40, 40) };

    private static EmberButton BuildButton(LocKey text, string symbol, ButtonKind kind) =>
        new() { Text = Localization.Say(text), Symbol = symbol, Kind = kind, Width = 520, Height = 130 };

    private void UpdateContestUI()
    {
        // Kept between 1 and 3, as TeamColumn has 3 slots.
        int size = Math.Clamp(gameEvent.TeamSize, 1, TeamColumn.MOST);
        // Each player beyond the first adds a line of 210: the height is 440 for one, 650 for two
        // and 860 for three.
        Height = LEAST_HEIGHT + (size - 1) * TeamColumn.LINE;
        winners.Show(Localization.Say(size == 1 ? LocKey.WINNER : LocKey.WINNERS), serie.winnerIds, size);

        UserGameEvent? entry = Entry;
        bool isTournament = gameEvent.type.IsTournamentEvent();
        // In a tournament an entry alone isn't enough: a negative position means that the player
        // didn't reach the final round, and the remark says so. In other contests any entry shows
        // the team.
        ownTeam.Active = entry is not null && (!isTournament || entry.position >= 0);
        remarkLabel.Active = !ownTeam.Active;
        remarkLabel.Text = Localization.Say(entry is null ? LocKey.YOU_DIDNT_PARTICIPATE : LocKey.YOU_DIDNT_REACH_FINAL_ROUND);
        if (!ownTeam.Active)
            return;

        // A null entry has already returned above. Tournament positions count from 0, so 0 becomes
        // 1, while eliminations have their own wording.
        string position = isTournament ? Formats.Number(entry!.position + 1) : StringUtils.GetEliminationPositionText(entry!.position);
        // The player comes first, so he keeps his slot when the team is cut to size.
        ownTeam.Show(
            Localization.Prepare($"{Localization.LocalizeKey(LocKey.YOUR_POSITION)}: {position}"),
            [InformationController.LocalUserId, .. entry.GetTeammateUserIds()], size);
    }

    private void UpdateCollectionUI()
    {
        // A reused row may still have the greater height of a team contest.
        Height = LEAST_HEIGHT;
        ownTeam.Active = false;
        remarkLabel.Active = true;
        // Without an entry, the count of gathered eggs is 0.
        collectionLabel.Text = gameEvent.type.IsCollectionEvent()
            ? Localization.Say(LocKey.GAME_EVENT_X_EGGS_GATHERED, Entry?.totalCollectionPoints ?? 0)
            : Localization.Prepare(EventTexts.Summary(gameEvent));
        remarkLabel.Text = Localization.Say(Entry is null ? LocKey.YOU_DIDNT_PARTICIPATE : LocKey.GAME_EVENT_FINISHED_DESCRIPTION);
    }
}
