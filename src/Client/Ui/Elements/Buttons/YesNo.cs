namespace EmberAndOath.Client;

/// <summary>Two buttons that accept or refuse a request, at the end of its row.</summary>
public sealed class YesNo : Widget
{
    private const float WIDTH = 261;

    public readonly Seal yesButton = new() { Kind = SealKind.CONFIRM, Symbol = "Accept", Radius = 63, Place = Place.At(Spot.RIGHT) };
    public readonly RoundButton noButton = new() { Symbol = "Cross", Radius = 53, Place = Place.At(Spot.LEFT) };

    public YesNo()
    {
        AddChild(noButton);
        AddChild(yesButton);
        Sizing.MinWidth = WIDTH;
        Width = WIDTH;
        Height = 126;
    }
}
