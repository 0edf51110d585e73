namespace EmberAndOath.Client.Tests;

/// <summary>
/// A test with all services as after the start, with pretend versions of other companies' services and the stand-in server.
/// </summary>
public abstract class ServiceTest : OnlineTest
{
    protected ServiceTest()
    {
        UIManager.Build(Scenes.Active.Root);
        Stage.Root.AddChild(new SceneObject("Backend", new EventsManager(), new FirebaseManager(), new RecordFetcher()));
        GameServices.Build(Stage.Root);
        WaitUntil(() => NotificationManager.Instance.NotificationsEnabled);
    }

    protected static RecordedStatistics Statistics => Pretend.Get<RecordedStatistics>();

    protected static AnalyticsController Analytics => AnalyticsController.Instance;

    protected static string? AlertText => AlertViewController.Instance.IsOpen() ? Scenes.FindFirst<AlertView>()!.content.Text : null;

    protected UserInfo StartAs(string account)
    {
        Analytics.Initialize();
        return ConnectAs(account);
    }
}
