/*
 * Takes the sign-in screen through its ways in: guest, platform accounts and email, with pretend
 * providers and a test server. Most tests open the screen, press buttons by their text keys and
 * then connect to see which account they got. The constructor builds the interface and the
 * services, counts authentications and gathers log lines, so that tests can also check that
 * secrets stay out of the log. Further tests call SocialNetworkManager directly or try the forms
 * for passwords and for linking accounts.
 */
using System.Numerics;

namespace EmberAndOath.Client.Tests;

public sealed class SignInTests : OnlineTest
{
    private const string ADDRESS = "anna@mail.example", PASSWORD = "seven keys";

    private readonly List<string> log = [];
    private int sessions;

    public SignInTests()
    {
        UIManager.Build(Scenes.Active.Root);
        Scenes.Add(new SceneObject("Sign-in", new SocialNetworkManager(), new EventsManager()));
        Scenes.Add(new SceneObject("Analytics", new FirebaseManager(), new AnalyticsController(), new FirebaseAnalyticsProvider()));
        AnalyticsController.Instance.Initialize();
        // Counts authentications, which lets a test tell a refused attempt from one that got
        // through unnoticed.
        SignIn.authenticatedEvent += () => sessions++;
        Log.Write += (_, line) => log.Add(line);
    }

    private static AuthenticateViewController SignIn => Screens.Get<AuthenticateViewController>();

    private static PretendSignIn Providers => Pretend.Get<PretendSignIn>();

    [Fact]
    public void The_back_key_closes_the_list_of_ways_and_nothing_else()
    {
        Open();
        Press(LocKey.NEW_GAME);
        // Only the list of ways may close. The screen itself has to stay, as the player has no
        // account to go on with.
        Stage.Press(Key.ESCAPE);
        Stage.StepSeconds(1);
        Assert.Equal((true, false), (SignIn.IsOpen(), SignIn.view.newGameMenu.IsShown));
    }

    [Fact]
    public void The_back_key_leads_from_the_email_page_back_to_the_other_ways()
    {
        Open();
        SignIn.view.ShowEmail();
        Stage.Press(Key.ESCAPE);
        Assert.Equal((true, false), (SignIn.view.mobileLoginSubPanel.Active, SignIn.view.authenticateEmailView.Active));
    }

    [Theory]
    [InlineData(LocKey.CONTINUE_AS_GUEST, "guest")]
    [InlineData(LocKey.CONTINUE_WITH_FACEBOOK, "facebook")]
    [InlineData(LocKey.CONTINUE_WITH_GOOGLE_PLAY, "google_play")]
    [InlineData(LocKey.CONTINUE_WITH_APPLE, "apple")]
    public void An_account_is_made_only_after_the_terms_and_is_found_again_after_signing_out(LocKey way, string platform)
    {
        Open();
        // Declining the terms must leave the player on the screen without a session, and the back
        // key afterwards changes nothing.
        Press(way, LocKey.CANCEL);
        Stage.Press(Key.ESCAPE);
        Stage.StepSeconds(1);
        Assert.Equal((true, false), (SignIn.IsOpen(), SessionCookie.Exists));
        Press(way, LocKey.OK);
        long userId = EnterAccount();

        // Both steps are needed to sign out: one clears what the game has stored, the other ends
        // the session with the provider.
        PersistentData.DeleteAllForSignOut();
        SocialNetworkManager.Instance.SignOut();
        Open();
        // No OK this time: the account exists, so no terms are shown. Getting the same user id
        // proves that it was found and not made anew.
        Press(way);
        Assert.Equal(userId, EnterAccount());
        Assert.Equal(2, sessions);
        // Two authentications but a single registration, recorded with the platform that was
        // chosen.
        Assert.Equal(platform, Assert.Single(Pretend.Get<RecordedStatistics>().Named("userRegistered"))["socialPlatform"]);
        // The device id, the providers' tokens and the session cookie could each open the account,
        // so none may be logged.
        Assert.DoesNotContain(log, line => line.Contains(DeviceId.Get()!) || line.Contains("pretend-") || line.Contains("PLAY_SESSION"));
    }

    [Fact]
    public void The_terms_can_be_read_before_they_are_accepted()
    {
        List<Uri> opened = [];
        // Replaces the real browser with a list of the addresses it was asked to open.
        PlatformServices.Browser = new SystemBrowser(opened.Add);
        Open();
        Press(LocKey.NEW_GAME, LocKey.SIGN_IN_GUEST);
        Stage.StepSeconds(1);
        Label terms = Stage.See<AlertView>().content;
        // Tries points ten units apart over an area of 1920 by 1080, 20,736 at most, and clicks
        // the first that lies on the privacy link. This finds the link wherever the text happens
        // to wrap.
        Stage.Click((from y in Enumerable.Range(0, 108) from x in Enumerable.Range(0, 192) select new Vector2(x, y) * 10)
            .First(point => terms.LinkAt(point) == ServiceSettings.Current.PRIVACY_LINK));

        Assert.Equal([new Uri(ServiceSettings.Current.PRIVACY_LINK)], opened);
    }

    [Fact]
    public void Logging_in_makes_no_account_and_a_new_game_takes_none_that_exists()
    {
        Open();
        // Nobody has used this Apple identity yet, so logging in must end in an error and not in a
        // new account.
        Press(LocKey.LOGIN, LocKey.SIGN_IN_APPLE);
        Acknowledge(LocKey.ERROR_NO_ACCOUNT_FOUND);
        Press(LocKey.NEW_GAME, LocKey.SIGN_IN_APPLE, LocKey.OK);
        EnterAccount();

        Open();
        // The same identity now has an account, and asking for a new game must not slip into it.
        Press(LocKey.NEW_GAME, LocKey.SIGN_IN_APPLE, LocKey.OK);
        Acknowledge(LocKey.ERROR_SOCIAL_ID_ALREADY_IN_USE);
        Providers.Facebook.Cancels = true;
        Press(LocKey.CONTINUE_WITH_FACEBOOK);
        Acknowledge(LocKey.ERROR_FACEBOOK);
        // Of the attempts above, only the one that made the account authenticated.
        Assert.Equal((true, 1), (SignIn.IsOpen(), sessions));
    }

    [Fact]
    public void A_player_whom_the_platform_knows_never_sees_the_screen()
    {
        Providers.GooglePlay.SignsInSilently = true;
        SignIn.TrySilentGooglePlayLoginOrOpen();
        WaitUntil(() => sessions == 1);

        // The view was never built, which proves more than a closed screen would.
        Assert.Null(SignIn.viewGo);
        Assert.False(SpinnerViewController.Instance.IsOpen);
        EnterAccount();
        Assert.Equal("Commander 1", Me.accountInfo.alias.Value);
    }

    [Fact]
    public void Whoever_has_an_account_on_this_device_gets_no_other_one_without_being_asked()
    {
        Open();
        Press(LocKey.CONTINUE_AS_GUEST, LocKey.OK);
        EnterAccount();
        // Ends the session but leaves the device knowing that an account was set aside on it.
        PersistentData.DeleteKey(Variables.SESSION);
        PersistentData.SetAccountAside();

        // The same silent sign-in succeeds in the test above. Here the screen has to open instead,
        // because it could lead to a different account.
        Providers.GooglePlay.SignsInSilently = true;
        Open();
        Assert.Equal((1, false), (sessions, SessionCookie.Exists));
    }

    [Fact]
    public void Without_providers_only_guests_are_offered()
    {
        PlatformServices.SignIn = new SignInProviders();
        Open();
        Stage.StepSeconds(1);
        // Compares the whole list of visible texts, so a leftover button or heading for another
        // way would fail.
        Assert.Equal([Localization.Say(LocKey.CONTINUE_AS_GUEST), Localization.Say(LocKey.NEW_GAME)], Eyes.Texts(SignIn.view));
    }

    [Fact]
    public void An_email_account_is_signed_up_for_and_then_logged_in_with()
    {
        AuthenticateEmailView email = SignIn.view.authenticateEmailView;
        Open();
        Press(LocKey.CONTINUE_WITH_EMAIL, LocKey.REGISTER);
        // A short password is refused before any account is made, so the same address can be
        // registered next.
        Submit(email.registerContentGo, "short");
        Acknowledge(LocKey.XSOLLA_ERROR_SHORT_PASSWORD);
        Submit(email.registerContentGo, PASSWORD);
        Stage.See<AlertView>(ADDRESS);
        Press(LocKey.OK, LocKey.LOGIN);
        Submit(email.logInContentGo, "wrong password");
        Acknowledge(LocKey.XSOLLA_ERROR_WRONG_USERNAME_OR_PASSWORD);
        // A failure that the game has no text for is shown with its code, which the player can
        // pass on.
        Providers.Email.Failure = "123-456";
        Submit(email.logInContentGo, PASSWORD);
        Stage.See<AlertView>("123-456");
        Press(LocKey.OK);
        Providers.Email.Failure = null;

        // Asking twice shows that the form opens again after use and that each request sends
        // another letter.
        for (int letters = 1; letters <= 2; letters++)
        {
            Press(LocKey.RESET_PASSWORD);
            Stage.Type(Stage.See<ResetPasswordView>().resetPasswordEmailInputField, ADDRESS);
            Stage.Press(Key.ENTER);
            Stage.SeeNo<ResetPasswordView>();
            Assert.Equal(letters, Providers.Email.ResetLetters.Count);
        }

        Submit(email.logInContentGo, PASSWORD);
        EnterAccount();
        Assert.Equal(ADDRESS, Me.accountInfo.xsollaEmail);
        Assert.DoesNotContain(log, line => line.Contains(PASSWORD) || line.Contains(ADDRESS));
    }

    [Fact]
    public void The_server_tells_when_the_letter_for_a_link_was_answered()
    {
        ConnectAs(Accounts.RECRUIT);
        (_, string? linkData) = Ask<AuthServiceResult, string?>(done => AuthService.GetXsollaLinkData(done));
        var letterBox = new LetterBox();
        // The callback is ignored, because the confirmation comes as a message from the server and
        // LetterBox waits for that.
        SocialNetworkManager.Instance.RegisterWithXsolla(ADDRESS, PASSWORD, linkData, _ => { });
        WaitUntil(letterBox.HasConfirmation);
    }

    [Fact]
    public void A_caller_that_is_replaced_hears_of_a_failure()
    {
        List<bool> answers = [];
        SocialNetworkManager.Instance.LoginWithGooglePlay(who => answers.Add(who != null));
        // Called before the first could finish, it takes its place. The first caller is answered
        // with null, so it doesn't wait forever.
        SocialNetworkManager.Instance.LoginWithGooglePlay(who => answers.Add(who != null));
        Stage.Step(3);
        Assert.Equal([false, true], answers);
    }

    [Fact]
    public void Facebook_asks_again_only_when_its_session_has_expired()
    {
        // The order of the cases matters, as they share one provider: the first logs in, the
        // second reuses that session, and the third finds it expired and logs in again, which
        // makes two.
        foreach ((bool hasExpired, int logins) in new[] { (false, 1), (false, 1), (true, 2) })
        {
            Providers.Facebook.HasExpired = hasExpired;
            Assert.Equal("Commander 1", Ask<Identity?>(SocialNetworkManager.Instance.LoginWithFacebook)!.name);
            Assert.Equal(logins, Providers.Facebook.Logins);
        }
    }

    /// <summary>
    /// A network failure may pass, so the next call tries again. The second text means that the
    /// player said no, and that is remembered even though the provider would work by then.
    /// </summary>
    [Theory]
    [InlineData("No network", true)]
    [InlineData("The request was canceled or disabled by the user", false)]
    public void Game_Center_is_not_asked_again_after_the_player_turned_it_down(string failure, bool worksAfterwards)
    {
        Providers.GameCenter.Failure = failure;
        Assert.Null(Ask<Identity?>(SocialNetworkManager.Instance.LoginWithGameCenter));
        Providers.GameCenter.Failure = null;
        Assert.Equal(worksAfterwards, Ask<Identity?>(SocialNetworkManager.Instance.LoginWithGameCenter) != null);
    }

    [Fact]
    public void A_new_password_must_be_typed_twice_and_a_refusal_leaves_the_form_open()
    {
        ConnectAs(Accounts.RECRUIT);   // a guest, who has no password to change
        ChangePasswordViewController change = Screens.Get<ChangePasswordViewController>();
        UIManager.PresentModal(change);
        // Each press gets one step further: nothing typed, one field typed, both typed alike but
        // refused by the server.
        Press(LocKey.CONFIRM);
        Stage.Read(LocKey.ERROR_PASSWORD_EMPTY);
        Stage.Type(change.view.passwordInput, PASSWORD);
        Press(LocKey.CONFIRM);
        Stage.Read(LocKey.ERROR_PASSWORDS_DONT_MATCH);
        Stage.Type(change.view.confirmPasswordInput, PASSWORD);
        Press(LocKey.CONFIRM);
        Acknowledge(LocKey.ERROR_INVALID_DATA);

        // Linking an email address gives the guest a password that can be changed. The form was
        // left open with both entries, so pressing again is enough.
        Ask<AuthServiceResult>(done => AuthService.LinkWithEmail(ADDRESS, "old one", 0, false, (result, _, _) => done(result)));
        Press(LocKey.CONFIRM);
        Acknowledge(LocKey.PASSWORD_CHANGED);
        Assert.False(change.IsOpen());
    }

    [Fact]
    public void The_modals_for_linking_tell_what_was_chosen_once_they_have_closed()
    {
        ConnectAs(Accounts.RECRUIT);
        List<object> told = [];
        ChooseAccountViewController choose = Screens.Get<ChooseAccountViewController>();
        choose.OtherUserInfo = Server.Read(Accounts.VETERAN);
        // Notes whether the modal is still open when the event comes; the false values expected
        // below mean that it had closed by then.
        choose.accountChosenEvent += userId => told.Add((userId, choose.IsOpen()));
        UIManager.PresentModal(choose);
        // Saying no to the question takes the choice back, so nothing may be told until the other
        // account is chosen and confirmed.
        Press(LocKey.ACCOUNT_LINK_CURRENT_ACCOUNT, LocKey.NO);
        Stage.Press<ChooseAccountView>(view => view.otherAccountItem.keepButton);
        Press(LocKey.YES);
        Stage.SeeNo<ChooseAccountView>();

        EmailPasswordViewController ask = Screens.Get<EmailPasswordViewController>();
        ask.Show(SignIn, LinkMode.CHANGE_ACCOUNT, (email, password) => told.Add((email, password, ask.IsOpen())));
        Press(LocKey.CONFIRM);
        Stage.Read(LocKey.ERROR_INVALID_EMAIL);
        Submit(ask.view.form, PASSWORD);
        Stage.StepSeconds(1);
        Assert.Equal([(choose.OtherUserInfo.accountInfo.userId, false), (ADDRESS, PASSWORD, false)], told);
    }

    private void Open()
    {
        // With silent sign-in off, or an account set aside on the device, this ends with the
        // screen open, which is what the next line waits for.
        SignIn.TrySilentGooglePlayLoginOrOpen();
        WaitUntil(SignIn.IsOpen);
    }

    private void Press(params LocKey[] buttons)
    {
        foreach (LocKey button in buttons)
        {
            // The spinner shows while a request runs, so the next button is pressed only once it
            // has gone.
            WaitUntil(() => !SpinnerViewController.Instance.IsOpen);
            Stage.Press(button);
        }
    }

    private void Acknowledge(LocKey message)
    {
        // Waits, as the message may depend on an answer from the server. After OK no alert may be
        // left, which also catches a second one behind it.
        WaitUntil(() => Eyes.Shows(Localization.Say(message)));
        Press(LocKey.OK);
        Stage.SeeNo<AlertView>();
    }

    private void Submit(CredentialsForm form, string password)
    {
        Stage.Type(form.emailInputField, ADDRESS);
        Stage.Type(form.passwordInputField, password);
        Stage.Press(Key.ENTER);
    }

    /// <summary>
    /// Signing in closes the screen but doesn't connect, so that is done here. The user id it
    /// returns lets tests compare accounts.
    /// </summary>
    private long EnterAccount()
    {
        WaitUntil(() => !SignIn.IsOpen());
        Assert.Equal(ConnectionResult.SUCCESS, Connect());
        return Me.accountInfo.userId;
    }

    private sealed class LetterBox : IMessageConsumer
    {
        private bool isConfirmed;

        public bool HasConfirmation()
        {
            // Messages are handed out only when someone asks for them, so each poll has to process
            // those that have arrived before it looks at the flag.
            WebSocketManager.ProcessMessages(this);
            return isConfirmed;
        }

        public bool CanHandleMessage(GameMessageType type) => type == GameMessageType.EMAIL_CONFIRMED;

        public void HandleMessage(Message message) => isConfirmed = true;
    }
}
