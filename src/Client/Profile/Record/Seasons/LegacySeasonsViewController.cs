/*
 * Loads the seasons when the tab opens and keeps them, so coming back to the tab asks the server
 * nothing. ProfileViewController calls ClearCache when the profile opens, before it opens a tab.
 * The view gets the same sorted list that is kept here.
 */
namespace EmberAndOath.Client;

/// <summary>The tab with a player's seasons in the former ranking, which are shown one at a time.</summary>
public sealed class LegacySeasonsViewController(ProfileViewController profileViewController)
    : UIViewController<LegacySeasonsView>(LegacySeasonsView.Build)
{
    /// <summary>
    /// Null until an answer has arrived. An empty list counts as an answer, so a player without
    /// seasons isn't asked for again.
    /// </summary>
    private List<LegacyUserSeason>? legacyUserSeasons;

    private long UserId => profileViewController.UserInfo.accountInfo.userId;

    public override void Open()
    {
        base.Open();
        if (legacyUserSeasons is null)
            LoadMatchHistory();
        else
            view.ShowEntries(legacyUserSeasons);
    }

    public void ClearCache() => legacyUserSeasons = null;

    public void LoadMatchHistory()
    {
        long userId = UserId;
        view.ShowLoading();
        UserModule.GetLegacyUserSeasons(userId, (result, seasons) =>
        {
            // Drops an answer that arrives after the profile has moved on to another player, which
            // would otherwise be shown and kept as his.
            if (IsDestroyed || userId != UserId)
                return;

            if (result != UserModuleResult.SUCCESS)
            {
                view.ShowLoadingError(result.GetLocKey(), LoadMatchHistory);
                return;
            }

            // The view takes the last entry as the newest, so the order has to be made here.
            legacyUserSeasons = [.. seasons!.OrderBy(season => season.season)];
            view.ShowEntries(legacyUserSeasons);
        });
    }

    protected override void Connect()
    {
        view.seasonSelector.prevArrow.onClick += view.ButtonClick_PrevSeason;
        view.seasonSelector.nextArrow.onClick += view.ButtonClick_NextSeason;
    }
}
