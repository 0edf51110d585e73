/*
 * Drives a casual game from loading to leaving. Awake makes sure that there are settings, and
 * Start runs Begin, which loads the map, sets up the game and only then sets Running. From then on
 * FixedUpdate steps the rules, Update draws them and looks for the end, and the pointer methods
 * feed the gesture. Both ways out, GameFinished and LoadMenu, go through Stop, which clears
 * Running.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>The screen of the casual game: it loads the map, runs the game, passes on the player's orders and shows the end.</summary>
public sealed class CasualGameViewController : UIViewController, INavigatable, ICasualInputHandler
{
    private const float DOORS_SECONDS = 0.5f;

    public required CasualCameraController cameraController;
    public required CasualGameInputViewController gameInputViewController;
    public required CasualGameAssetHelper assetHelper;
    public required CasualHud hud;
    public required CasualHint hint;
    public CasualEndAnimationViewController endAnimationViewController = null!;

    /// <summary>The scenario that is played if the scene was loaded without settings. If negative, four players on the whole map.</summary>
    public int mockScenario = -1;

    private CasualGesture gesture = null!;
    private CasualTroopsView troopsView = null!;
    private bool isLeaving;

    /// <summary>Null until the map has been loaded.</summary>
    public CasualGame? Game { get; private set; }

    /// <summary>
    /// True only between the end of SetUp and Stop. While it is true, Game, gesture and troopsView
    /// are set, and the code behind its checks relies on that.
    /// </summary>
    public bool Running { get; private set; }

    public override void Close(Action? OnFinish)
    {
        base.Close(OnFinish);
        BannerAdController.Instance.HideBanner();
    }

    /// <summary>A running fight is only left by its menu, as in a match.</summary>
    public void HandleNavigationBack()
    {
        if (Running)
            ToggleSettings();
        else
            LoadMenu();
    }

    public void Quit() => LoadMenu();

    public void LoadMenu()
    {
        if (isLeaving)
            return;

        isLeaving = true;
        // Also ends Begin if the map is still loading, which would otherwise set Running after the
        // player has left.
        StopAllRoutines();
        Stop();
        MenuLoader.Load();
    }

    public void GameFinished()
    {
        Stop();
        hud.group.Alpha = 0;
        // Closing the ending leads to LoadMenu. Its call of Stop then has no effect, because
        // Running is already false.
        endAnimationViewController.closedEvent.SetListener(Quit);
        Present(endAnimationViewController);
        PlayMusic(BGS.BG_NOTHING);
    }

    public void PlayerLost(CasualPlayer player) => GameFinished();

    public void Surrender()
    {
        // Hides the menu even if the fight has ended in the meantime and there is nothing left to
        // surrender.
        ButtonClick_HideSettings();
        if (!Running)
            return;

        Game!.LocalPlayer?.Lose();
        GameFinished();
    }

    public void DisableHint() => hint.Disable();

    public void ButtonClick_Surrender() => Surrender();

    public void ButtonClick_ShowSettings() => hud.settings.Show();

    public void ButtonClick_HideSettings() => hud.settings.Hide(null);

    public void OnPointerDown(CasualInputData data) => OnPointerDrag(data);

    public void OnPointerUp(CasualInputData data)
    {
        // If the gesture completes nothing, the hint stays as it is. After an order that sent
        // troops it is switched off for good, otherwise only its words are told to leave.
        if (!gesture.Complete())
            return;

        if (gesture.HasSent)
            DisableHint();
        else
            hint.LeaveWords();
    }

    public void OnPointerClick(CasualInputData data) { }

    public void OnPointerDrag(CasualInputData data)
    {
        if (Running)
            gesture.PointerDownOrDrag(data);
    }

    protected override void Awake()
    {
        base.Awake();
        hud.settingsButton.onClick += ToggleSettings;
        hud.continueButton.onClick += ButtonClick_HideSettings;
        hud.surrenderButton.onClick += ButtonClick_Surrender;
        // Settings from the loader or a sample are kept. Otherwise they are made here, because
        // Start reads them without a check.
        if (Data.Instance.casualGameSettings != null)
            return;

        CasualGameSettings settings = CasualGameSettings.CreateScenarioGameSettings(assetHelper, mockScenario);
        Data.SetData(new Data { gameContext = GameContext.LOCAL, casualGameSettings = settings, mockGame = true });
        Log.Info($"Loading mock game: {RulesJson.Write(settings)}");
    }

    protected override void Start() => StartRoutine(Begin((CasualGameSettings)Data.Instance.casualGameSettings!));

    /// <summary>
    /// The rules advance by the same fixed step each time, whatever the frame rate. Update draws
    /// the troops with the time that has passed since the last step.
    /// </summary>
    protected override void FixedUpdate()
    {
        if (Running)
            Game!.Step((float)GameLoop.FIXED_STEP);
    }

    protected override void Update()
    {
        if (!Running)
            return;

        Game!.Render();
        troopsView.Render(GameLoop.SinceFixedUpdate);
        if (Game.Finished)
            GameFinished();
        else if (Game.LocalPlayer is { State: CasualPlayerState.LOST } human)
            PlayerLost(human);
        // This also runs in the frame that ends the game, after Stop has cancelled the gesture.
        gesture.DropLostSenders();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        gameInputViewController.RemoveInputHandler(this);
    }

    private static void PlayMusic(BGS track) => SoundController.Instance.PlayBackgroundMusic(track, loop: true, skipIfAlreadyPlaying: true);

    private IEnumerator Begin(CasualGameSettings settings)
    {
        UIFocusController.Instance.Push(this);
        PlayMusic(BGS.BG_NOTHING);
        SpinnerViewController.Instance.Hide();
        Scene map = Scenes.Load(CasualMaps.SceneNameOf(settings.mapType));
        yield return null;
        // The doors open only at FinishedLoading below, so the player does not see the ground
        // before it is painted.
        yield return map.Root.GetBelow<GroundPictures>()!.UntilPainted();

        Game = map.Root.GetBelow<CasualGame>()!;
        SetUp(Game, settings);
        ChangeSceneController.Instance.FinishedLoading();
        Running = true;
        BannerAdController.Instance.ShowBanner();
        hud.LeavesRoomForBanner = BannerAdController.Instance.BannerAdQueuedOrShowing;
        yield return Wait.Seconds(DOORS_SECONDS);

        cameraController.AnimateToTerritories(Game.Territories);
        // The fight can end during the wait above, and GameFinished does not stop this routine.
        // Without the check, the battle music would start over the ending.
        if (Running)
            PlayMusic(BGS.BG_CASUAL_GAME);
        AnalyticsController.Instance.LogEvent(AnalyticsController.CASUAL_GAME_START);
    }

    private void SetUp(CasualGame game, CasualGameSettings settings)
    {
        // Comes first, since the loop below and the views read the players and territories of the
        // started game.
        game.StartGame(settings);
        // The bots' routines begin here, but wait for Running, which Begin sets after this method.
        foreach (CasualPlayer player in game.Players.Where(player => player.Bot))
            SceneObject.Add(new CasualBot()).Initialize(this, game, player);
        troopsView = game.SceneObject.GetBelow<CasualTroopsView>()!;
        gesture = new CasualGesture(game, CasualArrow.Build);
        hint.Begin(game);
        hud.powerBar.Initialize(game);
        // Comes last, because OnPointerUp uses the gesture without checking Running.
        gameInputViewController.AddInputHandler(this);
    }

    private void ToggleSettings()
    {
        // A menu that is on its way out is still active but counts as hidden, so a press during
        // that time shows it again.
        if (hud.settings is { SceneObject.Active: true, IsLeaving: false })
            ButtonClick_HideSettings();
        else
            ButtonClick_ShowSettings();
    }

    private void Stop()
    {
        // Makes a second call harmless, and protects a call before SetUp, when there is no gesture
        // to cancel yet.
        if (!Running)
            return;

        Running = false;
        gesture.Cancel();
        DisableHint();
        BannerAdController.Instance.HideBanner();
    }
}
