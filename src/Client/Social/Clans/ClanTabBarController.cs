namespace EmberAndOath.Client;

public enum ClanTab
{
    RECOMMENDED_CLANS = 0,
    REQUESTS = 1,
    INVITATIONS = 2,
    LIST = 3,
    INFO = 4,
    RECOMMENDED_PLAYERS = 5,
    TRADES = 6,
    MEMBERS = 7,
    STATS = 8,
    SEASON = 9,
    LOG = 10,
}

/// <summary>Holds all pages of the clan screen in the order of <see cref="ClanTab"/>, and shows the tabs that the player can use.</summary>
public sealed class ClanTabBarController : EnumTabBarController<ClanTab>
{
    public Signal OnChosen = new();

    protected override void Choose(int tabIndex)
    {
        base.Choose(tabIndex);
        OnChosen.Invoke();
    }
}
