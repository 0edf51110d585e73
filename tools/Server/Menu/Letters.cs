/*
 * Dismissing a letter records that first and then hands its gift to Rewards, so a repeated request
 * finds nothing more to give.
 */
namespace EmberAndOath.Server;

/// <summary>News and notifications: each is read once, and gives its gift once.</summary>
public sealed class Letters : Area
{
    public override void SeedAccount(User user, Account account)
    {
        if (account == Account.VETERAN)
            Notify(user, NotificationType.REPORT_SUCCESS);
    }

    public void Notify(User user, NotificationType type) =>
        user.info.userNews.notifications.Add(new() { notificationId = World.NextId(), notificationType = type });

    [Handles("DISMISS_NEWS")]
    private Reply? DismissNews(User user, string newsId)
    {
        News news = GameData.news.Find(each => each.id == newsId) ?? throw new Refusal();
        // The news list is shared by all users, so dismissals are kept by id in the user's own
        // record. A second one returns null and gives no gift.
        if (user.info.userNews.dismissedNews.Contains(newsId))
            return null;

        user.info.userNews.dismissedNews.Add(newsId);
        return Give(user, news.gift);
    }

    [Handles("DISMISS_NOTIFICATION")]
    private Reply? DismissNotification(User user, long notificationId)
    {
        NotificationInfo? notification = user.info.userNews.notifications.Find(each => each.notificationId == notificationId);
        // Unlike news, the notification itself is deleted. For an unknown id it is null; Remove
        // then does nothing, and Give returns null.
        user.info.userNews.notifications.Remove(notification!);
        return Give(user, notification?.gift);
    }

    private Reply? Give(User user, Gift? gift) => gift is null ? null : Reply.Plain(Rewards.Give(user, gift.ToReward()));
}
