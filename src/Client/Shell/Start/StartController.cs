/*
 * Load runs once for each start or restart and ends in Connect or LoadPractice. Connect hands
 * OnConnectionResult to ConnectionManager, and each result chooses what follows: SUCCESS leads
 * through WaitForPurchaseManagerAndAds to LoadMenuOrTutorial, NEED_AUTHENTICATION through
 * OpenSignIn to Authenticate, whose event calls Connect again. The assets download beside the
 * intro, and Load waits for them before it goes on. The routines share the view built in Awake,
 * and OnSceneLoaded hides or shows its parts when later scenes arrive.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Starts the game: loads the pictures, plays the intro, connects, and then opens the sign-in, the first tutorial match or the
/// menu; without a server it offers practice. It exists as long as the program, and can restart the game.
/// </summary>
public sealed class StartController : UIViewController
{
    /// <summary>
    /// The second value limits the wait for shop and ads together; after that the start goes on
    /// without them.
    /// </summary>
    private const float RETRY_SECONDS = 1, WAIT_FOR_SHOP_AND_ADS_DURATION = 2;

    private StartView view = null!;

    private static ResourcesController Resources => ResourcesController.Instance;

    private static LoadingTipViewController LoadingTip => ChangeSceneController.Instance.loadingTipViewController;

    public void ShowLoadingStep(LoadingStep step, params object[] args) => view.ShowLoadingStep(step, args);

    /// <summary>
    /// One request can report several results, because the progress of the connection comes to the
    /// same callback as its outcome.
    /// </summary>
    public void Connect() => ConnectionManager.Instance.ConnectionRequest(OnConnectionResult);

    public void Authenticate()
    {
        AuthenticateViewController authenticateViewController = Screens.Get<AuthenticateViewController>();
        // Signing in doesn't open the menu itself: the event makes a new connection request, and
        // its SUCCESS leads on.
        authenticateViewController.authenticatedEvent.SetListener(Connect);
        authenticateViewController.TrySilentGooglePlayLoginOrOpen();
    }

    /// <summary>
    /// Needs the player's UserInfo, so this class calls it only after SUCCESS; practice goes
    /// straight to MenuLoader.
    /// </summary>
    public void LoadMenuOrTutorial()
    {
        ShowLoadingStep(LoadingStep.DONE);
        UserInfo user = InformationController.Instance.UserInfo;
        // The account's settings are applied before either scene loads, so that the match or menu
        // starts with them.
        SettingsController.InitializeGameAssistance(user.accountInfo.HasGameAssistance);
        SettingsController.InitializeNewInGameUI(user.accountInfo.HasNewInGameUI);
        if (FirstTutorialMatch.IsDue(user))
            LoadFirstTutorialMatch(user.accountInfo.GetTutorialVariant);
        else
            MenuLoader.Load();
    }

    public void LoadFirstTutorialMatch(int variant)
    {
        // Both are switched on whatever they were before, so the tutorial starts with the same
        // settings for each player.
        SettingsController.NewMapStyle = true;
        SettingsController.ShowRoundActionList = true;
        AnalyticsController.Instance.LogEvent(AnalyticsController.TUTORIAL_START);
        MatchLoader.LoadTutorial(0, variant);
    }

    /// <summary>Opens the menu for playing without a server.</summary>
    public void LoadPractice()
    {
        // Otherwise a later attempt to connect could load an account in the middle of a practice match.
        ConnectionManager.Instance.Shutdown();
        MenuLoader.Load();
    }

    /// <summary>Leaves the current scene, and starts again at the loading screen.</summary>
    public void Restart() => ChangeSceneController.Instance.Restart(() =>
    {
        // Ends a Load or sign-in that is still running, so that two starts don't overlap. It must
        // come before StartRoutine, or it would stop the new Load as well.
        StopAllRoutines();
        StartRoutine(Load());
        ChangeSceneController.Instance.FinishedLoading();
    });

    protected override void Awake()
    {
        base.Awake();
        // Has to happen before Start, because Load and ShowLoadingStep use the view, which is null
        // until now.
        view = StartLayout.Build(SceneObject.Parent!);
    }

    protected override void Start()
    {
        Log.Info($"Device Model = {DeviceUtils.DeviceModel}");
        Scenes.Loaded += OnSceneLoaded;   // not in Awake, because the event of this scene would close the logo
        if (Data.Instance.mockGame)
            Resources.LoadImmediateEditor();   // a developer has started directly in another scene
        else
            StartRoutine(Load());
    }

    protected override void OnDestroy()
    {
        // The event outlives this component and would go on calling it after its end.
        Scenes.Loaded -= OnSceneLoaded;
        base.OnDestroy();
    }

    // Only called when his screens have gone, because they store something of his until then.
    private static void PartWithLastPlayer()
    {
        // With a session cookie the same player goes on, so his data stays.
        if (SessionCookie.Exists)
            return;

        PersistentData.SetAccountAside();
        Data.SetData(new Data());
    }

    private IEnumerator Load()
    {
        PartWithLastPlayer();
        yield return UntilItSucceeds(Resources.LoadBaseGraphics, failed: error => Log.Error($"Error loading base graphics: {error}"));
        ShowLoadingStep(LoadingStep.INITIALIZING);
        if (Desktop.Window is not null)
        {
            Atlases.Prepare(ResourcesController.SYMBOL_SPRITES);
            // Not awaited, because it only saves time later: Load goes on whether or not it has
            // finished.
            _ = Task.Run(PrepareMenu);
        }

        Routine assets = StartRoutine(DownloadAssets());   // runs during the intro
        yield return PlayIntro();
        view.progressBarAnimController.PlayAnimation(AnimConstants.OpenKey, null, animationFromCurrentState: true, disableOnFinish: false);
        LoadingTip.Open();
        // Returns quickly if the download ended during the intro; otherwise the open progress bar
        // shows the rest of it.
        yield return assets;
        yield return DrawFirstCard();
        yield return AskAboutTracking();
        // A saved code makes the lookup unnecessary. Without a server the lookup still runs, but
        // practice starts without waiting for its answer.
        Routine? country = PersistentData.HasKey(Variables.COUNTRY_CODE) ? null : StartRoutine(CountryLookup._FetchCountryCode());
        if (country != null && ServiceSettings.Current.HasServer)
            yield return country;   // a new account gets its flag from it; practice doesn't need it
        yield return _InitializeFirebase();
        AnalyticsController.Instance.Initialize();
        yield return InitializeFacebook();
        if (ServiceSettings.Current.HasServer)
            Connect();
        else
            LoadPractice();
    }

    // Runs on another thread during the intro. In the menu, each of these would delay a frame.
    private static void PrepareMenu()
    {
        MenuArea.FindKinds();
        SharedJson.Rehearse(typeof(UserInfo));
        SharedJson.Rehearse(typeof(GameData));
        MapPreview.Prepare();
    }

    // The graphics driver takes some time to prepare for the first card. Later, that would delay the deck.
    private IEnumerator DrawFirstCard()
    {
        view.hiddenCard.ShowWithLevelAndProgress(CardType.AIR_RAID, 1, 1);
        view.hiddenCard.Active = true;
        // The card must stay active for one frame, or it would be hidden again before it is drawn.
        yield return null;
        view.hiddenCard.Active = false;
    }

    private IEnumerator PlayIntro()
    {
        // After a restart from the menu this music may be playing already; then it continues
        // instead of beginning again.
        SoundController.Instance.PlayBackgroundMusic(BGS.BG_MENU, loop: true, skipIfAlreadyPlaying: true);
        view.backgroundCanvas.Active = true;   // after a restart in a match it is hidden
        view.backgroundAnimController.PlayAnimation(AnimConstants.OpenKey, null, animationFromCurrentState: true, disableOnFinish: false);
        foreach (string part in new[] { AnimConstants.OpenKey, StartLayout.HIGHLIGHT })
        {
            view.logoAnimController.PlayAnimation(part, null, animationFromCurrentState: true, disableOnFinish: false);
            // Without this wait the highlight would start on top of the opening animation. The
            // download goes on meanwhile.
            yield return Wait.While(() => view.logoAnimController.IsPlaying);
        }
    }

    /// <summary>
    /// Load waits here until the player has closed the question, so Firebase, analytics and
    /// Facebook are started only after it.
    /// </summary>
    private IEnumerator AskAboutTracking()
    {
        PersonalizedAdsViewController personalizedAdsViewController = Screens.Get<PersonalizedAdsViewController>();
        if (!personalizedAdsViewController.ShouldShow())
            yield break;

        Present(personalizedAdsViewController);
        yield return Wait.While(personalizedAdsViewController.IsOpen);
    }

    private static IWait _InitializeFirebase() => FirebaseManager.Instance.UntilKnown();

    private static IEnumerator InitializeFacebook()
    {
        if (PlatformServices.SignIn.Facebook is not { } facebook)
            yield break;

        // After a restart Facebook may be initialized already, and then there is nothing to wait
        // for. Otherwise the callback only says that the attempt has ended, so IsInitialized is
        // read again below to learn whether it worked.
        bool isDone = facebook.IsInitialized;
        if (!isDone)
            facebook.Initialize(() => isDone = true);
        yield return Wait.Until(() => isDone);
        if (facebook.IsInitialized)
            facebook.ActivateApp();
        else
            Log.Info("Failed to Initialize the Facebook SDK");
    }

    private IEnumerator OpenSignIn()
    {
        LoadingTip.Close();
        PartWithLastPlayer();   // his session may have expired
        // The atlas isn't loaded with the other assets but only when a sign-in is needed, and it
        // has to be there before Authenticate opens the screen.
        yield return Resources.LoadSpriteAtlasAsync(new SpriteAtlasRef(ResourcesController.BACKGROUND_ASSETS, AuthenticateLayout.ATLAS));
        Authenticate();
    }

    private IEnumerator WaitForPurchaseManagerAndAds()
    {
        ShowLoadingStep(LoadingStep.INITIALIZING_SHOP);
        AdController.Instance.Initialize();
        float start = GameTime.Now;
        PurchaseManager purchases = PurchaseManager.Instance;
        // Goes on as soon as both are ready, or when the time is up. If the shop is ready after
        // 0.5 and the ads after 1.5, it ends at 1.5; if either is still missing, just after 2.
        yield return Wait.Until(() =>
            (purchases.Initialized && AdController.Instance.AdsLoaded) || GameTime.Now - start > WAIT_FOR_SHOP_AND_ADS_DURATION);
        // The offer appears only if the shop was ready in time and the promoted product is a
        // subscription. Otherwise the game goes straight on to the menu or tutorial.
        if (purchases is { Initialized: true, PromotionalPurchaseProduct: { } promoted } && promoted.IsSubscription())
            yield return _ShowPromotionalPurchase(promoted);
        LoadMenuOrTutorial();
    }

    private static IEnumerator _ShowPromotionalPurchase(StoreProductType subscription)
    {
        LoadingTip.Close();   // it would cover the modal
        PurchasePromotionalSubscriptionViewController offer = Screens.Get<PurchasePromotionalSubscriptionViewController>();
        offer.Open(subscription);
        yield return Wait.While(offer.IsOpen);
    }

    private IEnumerator DownloadAssets()
    {
        int count = ResourcesController.ASSET_BUNDLES.Count;
        ShowLoadingStep(LoadingStep.DOWNLOADING_ASSETS, 0, count, 0);
        for (int i = 0; i < count; i++)
        {
            string bundle = ResourcesController.ASSET_BUNDLES[i];
            // Counts from one for the player: with 9 bundles, i = 5 and a progress of 0.5 show 6,
            // 9 and 50. The percentage is cut, not rounded, so 0.999 still shows 99.
            int number = i + 1;
            // One bundle at a time, because BundleRequestProgress and BundleRequestError don't say
            // which bundle they belong to.
            yield return UntilItSucceeds(() => Resources.LoadAssetBundleAsync(bundle),
                () => ShowLoadingStep(LoadingStep.DOWNLOADING_ASSETS, number, count, (int)(Resources.BundleRequestProgress * 100)));
        }

        // Comes after the loop, when each bundle has loaded without an error.
        yield return Resources.LoadSpriteAtlasesAsync(ResourcesController.GetSpriteAtlasesRequiredForMenu());
    }

    // The game can't go on without its pictures, so it tries again every second, even if the player doesn't close the alert.
    private static IEnumerator UntilItSucceeds(Func<Routine> load, Action? showProgress = null, Action<string>? failed = null)
    {
        while (true)
        {
            // The caller passes a function instead of a routine, because each attempt needs a new
            // one.
            Routine loading = load();
            // Watched frame by frame instead of yielded as a whole, so that showProgress can run
            // in between.
            while (!loading.IsFinished)
            {
                showProgress?.Invoke();
                yield return null;
            }

            // Success means that no error is left once the routine has finished.
            if (Resources.BundleRequestError is not { } error)
                yield break;

            failed?.Invoke(error);
            // The button has no action of its own and only closes the alert; the next attempt
            // comes from this loop.
            AlertViewController.Instance.Show(Localization.Prepare($"{Localization.LocalizeKey(LocKey.ASSET_DOWNLOAD_ERROR)} ({error})"),
                [AlertButton.Retry(null, closeAlert: true)], backButtonCloses: false);
            yield return Wait.Seconds(RETRY_SECONDS);
        }
    }

    private void OnConnectionResult(ConnectionResult result)
    {
        switch (result)
        {
            case ConnectionResult.SUCCESS:
                StartRoutine(WaitForPurchaseManagerAndAds());
                break;
            case ConnectionResult.NEED_AUTHENTICATION:
                StartRoutine(OpenSignIn());
                break;
            // Relies on the declared order of ConnectionResult. A value added within this range
            // also needs a case in FromConnectionResult, which throws for those it doesn't know.
            case >= ConnectionResult.CHECKING_VERSION and <= ConnectionResult.FETCHING_INITIAL_DATA:
                ShowLoadingStep(LoadingStepExtensions.FromConnectionResult(result));
                break;
            case ConnectionResult.NO_SERVER_FOUND:
                OfferRetry(LocKey.ERROR_NO_SERVER_FOUND);
                break;
            // Offers only the store, with neither a retry nor practice, and the back button
            // doesn't close it.
            case ConnectionResult.NEED_UPDATE:
                AlertViewController.Instance.Show(
                    LocKey.ERROR_NEED_UPDATE_FIRST_CONNECTION, [StorePage.Button(LocKey.UPDATE)], backButtonCloses: false);
                break;
            case ConnectionResult.CONNECTION_ERROR:
                OfferRetry(LocKey.ERROR_CONNECTION_FAILED_FIRST_CONNECTION,
                    new AlertButton(LocKey.HOME_PRACTICE, LoadPractice, closeAlert: true, positive: true));
                break;
        }

        // Retry comes first, followed by the buttons of the case: a connection error gives retry
        // and practice, a missing server only retry.
        void OfferRetry(LocKey reason, params AlertButton[] others) => AlertViewController.Instance.ShowUntilConnected(
            Localization.Say(reason), Connect, [AlertButton.Retry(Connect, closeAlert: true), .. others]);
    }

    private void OnSceneLoaded(string scene)
    {
        // The logo and the bar close with each loaded scene, while the background depends on which
        // scene it is.
        foreach (AnimController piece in new[] { view.logoAnimController, view.progressBarAnimController })
            piece.PlayAnimation(AnimConstants.CloseKey, null, animationFromCurrentState: true, disableOnFinish: true);
        // A scene that is neither a match nor a menu leaves the background as it was.
        if (scene is Constants.GAME_SCENE or Constants.CASUAL_GAME_SCENE)
            view.backgroundCanvas.Active = false;
        else if (scene is Constants.MENU_SCENE or Constants.MENU_OFFLINE_SCENE)
        {
            view.backgroundCanvas.Active = true;
            view.backgroundAnimController.In();   // a game that has started in a match hasn't shown it yet
        }
    }
}
