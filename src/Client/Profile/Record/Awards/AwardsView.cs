namespace EmberAndOath.Client;

public sealed class AwardsView : View
{
    public PooledList<ProfileAwardItem, UserAward> awards = null!;

    public static Page Build(AwardsView view) => new(view)
    {
        Children =
        [
            view.awards = new(ScrollList.Tiles(ProfileAwardItem.WIDTH, ProfileAwardItem.HEIGHT)) { Empty = Localization.Say(LocKey.PROFILE_NO_AWARDS) },
        ],
    };

    public void Show(UserInfo userInfo)
    {
        awards.Show(userInfo.userAwards.OrderByDescending(award => award.creationDate));
        awards.ScrollToStart();
    }
}
