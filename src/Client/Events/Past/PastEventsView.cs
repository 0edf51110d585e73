/*
 * Lists the series that have ended, across all the events it is given, with the latest start first
 * and at most ten rows. UpdateUI rebuilds the list and scrolls back to the start.
 */
namespace EmberAndOath.Client;

public sealed class PastEventsView : View
{
    private const int MOST = 10;

    public PooledList<PastGameEventItem, (GameEvent GameEvent, GameEventSerie Serie)> events = null!;

    public static Page Build(PastEventsView view) => new(view)
    {
        Children =
        [
            view.events = new(ScrollList.Rows(36))
            {
                Empty = Localization.Say(LocKey.NO_PAST_GAME_EVENTS), EmptySymbol = "Book",
                Fades = false, Place = Place.Fill(0, -8, -ScrollList.BAR_WIDTH, -20),
            },
        ],
    };

    public void UpdateUI(IEnumerable<GameEvent> gameEvents)
    {
        // A serie has ended when its number is below the event's currentSerie: if that is 3, serie
        // 2 is listed and serie 3 is not.
        var ended =
            from gameEvent in gameEvents
            from serie in gameEvent.series
            where serie.serie < gameEvent.currentSerie
            orderby serie.startDate descending
            select (gameEvent, serie);
        events.Show(ended.Take(MOST));
        events.ScrollToStart();
    }
}
