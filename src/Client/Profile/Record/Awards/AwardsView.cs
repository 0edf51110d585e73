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
        awardsPool.Show(userInfo.userAwards.OrderByDescending(award => award.creationDate));
        awardsPool.ScrollToStart();
    }
}
