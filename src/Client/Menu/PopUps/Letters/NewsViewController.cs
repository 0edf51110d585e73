/*
 * Offers each announcement whose id isn't in the player's dismissedNews list, and adds the id
 * there once the server has confirmed the dismissal, which hides it at once.
 */
namespace EmberAndOath.Client;

/// <summary>Shows announcements to all players.</summary>
public sealed class NewsViewController : LetterViewController<News>
{
    protected override IEnumerable<News> Unread => InformationController.Instance.GameData.news.Where(news => !Dismissed.Contains(news.id));

    private static List<string> Dismissed => InformationController.Instance.UserInfo.userNews.dismissedNews;

    /// <summary>
    /// A contentKey takes precedence over content, which is read only without a key.
    /// </summary>
    public void ShowNews(News news) => view.Show(LocKey.NEWS_TITLE_BASIC,
        news.contentKey is { } key ? Localization.LocalizeKey(key) : Localization.GetLocalizedString(news.content), news.gift is not null);

    protected override object IdOf(News each) => each.id;

    protected override void Show(News shown) => ShowNews(shown);

    protected override void Dismiss(News read, Action<UserModuleResult, RewardInfo?> callback) => UserModule.DismissNews(read.id, callback);

    protected override void MarkAsRead(News read) => Dismissed.Add(read.id);
}
