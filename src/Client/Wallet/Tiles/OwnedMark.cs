namespace EmberAndOath.Client;

/// <summary>Stands in the place of a price once the thing is the player's.</summary>
public sealed class OwnedMark : Widget
{
    private readonly Caption caption = new()
    {
        Format = TextStyle.LABEL.In(Palette.TEXT_QUIET).Outlined(4), Text = Localization.Say(LocKey.OWNED),
    };

    public OwnedMark()
    {
        Height = 120;
        AddChild(new Row { Place = Place.Fill(), Along = Align.CENTRE, Spacing = 20, Children = [new TakenStamp { Radius = 56 }, caption] });
    }

    /// <summary>Without them it is only the seal.</summary>
    public bool HasWords
    {
        set => caption.Active = value;
    }
}
