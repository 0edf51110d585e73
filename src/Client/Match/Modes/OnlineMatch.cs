using System.Globalization;

namespace EmberAndOath.Client;

/// <summary>
/// A match on the server in which the player takes part. The server also decides which player's client plans for the computer players.
/// </summary>
public sealed class OnlineMatch(GameViewController match) : ServerMatch(match)
{
    private const int FEW_WINS = 2;

    // More than a round has room for. Another player's client can send any number of orders, and each one that is shown takes time.
    private const int MOST_MOVES = 20, MOST_ORDERS = 200;

    private RoundCommits commits = null!;
    private bool hasGivenUp;

    public override bool CanWithdrawTurn => true;

    /// <summary>By user id; null before the server's first ping.</summary>
    public Dictionary<long, MatchPingState>? MatchPingStates { get; private set; }

    private Player LocalPlayer => Game.GetLocalPlayer()!;

    private IEnumerable<Player> Teammates => Game.GetTeamPlayers(LocalPlayer.TeamId).Where(player => player != LocalPlayer);

    public override void Init()
    {
        base.Init();
        commits = SceneObject.Add(new RoundCommits(Match, this));
        ForgetToRejoin();
        WhileAlive.Listen(InformationController.Instance.OnRefetched, ForgetToRejoin);
        PlatformServices.CrashReports.SetCustomKey("MatchId", MatchId.ToString(CultureInfo.InvariantCulture));
        NoteRankedMatch();
        if (Game.gameSettings.teamGame && InformationController.Instance.GameData.voiceChatEnabled)
            Match.VoiceChatController.ShowChatUI();
        SeatComputerPlayers();
        if (Game.gameSettings is { ranked: true, teamGame: false })
            CPUChatManager.Seat(Match);
        if (Data.Instance.turnTime >= 0)
            StartTimer(MathF.Max(LAST_MOMENT, Data.Instance.turnTime));
        TakeUpPlans();
    }

    public override void Tick()
    {
        base.Tick();
        if (hasGivenUp)
            PlanSurrender();
    }

    public override void OnRoundOpened()
    {
        base.OnRoundOpened();
        ShowTeammates();
    }

    public override void Advise()
    {
        base.Advise();
        if (Game.gameSettings.maxAttackRounds > 0 && Game.AttackRoundNumber == Game.FIRST_ROUND && IsNewToTheClock())
            Match.MatchTimerView.ShowHint();
    }

    public override void OnLeaving()
    {
        base.OnLeaving();
        // There is no game if the map has failed to load.
        Data.Instance.teamFightsOn = Match.Game is { Finished: false, gameSettings.teamGame: true } && Teammates.Any(player => !player.Lost);
        if (!ConnectionManager.Instance.IsConnected)
            return;   // he may want to return when the server can be reached again

        PersistentData.SetLong(Variables.DECLINED_MATCH, MatchId);   // who leaves a running match needn't be asked whether to return
        PersistentData.Save();
    }

    public override void OnPlanChanged(long userId) => SendTeamActionsPreview(userId);

    public override void OnPlanned(PlayerAction action)
    {
        if (action is EndTurnAction)
            commits.Commit(action.UserId);
    }

    public override void OnPlansDropped() => commits.Stop();

    public override void OnResynced(bool showMessage)
    {
        base.OnResynced(showMessage);
        TakeUpPlans();
    }

    public override void WithdrawTurn() =>
        commits.CancelRoundActions(onFailure: result => AlertViewController.Instance.Tell(result.GetLocKey()));

    /// <summary>If the player has ended his turn, it is taken back first. If it is too late for that, he surrenders in the next round.</summary>
    public override void Surrender(Player player)
    {
        hasGivenUp = true;
        if (Match.Plans.HasEndedTurn(player.UserId))
            commits.CancelRoundActions(onFailure: null);
        else
            PlanSurrender();
    }

    /// <summary>Is called when the server has taken back the player's turn, which can happen after the time has run out.</summary>
    internal void OnTurnWithdrawn()
    {
        Match.Planner.Reopen(LocalPlayer.UserId);
        OnlineTimer = MathF.Max(LAST_MOMENT, OnlineTimer);
        ShowWhoIsDone();
        if (hasGivenUp)
            PlanSurrender();
    }

    protected override void HandlePlayersMessage(Message message)
    {
        switch (message)
        {
            case HandleBotMessage bots when bots.matchId == MatchId:
                OnHandleBotMessage(bots);
                break;
            case MatchPingMessage ping when ping.matchId == MatchId:
                OnMatchPingMessage(ping);
                break;
            case TeamActionsPreviewMessage preview when preview.matchId == MatchId:
                OnTeamActionsPreviewMessage(preview);
                break;
        }
    }

    protected override void OnTimeIsUp()
    {
        if (Match.CanMakeActions(LocalPlayer))
            AutoCommit.AutoCommitRoundActions(Match, LocalPlayer);
    }

    // Otherwise, the play button of the menu would offer the match again after its end.
    private static void ForgetToRejoin() => InformationController.Instance.RejoinMatchId = 0;

    private static bool IsNewToTheClock() => InformationController.SignedInUser is { statsInfo: var stats } user
        && (user.accountInfo.Onboarding == OnboardingKind.TRAINING
            ? stats is { TrainingWins: >= FEW_WINS, TotalWins: 0 }
            : stats.TotalWins <= FEW_WINS);

    private void NoteRankedMatch()
    {
        if (!Game.gameSettings.ranked)
            return;

        if (Data.Instance.queueMap != null)
            PersistentData.SetBool(Variables.CHOOSE_MAP_FROM_AD, false);
        PersistentData.SetBool(Variables.FREE_TOKENS_FLAG, true);
        PersistentData.Save();
    }

    // Shows the plans that have come with the match's state from the server.
    private void TakeUpPlans()
    {
        Match.Previews.Replace(LocalPlayer.UserId, Match.Plans[LocalPlayer.UserId]);
        ShowTeammates();
        if (Match.Plans.HasEndedTurn(LocalPlayer.UserId))
            commits.AwaitOthers();
        ShareOwnPlan();
    }

    private void ShowTeammates()
    {
        foreach (Player player in Teammates)
            Match.Previews.Replace(player.UserId, Match.Plans[player.UserId]);
        Match.mapViewController.UpdateAll();
    }

    // Is called in each frame, because a new round or a new state from the server may have dropped the planned surrender.
    private void PlanSurrender()
    {
        if (Game.Finished || LocalPlayer.Lost)
            return;

        LocalPlayer.SurrenderNextTurn = true;
        if (!Match.Plans.HasEndedTurn(LocalPlayer.UserId) && !Match.Queue.Has<SurrenderAction>(LocalPlayer.UserId))
            base.Surrender(LocalPlayer);
    }

    // The server itself tells everybody the plan of an ended turn. Sent once more, it could arrive in the next round.
    private void ShareOwnPlan()
    {
        if (!Match.Plans.HasEndedTurn(LocalPlayer.UserId))
            SendTeamActionsPreview(LocalPlayer.UserId);
    }

    private void SendTeamActionsPreview(long userId)
    {
        if (Game.gameSettings.teamGame)
            PlayerMatchModule.TeamActionsPreview(MatchId, userId, Gzip.Compress(RulesJson.Write(Match.Plans[userId])));
    }

    private void OnHandleBotMessage(HandleBotMessage message)
    {
        if (message.botControllerId != InformationController.LocalUserId)
        {
            Match.CpuPlayerControllers.ForEach(computer => computer.Disable());
            return;
        }

        Match.CpuPlayerControllers.ForEach(computer => computer.Enable());
        PlayerMatchModule.HandleBotConfirm(MatchId, InformationController.LocalUserId);
    }

    private void OnMatchPingMessage(MatchPingMessage message)
    {
        bool isTeammateBack = Teammates.Any(player => IsSilent(MatchPingStates, player) && !IsSilent(message.matchPingStates, player));
        MatchPingStates = message.matchPingStates;
        if (isTeammateBack)
            ShareOwnPlan();   // he has missed what was sent meanwhile
        PlayerMatchModule.MatchPong(MatchId, LocalPlayer.UserId, lastReceivedRound, simulating: Match.Queue.Count > 0);
    }

    private static bool IsSilent(Dictionary<long, MatchPingState>? states, Player player) =>
        states?.GetValueOrDefault(player.UserId) is { pingAnswered: false };

    private void OnTeamActionsPreviewMessage(TeamActionsPreviewMessage message)
    {
        Player? teammate = Game.GetPlayerWithId(message.userId);
        if (teammate == LocalPlayer || !Player.SameTeam(teammate, LocalPlayer) || Gzip.Decompress(message.actionListJson) is not { } json)
            return;

        List<PlayerAction> actions = RoundPlans.Read(json).FindAll(action => action.UserId == message.userId);
        actions = [.. actions.Except(actions.OfType<AttackOrTransferAction>().Skip(MOST_MOVES)).Take(MOST_ORDERS)];
        Match.Plans[message.userId] = actions;
        if (Match.Queue.Count > 0)
            return;   // he plans the next round already, and is shown when this one has been played

        Match.Previews.Replace(message.userId, actions);
        Match.mapViewController.UpdatePlan(message.userId);
        ShowWhoIsDone();   // he may have taken his turn back
    }
}
