namespace EmberAndOath.Client;

/// <summary>Two accounts claim one login: the player says which of them to keep.</summary>
public sealed class ChooseAccountViewController() : UIModalViewController<ChooseAccountView>(ChooseAccountLayout.Build)
{
    /// <summary>With the user id, once the modal has closed.</summary>
    public Signal<long> accountChosenEvent = new();

    /// <summary>To be set before it opens.</summary>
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
