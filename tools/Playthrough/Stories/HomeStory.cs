/*
 * Takes a veteran through the home screen: the pop-ups on arrival, a pushed balance, the battle
 * chest, a broken connection and a declined invitation. Play runs these steps in one session, then
 * passes ComeBack to ThenRestart to see that dismissed pop-ups stay away. Arrive has to come
 * first, since its pop-ups would cover the menu and ComeBack counts the dismissals made there.
 * Several steps change the account on the server alone and then look for the effect on the screen.
 */
namespace EmberAndOath.Playthrough;

internal sealed class HomeStory : OnlineStory
{
    public override string Title => "The veteran's pop-ups in their order, a push that moves a counter, a lost connection and what it missed";

    protected override string Account => Accounts.VETERAN;

    private static UserInfo Me => InformationController.Instance.UserInfo;

    public override void Play(LiveGame game)
    {
        Arrive(game);
        FollowAPush(game);
        FillAndOpenTheChest(game);
        LoseTheConnection(game);
        Refuse(game);
        game.ThenRestart(ComeBack);
    }

    protected override void Arrange() => Server.Change(Account, new { accountInfo = new { protocolVersion = "71", startAppVersion = "5.64.2" } });

    private void Arrive(LiveGame game)
    {
        game.ArriveIn(Constants.MENU_SCENE);
        game.PassPopUpsUntil<PatchNotesView>();
        game.TakePicture("PatchNotes");
        Check(Pretend.Get<RecordedReviews>().Launched == 1);
        game.Press(LocKey.CONTINUE);

        // The balance is compared only when the next pop-up shows. By then the claim must have
        // added exactly 200.
        int coins = Me.economyInfo.softCurrency.Value;
        game.Read(LocKey.NEWS_TITLE_BASIC);
        game.TakePicture("News");
        game.Press(LocKey.CLAIM);
        game.PassPopUpsUntil(() => Eyes.Shows(Localization.Say(LocKey.NOTIFICATION_TITLE_REPORT)));
        Check(Me.economyInfo.softCurrency.Value == coins + 200);
        game.Press(LocKey.NOTIFICATION_DISMISS);

        game.PassPopUpsUntil<SeasonStartView>();
        game.TakePicture("SeasonStart");
        // Set while the season's pop-up is still open, so the address is in place before the one
        // for the desktop edition is reached.
        ServiceSettings.Current = ServiceSettings.Current with { DESKTOP_EDITION_URL = "https://example.org" };
        game.Press(LocKey.CONTINUE);
        game.PassPopUpsUntil<PcVersionPopUpView>();
        Uri? visited = null;
        // Records the page instead of opening it. If nothing is opened, visited stays null and the
        // check of the host fails.
        PlatformServices.Browser = new SystemBrowser(page => visited = page);
        game.Press(LocKey.VISIT_WEB);
        Check(visited?.Host == "example.org");
        game.ReachHome();
        game.TakePicture("Home");
    }

    private void FollowAPush(LiveGame game)
    {
        // Only the server's copy is changed, so the number can reach the screen only through a
        // push.
        Server.Change(Account, new { economyInfo = new { softCurrency = 54321 } });
        game.Read("54,321");
    }

    private void FillAndOpenTheChest(LiveGame game)
    {
        // Opening must cost more than the free tokens gave. With 90 at first, 110 after the gift
        // and 10 after opening, both waits end; with 0 at first the second never could.
        int tokens = Me.economyInfo.battleChestTokens;
        game.Press(game.See<BattleChestView>().FreeTokensButton);
        game.StepUntil(() => Me.economyInfo.battleChestTokens > tokens);
        game.Press(game.See<BattleChestView>().battleChestButton);
        game.StepUntil(() => Me.economyInfo.battleChestTokens < tokens);
        game.ReachHome();
        Check(Server.Read(Account).economyInfo.battleChestTokens == Me.economyInfo.battleChestTokens);
    }

    private void LoseTheConnection(LiveGame game)
    {
        game.Log.ExpectError("WS Error");
        MenuViewController menu = MenuViewController.Current!;
        Server.CutLink();
        // Changed after the cut, so the client has to catch up on it when it is connected again.
        Server.Change(Account, new { economyInfo = new { softCurrency = 65432 } });
        // Both waits are needed: the screen is also closed before the loss is noticed, so waiting
        // for that alone would end at once.
        game.StepUntil(() => Screens.Get<LostConnectionViewController>().IsOpen());
        game.StepUntil(() => !Screens.Get<LostConnectionViewController>().IsOpen());
        game.Read("65,432");
        Check(ConnectionManager.Instance.IsConnected && MenuViewController.Current == menu, "the menu didn't stay as it was");
        Check(ReferenceEquals(UIFocusController.Instance.GetLastNavigatable(), menu), "something came with the connection");
    }

    private void Refuse(LiveGame game)
    {
        // The alias holds an unclosed tag, so the picture shows what the invitation makes of
        // markup in a name.
        Server.Push(Account, new MatchRequestMessage(
            new MatchRequest { userId = Server.Read(Accounts.RECRUIT).accountInfo.userId, alias = "<b>Robin" }));
        game.See<InvitationView>();
        game.TakePicture("Invitation");
        game.Press(LocKey.REJECT);
        game.SeeNo<InvitationView>();
    }

    private void ComeBack(LiveGame game)
    {
        game.ReachHome();
        Check(Screens.Get<NewsViewController>().viewGo is null && Screens.Get<PatchNotesViewController>().viewGo is null);
        // Both sessions count here: one dismissal each from Arrive, and none added by the restart.
        Check(Server.CountOf("DISMISS_NEWS") == 1 && Server.CountOf("DISMISS_NOTIFICATION") == 1);
    }
}
