namespace EmberAndOath.Client;

/// <summary>Tabs at the left edge of the screen, below its title.</summary>
public sealed class SideTabs : TabSet
{
    /// <summary>The distance of the pages from the left edge of the screen.</summary>
    public const float ROOM = 730;

    private const float WIDTH = 640, HIDDEN = 40;

    public SideTabs(params (LocKey Text, string? Symbol)[] tabs) : this(SideTab.HEIGHT, tabs) { }

    public SideTabs(float tabHeight, params (LocKey Text, string? Symbol)[] tabs)
    {
        AddChild(new Column
        {
            Place = Place.Fill(), Spacing = SideTab.GAP, Across = Align.STRETCH,
            Children = [.. tabs.Select(tab => Join(new SideTab { Height = tabHeight }, tab.Text, tab.Symbol))],
        });
        Place = Place.Left(WIDTH, -HIDDEN, 236);
    }
}
