/*
 * Takes the scene from the record in Data.Instance to a running first round. Awake makes sure that
 * record has settings, and Start runs Begin as a routine, which loads the map scene and then calls
 * the set-up steps in a fixed order. SetUpGame needs the loaded map's data and fills Game, which
 * InitLocal and ShowMatch then read. The loading screen is told to finish last, when the round has
 * been opened.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>From the record that a match was started with to its first round.</summary>
public sealed partial class GameViewController
{
    // The scene was opened without a match: then there is one to look at.
    protected override void Awake()
    {
        if (Data.Instance.gameSettings != null)
            return;

        Data.SetData(new Data { gameSettings = GameSettings.CreateMockGameSettings(), mockGame = true });
        Log.Info($"Loading mock game: {RulesJson.Write(Data.Instance.gameSettings!)}");
    }

    protected override void Start() => StartRoutine(Begin());

    private IEnumerator Begin()
    {
        // The scale outlasts a match: a replay that was left while paused, for example, would have
        // set it to 0.
        GameTime.Scale = 1;
        UIFocusController.Instance?.Push(this);
        SoundController.Instance.PlayBackgroundMusic(BGS.BG_NOTHING, loop: true, skipIfAlreadyPlaying: true);
        Scenes.Load(Data.Instance.gameSettings!.mapType.GetMapInfo().sceneName);
        // Gives the loaded scene a frame, so that its MapViewController can be found below.
        yield return null;

        mapViewController = Scenes.FindFirst<MapViewController>()!;
        SetUpGame();
        SetUpCamera();
        mapViewController.Init(Game, this, cameraController, mapVisualConfig);
        InitLocal();
        ShowMatch();
        OnRoundDidStart(animateRoundStart: true);
        EventsManager.Instance.OnMatchStarted.Invoke(Game);
        ChangeSceneController.Instance?.FinishedLoading();
    }

    private void SetUpGame()
    {
        Data record = Data.Instance;
        Game = string.IsNullOrEmpty(record.gameJson)
            ? Game.Create(mapViewController.MapData, record.gameSettings!, record.gameContext)
            : Game.Read(record.gameJson, mapViewController.MapData, record.gameContext);
        // Taken before StartGame runs, so for a new match this is the state before the start. A
        // resumed match keeps the text it was read from.
        InitialGameJson = string.IsNullOrEmpty(record.gameJson) ? Game.Write() : record.gameJson;
        foreach (Player player in Game.Players)
        {
            // TryAdd leaves a list that is already there untouched, with the actions in it.
            turnActions.TryAdd(player.UserId, []);
            executedTurnActions.TryAdd(player.UserId, []);
        }
    }

    private void SetUpCamera()
    {
        cameraController.MapViewController = mapViewController;
        // The event below reports only later changes, so the current setting is applied by hand
        // once.
        HandleMapStyleChanged(SettingsController.NewMapStyle);
        cameraController.SetNormalizedZoom(cameraController.GetNormalizedZoomForScreenSize(ScreenHelper.GetScreenSize()));
        EventsManager.Instance.OnMapStyleChanged += HandleMapStyleChanged;
        EventsManager.Instance.OnDarkUnselectableTerritoriesChanged += HandleDarkUnselectableTerritoriesChanged;
    }

    private void InitLocal()
    {
        foreach (SlotInfo slot in Game.gameSettings.slotInfos.Where(slot => slot.slotState == SlotState.CPU))
        {
            CpuPlayerControllers.Add(SceneObject.Add(new CPUPlayerController
            {
                GameViewController = this,
                Player = Game.GetPlayerWithId(slot.userId)!,
                Difficulty = (AIDifficulty)Game.gameSettings.difficulty,
            }));
        }

        // A match read from JSON may have been started already, and must not start twice. Computer
        // players are enabled only after this.
        if (!Game.Started)
            Game.StartGame();
        CpuPlayerControllers.ForEach(player => player.Enable());
    }

    private void ShowMatch()
    {
        mapViewController.UpdateAll();
        headerPlayerListViewController?.Initialize(Game.GetPlayersInRoundOrder());
        UpdateUserInterface();
        CardDeckView?.Show(immediate: true);
        // A resumed match can be over already.
        if (Game.Finished)
            PresentGameOver();
    }
}
