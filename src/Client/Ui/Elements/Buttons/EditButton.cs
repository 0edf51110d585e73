namespace EmberAndOath.Client;

/// <summary>A button to edit its parent, at whose upper right corner it appears.</summary>
public sealed class EditButton : RoundButton
{
    public EditButton()
    {
        Symbol = "Edit";
        Radius = 46;
        Place = Place.At(Spot.TOP_RIGHT, -16, -16);
    }
}
