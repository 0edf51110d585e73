/*
 * Shows one running event in the list and reports a click with the event it currently holds.
 */
namespace EmberAndOath.Client;

public sealed class ActiveGameEventItem : EventNotice, IPoolObject<GameEvent>
{
    public Signal<GameEvent> OnShowGameEvent = new();

    /// <summary>
    /// Connected in the constructor, because Initialize runs again whenever the item is reused and
    /// would add another handler each time.
    /// </summary>
    public ActiveGameEventItem() => playButton.onClick += ButtonClick_Play;

    public static string SeenKey(GameEventType type, int serie) => $"{Variables.GAME_EVENT_SEEN}{type}_{serie}";

    public void Initialize(GameEvent gameEvent)
    {
        ShowNotice(gameEvent);
        // True for an elimination that is in its matches and that the player hasn't entered. It
        // changes only the wording and the symbol; the click does the same.
        bool canOnlyWatch = gameEvent.type.IsEliminationEvent() && gameEvent.EntryIn(gameEvent.LastSerie) is null
            && gameEvent.state is GameEventState.ELIMINATION_START_MATCH or GameEventState.ELIMINATION_WAIT_FOR_MATCHES;
        playButton.Text = Localization.Say(canOnlyWatch ? LocKey.SPECTATE : LocKey.PLAY);
        playButton.Symbol = canOnlyWatch ? "Spectate" : "Attack";
        alertIcon.Active = !PersistentData.GetBool(SeenKey(gameEvent.type, gameEvent.currentSerie), false);
    }

    public void ButtonClick_Play() => OnShowGameEvent.Invoke(GameEvent);

    protected override void ShowTime() => phaseLabel.Text = Localization.Prepare(EventTexts.Standing(GameEvent, GameEvent.currentSerie));
}
