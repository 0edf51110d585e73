/*
 * Puts the account forms on a stage with made-up data, without their view controllers. Each sample
 * has Show build the scene and the view, then sets the state worth seeing, such as an error or a
 * long address. No controller listens here, so pressing a button changes no account.
 */
namespace EmberAndOath.Client;

internal static class AccountFormSamples
{
    [Sample]
    public static void ChangePassword(TestStage stage)
    {
        ChangePasswordView view = Show<ChangePasswordView>(ChangePasswordLayout.Build);
        view.passwordInput.Text = "not shown";
        stage.StepSeconds(1);
        view.confirmPasswordInput.Complain(LocKey.ERROR_PASSWORDS_DONT_MATCH);
    }

    [Sample]
    public static void EmailAndPassword(TestStage stage) => Show<EmailPasswordView>(EmailPasswordLayout.Build);

    [Sample]
    public static void WaitingForTheLetter(TestStage stage) => Show<LinkXsollaView>(LinkXsollaLayout.Build)
        .ShowWaiting(Localization.Fill(LocKey.XSOLLA_CONFIRM_ACCOUNT, "maximiliane.von.hohenzollern@long.example"));

    [Sample]
    public static void ChooseAccount(TestStage stage)
    {
        ChooseAccountView view = Show<ChooseAccountView>(ChooseAccountLayout.Build);
        view.currentAccountItem.Initialize(Account("Anna", AvatarType.WOLF, ColorType.BLUE, league: 0, wealth: 40));
        // The extreme case for the layout: fifteen of a very wide letter and a seven-digit sum,
        // beside the short name and small sum above.
        view.otherAccountItem.Initialize(Account("WWWWWWWWWWWWWWW", AvatarType.EAGLE, ColorType.RED, league: 11, wealth: 9_999_999));
    }

    /// <summary>
    /// Goes through JSON, so the names in the anonymous object must match those that UserInfo
    /// reads. Points and hard currency follow from wealth by whole-number division: 40 gives 2
    /// points and 4 hard currency.
    /// </summary>
    private static UserInfo Account(string alias, AvatarType avatar, ColorType color, int league, int wealth) => SharedJson.Read<UserInfo>(
        SharedJson.Write(new
        {
            accountInfo = new { alias, avatarType = avatar, colorType = color, displayCountry = Country.INTERNATIONAL },
            statsInfo = new { league, points = wealth / 20 },
            economyInfo = new { softCurrency = wealth, hardCurrency = wealth / 10 },
        }));

    private static TView Show<TView>(Func<TView, Modal> layout) where TView : View, new()
    {
        UIManager.Build(Scenes.Active.Root);
        Scenes.Active.Root.AddChild(new Canvas("Ground", 0)).AddChild(new Backdrop());
        var view = new TView();
        // The layout fills the view's fields, so it must run before Show and before a sample
        // touches an input.
        UIManager.Instance.modalUI.AddChild(layout(view));
        view.Show();
        return view;
    }
}
