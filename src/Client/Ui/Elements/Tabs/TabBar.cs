/*
 * Paints the menu's lower bar and lines up its tabs in a centred row that stretches them to the
 * bar's height. The tabs are handed over once, at creation, and joined in one new toggle group.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The bar along the lower edge of the menu, for <see cref="BarTab"/>s.</summary>
public sealed class TabBar : Widget
{
    public const float HEIGHT = 176;

    private static readonly Gradient FACE = new(Palette.SOOT_2, Palette.SOOT_1, Palette.SOOT_0);
    private static readonly Gradient SHADE = new(SKColors.Black.Fade(0), SKColors.Black.Fade(0.55f));

    private readonly Row row;

    public TabBar()
    {
        row = AddChild(new Row { Place = Place.Fill(), Along = Align.CENTRE, Across = Align.STRETCH });
        Place = Place.Bottom(HEIGHT);
    }

    public IEnumerable<BarTab> Tabs
    {
        init
        {
            // One group for all the tabs, so that they act as one selection.
            var group = new ToggleGroup();
            foreach (BarTab tab in value)
            {
                tab.Group = group;
                row.AddChild(tab);
            }
        }
    }

    protected override void Draw(SKCanvas canvas)
    {
        var room = SKRect.Create(Width, Height);
        // The shade lies above the bar, outside its own bounds, and darkens towards its upper
        // edge.
        canvas.Fill(new SKRect(0, -40, Width, 0), SHADE.Down(-40, 0));
        canvas.Fill(room, FACE.Down(0, Height));
        canvas.Grain(room);
        canvas.Fill(SKRect.Create(0, -3, Width, 6), Palette.INK);
        canvas.Fill(SKRect.Create(0, 12, Width, 3), Palette.BRASS.Base.Fade(0.8f));
    }
}
