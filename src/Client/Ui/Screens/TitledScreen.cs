namespace EmberAndOath.Client;

/// <summary>
/// A modal that covers the whole screen, with its title at the upper left and its close button at the upper right. The content
/// can be anywhere on the screen, but should leave the upper <see cref="TitleBar.HEIGHT"/> to the title.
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
