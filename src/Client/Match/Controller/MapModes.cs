using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// Switches the map between its normal look, the view of continents and the view of an objective. Only the normal one allows planning.
/// </summary>
internal sealed class MapModes(GameViewController match)
{
    private Objective? shownObjective;
    private Player shownPlayer = null!;

    public bool ShowsContinents { get; private set => SetMode(ref field, value); }

    public bool ShowsObjective { get; private set => SetMode(ref field, value); }

    private MapViewController Map => match.mapViewController;

    /// <summary>The scale of the marks while a dialog shows the map as a picture; see <see cref="ScreenSized.PicturedUnits"/>.</summary>
    public float? PicturedUnits
    {
        get;
        set
        {
            field = value;
            foreach (ScreenSized mark in Map.SceneObject.GetAllBelow<ScreenSized>())
                mark.PicturedUnits = value;
        }
    }

    /// <summary>The land that the shown objective is about. Empty if it is about something else.</summary>
    private IEnumerable<Nation> Targets =>
        shownObjective?.ConquestTargets.SelectMany(target => match.Game.Map.GetContinentWithId(target.ContinentId).Nations) ?? [];

    private ObjectPool<ConqueredMark, Vector3> ConqueredMarks => field ??= new(Scenes.FindTag("NationsConquered")!, ConqueredMark.Build,
        mark => mark.SceneObject.Get<ScreenSized>()!.PicturedUnits = PicturedUnits);

    public void ToggleContinents()
    {
        bool wasOn = ShowsContinents;
        if (ShowsContinents || ShowsObjective)
            ShowNormal();
        if (wasOn)
            return;

        match.HideAllBreakdowns();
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
        match.cameraController.GoBack();
        ShowsObjective = false;
        ShowsContinents = false;
        if (SettingsController.NewInGameUI)
            match.ShowDeck();
        match.UpdateUserInterface();
    }

    /// <summary>Shows a player's objective on the map, or the land of his team if the match has no objectives.</summary>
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
                return;   // not chosen yet
            objective = game.Map.GetObjectiveWithId(id);
        }

        (shownObjective, shownPlayer) = (objective, povPlayer);
        ShowProgress();
        if (!match.objectiveViewController.IsOpen())   // it shows the whole map with a camera of its own
            match.cameraController.GlanceAt([.. Targets.Select(FindChip)]);
        match.cameraController.camera.Layers = GameAssetHelper.Instance.mapInfoLayerMask;
        match.Tools.Activate(null);
        if (SettingsController.NewInGameUI)
            match.CardDeckView.Hide(immediate: false);
        ShowsObjective = true;
    }

    /// <summary>Shows what has been conquered or lost meanwhile: an objective can stay open while a round is played.</summary>
    public void HandleActionExecuted()
    {
        if (ShowsObjective)
            ShowProgress();
    }

    public void HandleMapStyleChanged(bool mapStyle)
    {
        match.cameraController.DisableTilt = !mapStyle || match.Game.gameSettings.mapType == MapType.RETRO;
        match.cameraController.FitScreen();
    }

    /// <summary>Only switching the setting off has an effect at once. Territories are darkened by the next step of a tool.</summary>
    public void HandleDarkUnselectableTerritoriesChanged(bool isOn)
    {
        if (!isOn)
            LightAll();
    }

    /// <summary>Lights the territories that a tool has darkened because they couldn't be selected.</summary>
    public void LightAll()
    {
        foreach (NationViewController? view in Map.nationViewControllers)
            view?.AnimateToLit();
    }

    private void ShowProgress()
    {
        foreach (NationViewController? view in Map.nationViewControllers)
            view?.AnimateToObjectiveMode(shownObjective, shownPlayer);
        ConqueredMarks.Set(Targets.Where(nation => nation.Owner == shownPlayer).Select(FindChip));
        foreach (Objective.ConquestTarget target in shownObjective?.ConquestTargets ?? [])
            match.GetContinentViewController(target.ContinentId).ShowObjectiveTag(shownPlayer, target.TerritoryCount);   // beside the marks
    }

    private Vector3 FindChip(Nation nation) => Map.GetNationViewController(nation.NationId)!.GetTroopPosition();

    private void SetMode(ref bool mode, bool value)
    {
        if (mode == value)
            return;

        mode = value;
        match.MapModeChanged.Invoke();
    }
}
