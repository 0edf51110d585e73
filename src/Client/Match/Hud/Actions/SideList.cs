namespace EmberAndOath.Client;

/// <summary>A list at the left of a match. It grows with its content while there is room, then it scrolls.</summary>
public sealed class SideList : ViewFrame
{
    private const float HEAD = 150, FOOT = 44, SIDE = 34, BAR_SIDE = 22, GLOW = 10;

    private readonly Panel panel;
    private readonly MapCover cover;
    private readonly ScrollList list;
    private readonly float width;
    private readonly Edges around;
    private SymbolImage? foldSymbol;

    /// <summary>Lies over the title. Null if the list can't be folded.</summary>
    public Button? foldButton;

    /// <param name="around">The room that the list leaves free at the left, above and below.</param>
    public SideList(View view, CameraController camera, float width, Edges around, Caption title, ScrollList list) : base(view)
    {
        this.list = list;
        (this.width, this.around) = (width, around);
        title.Format = TextStyle.PANEL_TITLE;
        title.Place = Place.Top(100, 64, 36, 100);
        list.Place = Place.Fill(SIDE, HEAD, BAR_SIDE, FOOT);
        list.Content.SceneObject.Add(new Growth { Grown = Fit });
        panel = new Panel { Place = Place.At(Spot.TOP_LEFT, around.Left, around.Top, width, HEAD + FOOT), Children = [title, list] };
        cover = AddChild(new MapCover(camera) { Place = FullPlace });
        Box slider = AddChild(new Box { Place = Place.Fill(), Children = [panel] });
        Animate(Motion.SlideFrom(Spot.LEFT, Group, slider.Rect));
    }

    /// <summary>The room around the rows, for their glow.</summary>
    public static Edges Padding => new(GLOW, GLOW);

    /// <summary>Whether only the title is shown, so that the map has the room below.</summary>
    public bool IsFolded
    {
        get => !list.Active;
        set
        {
            list.Active = !value;
            foldSymbol!.Symbol = value ? "Down" : "Up";
            cover.MoveTo(value ? Place.At(Spot.TOP_LEFT, around.Left, around.Top, width, HEAD) : FullPlace);
            Fit();
        }
    }

    /// <summary>Whether a click on the title folds and unfolds the list.</summary>
    public bool CanFold
    {
        init
        {
            foldSymbol = new SymbolImage { Symbol = "Up", Color = Palette.TEXT_QUIET, Place = Place.At(Spot.RIGHT, 36, 0, 56, 56) };
            foldButton = new Button { Name = "Fold", Touchable = true, Place = Place.Top(HEAD), Children = [foldSymbol] };
            foldButton.onClick += () => IsFolded = !IsFolded;
            panel.AddChild(foldButton);
        }
    }

    /// <summary>Stands at the upper right corner.</summary>
    public RoundButton CloseButton
    {
        init
        {
            value.Symbol = "Close";
            value.Place = Place.At(Spot.TOP_RIGHT, 14 - RoundButton.RADIUS, 14 - RoundButton.RADIUS);
            panel.AddChild(value);
        }
    }

    // The map keeps clear of the greatest height, so that it doesn't move with each new row.
    private Place FullPlace => Place.Left(width, around.Left, around.Top, around.Bottom);

    protected override void OnResized() => Fit();

    private void Fit()
    {
        if (panel is not null)
            panel.Height = IsFolded ? HEAD : MathF.Min(list.Content.Height + HEAD + FOOT, Height - around.Top - around.Bottom);
    }

    private sealed class Growth : Component
    {
        public required Action Grown { get; init; }

        protected override void OnResized() => Grown();
    }
}
