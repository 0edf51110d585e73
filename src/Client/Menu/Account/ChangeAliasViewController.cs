/*
 * Open fills the field with the current name, and both the button and the field's submit lead to
 * ButtonClick_Change. That closes the dialog for an unchanged name; otherwise it checks length and
 * price before Change asks the server. The local records are updated after a successful answer,
 * and OnChangeAlias is raised last, so its listeners find the new values in place.
 */
namespace EmberAndOath.Client;

/// <summary>Gives the player a new name. The first change is free; later ones cost diamonds.</summary>
public sealed class ChangeAliasViewController() : UIModalViewController<ChangeAliasView>(ChangeAliasLayout.Build)
{
    public Signal<string> OnChangeAlias = new();

    private static UserInfo User => InformationController.Instance.UserInfo;

    /// <summary>
    /// Is 0 while the free change is unused. ShowRecords passes null in that case, because the view
    /// words a free change differently from a price.
    /// </summary>
    private static int Cost => User.economyInfo.usedFreeNameChange ? InformationController.Instance.GameData.nameChangeCost : 0;

    public override void Open()
    {
        base.Open();
        view.inputField.Text = User.accountInfo.alias.Value ?? "";
        Pointers.Focus(view.inputField);
        view.inputField.SelectAll();
        ShowRecords();
    }

    public void ButtonClick_Change()
    {
        if (view.inputField.Text == User.accountInfo.alias.Value)
            Close();   // nothing to change, and nothing to pay
        else if (view.HasValidLength && !VirtualPurchaseController.OfferMoreIfShort(new Price(0, Cost), this, ButtonClick_Change))
            Change(view.inputField.Text, Cost);
    }

    protected override void ShowRecords() => view.ShowCost(User.economyInfo.usedFreeNameChange ? Cost : null);

    protected override void Connect()
    {
        view.changeButton.onClick += ButtonClick_Change;
        view.inputField.onSubmit += _ => ButtonClick_Change();
    }

    /// <summary>
    /// The cost is passed in as it was when the request was sent. Success sets usedFreeNameChange,
    /// and from then on Cost gives the full price even if this change was free. A retry starts at
    /// ButtonClick_Change, so length and price are checked again.
    /// </summary>
    private void Change(string alias, int cost) => CallServer(call => UserModule.ChangeAlias(alias, result =>
    {
        if (!call.Succeeded(result))
            return;

        Close();
        AnalyticsController.Instance.LogEvent(AnalyticsController.CHANGE_ALIAS_EVENT, new() { [AnalyticsController.VIRTUAL_CURRENCY] = cost });
        User.accountInfo.alias.Value = alias;
        User.economyInfo.hardCurrency.Value -= cost;
        User.economyInfo.usedFreeNameChange = true;
        OnChangeAlias.Invoke(alias);
    }), retry: ButtonClick_Change);
}
