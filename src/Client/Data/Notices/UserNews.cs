namespace EmberAndOath.Client;

public sealed class UserNews : IClearable
{
    public List<NotificationInfo> notifications = [];

    /// <summary>The ids of news that the player has read.</summary>
    public List<string> dismissedNews = [];

    public void Clear()
    {
        notifications.Clear();
        dismissedNews.Clear();
    }
}
