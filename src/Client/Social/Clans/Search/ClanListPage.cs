namespace EmberAndOath.Client;

/// <summary>A page with a list of clans, which can be joined from their rows and from their cards.</summary>
public abstract class ClanListPage<TView>(Func<TView, ViewFrame> layout) : UIViewController<TView>(layout)
    where TView : SimpleClanListView, new()
{
    protected static ClanViewController ClanScreen => Screens.Get<ClanViewController>();

    public override void Open()
    {
        base.Open();
        LoadClans();
    }

    public override void OnModalClosed(UIModalViewController modalViewController)
    {
        base.OnModalClosed(modalViewController);
        if (modalViewController is BasicClanInfoViewController card)
            UpdateRow(card);
    }

    public abstract void LoadClans();

    public void ViewClan(Clan clan) => Screens.Get<BasicClanInfoViewController>().FetchAndShow(clan.id, this);

    /// <summary>Updates a clan's row after its card has closed.</summary>
    protected virtual void UpdateRow(BasicClanInfoViewController card) => view.UpdateItem(card.ClanInfo.clan, card.UserRequestType);

    protected override void Connect()
    {
        var joining = new ClanJoining(this, joined: ClanScreen.Reopen, view.UpdateItem);
        view.clanListPool.OnNewItem += item =>
        {
            joining.Connect(item.actions);
            item.onClick += () => ViewClan(item.Data.clan);
        };
    }
}
