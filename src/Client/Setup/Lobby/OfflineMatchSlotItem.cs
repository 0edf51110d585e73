namespace EmberAndOath.Client;

/// <summary>A seat: the cloth of whoever sits there, or a place where a computer player can join.</summary>
public sealed class OfflineMatchSlotItem : Widget, IPoolObject<OfflineMatchSlotItemData>
{
    private const float NAME_OVERLAP = 14;

    public Signal<int> OnSetOpen = new(), OnSetCpu = new();

    private readonly SeatCloth occupant, openSeat;
    private readonly AnimController occupantAnimController, openAnimController;
    private readonly AvatarHexagon avatar;
    private readonly Ribbon aliasLabel;
    private readonly Medal leagueMedal;
    private readonly RoundButton kickButton;

    public OfflineMatchSlotItem()
    {
        EmberButton cpuButton;
        Width = SeatCloth.WIDTH;
        Height = SeatCloth.HEIGHT;
        AddChild(openSeat = new SeatCloth
        {
            Place = Place.Fill(),
            Children =
            [
                new SymbolImage { Symbol = "Computer", Color = Palette.TEXT_FAINT.Fade(0.6f), Place = Place.At(Spot.TOP, 0, 360, 170, 170) },
                new Caption
                {
                    Text = Localization.Say(LocKey.GAME_ONLINE_LOBBY_WAITING_FOR_PLAYER), Format = TextStyle.Display(60).In(Palette.TEXT_QUIET).Centred,
                    Place = Place.Top(112, 24, 692, 24),
                },
                cpuButton = new EmberButton { Kind = ButtonKind.IRON, Text = Localization.Say(LocKey.CPU), TextSize = 50, Place = Place.Top(120, 36, 904, 36) },
            ],
        });
        AddChild(occupant = new SeatCloth
        {
            Place = Place.Fill(),
            Children =
            [
                avatar = new AvatarHexagon { Size = 300, Place = Place.At(Spot.TOP, 0, 276) },
                aliasLabel = new Ribbon { Place = Place.Top(112, -NAME_OVERLAP, 692, -NAME_OVERLAP) },
                leagueMedal = new Medal { Place = Place.At(Spot.TOP, 0, 880, 170, 170) },
                kickButton = new RoundButton { Symbol = "Close", Radius = 54, Place = Place.At(Spot.BOTTOM, 0, 116) },
            ],
        });
        openAnimController = Animate(openSeat);
        occupantAnimController = Animate(occupant);
        cpuButton.onClick += ButtonClick_SetCpu;
        kickButton.onClick += ButtonClick_SetOpen;
    }

    public OfflineMatchSlotItemData SlotData { get; private set; } = null!;

    public void Initialize(OfflineMatchSlotItemData content)
    {
        SlotData = content;
        SlotInfo slot = content.slotInfo;
        bool isTaken = slot.slotState is SlotState.HUMAN or SlotState.CPU;
        if (isTaken)
            ShowOccupant(slot);
        Switch(occupant, occupantAnimController, isTaken);
        Switch(openSeat, openAnimController, !isTaken);
    }

    public void ButtonClick_SetCpu() => OnSetCpu.Invoke(SlotData.slotIndex);

    public void ButtonClick_SetOpen() => OnSetOpen.Invoke(SlotData.slotIndex);

    private void ShowOccupant(SlotInfo slot)
    {
        occupant.PlayerColor = avatar.PlayerColor = slot.colorType;
        avatar.Avatar = slot.avatarType;
        avatar.Country = slot.country;
        aliasLabel.Text = PlayerText.Line(slot.alias);
        aliasLabel.IsOwn = slot.slotState == SlotState.HUMAN;
        leagueMedal.League = slot.league;
        kickButton.Active = SlotData.slotIndex != 0;
    }

    // A cloth is let down from above, and drawn up again.
    private static AnimController Animate(SeatCloth cloth)
    {
        AnimController animations = cloth.SceneObject.Add(Motion.SlideFrom(Spot.TOP, cloth.SceneObject.Add(new Group { Alpha = 0 }), cloth.Rect));
        cloth.Active = false;
        return animations;
    }

    private static void Switch(SeatCloth cloth, AnimController animations, bool isShown)
    {
        if (isShown)
            animations.PlayAnimation(AnimConstants.OpenKey, null, animationFromCurrentState: true, disableOnFinish: false);
        else if (cloth.Active)
            animations.PlayAnimation(AnimConstants.CloseKey, null, animationFromCurrentState: true, disableOnFinish: true);
    }
}
