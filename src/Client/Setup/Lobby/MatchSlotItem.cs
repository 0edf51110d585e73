/*
 * Keeps a stack of cloths that fill the seat, with one animation for each, and switches between
 * them. A derived seat adds its own cloths in its constructor, after the occupant's, and picks one
 * through ShowOccupant or ShowCloth whenever it gets new data. Clicks leave as signals that carry
 * SlotIndex.
 */
namespace EmberAndOath.Client;

/// <summary>A seat of a lobby. It has a cloth for each of its states, such as open or closed, and shows one of them.</summary>
public abstract class MatchSlotItem : Widget
{
    /// <summary>
    /// The step leaves 24 between buttons that are 120 high: a column has its tops at 830, 974 and
    /// 1118.
    /// </summary>
    protected const float BUTTON = 120, BUTTON_STEP = 144, FIRST_BUTTON = 830;
    private const float NAME_OVERLAP = 14, NAME_TOP = 692;

    public Signal<int> OnSetOpen = new(), OnSetCpu = new();

    public readonly RoundButton kickButton = new() { Symbol = "Close", Radius = 54, Place = Place.At(Spot.BOTTOM, 0, 116) };

    private readonly AvatarHexagon avatar = new() { Size = 300, Place = Place.At(Spot.TOP, 0, 276) };
    /// <summary>
    /// The negative margins let the ribbon stick out by 14 on either side of the seat.
    /// </summary>
    private readonly Ribbon aliasLabel = new() { Place = Place.Top(112, -NAME_OVERLAP, NAME_TOP, -NAME_OVERLAP) };
    private readonly Medal leagueMedal = new() { Place = Place.At(Spot.TOP, 0, 880, 170, 170) };
    private readonly SeatCloth occupant;
    private readonly Dictionary<Widget, AnimController> cloths = [];

    protected MatchSlotItem()
    {
        Width = SeatCloth.WIDTH;
        Height = SeatCloth.HEIGHT;
        occupant = AddCloth(new SeatCloth { Children = [avatar, aliasLabel, leagueMedal, kickButton] });
        // To kick an occupant is to open the seat, so it needs no signal of its own.
        kickButton.onClick += ButtonClick_SetOpen;
    }

    /// <summary>The index of the seat in the settings of the match. On the screen, the seats are sorted by team.</summary>
    protected abstract int SlotIndex { get; }

    /// <summary>
    /// The index is read at the click, not when the seat is built, because a pooled seat can be
    /// given another slot.
    /// </summary>
    public void ButtonClick_SetCpu() => OnSetCpu.Invoke(SlotIndex);

    public void ButtonClick_SetOpen() => OnSetOpen.Invoke(SlotIndex);

    protected static SymbolImage Sign(string symbol) =>
        new() { Symbol = symbol, Color = Palette.TEXT_FAINT.Fade(0.6f), Place = Place.At(Spot.TOP, 0, 360, 170, 170) };

    protected static Caption Title(LocKey text) => new()
    {
        Text = Localization.Say(text), Format = TextStyle.Display(60).In(Palette.TEXT_QUIET).Centred, Place = Place.Top(112, 24, NAME_TOP, 24),
    };

    protected static EmberButton Offer(LocKey text, float top) =>
        new() { Kind = ButtonKind.IRON, Text = Localization.Say(text), TextSize = 50, Place = Place.Top(BUTTON, 36, top, 36) };

    /// <summary>Adds a cloth, which is hidden at first.</summary>
    protected T AddCloth<T>(T cloth) where T : Widget
    {
        cloth.Place = Place.Fill();
        AddChild(cloth);
        // The group starts at alpha 0 and the cloth inactive, so ShowCloth plays no exit for a
        // cloth that was never shown.
        cloths[cloth] = cloth.SceneObject.Add(Motion.SlideFrom(Spot.TOP, cloth.SceneObject.Add(new Group { Alpha = 0 }), cloth.Rect));
        cloth.Active = false;
        return cloth;
    }

    protected void ShowOccupant(SlotInfo slot, bool isOwn, bool canBeKicked)
    {
        occupant.PlayerColor = avatar.PlayerColor = slot.colorType;
        avatar.Avatar = slot.avatarType;
        avatar.Country = slot.country;
        aliasLabel.Text = PlayerText.Line(slot.alias);
        aliasLabel.IsOwn = isOwn;
        leagueMedal.League = slot.league;
        kickButton.Active = canBeKicked;
        ShowCloth(occupant);
    }

    /// <summary>
    /// Pass a cloth that came from AddCloth: any other widget matches no entry, so the active
    /// cloths leave and none comes in.
    /// </summary>
    protected void ShowCloth(Widget shown)
    {
        foreach ((Widget cloth, AnimController animations) in cloths)
        {
            if (cloth == shown)
                animations.In();
            else if (cloth.Active)
                animations.Out();
        }
    }
}
