/*
 * Shows clans on the podium and in the list, and the player's own clan beside the own rank.
 * ShowOwner has to run before ShowEntries, which looks for the clan id it stored.
 */
namespace EmberAndOath.Client;

public abstract class ClanBoardView : BoardView<ClanLeaderboardInfo>
{
    public readonly LongList<ClanLeaderboardEntryItem, ClanLeaderboardEntry> entries = new() { PageSize = DATA_PAGE_SIZE };

    private string? ownClanId;

    public override ScrollList List => entries;

    /// <summary>The player's record only has the id of his clan. Its name may follow with <see cref="ShowEntries"/>.</summary>
    public override void ShowOwner(UserInfo user)
    {
        ownClanId = user.userClan.clanId.Value;
        // The loaded clan is used only if its id matches the player's record. Otherwise a general
        // text stands in.
        if (InformationController.Instance.ClanInfo?.clan is { } clan && clan.id == ownClanId)
            ownRank.ShowClan(PlayerText.Line(clan.name), clan.shieldColor, clan.shieldAvatarType);
        else
            ownRank.ShowClan(Localization.Say(ownClanId is null ? LocKey.NO_CLAN : LocKey.CLAN));
    }

    public override void ShowEntries(ClanLeaderboardInfo leaderboardInfo)
    {
        entries.Show(leaderboardInfo.entries);
        podium.Show(leaderboardInfo.entries, (place, entry) => place.Show(entry));
        // A clan that is not among the loaded entries keeps what ShowOwner wrote.
        if (leaderboardInfo.entries.Find(entry => entry.clanId == ownClanId) is { } own)
            ownRank.ShowClan(PlayerText.Line(own.name), own.shieldColor, own.shieldAvatarType);
    }
}
