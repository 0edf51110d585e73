namespace EmberAndOath.Client;

/// <summary>A player's seasons under the former ranking, one at a time.</summary>
public sealed class LegacySeasonsViewController(ProfileViewController profileViewController)
    : UIViewController<LegacySeasonsView>(LegacySeasonsView.Build)
{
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
            if (IsDestroyed || userId != UserId)
                return;

            if (result == UserModuleResult.SUCCESS)
                view.ShowEntries(legacyUserSeasons = [.. seasons!.OrderBy(season => season.season)]);
            else
                view.ShowLoadingError(result.GetLocKey());
        });
    }

    protected override void Connect()
    {
        view.seasonSelector.prevArrow.onClick += view.ButtonClick_PrevSeason;
        view.seasonSelector.nextArrow.onClick += view.ButtonClick_NextSeason;
    }
}
