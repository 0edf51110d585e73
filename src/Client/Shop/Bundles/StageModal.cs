/*
 * Frames an offer with a dimmed background, a stage, its title and description, and a close
 * button. The caller sets Content, as BundleLayout does, and Room names the box on the stage meant
 * for it. The buy button belongs to the view and is only placed here; its click handler comes from
 * the controller.
 */
namespace EmberAndOath.Client;

/// <summary>A modal for a single offer: a stage with the name on a ribbon at the top and the buy button on the lower edge.</summary>
public sealed class StageModal : ViewFrame
{
    private const float HEIGHT = 1740;

    /// <summary>
    /// Field initialisers run before the base constructor, so Room is never null, not even there.
    /// </summary>
    private readonly Box room = new() { Place = Place.Fill() };

    public StageModal(View view, LocKey title, LocKey description, StageTone tone, float width, EmberButton button) : base(view)
    {
        var closeButton = new RoundButton { Symbol = "Close", Place = Place.At(Spot.TOP_RIGHT, -46, -46) };
        button.Place = Place.At(Spot.BOTTOM, 0, -100, 960, 240);
        button.Glow = 90;
        AddChild(new Dim());
        // The children go from back to front: the ribbon, caption and buttons come after the room,
        // so the contents can't cover them.
        Stage stage = AddChild(new Stage
        {
            Tone = tone, Bite = 64, Place = Place.At(Spot.CENTRE, 0, 20, width, HEIGHT),
            Children =
            [
                new Sparks { Place = Place.Fill(40, 400, 40, 20) },
                room,
                new Ribbon { Text = Localization.Say(title), TextSize = 150, Place = Place.At(Spot.TOP, 0, -120, 1720, 240) },
                new Caption
                {
                    Text = Localization.Say(description), Format = TextStyle.Body(64).Centred.Outlined(6),
                    Place = Place.At(Spot.TOP, 0, 140, 1640, 100),
                },
                button,
                closeButton,
            ],
        });
        closeButton.onClick += GoBack;
        Animate(Motion.PutDown(Group, stage.Transform));
    }

    protected override Widget Room => room;
}
