/*
 * Shows the settings it is given from the viewer's side and passes clicks to the bound controller.
 * UpdateGameSettings redraws the whole lobby, so it serves for the first display and for each
 * change.
 */
namespace EmberAndOath.Client;

public sealed class OnlineLobbyView : LobbyView
{
    public SeatRow<OnlineMatchSlotItem, OnlineMatchSlotItemData> seats = null!;
    public Caption waitingLabel = null!;
    public ChatButton chatButton = null!;

    public Signal<int> OnSetClosed = new(), OnInvite = new();

    public void UpdateGameSettings(GameSettings settings, long viewerId)
    {
        bool isAdmin = settings.adminId == viewerId;
        seats.Show(settings, index => new OnlineMatchSlotItemData(settings.adminId, index, settings.slotInfos[index], viewerId));
        startButton.Active = isAdmin && settings.HasOpponents();
        // The caption lies where the start button is, so it is empty while the button shows. An
        // administrator without opponents waits for players; everyone else waits for the
        // administrator.
        waitingLabel.Text = startButton.Active
            ? ""
            : Localization.Say(isAdmin ? LocKey.ONLINE_GAME_LOBBY_WAITING_FOR_PLAYERS : LocKey.ONLINE_GAME_LOBBY_WAITING_FOR_ADMIN);
        info.Initialize(settings, isOnline: true);
    }

    public void BindController(Action startMatch, Action<int> setOpen, Action<int> setCpu, Action<int> setClosed, Action<int> invite)
    {
        OnStartMatch.SetListener(startMatch);
        OnSetOpen.SetListener(setOpen);
        OnSetCpu.SetListener(setCpu);
        OnSetClosed.SetListener(setClosed);
        OnInvite.SetListener(invite);
    }

    /// <summary>
    /// Adds the two signals that only online seats have to those the base forwards.
    /// </summary>
    internal void Forward(OnlineMatchSlotItem seat)
    {
        base.Forward(seat);
        seat.OnSetClosed += OnSetClosed.Invoke;
        seat.OnInvite += OnInvite.Invoke;
    }
}
