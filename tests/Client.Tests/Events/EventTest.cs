/*
 * Brings tests derived from it to an open page of the events screen and on from there. OpenPage
 * goes through OpenEvents, which arrives in the menu first if no menu is there yet, then shows one
 * event and hands back its page, which JoinTournament can act on. The methods end their actions
 * with a wait, so a test goes on only once the client has caught up with the server.
 */
namespace EmberAndOath.Client.Tests;

/// <summary>The events page of the real menu, with the stand-in server.</summary>
public abstract class EventTest : MenuTest
{
    protected const GameEventType TOURNAMENT = GameEventType.TOURNAMENT, TEAM_CUP = GameEventType.ELIMINATION_2V2;

    protected static GameEventViewController Events => Screens.Get<GameEventViewController>();

    protected static ActiveEventsViewController Active => Events.activeEvents;

    protected static string? Balloon => Scenes.FindFirst<BalloonView>() is { } balloon ? Eyes.Texts(balloon).FirstOrDefault() : null;

    protected static GameEvent Event(GameEventType type) => GameData.gameEventsMap[type];

    protected void OpenEvents()
    {
        if (MenuViewController.Current is null)
            Arrive();
        Menu.ButtonClick_Events();
        WaitUntil(() => Events.IsOpen() && Events.tabBarController.IsOpen());
    }

    protected TPage OpenPage<TPage>(GameEventType type) where TPage : EventPageView
    {
        OpenEvents();
        Active.ShowGameEvent(Event(type));
        WaitUntil(() => Active.currentGameEvent is not null && !WebSocketManager.Instance.IsAwaitingAnswer);
        return (TPage)Active.view.PageFor(type);
    }

    protected void JoinTournament(EventPageView page)
    {
        PersistentData.SetBool(Variables.GAME_EVENT_WARNING_SEEN, true);
        page.ButtonClick_PlayJoinOrRewards();
        WaitUntil(() => page.gameEvent.EntryIn(page.serie) is not null);
    }

    protected void AdvanceUntil(GameEvent gameEvent, int seconds, GameEventState state)
    {
        // One second more than asked, so that a change due exactly then is already past: 60 moves
        // the clock by 61.
        Server.AdvanceClock(TimeSpan.FromSeconds(seconds + 1));
        WaitUntil(() => gameEvent.state == state && !WebSocketManager.Instance.IsAwaitingAnswer);
    }
}
