/*
 * Keeps two rounds apart: the one being played, which the texts and the countdown describe, and
 * the one whose matches are listed. EventUpdated sets both and redraws everything, the arrows
 * change only the listed round, and EliminationMatchUpdated redraws single rows. ShowTime runs
 * every second through the base class and works out the texts and the main button anew. The layout
 * must have created the widgets before Awake subscribes to them.
 */
namespace EmberAndOath.Client;

/// <summary>The page of an elimination: its current state, the player's team, and the matches of each round.</summary>
public sealed class EliminationEventView : EventPageView
{
    private const float FEE_TEXT_SIZE = 88;

    public EventTeam teamGo = null!;
    public EmberButton rulesButton = null!, bracketButton = null!;
    public Selector matchesRound = null!;
    public LongList<EliminationEventMatchItem, EliminationEventMatchData> matchesInfiniteScroll = null!;

    public Signal OnShowRules = new(), OnShowBracket = new();
    public Signal<long> OnSpectateMatch = new();

    /// <summary>
    /// Changes only in EventUpdated; the texts refreshed each second rely on it.
    /// </summary>
    public int CurrentRound { get; private set; }

    /// <summary>
    /// The round in the list, from 0 to RoundCount - 1 when reached by the arrows.
    /// </summary>
    public int CurrentMatchesRound { get; private set; }

    private int RoundCount => gameEvent.RoundCountOf(serie);

    public override void EventUpdated()
    {
        // Must precede UpdateUI, which reaches DescribeRound through ShowTime and reads the
        // current round there.
        CurrentRound = gameEvent.CurrentRoundOf(serie);
        // Takes the list back to the current round, even if the player had turned to another.
        CurrentMatchesRound = CurrentRound;
        UpdateUI();
        UpdateMatchesUI();
    }

    public override void UpdateUI()
    {
        base.UpdateUI();
        teamGo.Show(Entry, User);
    }

    public void UpdateMatchesUI()
    {
        int round = CurrentMatchesRound;
        // Rounds count from 0: of 4 rounds, round 0 has none before it and round 3 none after it.
        matchesRound.Show(Localization.Prepare(StringUtils.GetEliminationRoundName(round, RoundCount)), round > 0, round < RoundCount - 1);

        List<EliminationEventMatchData> rows = [];
        // The own match goes first and isn't removed from the full list below. With it the other
        // rows start at position 1, without it at 0.
        if (User.GetGameEventEliminationMatch(round) is { } own)
            rows.Add(new(0, own, isLocalMatch: true));
        foreach (GameEventEliminationMatch match in MatchesOf(round))
            rows.Add(new(rows.Count, match, isLocalMatch: false));
        matchesInfiniteScroll.Show(rows);
    }

    /// <summary>
    /// Redraws rows in place, without rebuilding the list, from the match objects they already
    /// hold.
    /// </summary>
    public void EliminationMatchUpdated(GameEventType type, int serie, int round, int index)
    {
        foreach (EliminationEventMatchItem item in matchesInfiniteScroll.Items)
        {
            // Rows without data are skipped. The loop doesn't stop at a hit, because the player's
            // own match can have two rows.
            if (item.Data?.match is { } match && (match.gameEventType, match.serie, match.round, match.index) == (type, serie, round, index))
                item.UpdateUI();
        }
    }

    public void ShowMatchesLoading() => matchesInfiniteScroll.ShowLoading();

    public void ShowMatchesLoadingError(LocKey errorKey, Action retry) => matchesInfiniteScroll.ShowError(errorKey, retry);

    public void ButtonClick_PrevRound() => TurnTo(CurrentMatchesRound - 1);

    public void ButtonClick_NextRound() => TurnTo(CurrentMatchesRound + 1);

    public void ButtonClick_ShowRules() => OnShowRules.Invoke();

    public void ButtonClick_ShowBracket() => OnShowBracket.Invoke();

    protected override void Awake()
    {
        base.Awake();
        matchesRound.prevArrow.onClick += ButtonClick_PrevRound;
        matchesRound.nextArrow.onClick += ButtonClick_NextRound;
        rulesButton.onClick += ButtonClick_ShowRules;
        bracketButton.onClick += ButtonClick_ShowBracket;
        // The list creates its rows itself, so each new one is linked here to the view's signal.
        matchesInfiniteScroll.OnNewItem += item => item.OnSpectateMatch += OnSpectateMatch.Invoke;
    }

    protected override void ShowTime()
    {
        phaseLabel.Text = Localization.Prepare(EventTexts.Standing(gameEvent, serie));
        descriptionLabel.Text = Localization.Prepare(DescribeState());

        // An entry fee adds a second line to the button, so the text shrinks from 120 to 88.
        playButton.TextSize = Entry is null && gameEvent.EntryFee > 0 ? FEE_TEXT_SIZE : EventPageLayout.BUTTON_TEXT_SIZE;
        // Without an entry the button offers to join; with one it leads to the battle while the
        // event runs, and to the rewards afterwards.
        playButton.Text = Entry is null ? DescribeEntry() : Localization.Say(gameEvent.IsRunning ? LocKey.BATTLE : LocKey.REWARDS);
    }

    private static List<GameEventEliminationMatch> MatchesOf(int round) =>
        InformationController.Instance.GetGameEventEliminationMatchesForRound(round);

    private static bool IsDecided(GameEventEliminationMatch match) => match.state != GameEventEliminationMatchState.PENDING;

    private string DescribeEntry()
    {
        // The fee stands on its own line at 60% of the button's text, so 52.8 at size 88. A free
        // event gets no such line.
        string fee = gameEvent.EntryFee > 0 ? Formats.Write($"<br><size=60%><sprite name=\"hardcurrency\"> {gameEvent.EntryFee}</size>") : "";
        return Localization.Prepare(Localization.LocalizeKey(LocKey.JOIN) + fee);
    }

    /// <summary>
    /// Only the joining phase and the two phases of a round have a text besides the farewell; other
    /// states leave the description empty.
    /// </summary>
    private string DescribeState() => gameEvent.state switch
    {
        GameEventState.INACTIVE => EventTexts.Farewell(gameEvent),
        GameEventState.ELIMINATION_JOIN =>
            Localization.Fill(LocKey.GAME_EVENT_MATCHES_RANDOMLY_GENERATED)
            + $"\n{Localization.Fill(LocKey.GAME_EVENT_MAX_TEAMS, gameEvent.maxTeams)}",
        GameEventState.ELIMINATION_START_MATCH or GameEventState.ELIMINATION_WAIT_FOR_MATCHES => DescribeRound(),
        _ => "",
    };

    private string DescribeRound()
    {
        // Counts the round being played, even while the list shows another.
        List<GameEventEliminationMatch> all = MatchesOf(CurrentRound);
        LocKey? outcome = GetOutcome();
        // The deadline for starting concerns only a player who has joined and has no outcome yet.
        // Others see the deadline for finishing the matches.
        bool mustStart = Entry is not null && outcome is null && gameEvent.state == GameEventState.ELIMINATION_START_MATCH;
        return string.Join('\n',
            Localization.Fill(outcome ?? LocKey.GAME_EVENT_ELIMINATION_GOAL),
            mustStart
                ? Localization.Fill(LocKey.GAME_EVENT_JOIN_MATCH_WITHIN, Countdown.Plain(gameEvent.GetSecondsToEndOfEliminationStartMatch()))
                : Localization.Fill(LocKey.GAME_EVENT_FINISH_MATCH_WITHIN, Countdown.Plain(gameEvent.GetSecondsToEndOfEliminationWaitForMatches())),
            Localization.Fill(LocKey.GAME_EVENT_MATCHES_FINISHED, all.Count(IsDecided), all.Count));
    }

    // Null while the player still has to fight in this round, also if his match in it isn't known yet, and for those who haven't joined.
    private LocKey? GetOutcome()
    {
        // Finds the player's latest known match up to now. In round 2, with matches known only for
        // rounds 0 and 1, it is the one of round 1.
        GameEventEliminationMatch? last =
            Enumerable.Range(0, CurrentRound + 1).Select(User.GetGameEventEliminationMatch).LastOrDefault(static match => match is not null);
        if (last is null || !IsDecided(last))
            return null;
        // A decided match without a list of winners also counts as lost.
        if (last.GetWinnerUserIds()?.Contains(User.accountInfo.userId) != true)
            return LocKey.GAME_EVENT_ELIMINATION_YOU_LOSE;
        // He won an earlier round, but his match in this one isn't known yet, so there is no
        // outcome to report.
        if (last.round < CurrentRound)
            return null;
        // Of 4 rounds, a win in round 3 is the final victory; a win in round 2 only takes him
        // further.
        return last.round == RoundCount - 1 ? LocKey.GAME_OVER_VICTORY : LocKey.GAME_EVENT_ELIMINATION_YOU_WIN;
    }

    /// <summary>
    /// Ignores rounds outside the range, so the button methods can pass a neighbour without
    /// checking it.
    /// </summary>
    private void TurnTo(int round)
    {
        if (round < 0 || round >= RoundCount)
            return;

        CurrentMatchesRound = round;
        UpdateMatchesUI();
    }
}
