/*
 * Loads the events on opening, stores them in Records and opens the tabs from there. Connect
 * creates the tab bar once the view exists, and OpenTabs relies on it. A failed load leaves the
 * tabs hidden and offers LoadGameEvents as the retry.
 */
namespace EmberAndOath.Client;

/// <summary>The menu's page of events. Each time it opens, it loads the events and then shows its tabs.</summary>
public sealed class GameEventViewController() : UIViewController<GameEventView>(GameEventView.Build)
{
    public readonly ActiveEventsViewController activeEvents = new();
    public readonly UpcomingEventsViewController upcomingEvents = new();
    public readonly PastEventsViewController pastEvents = new();
    public GameEventTabBarController tabBarController = null!;

    private static InformationController Records => InformationController.Instance;

    public override void Open()
    {
        base.Open();
        LoadGameEvents();
    }

    public void LoadGameEvents()
    {
        view.ShowLoading();
        GameEventModule.GetGameEvents((result, gameEvents, userGameEvents) =>
        {
            if (!IsOpen())
                return;   // a time-out is reported even after the page was closed

            if (result != GameEventModuleResult.SUCCESS)
            {
                view.ShowLoadingError(result.GetLocKey(), LoadGameEvents);
                return;
            }

            // Both must be stored before OpenTabs, which reads Records to choose the tabs.
            Records.SetGameEvents(gameEvents!);
            Records.SetUserGameEvents(userGameEvents!);
            OpenTabs();
        }).CancelWith(view.SceneObject);
    }

    internal void OpenTabs()
    {
        view.HideLoading();
        // Without a running event the active tab is left out and the upcoming events come first.
        if (Records.GameData.gameEventsMap.Values.Any(gameEvent => gameEvent.IsRunning))
            tabBarController.Open([GameEventTab.ACTIVE, GameEventTab.UPCOMING, GameEventTab.PAST], GameEventTab.ACTIVE);
        else
            tabBarController.Open([GameEventTab.UPCOMING, GameEventTab.PAST], GameEventTab.UPCOMING);
    }

    /// <summary>
    /// The pages are passed in the order of the GameEventTab values: active, upcoming, past.
    /// </summary>
    protected override void Connect() =>
        tabBarController = AddTabs<GameEventTabBarController>(view.tabs, view.room, activeEvents, upcomingEvents, pastEvents);
}
