/*
 * Builds the banner that a BannerQueue keeps and refills for each piece of news. Build creates the
 * view, lets the widget tree assign its fields, and attaches the frame to the parent; the fields
 * are null until then.
 */
namespace EmberAndOath.Client;

public sealed class BannerView : View
{
    public const float HEIGHT = 250;

    public Image icon = null!;
    public Caption statusLabel = null!, titleLabel = null!;
    public RectTransformFillBar progressFillBar = null!;

    public static BannerView Build(Widget parent, float top)
    {
        // The view must exist before the frame, as the initialisers below store the icon, captions
        // and bar in it.
        var view = new BannerView();
        var frame = new EdgePanel(view, Spot.TOP)
        {
            Place = Place.At(Spot.TOP, 0, top, 1500, HEIGHT),
            Content =
            [
                view.icon = new Image { Touchable = false, KeepsAspect = true, Place = Place.At(Spot.LEFT, 50, 0, 170, 170) },
                new Column
                {
                    Place = Place.Fill(260, 20, 70, 30), Along = Align.CENTRE, Across = Align.STRETCH, Spacing = 4,
                    Children =
                    [
                        view.statusLabel = new Caption { Format = TextStyle.SMALL.In(Palette.EMBER.Bright), LocalizesAlignment = true, Height = 60 },
                        view.titleLabel = new Caption { Format = TextStyle.LABEL, LocalizesAlignment = true, Height = 80 },
                        new ProgressBar { Height = ProgressBar.THIN, Behaviours = [view.progressFillBar = new RectTransformFillBar()] },
                    ],
                },
            ],
        };
        // The whole group ignores touches, so that a banner doesn't block the widgets beneath it.
        parent.AddChild(frame).SceneObject.Get<Group>()!.Touchable = false;
        return view;
    }
}
