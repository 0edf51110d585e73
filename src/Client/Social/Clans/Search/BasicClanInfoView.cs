/*
 * Refreshes a clan's card from its ClanInfo. BasicClanInfoLayout assigns the fields, so its Build
 * must run before UpdateUI.
 */
namespace EmberAndOath.Client;

public sealed class BasicClanInfoView : View
{
    public ClanBanner banner = null!;
    public ClanFacts facts = null!;
    public ClanActions actions = null!;
    public EmberButton chatButtonGo = null!;
    public ScrollList sheet = null!;
    public ObjectPool<ClanMemberInfoItem, UserInfo> membersPool = null!;

    public void UpdateUI(ClanInfo clanInfo, ClanRequestType? userRequestType, bool isOwn)
    {
        banner.Show(clanInfo.clan);
        facts.Show(clanInfo.clan);
        actions.Show(clanInfo.clan, userRequestType);
        // Chat and the joining buttons exclude each other: the own clan shows chat, another clan
        // the buttons.
        chatButtonGo.Active = isOwn;
        actions.Active = !isOwn;
        membersPool.Set(clanInfo.members.OrderByDescending(member => member.statsInfo.points));
    }
}
