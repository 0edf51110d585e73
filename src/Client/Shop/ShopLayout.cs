/*
 * Lays out the shop's frame and the parts from which its sections are made. Build fills the fields
 * of ShopView while it creates the widgets, so they are null until it has run. Section stacks
 * parts in a column, Block makes such a part from a heading and a shelf, and Stretch divides the
 * free height among them.
 */
namespace EmberAndOath.Client;

public static class ShopLayout
{
    private const float TOP = 236, EDGE = 48;

    /// <summary>
    /// The tabs must stand in the order of ShopTab, because ShopViewController finds their buttons
    /// by its numbers. The room stays empty here; the sections are placed in it later.
    /// </summary>
    public static TitledScreen Build(ShopView view) => new(view)
    {
        Title = Localization.Say(LocKey.PANEL_SHOP),
        Content =
        [
            view.restoreButton = new EmberButton
            {
                Text = Localization.Say(LocKey.SHOP_RESTORE_PURCHASES), Kind = ButtonKind.IRON,
                Place = Place.At(Spot.TOP_LEFT, SideTabs.ROOM, 52, 620, 108),
            },
            new ShopHeaderView { Place = Place.At(Spot.TOP_RIGHT, 260, 52) },
            view.tabs = new SideTabs(
                (LocKey.OFFERS, "Flame"), (LocKey.SHOP_CARDS, "Cards"), (LocKey.COSMETICS, "Avatar"), (LocKey.SHOP_CHESTS, "Chest"),
                (LocKey.RESOURCES, "Bag"), (LocKey.SHOP_SUBSCRIPTION, "Crown"), (LocKey.PROMO_CODE, "Ticket"), (LocKey.SEND_GIFT, "Gift")),
            view.room = new Box { Place = Place.Fill(SideTabs.ROOM, TOP, EDGE, EDGE - ScrollList.BAR_WIDTH) },
        ],
    };

    /// <summary>The page of a section. Its parts stand below one another.</summary>
    public static Page Section(View view, params Widget[] parts) => new(view)
    {
        Children = [new Column { Place = Place.Fill(), Across = Align.STRETCH, Children = parts }],
    };

    /// <summary>A shelf with a heading above it.</summary>
    /// <param name="share">How much of the room it takes, relative to the parts beside it.</param>
    /// <param name="notes">Stand beside the heading.</param>
    public static Column Block(LocKey title, Shelf shelf, float share, params Widget[] notes) => new()
    {
        Width = 0,
        Height = 0,
        Grow = share,
        Across = Align.STRETCH,
        Spacing = 12,
        Children =
        [
            new Row
            {
                // Heading, row and Note share the height of 96, so that notes line up with the
                // heading.
                Height = 96, Spacing = 36, Padding = new Edges(8, 0),
                Children = [new Caption { Text = Localization.Say(title), Format = TextStyle.NUMBER.Raised(5), Height = 96 }, .. notes],
            },
            Stretch(shelf, 1),
        ],
    };

    public static Caption Note() => new() { Format = TextStyle.Body(46).In(Palette.TEXT_QUIET), Height = 96 };

    /// <summary>
    /// With a height of 0, the part's size comes from its share alone: shares of 1 and 2 divide 900
    /// free units into 300 and 600.
    /// </summary>
    public static T Stretch<T>(T part, float share) where T : Widget
    {
        part.Height = 0;
        part.Grow = share;
        return part;
    }
}
