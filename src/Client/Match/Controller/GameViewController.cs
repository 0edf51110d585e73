using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// The match on the screen. Tools, computer players, panels and the controllers that play actions reach the match through this class. The
/// work is done by its helpers: <see cref="Planner"/>, <see cref="ActionQueue"/>, <see cref="ToolBelt"/> and the others below.
/// Most of them belong to the <see cref="MatchTable"/>, which lasts only until a resync. What has to outlast that is kept here.
/// </summary>
public sealed partial class GameViewController : UIViewController, INavigatable, ITurnTable, IMapHost, ILocalPlayerActionHolder
{
    public required CameraController cameraController;

    /// <summary>The loaded map.</summary>
    public MapViewController mapViewController = null!;
    public readonly MapVisualConfig mapVisualConfig = new();

    public GameViewController()
    {
        MapModes = new MapModes(this);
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

    /// <summary>The local player has lost, seen his result and stayed to watch, so it doesn't open by itself again.</summary>
    public bool HasSeenResult { get; set; }

    internal RoundPlans Plans { get; } = new();

    internal MatchTable Table { get; private set; } = null!;

    internal PlanPreviews Previews => Table.Previews;

    internal Planner Planner => Table.Planner;

    internal ActionQueue Queue => Table.Queue;

    internal ToolBelt Tools => Table.Tools;

    internal PanelLine Panels => Table.Panels;

    internal RoundOpening Opening => Table.Opening;

    internal MatchEnding Ending => Table.Ending;

    internal MapModes MapModes { get; }

    internal MatchExit Exit { get; }

    internal MatchReports Reports { get; }

    public void HandleNavigationBack()
    {
        if (Game == null || Exit.IsLeaving || IsPresentingModal() || StepBack())
            return;

        if (Game.Finished || Game.GetLocalPlayer() is { Lost: true })
            Ending.PresentGameOver();   // a player who has lost watches from there, and goes back to it
        else
            ButtonClick_Settings();
    }

    /// <summary>
    /// Replaces the match with another state of it, on a new <see cref="MatchTable"/>. In the same round, the local player keeps his plan, and
    /// his teammates' plans stay in sight. They may have come while the round before was still being played.
    /// </summary>
    public void ApplyResync(string gameJson, string? turnActionsJson, bool showMessage)
    {
        Log.Info("Apply resync");
        Game newer = Game.Read(gameJson, mapViewController.MapData, Data.Instance.gameContext);   // first, because it may throw
        bool isSameRound = newer.RoundNumber == Game.RoundNumber;
        bool hasHadAdvice = isSameRound && !Opening.IsRunning;
        List<PlayerAction> planned = isSameRound ? [.. GetTurnActionsForLocalPlayer()] : [];
        Dictionary<long, List<PlayerAction>> known = newer.RoundNumber == Mode.PlannedRound ? new(Plans.turnActions) : [];
        if (ObjectiveInfoMode)
            ViewNormalMode();
        Mode.OnPlansDropped();

        Game = newer;
        Plans.Replace(turnActionsJson);
        Plans.KeepUnfinished(known);
        LayTable();
        mapViewController.Init(Game, this, cameraController, mapVisualConfig);
        foreach (CPUPlayerController computer in CpuPlayerControllers)
        {
            computer.Player = Game.GetPlayerWithId(computer.Player.UserId)!;
            computer.Disable();
        }

        // If the player had ended his turn, the server's state has his plan already.
        if (planned is [var first, ..] && !Plans.HasEndedTurn(first.UserId))
        {
            Plans[first.UserId] = [];
            planned.ForEach(action => PlayAction(action));
        }

        Mode.OnResynced(showMessage);
        Opening.Skip(generalSpeaks: !hasHadAdvice);
        ShowMatch();
    }

    protected override void Awake()
    {
        if (Data.Instance.gameSettings == null)   // the scene was opened by itself, for development
        {
            Data.SetData(new Data { gameSettings = GameSettings.CreateMockGameSettings(), mockGame = true });
            Log.Info($"Loading mock game: {RulesJson.Write(Data.Instance.gameSettings!)}");
        }

        Mode = SceneObject.Add(MatchMode.For(Data.Instance.gameContext, this));
        SceneObject.Add(Reports);
        LayTable();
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

    private void LayTable()
    {
        MatchTable? old = Table;
        Table = new MatchTable(this);
        SceneObject.AddChild(Table.SceneObject);
        InGameScene.LayTable(Table.SceneObject, this);
        old?.SceneObject.DestroyNow();   // only now, because the new one has taken over some panels
        CheckPanels();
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
        HasSeenResult = Game.GetLocalPlayer() is { Lost: true };   // he has come back to watch
    }

    private void SetUpCamera()
    {
        cameraController.MapViewController = mapViewController;
        MapModes.HandleMapStyleChanged(SettingsController.NewMapStyle);
        cameraController.SetNormalizedZoom(cameraController.GetNormalizedZoomForScreenSize(ScreenHelper.GetScreenSize()));
        WhileAlive.Listen(EventsManager.Instance.OnMapStyleChanged, MapModes.HandleMapStyleChanged);
        WhileAlive.Listen(EventsManager.Instance.OnActionExecuted, (_, _, _) => MapModes.HandleActionExecuted());
        WhileAlive.Listen(EventsManager.Instance.OnDarkUnselectableTerritoriesChanged, MapModes.HandleDarkUnselectableTerritoriesChanged);
    }

    private void ShowMatch()
    {
        mapViewController.UpdateAll();
        headerPlayerListViewController.Initialize(Game.GetPlayersInRoundOrder());
        GameReplaced.Invoke(Game);
        UpdateUserInterface();
        MapModeChanged.Invoke();   // the player may be looking at the continents
        CardDeckView.UpdateEnergy();
        ShowDeck();
        if (Game.Finished || (!HasSeenResult && Game.GetLocalPlayer() is { Lost: true }))
            Ending.PresentGameOver();
    }
}
