namespace EmberAndOath.Client;

/// <summary>
/// Asks which account to keep, if the player links a login that belongs to another account already. Nothing opens it at present.
/// </summary>
public sealed class ChooseAccountViewController() : UIModalViewController<ChooseAccountView>(ChooseAccountLayout.Build)
{
    /// <summary>Raised with the user id of the chosen account, when the modal has closed.</summary>
    public Signal<long> accountChosenEvent = new();

    /// <summary>The account to which the login belongs. Set it before the modal opens.</summary>
    public UserInfo OtherUserInfo { get; set; } = null!;

    public override void Open()
    {
        base.Open();
        view.currentAccountItem.Initialize(InformationController.Instance.UserInfo);
        view.otherAccountItem.Initialize(OtherUserInfo);
    }

    protected override void Connect()
    {
        view.currentAccountItem.onClick += () => Choose(InformationController.Instance.UserInfo);
        view.otherAccountItem.onClick += () => Choose(OtherUserInfo);
    }

    private void Choose(UserInfo account) =>
        AlertViewController.Instance.Ask(LocKey.ACCOUNT_LINK_CONFIRM, () => Close(() => accountChosenEvent.Invoke(account.accountInfo.userId)));
}
