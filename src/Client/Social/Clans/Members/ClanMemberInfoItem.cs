namespace EmberAndOath.Client;

/// <summary>A member, with donated cards and trophies. A click opens a menu, which also promotes, demotes and expels members.</summary>
public sealed class ClanMemberInfoItem : ClanMemberRow, IPoolObject<UserInfo>
{
    /// <summary>Raised with the member's id and the new role.</summary>
    public Signal<long, ClanRole> OnPromoteMember = new(), OnDemoteMember = new();
    public Signal<long> OnKickMember = new();

    public ClanMemberInfoItem() : base("card", "trophy") => onClick += ButtonClick_User;

    /// <summary>For the card of any clan, which can't change roles and doesn't know who is online.</summary>
    public bool basic
    {
        get;
        init
        {
            field = value;
            presenceView.Active = !value;
        }
    }

    public UserInfo Member { get; private set; } = null!;

    private long UserId => Member.accountInfo.userId;

    public void Initialize(UserInfo userInfo)
    {
        Member = userInfo;
        Show(userInfo, userInfo.userClan.donatedCards, userInfo.statsInfo.points);
        figures[0].PictureColor = IsOwn ? Palette.PAPER_QUIET : Palette.BRASS.Bright;
    }

    public void ButtonClick_User() => TooltipManager.Instance.ShowUserTooltip(UserId, avatarView.Rect, policyOptions: false, RoleOptions());

    private TooltipOption[] RoleOptions()
    {
        if (basic || IsOwn)
            return [];

        var kick = new TooltipOption(LocKey.KICK_FROM_CLAN, "Exit", () => OnKickMember.Invoke(UserId)) { isFinal = true };
        return (OwnClan.May(ClanRole.ADMIN), Member.userClan.role) switch
        {
            (true, ClanRole.ADMIN) => [Demote(LocKey.DEMOTE_TO_ELDER, ClanRole.ELDER), kick],
            (true, ClanRole.ELDER) =>
                [Promote(LocKey.PROMOTE_TO_ADMIN, ClanRole.ADMIN), Demote(LocKey.DEMOTE_TO_MEMBER, ClanRole.MEMBER), kick],
            (true, ClanRole.MEMBER) => [Promote(LocKey.PROMOTE_TO_ELDER, ClanRole.ELDER), kick],
            (false, ClanRole.MEMBER) when OwnClan.May(ClanRole.ELDER) => [kick],
            _ => [],
        };
    }

    private TooltipOption Promote(LocKey text, ClanRole role) => new(text, "Upgrade", () => OnPromoteMember.Invoke(UserId, role));

    private TooltipOption Demote(LocKey text, ClanRole role) => new(text, "Down", () => OnDemoteMember.Invoke(UserId, role));
}
