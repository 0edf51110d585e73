namespace EmberAndOath.Client;

/// <summary>
/// The match on the screen: what its players plan, how a round plays, how it ends. Tools, computer players, the players of
/// actions and all panels reach the match through it.
/// </summary>
public sealed partial class GameViewController : UIViewController, INavigatable, IMatchTable, IMapHost, ILocalPlayerActionHolder
{
    public required CameraController cameraController;
    public required MapBalloonHelpViewController mapBalloonHelpViewController;
    public required ExplosionPoolController explosionPoolController;

    /// <summary>The loaded map.</summary>
    public MapViewController mapViewController = null!;
    public readonly MapVisualConfig mapVisualConfig = new();

    private bool destroyed;

    /// <summary>None until the map is there.</summary>
    public Game Game { get; private set; } = null!;

    public List<CPUPlayerController> CpuPlayerControllers { get; } = [];

    /// <summary>The state that the match was entered with.</summary>
    public string InitialGameJson { get; private set; } = "";

    /// <summary>What a saved match goes on from: the plans of a running round are not kept.</summary>
    public string GameJsonAtBeginningOfTurn { get; private set; } = "";

    private static GameContext Context => Data.Instance.gameContext;

    public void HandleNavigationBack()
    {
        // Pressed too early or too often it means nothing: the match isn't there yet, or something is still closing.
        if (Game != null && !IsLeaving && !IsPresentingModal() && ActiveTool?.StepBack() != true)
            ButtonClick_Settings();
    }

    public ContinentViewController GetContinentViewController(int continentId) => mapViewController.GetContinentViewController(continentId)
        ?? throw new KeyNotFoundException($"ContinentViewController not found for continentId {continentId}"
            + $" continentViewControllers={mapViewController.continentViewControllers.Length} continents={Game.Map.Continents.Count} map={Game.gameSettings.mapType}");

    protected override void OnDestroy()
    {
        destroyed = true;
        base.OnDestroy();
        if (UIFocusController.HasInstance)
            UIFocusController.Instance.Remove(this);
        Scenes.FindFirst<GeneralViewController>()?.GeneralClicked -= Quit;
        if (EventsManager.HasInstance)
        {
            EventsManager.Instance.OnMapStyleChanged -= HandleMapStyleChanged;
            EventsManager.Instance.OnDarkUnselectableTerritoriesChanged -= HandleDarkUnselectableTerritoriesChanged;
        }
    }
}
