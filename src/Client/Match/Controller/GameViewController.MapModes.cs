using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The map can inform about continents or about a mission; then nothing can be planned on it.</summary>
public sealed partial class GameViewController
{
    /// <summary>Whether the map shows its continents and what they bring.</summary>
    public bool MapInfoMode { get; private set => SetMode(ref field, value); }

    /// <summary>Whether the map shows what a player has to conquer.</summary>
    public bool ObjectiveInfoMode { get; private set => SetMode(ref field, value); }

    /// <summary>Raised when the map begins to inform, and when it stops.</summary>
    public Signal MapModeChanged = new();

    private ObjectPool<ConqueredMark, Vector3> ConqueredMarks => field ??= new(Scenes.FindTag("NationsConquered")!, ConqueredMark.Build);

    public void ButtonClick_MapInfo()
    {
        bool wasOn = MapInfoMode;
        if (MapInfoMode || ObjectiveInfoMode)
            ViewNormalMode();
        if (wasOn)
            return;

        foreach (NationViewController? view in mapViewController.nationViewControllers)
            view?.AnimateToMapInfoMode();
        foreach (ContinentViewController view in mapViewController.continentViewControllers)
            view.ShowTag();
        cameraController.camera.Layers = GameAssetHelper.Instance.mapInfoLayerMask;
        MapInfoMode = true;
    }

    public void ButtonClick_Objective()
    {
        if (Game.GetPointOfViewPlayer() is { } player)
            ViewObjective(player);
    }

    public void ViewNormalMode()
    {
        foreach (ContinentViewController view in mapViewController.continentViewControllers)
        {
            view.HideTag();
            view.HideObjectiveTag();
        }

        ConqueredMarks.Reset();
        mapViewController.ViewNormalMode();
        cameraController.camera.Layers = GameAssetHelper.Instance.normalLayerMask;
        MapInfoMode = ObjectiveInfoMode = false;
        CardDeckView?.Show(immediate: true);
        UpdateUserInterface();
    }

    /// <summary>Shows the mission of a player; without missions, everything that isn't his team's yet.</summary>
    public void ViewObjective(Player povPlayer)
    {
        if (MapInfoMode)
            ViewNormalMode();
        HideAllBreakdowns();
        objectiveShinyEffect?.PlayAnimationImmediate(MatchTools.REST);

        Objective? objective = null;
        if (Context != GameContext.CHALLENGE && Game.gameSettings.objectives && Game.Map.Objectives.Count > 0)
        {
            int id = PlayerUtils.GetObjectiveId(Game, GetTurnActionsForPlayer(povPlayer.UserId), povPlayer.UserId);
            if (id == 0)
                return;   // he has to choose one first
            objective = Game.Map.GetObjectiveWithId(id);
        }

        foreach (NationViewController? view in mapViewController.nationViewControllers)
            view?.AnimateToObjectiveMode(objective, povPlayer);
        foreach (Objective.ConquestTarget target in objective?.ConquestTargets ?? [])
            GetContinentViewController(target.ContinentId).ShowObjectiveTag(povPlayer, target.TerritoryCount);
        ConqueredMarks.Set(
            from target in objective?.ConquestTargets ?? []
            from nation in Game.Map.GetContinentWithId(target.ContinentId).Nations
            where nation.Owner == povPlayer
            select mapViewController.GetNationViewController(nation.NationId)!.GetTroopPosition());
        cameraController.camera.Layers = GameAssetHelper.Instance.mapInfoLayerMask;
        ActivatePlayerTool(null);
        CardDeckView?.Hide(immediate: false);
        ObjectiveInfoMode = true;
    }

    private void SetMode(ref bool mode, bool value)
    {
        if (mode == value)
            return;

        mode = value;
        MapModeChanged.Invoke();
    }

    private void HandleMapStyleChanged(bool mapStyle)
    {
        cameraController.DisableTilt = !mapStyle || Game.gameSettings.mapType == MapType.RETRO;
        cameraController.ForceInitialize();
    }

    // Switched on, it waits for the next time that a tool shows what can be picked.
    private void HandleDarkUnselectableTerritoriesChanged(bool isOn)
    {
        if (isOn)
            return;

        foreach (NationViewController? view in mapViewController.nationViewControllers)
            view?.AnimateToLit();
    }
}
