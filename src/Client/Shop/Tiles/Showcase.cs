namespace EmberAndOath.Client;

/// <summary>Shows a piece in its middle, as large as the room allows.</summary>
public sealed class Showcase : Widget
{
    private readonly Piece piece;
    private readonly float largest, aspect;

    public Showcase(Piece piece, float largest)
    {
        (this.piece, this.largest, aspect) = (piece, largest, piece.Width / piece.Height);
        (piece.Place, piece.Touchable) = (Place.At(Spot.CENTRE), false);
        AddChild(piece);
    }

    protected override void Awake() => OnResized();

    protected override void OnResized() => piece?.Size = Math.Clamp(MathF.Min(Height, Width / aspect), 1, largest);
}
