namespace EmberAndOath.Client;

/// <summary>Takes the place of the price on a tile whose product the player owns.</summary>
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

    /// <summary>Whether the word "Owned" stands beside the stamp. Small tiles have no room for it.</summary>
    public bool HasWords
    {
        set => caption.Active = value;
    }
}
