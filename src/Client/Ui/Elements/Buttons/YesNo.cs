namespace EmberAndOath.Client;

/// <summary>The two answers to a request, at the end of its row.</summary>
public sealed class YesNo : Widget
{
    public readonly Seal yesButton = new() { Kind = SealKind.CONFIRM, Symbol = "Accept", Radius = 63, Place = Place.At(Spot.RIGHT) };
    public readonly RoundButton noButton = new() { Symbol = "Cross", Radius = 53, Place = Place.At(Spot.LEFT) };

    public YesNo()
    {
        AddChild(noButton);
        AddChild(yesButton);
        (Width, Height) = (Sizing.MinWidth = 261, 126);
    }
}
