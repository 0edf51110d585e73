namespace EmberAndOath.Client;

/// <summary>The result of a match: shown to everybody at its end, and to a player who has lost while others still fight.</summary>
public sealed class GameOverViewController() : UIModalViewController<GameOverView>(GameOverLayout.Build)
{
    public required GameViewController gameViewController;
    public required ObjectiveViewController objectiveViewController;
    public required StatsViewController statsViewController;

    /// <summary>Null when nobody is signed in, because the points come from the server.</summary>
    public PointsTables? pointsTables =
        InformationController.SignedInUser is null ? null : PointsTables.Of(InformationController.Instance.GameData);

    private Game Game => gameViewController.Game;

    public override void Open()
    {
        base.Open();
        gameViewController.hud.SceneObject.Get<MatchHud>()!.HideDuring(WhileOpen);
        Show();
        if (Game.Finished && GetViewer() is { Won: false })
            SoundController.Instance.PlayClip(SFX.DEFEAT);
    }

    /// <summary>Updates the open screen. It may have been opened before the match ended or the server sent its result.</summary>
    public void Refresh()
    {
        if (IsOpen())
            Show();
    }

    // The player must choose one of the buttons.
    public override void HandleNavigationBack() { }

    public void ButtonClick_Home() => Close(gameViewController.Exit.Quit);

    public void ButtonClick_Spectate()
    {
        gameViewController.HasSeenResult = true;
        Close(null);
    }

    public void ButtonClick_ShowStats() => statsViewController.ShowStats(this);

    public void ButtonClick_Chat() => gameViewController.OpenChat(this);

    public void ShowObjective(Player player) => objectiveViewController.ShowObjective(player, isCompleted: false, this);

    protected override void Connect()
    {
        view.homeButton.onClick += ButtonClick_Home;
        view.spectateButton.onClick += ButtonClick_Spectate;
        view.statsButton.onClick += ButtonClick_ShowStats;
        view.chatButton.onClick += ButtonClick_Chat;
        WhileAlive.Listen(gameViewController.GameReplaced, _ => Refresh());
        WhileAlive.Listen(EventsManager.Instance.OnPlayerWon, ShowNews);
        WhileAlive.Listen(EventsManager.Instance.OnPlayerLost, ShowNews);
        WhileAlive.Listen(EventsManager.Instance.OnRoundStarted, _ => Refresh());   // the others have conquered land
    }

    private void Show()
    {
        ShowResult();
        ShowPlayers();
        ShowButtons();
    }

    private void ShowNews(Game game, Player player) => Refresh();

    private Player? GetViewer() => Data.Instance.gameContext is GameContext.REPLAY or GameContext.LIVE
        ? Game.GetPlayerWithId(RulesHost.LocalUserId())
        : Game.GetPointOfViewPlayer() ?? Game.GetLocalPlayer();

    private void ShowResult()
    {
        Player? viewer = GetViewer();
        LocKey result = viewer == null ? LocKey.GAME_OVER_MATCH_FINISHED
            : !viewer.Won ? LocKey.GAME_OVER_DEFEAT
            : Game.Draw ? LocKey.GAME_OVER_DRAW : LocKey.GAME_OVER_VICTORY;
        bool isDefeat = result == LocKey.GAME_OVER_DEFEAT;
        LocKey? reason = FindReason(viewer);
        view.reasonLabel.Active = reason is not null;
        if (reason is { } text)
            view.reasonLabel.Text = Localization.Say(text);
        view.resultLabel.Text = Localization.Say(result);
        view.resultLabel.IsGrey = isDefeat;
        view.banner.Active = isDefeat;
        view.laurels.Active = !isDefeat;
        view.rays.Color = (isDefeat ? Palette.IRON : Palette.BRASS).Bright.Fade(0.15f);

        // Only after a defeat: every place but the first is called so, and the player wants to know which one he reached.
        view.placeLabel.Active = isDefeat && !Game.gameSettings.teamGame && GameOverPlayerItem.IsFinished(viewer!);
        if (view.placeLabel.Active)
            view.placeLabel.Text = Localization.Prepare(
                $"{Localization.LocalizeKey(LocKey.YOUR_POSITION)}: {viewer!.Position + 1}/{Game.Players.Count}");
    }

    // Completed objectives and beaten players have been announced before, but not a headquarters that has fallen in the last round.
    private LocKey? FindReason(Player? viewer) =>
        !Game.Finished ? null
        : viewer is { LostReason: LostReason.LOST_REASON_COMMAND_CENTER } ? LocKey.PLAYER_LOST_CENTER_YOU
        : HasLandDecided() ? LocKey.GAME_SETTINGS_ROUNDS_TOOLTIP
        : null;

    // Whether the match ended at its limit of rounds, so that territories decided it.
    private bool HasLandDecided() => !Game.Players.Exists(player => player.HasCompletedObjective())
        && Game.Players.Exists(player => player.LostReason == LostReason.LOST_REASON_OBJECTIVE_NOT_COMPLETED);

    private void ShowPlayers()
    {
        List<Player> finished = [.. Game.Players.Where(GameOverPlayerItem.IsFinished).OrderBy(player => player.Position)];
        List<Player> playing = Game.Players.FindAll(player => !GameOverPlayerItem.IsFinished(player));
        view.playerPool.Set([.. finished, .. playing]);
        foreach (GameOverPlayerItem item in view.playerPool.GetActiveItems())
        {
            item.objectiveButtonGo.onClick.SetListener(() => ShowObjective(item.player));
            try
            {
                ShowPoints(item);
            }
            catch (Exception error)
            {
                Log.Error($"No points for {RulesJson.Write(item.player)}", error);
            }
        }

        view.playerDivider.Active = playing.Count > 0;
        view.playerDivider.SceneObject.SiblingIndex = finished.Count;
    }

    // Highlights what most players choose: to watch while others still fight, and to go home after the end.
    private void ShowButtons()
    {
        (EmberButton likely, EmberButton other) =
            Game.Finished ? (view.homeButton, view.spectateButton) : (view.spectateButton, view.homeButton);
        likely.Kind = ButtonKind.EMBER;
        likely.Glow = 60;
        other.Kind = ButtonKind.IRON;
        other.Glow = 0;
        view.chatButton.Active = gameViewController.HasChat;
    }

    private void ShowPoints(GameOverPlayerItem item)
    {
        Player player = item.player;
        bool isFinished = GameOverPlayerItem.IsFinished(player), isFirst = isFinished && player.Position == 0;
        if (pointsTables is null || !PointsTables.AreUsedIn(Game.gameSettings))
        {
            item.ShowPoints(0, 0, isWinOfDay: false);
            return;
        }

        int bonus = isFirst && player.FinishedObjective ? Constants.TROPHY_BOOST_FOR_OBJECTIVE : 0;
        bool isWinOfDay = isFirst && player.UserId == RulesHost.LocalUserId() && gameViewController.MatchResult is { winOfDay: true };
        item.ShowPoints(isFinished ? pointsTables.GetPoints(player) : null, bonus, isWinOfDay);
    }
}
