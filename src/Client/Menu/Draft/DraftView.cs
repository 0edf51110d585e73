/*
 * Shows the two steps of the draft: BeginVote starts the timer of the map vote, and EndVote
 * replaces it with the one for choosing a deck. DraftLayout.Build has to assign the controls
 * before either is called. The votes of all map items are passed on through OnMapVote, so the
 * controller needs to listen to one signal.
 */
namespace EmberAndOath.Client;

public sealed class DraftView : View
{
    public Caption titleLabel = null!;
    public CircleTimer mapVoteTimer = null!, chooseDeckTimer = null!;
    public Row mapsContainer = null!;
    public ObjectPool<MapVoteItem, MapVoteItemData> mapsPool = null!;
    public Widget deckPanel = null!;
    public DeckSelectorView deckSelectorView = null!;
    public SmallDeckView smallDeckView = null!;

    public Signal<MapType> OnMapVote = new();

    public void BeginVote(int seconds, bool choosesDeck)
    {
        titleLabel.Text = Localization.Say(LocKey.VOTE_FOR_MAP);
        // EndVote leaves the two timers the other way round, so both are set here in case the view
        // is opened again.
        mapVoteTimer.Active = true;
        chooseDeckTimer.Active = false;
        deckPanel.Active = choosesDeck;
        mapVoteTimer.StartTimer(seconds);
        mapsContainer.Place = DraftLayout.PlaceOfMaps(choosesDeck);
    }

    public void EndVote(int secondsForDeck)
    {
        titleLabel.Text = Localization.Say(LocKey.GET_READY_FOR_BATTLE);
        mapVoteTimer.Active = false;
        chooseDeckTimer.Active = true;
        chooseDeckTimer.StartTimer(secondsForDeck);
    }

    public void ShowMaps(List<MapVoteItemData> maps)
    {
        mapsPool.Set(maps);
        foreach (MapVoteItem item in mapsPool.GetActiveItems())
        {
            item.Width = DraftLayout.WidthOfMap(maps.Count);
            // ShowMaps runs again with each update of the votes and can meet the same pooled
            // items, where += would add one more listener every time.
            item.OnMapVote.SetListener(OnMapVote.Invoke);
        }
    }
}
