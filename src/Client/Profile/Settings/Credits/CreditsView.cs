/*
 * Builds the modal with a scrolling list and fills it with one label for each paragraph. Build
 * must run before Fill, as it creates the list.
 */
namespace EmberAndOath.Client;

/// <summary>Shows the credits. They are always in English, because they quote licences.</summary>
public sealed class CreditsView : View
{
    public ScrollList list = null!;

    public static LargeModal Build(CreditsView view) => new(view)
    {
        Title = Localization.Say(LocKey.SETTINGS_CREDITS),
        PanelWidth = 2700,
        Content = [view.list = new ScrollList(ScrollList.Rows(gap: 36)) { Place = Place.Fill(32, 0, 0, 0) }],
    };

    /// <summary>
    /// Adds to the rows already there, so a second call would show the credits twice. The link
    /// opener serves the link tags that CreditsText writes.
    /// </summary>
    public void Fill(IReadOnlyList<CreditsParagraph> paragraphs)
    {
        foreach (CreditsParagraph paragraph in paragraphs)
            list.Content.AddChild(new Label { Text = paragraph.Text, Format = FormatOf(paragraph), Behaviours = [new TextProLinkOpener()] });
        list.ShowContent();
    }

    /// <summary>
    /// Level 3 falls to the last case.
    /// </summary>
    private static TextFormat FormatOf(CreditsParagraph paragraph) => paragraph.Level switch
    {
        0 => TextStyle.Body(46, 500).In(Palette.TEXT_QUIET).Flowing with { LineHeight = 62, MinSize = 0 },
        2 => TextStyle.Display(84).In(Palette.BRASS.Bright),
        _ => TextStyle.LABEL,
    };
}
