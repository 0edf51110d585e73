namespace EmberAndOath.Client;

/// <summary>The map shows what the viewer's team has planned, each action by the player that will play it.</summary>
public sealed partial class GameViewController
{
    private readonly Dictionary<long, List<ActionViewController>> localTeamTurnActionViewControllers = [];

    /// <summary>Takes a planned action off the map for as long as a tool shows there what it will become.</summary>
    public void ShowPlanned(PlayerAction action, bool isShown)
    {
        if (FindPreview(action) is { } preview)
            preview.SceneObject.Active = isShown;
    }

    private void ShowPreview(PlayerAction action)
    {
        if (!Player.SameTeam(action.GetActionOrigin(Game), Game.GetLocalPlayer()))
            return;

        ActionViewController preview = CreateActionView(action);
        if (!localTeamTurnActionViewControllers.TryGetValue(action.UserId, out List<ActionViewController>? previews))
            localTeamTurnActionViewControllers[action.UserId] = previews = [];
        previews.Add(preview);
        Show(preview);
    }

    private void Show(ActionViewController preview)
    {
        try
        {
            preview.Preview(CreateRunParameters());
        }
        catch (Exception error)
        {
            Log.Error($"{preview.Action} can't be shown", error);   // it is planned all the same
        }
    }

    private ActionViewController? FindPreview(PlayerAction action) =>
        localTeamTurnActionViewControllers.GetValueOrDefault(action.UserId)?.Find(preview => preview.Action == action);

    private void RemovePreview(PlayerAction action)
    {
        if (FindPreview(action) is not { } preview)
            return;

        localTeamTurnActionViewControllers[action.UserId].Remove(preview);
        preview.SceneObject.Destroy();
    }

    private void DestroyPreviews()
    {
        foreach (ActionViewController preview in localTeamTurnActionViewControllers.Values.SelectMany(previews => previews))
            preview.SceneObject.Destroy();
        localTeamTurnActionViewControllers.Clear();
    }
}
