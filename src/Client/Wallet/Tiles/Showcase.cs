namespace EmberAndOath.Client;

/// <summary>Centres a <see cref="Piece"/>, and makes it as large as the room allows, up to a limit.</summary>
public sealed class Showcase : Widget
{
    private readonly Piece piece;
    private readonly float largest, aspect;

    public Showcase(Piece piece, float largest)
    {
        this.piece = piece;
        this.largest = largest;
        aspect = piece.Width / piece.Height;
        piece.Place = Place.At(Spot.CENTRE);
        piece.Touchable = false;
        AddChild(piece);
    }

    protected override void Awake() => OnResized();

    protected override void OnResized() => piece?.Size = Math.Clamp(MathF.Min(Height, Width / aspect), 1, largest);
}
