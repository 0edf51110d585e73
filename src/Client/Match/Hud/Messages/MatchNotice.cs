namespace EmberAndOath.Client;

/// <summary>A line about the state of an online match, such as a plan being sent. It stays until hidden, and takes no touches.</summary>
public sealed class MatchNotice : View
{
    public static readonly Place AT_THE_SEAL = Place.At(Spot.BOTTOM_RIGHT, HeaderPlayerListViewController.ROOM, 140);
    public static readonly Place BELOW_THE_ROUND = Place.At(Spot.TOP, 0, 200);

    private const float HEIGHT = 140;

    private readonly Caption label = new() { Format = TextStyle.LEAD, Height = HEIGHT };

    public static MatchNotice Build(SceneObject hud, Place place, bool isBusy)
    {
        var notice = new MatchNotice();
        hud.AddChild(new Overlay(notice, new Row
        {
            Place = place, FitsWidth = true, Height = HEIGHT, Padding = new Edges(56, 0), Spacing = 32, Across = Align.CENTRE,
            Children =
            [
                new Panel { Bite = 30, Touchable = false, Place = Place.Fill(), Sizing = { IsFree = true } },
                isBusy ? new BusyFlames { Radius = 34 } : new SymbolImage { Symbol = "Repeat", Color = Palette.VERDIGRIS.Bright, Size = 70 },
                notice.label,
            ],
        }));
        return notice;
    }

    public void Show(LocKey text) => Show(Localization.Say(text));

    /// <param name="text">As <see cref="Localization.Say"/> returns it.</param>
    public void Show(string text)
    {
        label.Text = text;
        if (!SceneObject.Active || IsLeaving)
            Show();
    }
}
