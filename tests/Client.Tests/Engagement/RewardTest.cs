namespace EmberAndOath.Client.Tests;

/// <summary>A test in the menu of the account VETERAN, which can compare the belongings in the client's and the server's records.</summary>
public abstract class RewardTest : MenuTest
{
    protected RewardTest() => AnalyticsController.Instance.Initialize();

    protected static EconomyInfo Economy => Me.economyInfo;

    protected static RecordedStatistics Statistics => Pretend.Get<RecordedStatistics>();

    protected T Open<T>() where T : UIModalViewController, new()
    {
        Menu.Present<T>();
        Stage.StepSeconds(0.5);
        return Screens.Get<T>();
    }

    /// <summary>Clicks twice in one frame, and waits for the answer.</summary>
    protected void DoubleClick(Button button)
    {
        button.Submit();
        button.Submit();
        WaitForAnswer();
    }

    /// <summary>The server carries out the request, but its answer is lost. The game must find out from the record that it has succeeded.</summary>
    protected void ClickAndLoseTheAnswer(Button button, string request, bool cutsLink = false)
    {
        const string FETCH = "GET_INITIAL_DATA";
        int fetches = Server.CountOf(FETCH);
        if (cutsLink)
            Server.CutLinkAt(request);
        else
            Server.LoseAnswer(request);

        button.Submit();
        LetsAnswersBeLate = !cutsLink;
        WaitUntil(() => Server.CountOf(FETCH) > fetches);
        LetsAnswersBeLate = false;
        WaitForAnswer();
        Assert.Null(Alert);
    }

    protected void AssertAgreesWithServer() => Assert.Equal(Belongings(Server.Read(Accounts.VETERAN)), Belongings(Me));

    private static string Belongings(UserInfo user) => SharedJson.Write(new object[]
    {
        user.economyInfo.softCurrency.Value, user.economyInfo.hardCurrency.Value, user.economyInfo.tokenBoostAmount.Value,
        user.economyInfo.dailyRewardsClaimed, user.economyInfo.rankedRewards.OrderBy(step => step.Key),
        user.newDeckInfo.cards.OrderBy(card => card.Key), user.GetAvailableBattlePasses(), user.userWheel,
    });
}
