namespace EmberAndOath.Client;

/// <summary>Changes what it sits on: make it a child of that, and it stands on the upper right corner.</summary>
public sealed class Quill : RoundButton
{
    public Quill()
    {
        Symbol = "Edit";
        Radius = 46;
        Place = Place.At(Spot.TOP_RIGHT, -16, -16);
    }
}
