/*
 * Takes a player without an account through signing in as a guest, a broken connection and a
 * restart. Play first tries ways in that must fail, then creates the guest and notes the user id,
 * which the later steps use to address the account on the server. ComeBack checks after the
 * restart that the same guest is known without a new registration, and then lets the session
 * expire. Coins given on the server serve as a sign that the live connection works.
 */
namespace EmberAndOath.Playthrough;

internal sealed class SignInStory : OnlineStory
{
    private const string GUEST = "guest";

    public override string Title => "A newcomer becomes a guest, outlasts a cut link, and is known at the next start";

    /// <summary>
    /// No account is prepared, so the game opens with the sign-in panel.
    /// </summary>
    protected override string? Account => null;

    private static UserInfo Me => InformationController.Instance.UserInfo;

    public override void Play(LiveGame game)
    {
        game.See<AuthenticatePanelView>();
        game.TakePicture("SignIn");
        TryOtherDoors(game);
        game.Press(LocKey.CONTINUE_AS_GUEST);
        game.See<AlertView>();
        game.TakePicture("Terms");
        // The answer is held back for a second so that the download message stays up long enough
        // to be read.
        Server.Delay("GET_INITIAL_DATA", seconds: 1);
        game.Press(LocKey.OK);
        game.Read(LocKey.DOWNLOADING_USER_DATA);
        game.ArriveIn(Constants.GAME_SCENE);
        game.TakePicture("Arrived");
        // The id must be noted here, because SkipTheFirstHour and ReceiveCoins look the account up
        // by it and ComeBack compares it after the restart.
        game.Notes[GUEST] = $"{Me.accountInfo.userId}";
        SkipTheFirstHour(game);

        ReceiveCoins(game, 1234);
        OutlastACutLink(game);
        // The amount differs from the 1234 before the cut, so a number left on the screen can't
        // pass for a fresh update.
        ReceiveCoins(game, 4321);
        game.ThenRestart(ComeBack);
    }

    private static void TryOtherDoors(LiveGame game)
    {
        game.Press(LocKey.LOGIN);
        // The search is limited to the menu of ways to sign in, so the same words elsewhere on the
        // panel aren't pressed.
        game.Press(Localization.Say(LocKey.SIGN_IN_APPLE), game.See<WayMenuView>());
        game.Read(LocKey.ERROR_NO_ACCOUNT_FOUND);
        game.Press(LocKey.OK);

        game.Press(LocKey.CONTINUE_WITH_EMAIL);
        game.Press(LocKey.RESET_PASSWORD);
        game.Type(game.See<ResetPasswordView>().resetPasswordEmailInputField, "nobody@mail.example");
        game.Press(Key.ENTER);
        game.Read(LocKey.RESET_PASSWORD_ERROR);
        game.Press(LocKey.OK);
        game.Press(LocKey.BACK);
    }

    private void ComeBack(LiveGame game)
    {
        game.ArriveIn(Constants.MENU_SCENE);
        Check($"{Me.accountInfo.userId}" == game.Notes[GUEST] && Me.economyInfo.softCurrency.Value == 4321);
        // One call in total means that the restart used the stored login and didn't create or
        // request a guest again.
        Check(Server.CountOf("/api/auth/authenticateAsGuest") == 1);
        OutlastAnExpiredSession(game);
    }

    private void OutlastAnExpiredSession(LiveGame game)
    {
        // The expected error has to be announced before the sessions expire, since the drop of the
        // connection logs it.
        game.Log.ExpectError("WS Error");
        Server.ExpireSessions(game.Notes[GUEST]!);
        game.See<AuthenticatePanelView>();
        game.TakePicture("Expired");
        game.Press(LocKey.CONTINUE_AS_GUEST);
        game.ArriveIn(Constants.MENU_SCENE);
        // Continuing as a guest after the expiry must lead back to the old account and not to a
        // new one.
        Check($"{Me.accountInfo.userId}" == game.Notes[GUEST]);
    }

    private void SkipTheFirstHour(LiveGame game)
    {
        Server.Change(game.Notes[GUEST]!, new
        {
            statsInfo = new { tutorialComplete = true, trainingPositions = (int[])[2, 0, 0, 0] },
            newDeckInfo = new { cards = new { REINFORCEMENTS = new { level = 2 }, PARATROOPERS = new { level = 1 } } },
        });
        // The client must have learnt that the tutorial is complete before the match is left, as
        // that decides where the player goes next.
        game.StepUntil(() => Me.statsInfo.tutorialComplete);
        game.Hand.Match.Exit.GoToMenu();
        game.ReachHome();
    }

    private void ReceiveCoins(LiveGame game, int coins)
    {
        Server.Change(game.Notes[GUEST]!, new { economyInfo = new { softCurrency = coins } });
        game.Read(Formats.Number(coins));
    }

    private void OutlastACutLink(LiveGame game)
    {
        ConnectionManager connection = ConnectionManager.Instance;
        // The zeros stand for events that haven't come yet; the wait below relies on that. The
        // time of the cut is taken before CutLink is called.
        float cutAt = GameTime.RealNow, lostAt = 0, backAt = 0;
        connection.connectionLostEvent += () => lostAt = GameTime.RealNow;
        connection.connectionReadyEvent += () => backAt = GameTime.RealNow;
        game.Log.ExpectError("WS Error");
        Server.CutLink();
        game.StepUntil(() => backAt > 0);

        // Both bounds are exclusive. A cut at 100 that is noticed at 110.5 gives 10.5 and passes;
        // if the loss were never reported, lostAt would stay 0 and the negative difference would
        // fail.
        Check(lostAt - cutAt is > 8 and < 13, $"the cut was noticed after {lostAt - cutAt} seconds");
        Check(backAt - lostAt < 1, $"the link was back after {backAt - lostAt} seconds");
    }
}
