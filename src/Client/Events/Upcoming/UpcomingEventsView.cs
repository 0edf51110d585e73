/*
 * Build creates the tile list and stores it in the view's field, so it must run before UpdateUI,
 * which filters, sorts and shows the events.
 */
namespace EmberAndOath.Client;

/// <summary>The events that will come again, the soonest first.</summary>
public sealed class UpcomingEventsView : View
{
    public PooledList<UpcomingGameEventItem, GameEvent> events = null!;

    public static Page Build(UpcomingEventsView view)
    {
        Grid tiles = ScrollList.Tiles(1850, EventNotice.HEIGHT);
        tiles.Along = Align.CENTRE;
        view.events = new(tiles)
        {
            Empty = Localization.Say(LocKey.NO_UPCOMING_GAME_EVENTS), EmptySymbol = "Calendar",
            Fades = false, Place = Place.Fill(0, -20, -ScrollList.BAR_WIDTH, -20),
        };
        return new Page(view) { Children = [view.events] };
    }

    public void UpdateUI(IEnumerable<GameEvent> gameEvents)
    {
        events.Show(gameEvents.Where(gameEvent => gameEvent.ComesAgain).OrderBy(gameEvent => gameEvent.GetNextActivationTime()));
        // The list may still be scrolled down from an earlier visit, which would leave the soonest
        // event out of sight.
        events.ScrollToStart();
    }
}
