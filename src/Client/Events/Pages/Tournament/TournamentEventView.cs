/*
 * Keeps two phases apart: the one the tournament is in and the one whose leaderboard is shown.
 * EventUpdated sets both and redraws everything, while the arrows go through TurnTo, which changes
 * just the shown one and raises OnChangeLeaderboardPhase. UpdateLeaderboardUI draws what the
 * loaded records tell and empties the list. Entries and the player's position are handed in
 * afterwards through ShowLeaderboardEntries and ShowLeaderboardPosition.
 */
namespace EmberAndOath.Client;

/// <summary>The page of a tournament: its current phase, the player's tickets and team, and the leaderboard of each phase.</summary>
public sealed class TournamentEventView : EventPageView
{
    public EventTeam teamGo = null!;
    public PictureCount ticketsGo = null!, vipGo = null!;
    public Selector leaderboardPhase = null!;
    public Caption leaderboardGroupLabel = null!;
    public LongList<TournamentEventLeaderboardItem, TournamentEventLeaderboardData> leaderboardInfiniteScroll = null!;
    public TournamentStanding localPlayerGo = null!;

    public Signal<GameEvent, int, int> OnChangeLeaderboardPhase = new();

    /// <summary>
    /// Never below 0, and the last phase when the event isn't running.
    /// </summary>
    public int CurrentPhase { get; private set; }

    /// <summary>
    /// Moved by the arrows within 0 and LastPhase. EventUpdated sets it back to CurrentPhase, so an
    /// update leaves an older leaderboard that the player had turned to.
    /// </summary>
    public int CurrentLeaderboardPhase { get; private set; }

    /// <summary>How many teams on the shown leaderboard qualify for the next phase; null for the final.</summary>
    private int? Qualifying => CurrentLeaderboardPhase < gameEvent.LastPhase ? gameEvent.phases[CurrentLeaderboardPhase].qualifyingCount : null;

    public override void EventUpdated()
    {
        // A negative currentPhase, such as -1, becomes 0, because the value is used as an index
        // into the phases.
        CurrentPhase = Math.Max(0, gameEvent.IsRunning ? gameEvent.currentPhase : gameEvent.LastPhase);
        CurrentLeaderboardPhase = CurrentPhase;
        UpdateUI();
        UpdateLeaderboardUI();
    }

    public override void UpdateUI()
    {
        base.UpdateUI();
        descriptionLabel.Text = Localization.Prepare(DescribePhase());
        teamGo.Show(Entry, User);

        bool isVip = User.economyInfo.vipSubscriptionActive.Value;
        // Tickets and the VIP mark exclude each other, and both stay hidden until the player has
        // joined.
        ticketsGo.Active = Entry is not null && !isVip;
        vipGo.Active = Entry is not null && isVip;
        ticketsGo.Count = Entry?.OwnTickets ?? 0;

        playButton.Text = Localization.Say(Entry is null ? LocKey.JOIN : gameEvent.IsRunning ? LocKey.BATTLE : LocKey.REWARDS);
    }

    public void UpdateLeaderboardUI()
    {
        int phase = CurrentLeaderboardPhase;
        // With CurrentPhase 1 and LastPhase 2, phases 0 and 1 have begun, while phase 2 has not
        // and is the final.
        bool hasBegun = phase <= CurrentPhase, isFinal = phase >= gameEvent.LastPhase;
        UserGameEventPhase? standing = hasBegun ? gameEvent.StandingIn(serie, phase) : null;

        leaderboardPhase.Show(Localization.Prepare(gameEvent.GetPhaseName(phase)), phase > 0, !isFinal);
        // Groups are counted from 0, so group 0 is shown as 1. The final has no group label.
        leaderboardGroupLabel.Text = standing is null || isFinal ? "" : Localization.Say(LocKey.GROUP_X, standing.group + 1);
        localPlayerGo.Active = standing is not null;
        localPlayerGo.Show(standing?.points ?? 0, gameEvent.IsForTeams);

        leaderboardInfiniteScroll.Place = TournamentEventLayout.Board(withStanding: standing is not null);
        // The order matters: a phase that hasn't begun has no standing either, so it must be
        // tested first. In the final, a player without a standing gets no message.
        leaderboardInfiniteScroll.Empty = !hasBegun ? Localization.Say(LocKey.ROUND_NOT_STARTED)
            : standing is null && !isFinal ? Localization.Say(LocKey.ROUND_NOT_PARTICIPATING)
            : "";
        // Removes the entries of the phase shown before, so that they don't stand under the new
        // heading.
        leaderboardInfiniteScroll.Show([]);
    }

    public void ShowLeaderboardLoading() => leaderboardInfiniteScroll.ShowLoading();

    public void ShowLeaderboardLoadingError(LocKey errorKey, Action retry) => leaderboardInfiniteScroll.ShowError(errorKey, retry);

    /// <summary>
    /// Positions count from 0. If 4 teams qualify, positions 0 to 3 are marked as qualifying and
    /// position 3 gets the line. In the final Qualifying is null, and since both comparisons with
    /// null are false, no entry is marked.
    /// </summary>
    public void ShowLeaderboardEntries(UserLeaderboardInfo leaderboardInfo) =>
        leaderboardInfiniteScroll.Show(leaderboardInfo.entries.ConvertAll(entry =>
            new TournamentEventLeaderboardData(entry, IsQualificationCell(entry.position), qualifies: entry.position < Qualifying)));

    /// <param name="position">Counted from 0.</param>
    public void ShowLeaderboardPosition(long position) =>
        localPlayerGo.ShowPosition(position, Qualifying is { } count ? position < count : null);

    public bool IsQualificationCell(int position) => position + 1 == Qualifying;

    public void ButtonClick_PrevPhase() => TurnTo(CurrentLeaderboardPhase - 1);

    public void ButtonClick_NextPhase() => TurnTo(CurrentLeaderboardPhase + 1);

    protected override void Awake()
    {
        base.Awake();
        leaderboardPhase.prevArrow.onClick += ButtonClick_PrevPhase;
        leaderboardPhase.nextArrow.onClick += ButtonClick_NextPhase;
    }

    protected override void ShowTime() => phaseLabel.Text = Localization.Prepare(EventTexts.Standing(gameEvent, serie));

    private void TurnTo(int phase)
    {
        if (phase < 0 || phase > gameEvent.LastPhase)
            return;

        CurrentLeaderboardPhase = phase;
        // Must come before the signal: it empties the list, and would wipe out whatever a listener
        // has put there, such as the loading state.
        UpdateLeaderboardUI();
        OnChangeLeaderboardPhase.Invoke(gameEvent, serie, phase);
    }

    private string DescribePhase()
    {
        if (!gameEvent.IsRunning)
            return EventTexts.Farewell(gameEvent);

        bool isFinal = CurrentPhase >= gameEvent.LastPhase;
        if (gameEvent.state == GameEventState.BREAK)
        {
            // The final has no phase at CurrentPhase + 1, so the line about the next round is left
            // out.
            return Localization.Fill(LocKey.BREAK_DESCRIPTION)
                + (isFinal ? "" : $"\n{Localization.Fill(LocKey.NEXT_ROUND, gameEvent.GetPhaseName(CurrentPhase + 1))}");
        }

        // ElementAtOrDefault doesn't throw when CurrentPhase lies past the end of the list.
        if (gameEvent.phases.ElementAtOrDefault(CurrentPhase) is not { } phase)
            return "";

        string groups = Localization.Fill(LocKey.GAME_EVENT_GROUP_SIZE, phase.groupSize) + EventTexts.WIDE_GAP
            + Localization.Fill(LocKey.GAME_EVENT_QUALIFIED, phase.qualifyingCount);
        return Localization.Fill(LocKey.GAME_EVENT_GOAL_POINTS_TIME, EventTexts.Duration(phase.durationInMinutes))
            + (isFinal ? "" : $"\n{groups}");
    }
}
