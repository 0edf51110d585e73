namespace EmberAndOath.Client;

/// <summary>The chat's window. Its background is as transparent as the player has set it, so that the menu or the match stays in sight.</summary>
public sealed class ChatFrame : ViewFrame
{
    private const float WIDTH = 3600, HEIGHT = 2000, HEIGHT_ABOVE_BANNER = 1750, BANNER_LIFT = 150;

    // The title overlaps the upper edge. A lower window keeps it on the screen.
    private const float LOWERED = 16;

    private readonly Box window = new(), room = new() { Place = Place.Fill(0, LOWERED, 0, -LOWERED) };
    private readonly Group ground = new();
    private readonly Well well = new();

    /// <param name="wellPlace">The dark area behind the messages.</param>
    public ChatFrame(View view, Place wellPlace) : base(view)
    {
        const float OVER_CORNER = 16 - RoundButton.RADIUS;
        var closeButton = new RoundButton { Symbol = "Close", Place = Place.At(Spot.TOP_RIGHT, OVER_CORNER, OVER_CORNER) };
        closeButton.onClick += GoBack;

        well.Place = wellPlace;
        room.AddChild(new Box
        {
            Place = Place.Fill(),
            Behaviours = [ground],
            Children = [new Panel { Bite = 64, Place = Place.Fill() }, well],
        });
        room.AddChild(new TitlePlate { Text = Localization.Say(LocKey.USER_TOOLTIP_CHAT), Place = Place.At(Spot.TOP, 0, -TitlePlate.HEIGHT / 2) });
        room.AddChild(closeButton);
        window.AddChild(room);
        Children = [new Dim { Strength = 0.85f }, window];
        LeavesRoomForBanner = false;
        Animate(Motion.PutDown(Group, window.Transform));
    }

    public float Opacity
    {
        get => ground.Alpha;
        set => ground.Alpha = value;
    }

    public bool HasWell
    {
        set => well.Active = value;
    }

    public bool LeavesRoomForBanner
    {
        set => window.Place = value ? Place.At(Spot.CENTRE, 0, -BANNER_LIFT, WIDTH, HEIGHT_ABOVE_BANNER) : Place.Centre(WIDTH, HEIGHT);
    }

    protected override Widget Room => room;
}
