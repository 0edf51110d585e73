/*
 * Offers one cloth for taken seats and one each for open, closed and reserved ones. Initialize may
 * run again on the same seat: it sets the buttons by whether the viewer is the administrator, then
 * lets the slot's state choose the cloth. Clicks only raise signals; the seat changes when it is
 * given new data.
 */
namespace EmberAndOath.Client;

/// <summary>A seat of a match among friends: taken, open, closed, or reserved for a friend.</summary>
public sealed class OnlineMatchSlotItem : MatchSlotItem, IPoolObject<OnlineMatchSlotItemData>
{
    /// <summary>
    /// The third place of the column, at 830 + 2 * 144 = 1118. Three buttons share it, each on a
    /// different cloth, so they don't meet.
    /// </summary>
    private const float LAST_BUTTON = FIRST_BUTTON + 2 * BUTTON_STEP;

    public Signal<int> OnSetClosed = new(), OnInvite = new();

    public readonly EmberButton inviteButton = Offer(LocKey.INVITE, FIRST_BUTTON);
    public readonly EmberButton cpuButton = Offer(LocKey.GAME_ONLINE_LOBBY_CPU, FIRST_BUTTON + BUTTON_STEP);
    public readonly EmberButton closeButton = Offer(LocKey.GAME_ONLINE_LOBBY_CLOSE_SLOT, LAST_BUTTON);
    public readonly EmberButton openButton = Offer(LocKey.GAME_ONLINE_LOBBY_OPEN_SLOT, LAST_BUTTON);
    public readonly EmberButton cancelInvitationButton = Offer(LocKey.CANCEL, LAST_BUTTON);

    private readonly Caption reservedLabel = new()
    {
        Format = TextStyle.Display(60).Centred with { Wrap = true, Ellipsis = true, MinSize = 48 }, Place = Place.Top(340, 28, 580, 28),
    };
    private readonly Widget openSeat, closedSeat, reservedSeat;

    public OnlineMatchSlotItem()
    {
        var letter = new Image
        {
            Sprite = Artwork.Picture("Lobby_Letter"), KeepsAspect = true, Touchable = false, Place = Place.At(Spot.TOP, 0, 266, 330, 330),
        };
        openSeat = AddCloth(new SeatCloth
        {
            Children = [Sign("User"), Title(LocKey.GAME_ONLINE_LOBBY_WAITING_FOR_PLAYER), inviteButton, cpuButton, closeButton],
        });
        closedSeat = AddCloth(new SeatCloth { Children = [new RolledCloth(), Sign("Lock"), Title(LocKey.GAME_ONLINE_LOBBY_CLOSED), openButton] });
        reservedSeat = AddCloth(new Pennant { Tone = StageTone.SOOT, Children = [letter, reservedLabel, cancelInvitationButton] });

        inviteButton.onClick += ButtonClick_Invite;
        cpuButton.onClick += ButtonClick_SetCpu;
        closeButton.onClick += ButtonClick_SetClosed;
        openButton.onClick += ButtonClick_SetOpen;
        // Cancelling an invitation means opening the reserved seat, so it raises the same signal
        // as the open button.
        cancelInvitationButton.onClick += ButtonClick_SetOpen;
    }

    public OnlineMatchSlotItemData SlotData { get; private set; } = null!;

    protected override int SlotIndex => SlotData.slotIndex;

    public void Initialize(OnlineMatchSlotItemData content)
    {
        SlotData = content;
        SlotInfo slot = content.slotInfo;
        bool isAdmin = content.viewerId == content.adminId;
        // The buttons are switched together whatever the state, since each is seen only with its
        // own cloth. The kick button is not among them: ShowOccupant sets it.
        inviteButton.Active = cpuButton.Active = closeButton.Active = openButton.Active = cancelInvitationButton.Active = isAdmin;

        switch (slot.slotState)
        {
            case SlotState.HUMAN or SlotState.CPU:
                // If the administrator is 7, he can kick 9 or a computer but not himself, and
                // viewer 9 can kick nobody.
                ShowOccupant(slot, isOwn: slot.userId == content.viewerId, canBeKicked: isAdmin && slot.userId != content.adminId);
                break;
            case SlotState.RESERVED:
                reservedLabel.Text = Localization.Say(LocKey.RESERVED_FOR, PlayerText.Quote(slot.alias));
                ShowCloth(reservedSeat);
                break;
            default:
                // Any state not handled above, other than CLOSED, is shown as an open seat.
                ShowCloth(slot.slotState == SlotState.CLOSED ? closedSeat : openSeat);
                break;
        }
    }

    public void ButtonClick_SetClosed() => OnSetClosed.Invoke(SlotIndex);

    public void ButtonClick_Invite() => OnInvite.Invoke(SlotIndex);
}
