/*
 * Builds the widgets that explain a VIP subscription: a two-column list of benefits and a small
 * legal text. Each call creates new widgets and looks up the texts then, since the table holds
 * only keys.
 */
namespace EmberAndOath.Client;

/// <summary>The benefits and the legal note that stand above and below the VIP subscriptions.</summary>
public static class VipTerms
{
    private const float LINE = 104;

    /// <summary>
    /// Fills the first column from top to bottom, then the second. Keep the count even: 11 entries
    /// would be cut into chunks of 5, 5 and 1, which makes a third column.
    /// </summary>
    private static readonly (string Symbol, LocKey Text)[] BENEFITS =
    [
        ("Film", LocKey.SHOP_SUBSCRIPTION_NO_ADS_AFTER_BATTLES), ("Calendar", LocKey.SHOP_SUBSCRIPTION_NO_ADS_DAILY_REWARDS),
        ("Bag", LocKey.SHOP_SUBSCRIPTION_COINS_DAY), ("Chest", LocKey.SHOP_SUBSCRIPTION_DOUBLE_CARDS),
        ("Cards", LocKey.SUBSCRIPTION_MORE_DECKS), ("Smile", LocKey.SUBSCRIPTION_MORE_EMOTES),
        ("Ticket", LocKey.UNLIMITED_SPECIAL_EVENT_TICKETS), ("Missions", LocKey.MISSION_SUBSCRIPTION_EXTRA_MISSION),
        ("Thumb", LocKey.SUBSCRIPTION_EXTRA_MAP_VOTE), ("Avatar", LocKey.SUBSCRIPTION_CUSTOM_FRAMES),
    ];

    /// <summary>
    /// Ten benefits give two columns of five lines, so the height is 104 * 10 / 2 = 520. The
    /// columns start at width 0 and grow equally, sharing what the spacing leaves.
    /// </summary>
    public static Row Benefits() => new()
    {
        Spacing = 64, Width = 2300, Height = LINE * BENEFITS.Length / 2,
        Children = [.. BENEFITS.Chunk(BENEFITS.Length / 2).Select(half =>
            new Column { Width = 0, Grow = 1, Across = Align.STRETCH, Children = [.. half.Select(Benefit)] })],
    };

    public static Caption Disclaimer() => new()
    {
        Text = Localization.Say(LocKey.SHOP_SUBSCRIPTION_DISCLAIMER), Height = 110,
        Format = TextStyle.SMALL.In(Palette.TEXT_QUIET).Centred with { Wrap = true },
    };

    /// <summary>
    /// The caption grows into the room beside the symbol. Its height must stay LINE, from which
    /// Benefits computes the height of the whole list.
    /// </summary>
    private static Row Benefit((string Symbol, LocKey Text) benefit) => new()
    {
        Spacing = 32, Height = LINE,
        Children =
        [
            new SymbolImage { Symbol = benefit.Symbol, Size = 76, Color = Palette.BRASS.Bright },
            new Caption { Text = Localization.Say(benefit.Text), Format = TextStyle.Display(58), Width = 0, Grow = 1 },
        ],
    };
}
