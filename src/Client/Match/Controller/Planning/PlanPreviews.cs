namespace EmberAndOath.Client;

/// <summary>Shows the planned actions of the local player's team on the map, each through its <see cref="ActionViewController"/>.</summary>
internal sealed class PlanPreviews(GameViewController match)
{
    private readonly List<ActionViewController> localTeamTurnActionViewControllers = [];

    public void Add(PlayerAction action)
    {
        if (!Player.SameTeam(action.GetActionOrigin(match.Game), match.Game.GetLocalPlayer()))
            return;

        ActionViewController preview = match.CreateActionView(action);
        localTeamTurnActionViewControllers.Add(preview);
        Show(preview);
    }

    /// <summary>Replaces all previews of one player.</summary>
    public void Replace(long userId, List<PlayerAction> actions)
    {
        Remove(action => action.UserId == userId);
        actions.ForEach(Add);
    }

    public void Refresh(PlayerAction action)
    {
        if (Find(action) is { } preview)
            Show(preview);
    }

    /// <summary>Shows how many troops are planned now for the territories of one player.</summary>
    public void ShowTroops(long userId)
    {
        foreach (ActionViewController preview in localTeamTurnActionViewControllers.FindAll(preview => preview.Action.UserId == userId))
        {
            if (preview.Action is PlacementAction placement)
                match.mapViewController.GetNationViewController(placement.targetNationId)?.UpdateTroops();
        }
    }

    /// <summary>Shows or hides the preview of a planned action. A tool that edits the action hides it and draws its own.</summary>
    public void SetShown(PlayerAction action, bool isShown) => Find(action)?.SceneObject.Active = isShown;

    public void Remove(PlayerAction action) => Remove(other => other == action);

    public void Clear() => Remove(static _ => true);

    private void Remove(Predicate<PlayerAction> isGone)
    {
        foreach (ActionViewController preview in localTeamTurnActionViewControllers.FindAll(preview => isGone(preview.Action)))
        {
            localTeamTurnActionViewControllers.Remove(preview);
            preview.SceneObject.Destroy();
        }
    }

    private ActionViewController? Find(PlayerAction action) => localTeamTurnActionViewControllers.Find(preview => preview.Action == action);

    private void Show(ActionViewController preview)
    {
        ActionViewController.RunParameters parameters = match.CreateRunParameters();
        if (match.IsLocal(preview.Action))   // the card flies into the list of actions, which has only the local player's
            parameters.cardAddedToActions = () => match.cardThrows.PreviewThrowCard(preview.Action.Type.GetCardType());
        try
        {
            preview.Preview(parameters);
        }
        catch (Exception error)
        {
            Log.Error($"{preview.Action} can't be shown", error);   // the action stays planned
        }
    }
}
