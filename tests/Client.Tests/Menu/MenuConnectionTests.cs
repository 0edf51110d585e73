namespace EmberAndOath.Client.Tests;

public sealed class MenuConnectionTests : MenuTest
{
    [Fact]
    public void After_an_outage_the_menu_goes_on_as_it_was()
    {
        Arrive();
        MenuViewController menu = Menu;
        using (new Outage(Server))
        {
            WaitUntil(() => Alert == Localization.Say(LocKey.ERROR_CONNECTION_FAILED));
        }

        WaitUntil(() => ReferenceEquals(UIFocusController.Instance.GetLastNavigatable(), menu) && Scenes.FindFirst<LostConnectionView>() == null);
        Server.Change(Accounts.VETERAN, new { economyInfo = new { softCurrency = 54321 } });
        WaitUntil(() => Eyes.Shows("54,321"));
    }

    [Fact]
    public void Who_gives_up_waiting_gets_a_new_menu_that_connects_as_for_the_first_time()
    {
        Arrive();
        MenuViewController first = Menu;
        using (new Outage(Server))
        {
            WaitUntil(() => Alert == Localization.Say(LocKey.ERROR_CONNECTION_FAILED));
            Answer(LocKey.CANCEL);
            WaitUntil(() => Alert == Localization.Say(LocKey.ERROR_CONNECTION_FAILED_FIRST_CONNECTION));
        }

        WaitUntil(() => Menu.Home.IsOpen() && !SpinnerViewController.Instance.IsOpen);
        Assert.NotSame(first, Menu);
    }

    [Theory]
    [InlineData(BalancerServiceResult.NO_SERVER_FOUND, LocKey.ERROR_NO_SERVER_FOUND, LocKey.OK)]
    [InlineData(BalancerServiceResult.NEED_UPDATE, LocKey.ERROR_NEED_UPDATE, LocKey.CANCEL)]
    public void A_server_that_wont_have_the_game_back_says_why_and_can_be_given_up(BalancerServiceResult result, LocKey why, LocKey wayOut)
    {
        Arrive();
        Server.Refuse("/api/balancer/checkVersion", result);
        ConnectionManager.Instance.Shutdown();   // so that it connects from the start, as only then the version is checked

        ConnectionManager.Instance.connectionLostEvent.Invoke();
        WaitUntil(() => Alert == Localization.Say(why));
        Answer(wayOut);

        WaitUntil(() => Scenes.FindFirst<LostConnectionView>() == null);
    }

    [Fact]
    public void A_session_that_the_server_has_ended_leads_out_of_the_menu()
    {
        Arrive();
        bool wasReset = false;
        GameResetManager.Instance.gameResetEvent += () => wasReset = true;

        Server.ExpireSessions(Accounts.VETERAN);
        Server.CutLink();

        WaitUntil(() => wasReset);
    }
}
