using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>How the map looks. It can inform about continents or about a mission; then nothing can be planned on it.</summary>
internal sealed class MapModes(GameViewController match)
{
    public bool ShowsContinents { get; private set => SetMode(ref field, value); }

    public bool ShowsObjective { get; private set => SetMode(ref field, value); }

    private MapViewController Map => match.mapViewController;

    private ObjectPool<ConqueredMark, Vector3> ConqueredMarks => field ??= new(Scenes.FindTag("NationsConquered")!, ConqueredMark.Build);

    public void ToggleContinents()
    {
        bool wasOn = ShowsContinents;
        if (ShowsContinents || ShowsObjective)
            ShowNormal();
        if (wasOn)
            return;

        foreach (NationViewController? view in Map.nationViewControllers)
            view?.AnimateToMapInfoMode();
        foreach (ContinentViewController view in Map.continentViewControllers)
            view.ShowTag();
        match.cameraController.camera.Layers = GameAssetHelper.Instance.mapInfoLayerMask;
        ShowsContinents = true;
    }

    public void ShowNormal()
    {
        foreach (ContinentViewController view in Map.continentViewControllers)
        {
            view.HideTag();
            view.HideObjectiveTag();
        }

        ConqueredMarks.Reset();
        Map.ViewNormalMode();
        match.cameraController.camera.Layers = GameAssetHelper.Instance.normalLayerMask;
        ShowsContinents = ShowsObjective = false;
        if (SettingsController.NewInGameUI)
            match.ShowDeck();
        match.UpdateUserInterface();
    }

    public void ShowObjective(Player povPlayer)
    {
        if (ShowsContinents)
            ShowNormal();
        match.HideAllBreakdowns();
        match.objectiveShinyEffect.PlayAnimationImmediate(MatchTools.REST);

        Game game = match.Game;
        Objective? objective = null;
        if (game.GameContext != GameContext.CHALLENGE && game.gameSettings.objectives && game.Map.Objectives.Count > 0)
        {
            int id = PlayerUtils.GetObjectiveId(game, match.Plans[povPlayer.UserId], povPlayer.UserId);
            if (id == 0)
                return;   // he has to choose one first
            objective = game.Map.GetObjectiveWithId(id);
        }

        foreach (NationViewController? view in Map.nationViewControllers)
            view?.AnimateToObjectiveMode(objective, povPlayer);
        foreach (Objective.ConquestTarget target in objective?.ConquestTargets ?? [])
            match.GetContinentViewController(target.ContinentId).ShowObjectiveTag(povPlayer, target.TerritoryCount);
        ConqueredMarks.Set(
            from target in objective?.ConquestTargets ?? []
            from nation in game.Map.GetContinentWithId(target.ContinentId).Nations
            where nation.Owner == povPlayer
            select Map.GetNationViewController(nation.NationId)!.GetTroopPosition());
        match.cameraController.camera.Layers = GameAssetHelper.Instance.mapInfoLayerMask;
        match.ActivatePlayerTool(null);
        if (SettingsController.NewInGameUI)
            match.CardDeckView.Hide(immediate: false);
        ShowsObjective = true;
    }

    public void HandleMapStyleChanged(bool mapStyle)
    {
        match.cameraController.DisableTilt = !mapStyle || match.Game.gameSettings.mapType == MapType.RETRO;
        match.cameraController.ForceInitialize();
    }

    /// <summary>Switched on, it waits for the next time that a tool shows what can be picked.</summary>
    public void HandleDarkUnselectableTerritoriesChanged(bool isOn)
    {
        if (!isOn)
            LightAll();
    }

    /// <summary>Lifts the shade that a tool has left on what it couldn't pick.</summary>
    public void LightAll()
    {
        foreach (NationViewController? view in Map.nationViewControllers)
            view?.AnimateToLit();
    }

    private void SetMode(ref bool mode, bool value)
    {
        if (mode == value)
            return;

        mode = value;
        match.MapModeChanged.Invoke();
    }
}
