namespace EmberAndOath.Client;

/// <summary>Tabs of equal width at the top of a screen: <c>new TabRow((LocKey.FRIENDS, "Friends"), (LocKey.CLAN, "Clan"))</c>.</summary>
public sealed class TabRow : TabSet
{
    public const float HEIGHT = 116;

    /// <summary>The place of the pages, below the tabs.</summary>
    public static readonly Place Below = Place.Fill(0, HEIGHT + 40, 0, 0);

    public TabRow(params (LocKey Text, string? Symbol)[] tabs)
    {
        AddChild(new Row
        {
            Place = Place.Fill(), Spacing = 20, Across = Align.STRETCH,
            Children = [.. tabs.Select(tab => Join(new Tab { Width = 0, Grow = 1 }, tab.Text, tab.Symbol))],
        });
        Height = HEIGHT;
        Place = Place.Top(HEIGHT);
    }
}
