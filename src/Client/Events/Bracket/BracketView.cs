/*
 * Shows a window of neighbouring rounds of an elimination and turns it one round at a time. Show
 * starts at the current round and Follow keeps the window, but both take in the data with Read and
 * rebuild the columns with ShowRounds. That fills the pool and labels, then Arrange gives the
 * columns a common height, places the boxes, draws the lines and hides what is out of sight. A
 * change to a single match skips the rebuild and goes through EliminationMatchUpdated to Arrange.
 */
namespace EmberAndOath.Client;

/// <summary>Up to four rounds of an elimination side by side. If there are more, the arrows show the others.</summary>
public sealed class BracketView : View
{
    public const int MAX_ROUNDS = 4;

    public ScrollList scrollRect = null!;
    public Box roundContainer = null!;
    public ObjectPool<BracketRoundItem, BracketRoundItemData> roundPool = null!;
    public Caption[] roundLabels = null!;
    public RoundButton prevRoundArrow = null!, nextRoundArrow = null!;
    public Box prize = null!;
    public EventCup cup = null!;
    public Ribbon titleLabel = null!;

    public Signal<long, bool> OnSpectateMatch = new();

    /// <summary>
    /// Keyed by round, counted from 0. This is the caller's dictionary itself, not a copy.
    /// </summary>
    private Dictionary<int, List<GameEventEliminationMatch>> matches = [];
    private int roundCount, currentRound;

    /// <summary>The round in the leftmost column.</summary>
    public int firstRound { get; private set; }

    /// <summary>
    /// The furthest the window can turn: 2 for 6 rounds, which shows rounds 2 to 5, and 0 for up to
    /// 4 rounds.
    /// </summary>
    private int LastFirstRound => Math.Max(0, roundCount - MAX_ROUNDS);

    public void Show(GameEvent gameEvent, int serie, Dictionary<int, List<GameEventEliminationMatch>> matches)
    {
        Read(gameEvent, serie, matches);
        firstRound = Math.Clamp(currentRound, 0, LastFirstRound);
        cup.Show(gameEvent.type);
        titleLabel.Text = Localization.Prepare(EventTexts.Title(gameEvent.type, serie));
        UpdateUI();
    }

    /// <summary>Updates the matches, and keeps the rounds and the scrolled place that the player looks at.</summary>
    public void Follow(GameEvent gameEvent, int serie, Dictionary<int, List<GameEventEliminationMatch>> matches)
    {
        Read(gameEvent, serie, matches);
        // Only the upper end needs a check, because firstRound is never below 0.
        firstRound = Math.Min(firstRound, LastFirstRound);
        ShowRounds();
    }

    public void UpdateUI()
    {
        ShowRounds();
        scrollRect.ScrollToStart();
    }

    public void EliminationMatchUpdated(int round, int index)
    {
        // The round may be outside the window, or the match may have no box. Nothing has to change
        // then, as ShowRounds reads the matches afresh when the window turns.
        if (roundPool.GetActiveItems().Find(column => column.Data.round == round)?.GetMatchItem(index) is not { } box)
            return;

        box.UpdateUI();
        Arrange();   // the height of the box depends on its players
    }

    public void ButtonClick_PrevRound() => TurnTo(firstRound - 1);

    public void ButtonClick_NextRound() => TurnTo(firstRound + 1);

    protected override void Awake()
    {
        prevRoundArrow.onClick += ButtonClick_PrevRound;
        nextRoundArrow.onClick += ButtonClick_NextRound;
        // Scrolling moves no box, so it is enough to work out again which ones are in sight.
        scrollRect.scrollView.onScrolled += _ => ShowWhatIsInSight();
    }

    protected override void OnResized() => ShowWhatIsInSight();

    private void TurnTo(int round)
    {
        // Guards the public click methods too, which can be called while their arrow is disabled.
        if (round < 0 || round > LastFirstRound)
            return;

        firstRound = round;
        UpdateUI();
    }

    private void Read(GameEvent gameEvent, int serie, Dictionary<int, List<GameEventEliminationMatch>> matches)
    {
        this.matches = matches;
        roundCount = gameEvent.RoundCountOf(serie);
        // Without a count from the event, the highest round that has matches decides: keys 0 to 3
        // give 4 rounds. Max throws on an empty dictionary, so callers must pass at least one
        // round, as BracketViewController does.
        if (roundCount <= 0)
            roundCount = matches.Keys.Max() + 1;
        currentRound = gameEvent.CurrentRoundOf(serie);
    }

    private void ShowRounds()
    {
        // With 3 rounds in all this is 0, 1, 2, so there can be fewer columns than labels.
        List<int> rounds = [.. Enumerable.Range(firstRound, Math.Clamp(roundCount - firstRound, 0, MAX_ROUNDS))];
        // A round without matches still gets a column with an empty list, so later rounds keep
        // their places.
        roundPool.Set(rounds.Select(round => new BracketRoundItemData(round, roundCount, matches.GetValueOrDefault(round) ?? [])));
        // Labels are fixed and not pooled, so those without a column must be emptied.
        foreach ((int column, Caption label) in roundLabels.Index())
        {
            label.Text = column < rounds.Count ? Localization.Prepare(StringUtils.GetEliminationRoundName(rounds[column], roundCount)) : "";
            label.Format = label.Format.In(firstRound + column == currentRound ? Palette.EMBER.Light : Palette.TEXT_QUIET);
        }

        prevRoundArrow.Interactable = firstRound > 0;
        nextRoundArrow.Interactable = firstRound < LastFirstRound;
        // The prize belongs after the final, so it only shows when the last round is in the
        // window.
        prize.Active = firstRound == LastFirstRound;
        prize.Place = BracketLayout.Prize(hasOwnColumn: rounds.Count < MAX_ROUNDS);
        Arrange();
    }

    // The columns are as high as the highest one needs. The lines come last, because they connect boxes that must have their places.
    private void Arrange()
    {
        List<BracketRoundItem> columns = roundPool.GetActiveItems();
        // The first round in the window usually decides, as it has the most places. The appended
        // height of the list lets a small bracket fill the view, and keeps Max from failing when
        // there are no columns.
        float height = columns.Select(column => column.NeededHeight).Append(scrollRect.Height - BracketLayout.END_ROOM).Max();
        roundContainer.Height = height;
        foreach ((int place, BracketRoundItem column) in columns.Index())
            column.Arrange(BracketLayout.LeftOf(place), height);
        // Needs a loop of its own: a line reads the middle of a box in the next column, which the
        // loop above must have placed. The last column gets null and so has no lines.
        foreach ((int place, BracketRoundItem column) in columns.Index())
            column.UpdateLines(columns.ElementAtOrDefault(place + 1));
        ShowWhatIsInSight();
    }

    private void ShowWhatIsInSight()
    {
        // Boxes stand in the coordinates of the scrolled content, so the visible part starts at
        // the scrolled distance.
        float top = scrollRect.scrollView.Scrolled.Y;
        IReadOnlyList<BracketRoundItem> columns = roundPool.GetItems();
        for (int column = 0; column < columns.Count; column++)
            columns[column].ShowBetween(top, top + scrollRect.Height);
    }
}
