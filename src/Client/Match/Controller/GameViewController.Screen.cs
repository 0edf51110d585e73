using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Updates the HUD when the plan changes, and handles its buttons.</summary>
public sealed partial class GameViewController
{
    private const float WARNING_SECONDS = 2.5f, WARNING_WIDTH = 2400;

    /// <summary>Raised when the local player's plan changes, with the number of listed actions and whether the counter pulses.</summary>
    public Signal<int, bool> ActionCountChanged = new();

    /// <summary>Raised when <see cref="MapInfoMode"/> or <see cref="ObjectiveInfoMode"/> changes.</summary>
    public Signal MapModeChanged = new();

    /// <summary>Raised for the first <see cref="Game"/> of the match, and after each resync.</summary>
    public Signal<Game> GameReplaced = new();

    /// <summary>Whether the map shows the continents and their bonuses.</summary>
    public bool MapInfoMode => MapModes.ShowsContinents;

    /// <summary>Whether the map shows what a player has to conquer.</summary>
    public bool ObjectiveInfoMode => MapModes.ShowsObjective;

    /// <summary>Whether to show the button that ends the turn.</summary>
    public bool OffersEndTurn => Game?.GetLocalPlayer() is { } player && CanMakeActions(player) && CanEndTurn(player)
        && !ObjectiveInfoMode && ActiveTool?.AllowEndTurn() != false && Mode.OffersEndTurn;

    /// <summary>Whether to show hints: only if they are switched on, and only until the player reaches the second league.</summary>
    public bool HasGameAssistance =>
        SettingsController.GameAssistance && InformationController.SignedInUser is not { statsInfo.league: > 0 } && Mode.OffersHints;

    /// <summary>The user only watches, so he sees one round after the other and never plans.</summary>
    public bool IsOnlyWatched => Mode.IsWatched || Game.GetLocalPlayer() is { Lost: true };

    public bool ShouldShowActionsButton => !Mode.IsWatched;

    public bool ShouldShowObjectiveButton => !Mode.IsWatched && Game.gameSettings.objectives;

    public void UpdateUserInterface()
    {
        if (Game.GetLocalPlayer() is not { } player)
            return;

        CardDeckView.UpdateEnergyAndCards(player);
        if (turnActionListViewController.IsOpen())
            turnActionListViewController.UpdateUI();
        Tools.ActivateToolOfTheRound(player);   // before the count, whose listeners ask the tool whether the turn may end
        UpdateActionCount(pulse: false);
    }

    public void UpdateActionCount(bool pulse) =>
        ActionCountChanged.Invoke(GetTurnActionsForLocalPlayer().Count(action => action.Type.ShowInList()), pulse);

    public void ButtonClick_Settings() => Present(gameMenuViewController);

    public void ButtonClick_PlayerInfo() => Present(infoViewController);

    public void ButtonClick_RocketAttack()
    {
        if (Game.GetLocalPlayer() is { } player && CanMakeActions(player))
            UseTool(PlayerTools.ROCKET_ATTACK_TOOL, card: null);
    }

    public void ButtonClick_CancelTool() => CancelCardUsage();

    public void ButtonClick_CancelRoundActions() => Mode.WithdrawTurn();

    public void ButtonClick_NormalMode() => ViewNormalMode();

    public void ButtonClick_MapInfo() => MapModes.ToggleContinents();

    public void ButtonClick_Objective()
    {
        if (Game.GetPointOfViewPlayer() is { } player)
            MapModes.ShowObjective(player);
    }

    /// <summary>Ends the turn. Without a planned attack or move, the first press in a round only shows a warning.</summary>
    public void ButtonClick_NextPhase(RectTransform button)
    {
        if (Game.GetLocalPlayer() is not { } player || !CanMakeActions(player))
            return;

        if (CaptainViewController.Instance.IsVisible())
            CaptainViewController.Instance.Hide();
        if (!Mode.AllowsEndTurn() || !CanEndTurn(player))
            return;

        UIBalloonHelpViewController balloon = UIBalloonHelpViewController.Instance;
        if (Game.RoundType == RoundType.ATTACK && !Opening.HasWarnedOfNoAttack
            && PlayerUtils.GetAttackOrMoveCount(Game, GetTurnActionsForLocalPlayer(), player.UserId) == 0)
        {
            Opening.HasWarnedOfNoAttack = true;
            balloon.Display(Localization.Say(LocKey.NO_ATTACKS_WARNING_TOOLTIP), button, TooltipSide.TOP_LEFT,
                new Vector2(0, -33), WARNING_SECONDS, WARNING_WIDTH, dismissWithTap: false, onClose: null);
            return;
        }

        balloon.Hide();
        EndTurn(player);
    }

    public void ViewNormalMode() => MapModes.ShowNormal();

    public ContinentViewController GetContinentViewController(int continentId) => mapViewController.GetContinentViewController(continentId)
        ?? throw new KeyNotFoundException($"ContinentViewController not found for continentId {continentId}"
            + $" continentViewControllers={mapViewController.continentViewControllers.Length}"
            + $" continents={Game.Map.Continents.Count} map={Game.gameSettings.mapType}");

    /// <summary>Closes the lists at the edges and the panel of a new round, so that they don't cover what opens next.</summary>
    public void HideAllBreakdowns()
    {
        startTurnViewController.Dismiss();
        (Tools.Find(PlayerTools.PLACE_TROOP_TOOL) as PlaceTroopTool)?.HideBreakdown();
        turnActionListViewController.Hide();
    }

    public void ShowObjectiveHint()
    {
        if (Game.gameSettings.objectives)
            objectiveShinyEffect.PlayAnimation(MatchTools.SHINE, null, animationFromCurrentState: false, disableOnFinish: false);
    }

    /// <summary>Marks the teammates of the local player in the list of players.</summary>
    public void ShowYourTeamHint()
    {
        if (Game.GetLocalPlayer() is not { } local)
            return;

        foreach (Player teammate in Game.GetTeamPlayers(local.TeamId).Where(player => player != local))
            headerPlayerListViewController.ShowHint(teammate.UserId, Localization.Say(LocKey.YOUR_TEAMMATE));
    }

    /// <summary>Adds the sources of the new round's energy, as titles and amounts.</summary>
    public void PopulateEnergyBreakdown(List<(string title, string value)> items)
    {
        items.Add((Localization.Say(LocKey.START_TURN_BASE_ENERGY), Formats.Number(Player.ENERGY_PER_TURN)));
        if (Game.GetLocalPlayer() is not { PreviousConqueredNationsInTurn: > 0 and var conquered })
            return;

        string title = Localization.Say(LocKey.START_TURN_CONQUERED_NATIONS_ENERGY, Player.MAX_CONQUER_ENERGY_PER_TURN);
        items.Add((title, Formats.Number(Player.GetConquestEnergy(conquered))));
    }

    /// <summary>Shows the deck, except to spectators.</summary>
    internal void ShowDeck()
    {
        if (Mode.IsWatched)
            CardDeckView.Hide(immediate: true);
        else
            CardDeckView.Show(immediate: true);
    }

    /// <summary>Closes the panel, the list or the map mode that is open.</summary>
    /// <returns>False if there is none.</returns>
    internal bool CloseInformation()
    {
        if (startTurnViewController.IsShown || turnActionListViewController.IsShown
            || Tools.Find(PlayerTools.PLACE_TROOP_TOOL) is PlaceTroopTool { breakdown.IsShown: true })
            HideAllBreakdowns();
        else if (MapInfoMode || ObjectiveInfoMode)
            ViewNormalMode();
        else
            return false;

        return true;
    }

    /// <summary>Closes what is open over the map, or undoes the last step with the active tool.</summary>
    /// <returns>False if there is nothing to close or undo.</returns>
    private bool StepBack() => CloseInformation() || ActiveTool?.StepBack() == true;

    private void ListenToHotkeys()
    {
        WhileAlive.Listen(HotkeysController.Instance.OnShowObjectives, () =>
        {
            if (Game.gameSettings.objectives && HotkeysController.MayStandIn(objectiveShinyEffect.SceneObject))
                ButtonClick_Objective();
        });
        WhileAlive.Listen(HotkeysController.Instance.OnOpenChat, () =>
        {
            if (HotkeysController.MayStandIn(SceneObject))
                ButtonClick_Chat();
        });
        WhileAlive.Listen(HotkeysController.Instance.OnOpenEmojis, () =>
        {
            if (HotkeysController.MayStandIn(SceneObject))
                inGameChatViewController.ButtonClick_OpenChat();
        });
    }
}
