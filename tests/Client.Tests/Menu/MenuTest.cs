namespace EmberAndOath.Client.Tests;

/// <summary>A test of the real menu scene with the stand-in server. The pop-ups of other areas are disabled.</summary>
public abstract class MenuTest : OnlineTest
{
    protected MenuTest() : base(StartScene.BuildServices) => GameScenes.DefineAll();

    protected static MenuViewController Menu => MenuViewController.Current!;

    protected static GameData GameData => InformationController.Instance.GameData;

    protected static string? Alert => Scenes.FindFirst<AlertView>() is { IsLeaving: false } alert ? alert.content.Text : null;

    /// <summary>Connects and loads the menu, but doesn't show its pages yet. Pop-ups are due only if <paramref name="arrange"/> sees to that.</summary>
    protected void Load(string account = Accounts.VETERAN, Action<UserInfo>? arrange = null)
    {
        UserInfo user = ConnectAs(account);
        user.userNews.notifications.Clear();
        user.userNews.dismissedNews.AddRange(GameData.news.Select(news => news.id));
        PersistentData.SetBool(Variables.SEASON_SEEN + GameData.battlePass!.season, true);
        PersistentData.SetString(Variables.LINK_ACCOUNT_SHOW_TIME, $"{DateTime.Now.AddYears(9).ToBinary()}");
        arrange?.Invoke(user);

        Scenes.Load(Constants.MENU_SCENE);
        WaitUntil(() => Menu.Home is not null);
        foreach (MenuPopUp turn in Enum.GetValues<MenuPopUp>())
            Menu.popUps.Add<GenericInfoViewController>(turn, _ => false);
    }

    protected void Arrive(string account = Accounts.VETERAN, Action<UserInfo>? arrange = null)
    {
        Load(account, arrange);
        WaitUntil(() => Menu.startFlowDone);
    }

    protected T WaitFor<T>() where T : UIViewController, new()
    {
        WaitUntil(Screens.Get<T>().IsOpen);
        return Screens.Get<T>();
    }

    protected void WaitForAnswer() => WaitUntil(() => !SpinnerViewController.Instance.IsOpen && !InformationController.Instance.AwaitsAnswer);

    protected static void Answer(LocKey button) =>
        Scenes.FindFirst<AlertView>()!.SceneObject.GetAllBelow<EmberButton>().Single(each => each.Text == Localization.Say(button)).Submit();
}
