/*
 * Passes calls on to the objects that plan, play, show and end a match: the planner, the tools,
 * the queue, the map modes, the card throws, the ending and the exit. Nothing is stored or checked
 * here, so preconditions, refusals and return values are those of the object called. The
 * properties read the current value on each access.
 */
namespace EmberAndOath.Client;

/// <summary>
/// What can be asked of a match from outside. Each request only goes to the helper that fulfils it, which the match's own code asks directly.
/// </summary>
public sealed partial class GameViewController
{
    public bool HasTimer => Mode.HasTimer;

    public float OnlineTimer => Mode.OnlineTimer;

    public bool MatchStartAnimationDone => Opening.IsMatchIntroduced;

    public bool RoundStartAnimating => Opening.IsRunning;

    public bool ShowAdOnQuit => Exit.IsAdDue;

    /// <summary>
    /// Goes straight to the planner, so unlike PlayAction it doesn't itself pulse the action
    /// counter afterwards.
    /// </summary>
    public void AddTurnActionForPlayer(PlayerAction action, bool allowWhileSimulating) => Planner.Add(action, allowWhileSimulating);

    public void MoveAction(PlayerAction action, int direction) => Planner.Move(action, direction);

    public void StartEditAction(PlayerAction action) => Planner.StartEdit(action);

    public void EditAction(PlayerAction action) => Planner.Edit(action);

    public void EditRocketAttacks(RocketsAction action, int previousNationId) => Planner.EditRocketAttacks(action, previousNationId);

    public void UpdateAttacksAfterPlaceTroopChange(long userId) => Planner.KeepWhatIsPossible(userId);

    public void RemoveAction(PlayerAction action) => Planner.Remove(action);

    /// <summary>
    /// CanCancelActions isn't asked here; a caller that wants to know whether the turn can be taken
    /// back has to ask it first.
    /// </summary>
    public void CancelRoundActions() => Mode.WithdrawTurn();

    public void ActivatePlayerTool(LocalPlayerTool? tool) => Tools.Activate(tool);

    /// <summary>
    /// Takes any player, while ButtonClick_Objective passes the one whose point of view is shown.
    /// </summary>
    public void ViewObjective(Player povPlayer) => MapModes.ShowObjective(povPlayer);

    public int GetActionQueueCount() => Queue.Count;

    /// <summary>
    /// As long as the queue holds an action, IsPlanning is false, so CanMakeActions refuses new
    /// orders.
    /// </summary>
    public ActionViewController AddActionToQueue(PlayerAction action) => Queue.Add(action);

    public void ThrowCard(CardType type, int level, bool rightSide) => cardThrows.ThrowCard(type, level, rightSide);

    public void ThrowCardCanceled(CardType type, int level) => cardThrows.ThrowCardCanceled(type, level);

    public void ThrowCounterCard(CardType type, int level, bool rightSide) => cardThrows.ThrowCounterCard(type, level, rightSide);

    public void PreviewThrowCard(CardType type) => cardThrows.PreviewThrowCard(type);

    public void OnPlayerDidWin(Player player, bool allWinners, int teamIdOfWinners) => Ending.OnWon(player, allWinners, teamIdOfWinners);

    public void OnPlayerDidLose(Player player, int teamIdOfWinners) => Ending.OnLost(player, teamIdOfWinners);

    public void OnPlayerDidSurrender(Player player) => Ending.OnSurrendered(player);

    public void OpenObjectiveComplete() => Ending.ShowEnd(hasWon: false);

    public void UpdateSavefile() => Exit.UpdateSavefile();

    public void Quit() => Exit.Quit();

    public void GoToMenu() => Exit.GoToMenu();
}
