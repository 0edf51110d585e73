/*
 * Builds the frame of the manual and the parts that its pages share. Build makes the modal with
 * the tab row and the empty room below it, and stores both in the view, where the controller picks
 * them up to attach the pages. The page layouts import the other methods statically: RulePage for
 * the two halves, Paragraph and Rule for the text sheet.
 */
namespace EmberAndOath.Client;

public static class ManualLayout
{
    private const float WIDTH = 3340, HEIGHT = 1672, PAPER = 1130, GAP = 40;

    /// <summary>
    /// The tabs must stay in the order of ManualTab and of the controllers in
    /// ManualViewController.Connect, as tabs are opened by their number.
    /// </summary>
    public static Modal Build(ManualView view) => new(view)
    {
        Title = Localization.Say(LocKey.MANUAL),
        PanelWidth = WIDTH,
        Content =
        [
            new Box
            {
                Width = WIDTH - 2 * Panel.MARGIN, Height = HEIGHT,
                Children =
                [
                    view.tabs = new TabRow(
                        (LocKey.MANUAL_ROUND_ORDER, "Orders"), (LocKey.MANUAL_INCOME, "Troops"), (LocKey.MANUAL_ATTACKS, "Attack")),
                    view.room = new Box { Place = TabRow.Below },
                ],
            },
        ],
    };

    /// <summary>Builds a page that explains a rule, with the text on the left and a picture or an example on the right.</summary>
    public static Page RulePage(View view, LocKey title, Widget[] sheet, Widget picture)
    {
        // Overwrites any place the caller has set. The picture starts at 1130 + 40 = 1170, just
        // right of the paper and the gap.
        picture.Place = Place.Fill(PAPER + GAP, 0, 0, 0);
        var heading = new Caption
        {
            Text = Localization.Say(title), Format = TextStyle.Display(108).In(Palette.WAX.Base), LocalizesAlignment = true, Height = 130,
        };
        var column = new Column { Place = Place.Fill(72, 44, 72, 56), Spacing = 30, Across = Align.STRETCH, Children = [heading, .. sheet] };
        return new Page(view) { Children = [new Paper { Bite = 30, Place = Place.Left(PAPER), Children = [column] }, picture] };
    }

    /// <summary>
    /// The height comes from the stated number of lines and not from the text: 4 lines at size 60
    /// give 4 * 60 * 1.3 + 10 = 322. A text that wraps into more lines needs a higher count.
    /// </summary>
    public static Caption Paragraph(LocKey text, int lines, float size = 54) => new()
    {
        Text = Localization.Say(text), LocalizesAlignment = true, Height = lines * size * 1.3f + 10,
        Format = TextStyle.PARAGRAPH.In(Palette.PAPER_INK) with { Size = size, LineHeight = size * 1.3f },
    };

    public static Image Rule() => new() { Color = Palette.PAPER_QUIET.Fade(0.35f), Height = 3 };
}
