/*
 * Brings the player to the clan page as a member or a guest and offers the steps shared by the
 * clan's tests. One of the two Arrive methods has to come first, as OpenTab and Confirm work on
 * the page it opens. Both write to the account before logging in, so the client starts with the
 * changed values.
 */
using static EmberAndOath.Rules.LocKey;

namespace EmberAndOath.Client.Tests;

/// <summary>Base of the tests of the clan page. On the test server the veteran leads a clan, and the recruit has none.</summary>
public abstract class ClanTest : MenuTest
{
    protected const string API = "/api/clan/";

    protected static ClanViewController ClanScreen => Screens.Get<ClanViewController>();

    /// <summary>
    /// Needs an open menu whose entries all have a text key, and throws otherwise.
    /// </summary>
    protected static List<LocKey> MenuEntries =>
        [.. Scenes.FindFirst<TooltipView>()!.optionsPool.GetActiveItems().Select(item => item.Option.locKey!.Value)];

    protected void ArriveAsMember(ClanRole role = ClanRole.ADMIN)
    {
        Server.Change(Accounts.VETERAN, new { userClan = new { role = $"{role}" } });
        Arrive();
        Menu.ButtonClick_Clan();
        Stage.See<ClanInfoView>();
    }

    /// <summary>Two clans have invited this player.</summary>
    protected void ArriveAsGuest(int points = 1500)
    {
        Server.Change(Accounts.RECRUIT, new { statsInfo = new { points, maxPoints = 1500, league = 3 } });
        Arrive(Accounts.RECRUIT);
        Menu.ButtonClick_Clan();
        Stage.See<RecommendedClansView>();
        WaitForAnswer();
    }

    /// <summary>
    /// The tab's enum value serves as index into the controllers, so both must keep the same order.
    /// </summary>
    protected T OpenTab<T>(ClanTab tab) where T : UIViewController
    {
        var page = (T)ClanScreen.tabBarController.viewControllers[(int)tab];
        ClanScreen.tabBarController.Open((int)tab);
        WaitUntil(page.IsOpen);
        WaitForAnswer();
        return page;
    }

    /// <summary>
    /// Comparing the text first makes an unexpected question fail instead of being answered.
    /// </summary>
    protected void Confirm(LocKey question, LocKey answer = YES)
    {
        Assert.Equal(Localization.Say(question), Alert);
        Answer(answer);
        WaitForAnswer();
    }
}
