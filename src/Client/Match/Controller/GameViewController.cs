using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// The match on the screen. Tools, computer players, panels and the controllers that play actions reach the match through this class,
/// which passes the work on to its helpers: <see cref="Planner"/>, <see cref="ActionQueue"/>, <see cref="ToolBelt"/> and the others below.
/// </summary>
public sealed partial class GameViewController : UIViewController, INavigatable, IMatchTable, IMapHost, ILocalPlayerActionHolder
{
    public required CameraController cameraController;
    public required MapBalloonHelpViewController mapBalloonHelpViewController;
    public required ExplosionPoolController explosionPoolController;

    /// <summary>The loaded map.</summary>
    public MapViewController mapViewController = null!;
    public readonly MapVisualConfig mapVisualConfig = new();

    public GameViewController()
    {
        Previews = new PlanPreviews(this);
        Planner = new Planner(this);
        Queue = new ActionQueue(this);
        Tools = new ToolBelt(this);
        MapModes = new MapModes(this);
        Panels = new PanelLine(this);
        Opening = new RoundOpening(this);
        Ending = new MatchEnding(this);
        Exit = new MatchExit(this);
        Reports = new MatchReports(this);
    }

    /// <summary>Null until the map is loaded. A resync replaces it, so don't keep references to it or to its players.</summary>
    public Game Game { get; private set; } = null!;

    /// <summary>Everything that differs between local matches, online matches, replays and so on.</summary>
    public MatchMode Mode { get; private set; } = null!;

    public List<CPUPlayerController> CpuPlayerControllers { get; } = [];

    /// <summary>The <see cref="Game"/> as it was when the match scene opened.</summary>
    public string InitialGameJson { get; private set; } = "";

    /// <summary>Rewards and points from the server; null before the match has ended, and in local matches.</summary>
    public MatchResultData? MatchResult { get; set; }

    public bool HasTimer => Mode.HasTimer;

    /// <inheritdoc cref="MatchMode.OnlineTimer"/>
    public float OnlineTimer => Mode.OnlineTimer;

    internal RoundPlans Plans { get; } = new();

    internal PlanPreviews Previews { get; }

    internal Planner Planner { get; }

    internal ActionQueue Queue { get; }

    internal ToolBelt Tools { get; }

    internal MapModes MapModes { get; }

    internal PanelLine Panels { get; }

    internal RoundOpening Opening { get; }

    internal MatchEnding Ending { get; }

    internal MatchExit Exit { get; }

    internal MatchReports Reports { get; }

    public void HandleNavigationBack()
    {
        if (Game == null || Exit.IsLeaving || IsPresentingModal() || StepBack())
            return;

        if (Game.Finished || Game.GetLocalPlayer() is { Lost: true })
            PresentGameOver();   // a player who has lost watches from there, and goes back to it
        else
            ButtonClick_Settings();
    }

    /// <summary>Replaces the match with a newer state of it. If that is in the same round, the local player keeps his plan.</summary>
    public void ApplyResync(string gameJson, string? turnActionsJson, bool showMessage)
    {
        Log.Info("Apply resync");
        Game newer = Game.Read(gameJson, mapViewController.MapData, Data.Instance.gameContext);   // first, because it may throw
        int round = Game.RoundNumber;
        List<PlayerAction> planned = [.. GetTurnActionsForLocalPlayer()];
        DestroyActions();
        ActivatePlayerTool(null);
        Panels.Clear();
        if (cardDraftViewController.IsOpen())
            cardDraftViewController.Abort();   // its close button only appears when the round that was playing ends
        roundSimulationView.Hide();
        Mode.OnPlansDropped();

        Game = newer;
        Plans.Replace(turnActionsJson);
        mapViewController.Init(Game, this, cameraController, mapVisualConfig);
        foreach (CPUPlayerController computer in CpuPlayerControllers)
        {
            computer.Player = Game.GetPlayerWithId(computer.Player.UserId)!;
            computer.Disable();
        }

        // If the player had ended his turn, the server's state has his plan already.
        if (Game.RoundNumber == round && planned is [var first, ..] && !Plans.HasEndedTurn(first.UserId))
        {
            Plans[first.UserId] = [];
            planned.ForEach(action => PlayAction(action));
        }

        Mode.OnResynced(showMessage);
        ShowMatch();
        if (!Ending.IsResultShown && !Game.Finished && Game.GetLocalPlayer() is { Lost: true })
            PresentGameOver();   // the resync has skipped, or just closed, the panel that reports his defeat
    }

    protected override void Awake()
    {
        CheckPanels();
        if (Data.Instance.gameSettings == null)   // the scene was opened by itself, for development
        {
            Data.SetData(new Data { gameSettings = GameSettings.CreateMockGameSettings(), mockGame = true });
            Log.Info($"Loading mock game: {RulesJson.Write(Data.Instance.gameSettings!)}");
        }

        Mode = SceneObject.Add(MatchMode.For(Data.Instance.gameContext, this));
        SceneObject.Add(Panels);
        SceneObject.Add(Reports);
    }

    protected override void OnEnable()
    {
        GameLoop.Paused += Exit.SaveBeforePause;
        if (GameResetManager.HasInstance)
            GameResetManager.Instance.gameResetEvent += Exit.HandleGameReset;
    }

    protected override void Start() => StartRoutine(Begin());

    protected override void Update()
    {
        if (Game == null || Exit.IsLeaving)
            return;

        Queue.Advance();
        Mode.Tick();
    }

    protected override void OnDisable()
    {
        GameLoop.Paused -= Exit.SaveBeforePause;
        if (GameResetManager.HasInstance)
            GameResetManager.Instance.gameResetEvent -= Exit.HandleGameReset;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (UIFocusController.HasInstance)
            UIFocusController.Instance.Remove(this);
        ReplayMatch.ForgetLink();
    }

    // Setting up fails for example if the server, a custom map or a saved match is newer than this version.
    // Then the player is told and goes back to the menu, instead of staying on the loading screen.
    private IEnumerator Begin()
    {
        Routine setUp = StartRoutine(SetUp());
        yield return setUp;
        if (!setUp.HasFailed || Exit.IsLeaving)
            yield break;

        Game = null!;   // stops Update
        AlertViewController.Instance.Tell(LocKey.START_MATCH_ERROR, GoToMenu);
    }

    private IEnumerator SetUp()
    {
        GameTime.Scale = 1;
        UIFocusController.Instance?.Push(this);
        SpinnerViewController.Instance.Hide();
        SoundController.Instance.PlayBackgroundMusic(BGS.BG_NOTHING, loop: true, skipIfAlreadyPlaying: true);
        GameSettings settings = Data.Instance.gameSettings!;
        if (settings.mapType == MapType.CUSTOM)
            yield return new CustomMapLoader(this, settings.customMapId, settings.customMapVersion)._CreateCustomMap();
        else
            Scenes.Load(settings.mapType.GetMapInfo().sceneName);
        yield return null;
        if (Scenes.FindFirst<GroundPictures>() is { } ground)   // null if a custom map couldn't be loaded
            yield return ground.UntilPainted();
        if (Exit.IsLeaving)
            yield break;

        mapViewController = Scenes.FindFirst<MapViewController>()!;
        SetUpGame();
        SetUpCamera();
        mapViewController.Init(Game, this, cameraController, mapVisualConfig);
        Mode.Init();
        ShowMatch();
        ListenToHotkeys();
        OnRoundDidStart(Mode.AnimatesFirstRound);
        Reports.ReportStart();
        EventsManager.Instance.OnMatchStarted.Invoke(Game);
        ChangeSceneController.Instance?.FinishedLoading();
    }

    private void SetUpGame()
    {
        Data record = Data.Instance;
        bool isNew = string.IsNullOrEmpty(record.gameJson);
        Game entered = isNew
            ? Game.Create(mapViewController.MapData, record.gameSettings!, record.gameContext)
            : Game.Read(record.gameJson!, mapViewController.MapData, record.gameContext);
        InitialGameJson = isNew ? entered.Write() : record.gameJson!;
        Plans.Replace(isNew ? null : record.turnActionsJson);
        Game = Mode.Resume(entered);
    }

    private void SetUpCamera()
    {
        cameraController.MapViewController = mapViewController;
        MapModes.HandleMapStyleChanged(SettingsController.NewMapStyle);
        cameraController.SetNormalizedZoom(cameraController.GetNormalizedZoomForScreenSize(ScreenHelper.GetScreenSize()));
        WhileAlive.Listen(EventsManager.Instance.OnMapStyleChanged, MapModes.HandleMapStyleChanged);
        WhileAlive.Listen(EventsManager.Instance.OnDarkUnselectableTerritoriesChanged, MapModes.HandleDarkUnselectableTerritoriesChanged);
    }

    private void ShowMatch()
    {
        mapViewController.UpdateAll();
        headerPlayerListViewController.Initialize(Game.GetPlayersInRoundOrder());
        GameReplaced.Invoke(Game);
        UpdateUserInterface();
        CardDeckView.UpdateEnergy();
        ShowDeck();
        if (Game.Finished)
            PresentGameOver();
    }
}
