namespace EmberAndOath.Client;

/// <summary>
/// A modal over the whole screen, on the chart: its title at the upper left, its close button at the upper right. Its content
/// places itself on the whole screen, of which the title takes the upper <see cref="TitleBar.HEIGHT"/>.
/// </summary>
public sealed class TitledScreen : ViewFrame
{
    private readonly Box piece = new() { Place = Place.Fill() };
    private readonly TitleBar titleBar = new() { HasBackButton = false };
    private readonly RoundButton closeButton = new() { Symbol = "Close", Place = Place.At(Spot.TOP_RIGHT, 56, 40) };

    public TitledScreen(View view) : base(view)
    {
        AddChild(new Backdrop { Touchable = true, Darkness = 0.25f });
        AddChild(piece);
        AddChild(titleBar);
        AddChild(closeButton);
        closeButton.onClick += GoBack;
        Animate(Motion.PutDown(Group, piece.Transform));
    }

    public string Title
    {
        get => titleBar.Text;
        set => titleBar.Text = value;
    }

    public bool CanClose
    {
        set => closeButton.Active = value;
    }

    protected override Widget Room => piece;
}
