namespace EmberAndOath.Client;

public sealed class AwardsView : View
{
    public PooledList<ProfileAwardItem, UserAward> awardsPool = null!;

    public static Page Build(AwardsView view) => new(view)
    {
        Children =
        [
            view.awardsPool = new(ScrollList.Tiles(ProfileAwardItem.WIDTH, ProfileAwardItem.HEIGHT))
            {
                Empty = Localization.Say(LocKey.PROFILE_NO_AWARDS), EmptySymbol = "Medal",
            },
        ],
    };

    public void Show(UserInfo userInfo)
    {
        ShowAwards(userInfo.userAwards);
        awardsPool.ScrollToStart();
    }

    /// <summary>Does nothing while the number of awards is the same, because showing them again would end the glow of the new ones.</summary>
    public void UpdateUI(UserInfo userInfo)
    {
        if (awardsPool.Items.Count != userInfo.userAwards.Count)
            ShowAwards(userInfo.userAwards);
    }

    private void ShowAwards(List<UserAward> awards) => awardsPool.Show(awards.OrderByDescending(award => award.creationDate));
}
