using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Keeps what stands around the map in step with the plan, and answers its buttons.</summary>
public sealed partial class GameViewController
{
    private const float WARNING_SECONDS = 2.5f, WARNING_WIDTH = 2400;

    /// <summary>Raised whenever the local player's plan is another one, with the number of actions to be seen in it and whether to point that out.</summary>
    public Signal<int, bool> ActionCountChanged = new();

    private bool warnedNoAttackActions;

    public void UpdateUserInterface()
    {
        if (Game.GetLocalPlayer() is not { } player)
            return;

        CardDeckView?.UpdateEnergyAndCards(player);
        ActivateToolOfTheRound(player);   // before the count, whose listeners ask the tool whether the turn may end
        UpdateActionCount(pulse: false);
    }

    public void UpdateActionCount(bool pulse) =>
        ActionCountChanged.Invoke(GetTurnActionsForLocalPlayer().Count(action => action.Type.ShowInList()), pulse);

    public void ButtonClick_Settings() => Open(gameMenuViewController);

    public void ButtonClick_PlayerInfo() => Open(infoViewController);

    /// <summary>Ends the turn. Who hasn't planned any attack is asked once whether he means it.</summary>
    public void ButtonClick_NextPhase(RectTransform button)
    {
        if (Game.GetLocalPlayer() is not { } player || !CanMakeActions(player) || !CanEndTurn(player))
            return;

        UIBalloonHelpViewController balloon = Scenes.FindFirst<UIBalloonHelpViewController>()!;
        if (Game.RoundType == RoundType.ATTACK && !warnedNoAttackActions
            && PlayerUtils.GetAttackOrMoveCount(Game, GetTurnActionsForLocalPlayer(), player.UserId) == 0)
        {
            warnedNoAttackActions = true;
            balloon.Display(Localization.Say(LocKey.NO_ATTACKS_WARNING_TOOLTIP), button, TooltipSide.TOP_LEFT,
                new Vector2(0, -33), WARNING_SECONDS, WARNING_WIDTH, dismissWithTap: false, onClose: null);
            return;
        }

        balloon.Hide();
        ActivatePlayerTool(GetPlayerTool(PlayerTools.END_TURN_TOOL));
        PlayAction(new EndTurnAction(player.UserId, false));
    }

    /// <summary>Makes room at the edges for what opens next.</summary>
    public void HideAllBreakdowns()
    {
        (GetPlayerTool(PlayerTools.PLACE_TROOP_TOOL) as PlaceTroopTool)?.HideBreakdown();
        turnActionListViewController?.Hide();
    }

    public void ShowObjectiveHint()
    {
        if (Game.gameSettings.objectives)
            objectiveShinyEffect?.PlayAnimation(MatchTools.SHINE, null, animationFromCurrentState: false, disableOnFinish: false);
    }

    /// <summary>Points out the others of the local player's team.</summary>
    public void ShowYourTeamHint()
    {
        if (Game.GetLocalPlayer() is not { } local)
            return;

        foreach (Player teammate in Game.GetTeamPlayers(local.TeamId).Where(player => player != local))
            headerPlayerListViewController?.ShowHint(teammate.UserId, Localization.Say(LocKey.YOUR_TEAMMATE));
    }

    /// <summary>Where the energy of the new round comes from, as titles and amounts.</summary>
    public void PopulateEnergyBreakdown(List<(string title, string value)> items)
    {
        items.Add((Localization.Say(LocKey.START_TURN_BASE_ENERGY), $"{Player.ENERGY_PER_TURN}"));
        if (Game.GetLocalPlayer() is not { PreviousConqueredNationsInTurn: > 0 and var conquered })
            return;

        string title = Localization.Say(LocKey.START_TURN_CONQUERED_NATIONS_ENERGY, Player.MAX_CONQUER_ENERGY_PER_TURN);
        items.Add((title, $"{Player.GetConquestEnergy(conquered)}"));
    }

    private void Open(UIModalViewController? dialog)
    {
        if (dialog != null)
            Present(dialog);
    }
}
