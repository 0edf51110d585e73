/*
 * Runs the practice menu: it builds the view in Awake, binds its actions, and shows it one frame
 * after Start. Play leads to a saved match or to the creation of a new one, and a save that can't
 * be loaded ends in the latter too. Deck and settings open as modals, and GoOnline leaves practice
 * by restarting the game.
 */
namespace EmberAndOath.Client;

/// <summary>The home page without a connection. The player can continue the last practice match, start a new one, or go online.</summary>
public sealed class OfflineHomeViewController : UIViewController, INavigatable
{
    public required CreateMatchViewController createMatchViewController;
    public required PlayViewController playViewController;

    private OfflineHomeView view = null!;

    public void Play()
    {
        // The key's presence alone decides whether to ask. Whether the save can be used is found
        // out in LoadSaveGame.
        if (PersistentData.HasKey(Variables.OFFLINE_SAVEGAME_KEY))
            AlertViewController.Instance.Ask(LocKey.DO_YOU_WANT_TO_LOAD_SAVE_GAME, LoadSaveGame, OpenCreateMatch, backButtonCloses: true);
        else
            OpenCreateMatch();
    }

    public void OpenCreateMatch()
    {
        // The root must be set before the play controller is presented, so that it begins with the
        // creation of a match.
        playViewController.rootViewController = createMatchViewController;
        Present(playViewController);
    }

    public void LoadSaveGame()
    {
        string json = PersistentData.GetString(Variables.OFFLINE_SAVEGAME_KEY, "");
        try
        {
            // The save is read twice: first for its settings, which name the map, and then in full
            // with that map.
            GameSettings settings = RulesJson.Read<Game>(json).gameSettings;
            // A match that was saved by another version may not fit its map any more.
            if (Game.Read(json, BuiltInMaps.Read(settings.mapType)).FindFault() is { } fault)
                throw new InvalidDataException(fault);
            // Still inside the try, so an exception thrown by this call also discards the save.
            MatchLoader.LoadSaveGame(settings, json);
        }
        catch (Exception error)
        {
            Log.Error("The saved match can't go on", error);
            // Without this, Play would offer the same broken save again.
            PersistentData.DeleteKey(Variables.OFFLINE_SAVEGAME_KEY);
            PersistentData.Save();
            AlertViewController.Instance.Tell(LocKey.ERROR_SAVED_MATCH, OpenCreateMatch);
        }
    }

    /// <summary>
    /// Needs the view from Awake, since view.Show is bound at once and only its call waits for the
    /// next frame.
    /// </summary>
    public void OpenOfflineMainMenu() => StartRoutine(Routines.NextFrame(view.Show));

    public void EditDeck() => Present<OfflineDeckViewController>();

    public void OpenSettings() => Present<SettingsViewController>();

    public override void OnModalClosed(UIModalViewController modalViewController)
    {
        base.OnModalClosed(modalViewController);
        // The deck may have changed in the editor, and the page behind it isn't shown anew when a
        // modal closes.
        if (modalViewController is OfflineDeckViewController)
            view.UpdateUI();
    }

    /// <summary>Restarts the game, which then tries to connect.</summary>
    public void GoOnline()
    {
        // Checked before the shutdown, so that without a server the player simply stays in
        // practice.
        if (!ServiceSettings.Current.HasServer)
        {
            AlertViewController.Instance.Tell(LocKey.ERROR_NO_SERVER_ADDRESS);
            return;
        }

        // The old connection is shut down before the restart, which tries to connect again.
        ConnectionManager.Instance.Shutdown();
        Scenes.FindFirst<StartController>()?.Restart();
    }

    public void HandleNavigationBack() => AlertViewController.Instance.Ask(LocKey.DO_YOU_WANT_TO_QUIT_GAME, Desktop.Quit, backButtonCloses: true);

    protected override void Awake()
    {
        base.Awake();
        view = OfflineHomeLayout.Build(SceneObject.Parent!);
        viewGo = view.SceneObject;
        view.BindController(Play, EditDeck, GoOnline, OpenSettings);
    }

    protected override void Start()
    {
        UIFocusController.Instance.Push(this);
        SoundController.Instance.PlayBackgroundMusic(BGS.BG_MENU, loop: true, skipIfAlreadyPlaying: true);
        ChangeSceneController.Instance.FinishedLoading();
        OpenOfflineMainMenu();
    }

    protected override void OnDestroy()
    {
        // The focus controller may already be gone when the scene is torn down.
        if (UIFocusController.HasInstance)
            UIFocusController.Instance.Remove(this);
        base.OnDestroy();
    }
}
