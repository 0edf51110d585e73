/*
 * Runs StartController on a test stage, from its first step to the practice menu or to the alert
 * that stops it. A test first sets the server, the settings or the scenes, then calls Start, and
 * then waits for a scene or for the text of an alert. AlertSays and FindButton compare with
 * localized texts, so they follow the language in use. The later tests cover what surrounds a
 * start: the backdrop, the loading tips and the reset after a long absence.
 */
namespace EmberAndOath.Client.Tests;

public sealed class StartTests : ServedTest
{
    private readonly StartController start = new();

    public StartTests()
    {
        // The two scenes are defined empty, so a test that needs a real menu or a broken one
        // defines it again before it is loaded.
        UseServer("http://127.0.0.1:1");   // where nobody answers
        foreach (string scene in new[] { Constants.MENU_OFFLINE_SCENE, Constants.GAME_SCENE })
            Scenes.Define(scene, _ => { });
    }

    [Fact]
    public void A_game_without_a_servers_address_opens_practice_and_says_what_it_needs()
    {
        // Empty settings take away the address that the constructor has set.
        ServiceSettings.Current = new ServiceSettings();
        Scenes.Define(Constants.MENU_OFFLINE_SCENE, OfflineMenuScene.Build);
        Start();
        WaitUntil(() => Scenes.FindFirst<OfflineHomeView>() != null);
        Scenes.FindFirst<OfflineHomeViewController>()!.GoOnline();

        Assert.True(AlertSays(LocKey.ERROR_NO_SERVER_ADDRESS));
        Assert.Empty(Stage.Errors);
    }

    [Fact]
    public void When_no_server_answers_the_player_is_offered_practice()
    {
        Start();
        WaitUntil(() => AlertSays(LocKey.ERROR_CONNECTION_FAILED_FIRST_CONNECTION));
        Stage.StepSeconds(1);
        Assert.Empty(Stage.TextsCutOff());
        Stage.Click(FindButton(LocKey.HOME_PRACTICE));
        WaitUntil(() => ChangeSceneController.Instance.MainScene == Constants.MENU_OFFLINE_SCENE);

        Assert.Empty(Stage.Errors);
    }

    [Fact]
    public void Another_try_asks_the_server_again()
    {
        int asked = 0;
        UseServer(Serve(request =>
        {
            // Analytics events reach the same server at times of their own, so they are left out
            // of the count.
            if (request.Request.Url!.AbsolutePath != QuillonAnalyticsProvider.LOG_CLIENT_EVENTS_URL)
                asked++;
            request.Response.StatusCode = 503;
        }));
        Start();
        WaitUntil(() => AlertSays(LocKey.ERROR_CONNECTION_FAILED_FIRST_CONNECTION));
        Assert.Equal(1, asked);
        Stage.StepSeconds(1);
        Stage.Click(FindButton(LocKey.RETRY));
        // The old alert has the same text as the new one, so only the second request proves that
        // another try was made.
        WaitUntil(() => asked == 2 && AlertSays(LocKey.ERROR_CONNECTION_FAILED_FIRST_CONNECTION));
    }

    [Fact]
    public void A_scene_that_can_not_be_loaded_leads_back_to_the_start()
    {
        Start();
        WaitUntil(() => AlertSays(LocKey.ERROR_CONNECTION_FAILED_FIRST_CONNECTION));
        // From here on, building the practice menu throws, which happens only after the click on
        // the practice button.
        Scenes.Define(Constants.MENU_OFFLINE_SCENE, (Scene _) => throw new InvalidDataException("A broken menu"));
        Stage.StepSeconds(1);
        Stage.Click(FindButton(LocKey.HOME_PRACTICE));
        WaitUntil(() => AlertSays(LocKey.ERROR_UNKNOWN_ERROR));
        Stage.StepSeconds(1);
        Stage.Click(FindButton(LocKey.CANCEL));
        // Cancelling the error must run the start again up to its usual alert, with no Doors left
        // in the scene.
        WaitUntil(() => AlertSays(LocKey.ERROR_CONNECTION_FAILED_FIRST_CONNECTION));
        Stage.StepSeconds(1);

        Assert.True(AlertViewController.Instance.IsOpen());
        Assert.Null(Scenes.FindFirst<Doors>());
    }

    [Fact]
    public void Beginning_anew_in_the_middle_of_a_match_shows_the_first_picture()
    {
        Start();
        WaitUntil(() => AlertSays(LocKey.ERROR_CONNECTION_FAILED_FIRST_CONNECTION));
        Scenes.Load(Constants.GAME_SCENE);
        // The empty match scene has no Backdrop, so the one found at the end must have come with
        // the restart.
        Assert.Null(Scenes.FindFirst<Backdrop>());
        AlertViewController.Instance.Tell("About the match");
        start.Restart();
        WaitUntil(() => ChangeSceneController.Instance.ChangingScene);
        WaitUntil(() => Scenes.FindFirst<Logo>() != null);
        // The alert opened during the match must not survive the restart.
        WaitUntil(() => !Eyes.Shows("About the match"));
        Assert.NotNull(Scenes.FindFirst<Backdrop>());
    }

    [Fact]
    public void Pictures_that_are_missing_are_fetched_until_they_are_there()
    {
        string folder = Resources.Folder;
        Localization.GetLanguageStrings(Language.EN);
        // The cache folder holds no pictures, so the start stops with NOT_FOUND. The strings were
        // asked for while the real folder was still set.
        Resources.Folder = Folders.Cache;
        Start();
        WaitUntil(() => AlertViewController.Instance.IsOpen());
        Assert.Contains("NOT_FOUND", AlertText);

        Resources.Folder = folder;
        // Nothing is clicked here: the start has to notice by itself that the pictures are back.
        WaitUntil(() => AlertSays(LocKey.ERROR_CONNECTION_FAILED_FIRST_CONNECTION));
    }

    /// <summary>
    /// Only an object with a text under "countryCode" gives a country. Another key, a list or plain
    /// words leave the stored value at null.
    /// </summary>
    [Theory]
    [InlineData("""{"countryCode": "KR"}""", "KR")]
    [InlineData("""{"country": "KR"}""", null)]
    [InlineData("""["KR"]""", null)]
    [InlineData("too many requests", null)]
    public void The_country_is_asked_once_and_holds_up_nobody(string answer, string? expected)
    {
        bool wasAsked = false, mayAnswer = false;
        ServiceSettings.Current = new ServiceSettings
        {
            GEOLOCATION_KEY = "key",
            GEOLOCATION_URL = Serve(request =>
            {
                wasAsked = true;
                // The answer is held back until the menu is open, for at most four seconds, so
                // that a failed test doesn't block the server.
                SpinWait.SpinUntil(() => mayAnswer, 4000);
                request.Response.OutputStream.Write(System.Text.Encoding.UTF8.GetBytes(answer));
            }),
        };
        Start();
        WaitUntil(() => wasAsked && ChangeSceneController.Instance.MainScene == Constants.MENU_OFFLINE_SCENE);
        bool isAnswered = false;
        // The log has to be watched before the answer is released, or its line could pass unseen.
        Log.Write = (_, line) => isAnswered |= line.Contains("/json 200");
        mayAnswer = true;
        WaitUntil(() => isAnswered);
        // One more step lets the stage handle the answer that has just arrived.
        Stage.Step();

        Assert.Equal(expected, PersistentData.GetString(Variables.COUNTRY_CODE, null));
    }

    [Fact]
    public void The_menu_has_its_background_also_after_a_start_in_a_match()
    {
        Data.SetData(new Data { mockGame = true });
        Start();
        Stage.Step();
        Scenes.Load(Constants.GAME_SCENE);
        Stage.StepSeconds(1);
        Scenes.Load(Constants.MENU_OFFLINE_SCENE);
        Stage.StepSeconds(1);

        // An alpha of 1 is fully visible; the second after each load leaves time for fading.
        Assert.Equal(1, Scenes.FindFirst<Backdrop>()!.SceneObject.Get<Group>()!.Alpha);
    }

    /// <summary>
    /// The stored index wraps instead of growing on: 9 becomes 0 in league 2, 7 becomes 2 in league
    /// 6, and 0 stays 0 for league -1.
    /// </summary>
    [Theory]
    [InlineData(-1, 0, LocKey.LOADING_TIP_1, 0)]
    [InlineData(2, 9, LocKey.LOADING_TIP_11, 0)]
    [InlineData(6, 7, LocKey.LOADING_TIP_13, 2)]
    public void Advice_fits_the_player_and_is_new_each_time(int league, int index, LocKey expected, int next)
    {
        PersistentData.SetInt(Variables.PLAYER_LEAGUE, league);
        PersistentData.SetInt(Variables.LOADING_TIP_INDEX, index);
        ChangeSceneController.Instance.loadingTipViewController.Open();

        Assert.Equal(Localization.LocalizeKey(expected), Scenes.FindFirst<LoadingTipView>()!.loadingTipLabel.Text);
        Assert.Equal(next, PersistentData.GetInt(Variables.LOADING_TIP_INDEX, -1));
    }

    /// <summary>
    /// The limit is five minutes, 300,000 milliseconds: exactly that long is still allowed, and one
    /// millisecond more resets the game unless an ad was watched.
    /// </summary>
    [Theory]
    [InlineData(300_000, false, false)]
    [InlineData(300_001, false, true)]
    [InlineData(300_001, true, false)]
    public void Only_a_long_absence_starts_the_game_anew(long milliseconds, bool watchesAd, bool expected)
    {
        Scenes.Define(Constants.MENU_SCENE, _ => { });
        Stage.Step();
        Scenes.Load(Constants.MENU_SCENE);
        bool isReset = false;
        GameResetManager.Instance.gameResetEvent += () => isReset = true;
        if (watchesAd)
            GameResetManager.Instance.DisableAfterAdWatched();

        GameLoop.Paused.Invoke(true);
        // Moving the offset between pause and return makes the absence long without waiting for
        // it.
        TimeUtils.Offset += milliseconds;
        GameLoop.Paused.Invoke(false);
        Assert.Equal(expected, isReset);
    }

    private static string AlertText => Scenes.FindFirst<AlertView>()?.content.Text ?? "";

    private static bool AlertSays(LocKey text) => AlertText == Localization.LocalizeKey(text);

    /// <summary>
    /// Only adds the controller to the active scene. Its work goes on as the stage steps, so
    /// settings and scenes must be prepared before this call.
    /// </summary>
    private void Start() => Scenes.Active.Root.AddChild(new SceneObject("Start screen", start));

    /// <summary>
    /// Single throws when no button or more than one has this text, so the alert must be open
    /// before this is called.
    /// </summary>
    private static EmberButton FindButton(LocKey text) =>
        Scenes.All[0].Root.GetAllBelow<EmberButton>().Single(button => button.Text == Localization.LocalizeKey(text));
}
