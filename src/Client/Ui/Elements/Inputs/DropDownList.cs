/*
 * Builds one row for each choice of the drop-down, in the same order, so that a position in the
 * rows is also the number of the choice. A click passes that number to DropDown.Choose, while the
 * arrow keys come in through Mark. The rows are made once in the constructor and don't follow
 * later changes of the choices.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The open list of a <see cref="DropDown"/>.</summary>
internal sealed class DropDownList : Widget
{
    private const float BITE = 22, MARGIN = 30, ROW_MARGIN = 28, SMALLEST_WIDTH = 560, PICTURE = 76;
    private const float ROW_HEIGHT = 124, MOST_ROWS = 7.5f, STEP = ROW_HEIGHT + ListRow.GAP;

    private readonly ScrollList list;
    private readonly ListRow[] rows;
    private ListRow? marked;

    public DropDownList(DropDown dropDown)
    {
        rows = [.. dropDown.Choices.Select((choice, position) => BuildRow(dropDown, choice, position))];
        var column = new Column { Spacing = ListRow.GAP, Across = Align.STRETCH, Children = rows };
        float right = rows.Length > MOST_ROWS ? MARGIN : MARGIN - ScrollList.BAR_WIDTH;   // a short list has no scroll bar
        list = AddChild(new ScrollList(column) { Place = Place.Fill(MARGIN, MARGIN, right, MARGIN) });
        Width = MathF.Max(dropDown.Width, SMALLEST_WIDTH);
        // Three rows need 3 * 124, two gaps and 60 for the margins. From eight rows on, the height
        // stays at seven and a half, so that a cut row shows that the list goes on.
        Height = MathF.Min(rows.Length, MOST_ROWS) * STEP - ListRow.GAP + 2 * MARGIN;
    }

    /// <summary>Highlights the choice that is reached with the arrow keys.</summary>
    public void Mark(int choice)
    {
        // The old row is reset first, so marking the same row twice still leaves it highlighted.
        marked?.ShowAs(ControlState.REST);
        marked = rows[choice];
        marked.ShowAs(ControlState.HOVER);
        // Reveal scrolls to the place of the row, so the layout has to be up to date before it.
        LayoutPass.ArrangeNow(this);
        list.Reveal(marked);
    }

    protected override void Draw(SKCanvas canvas) => canvas.SootPanel(Width, Height, BITE);

    private static ListRow BuildRow(DropDown dropDown, Choice choice, int position)
    {
        var row = new ListRow { Height = ROW_HEIGHT, IsOwn = position == dropDown.Value };
        row.onClick += () => dropDown.Choose(position);
        float left = ROW_MARGIN;
        if (choice.Picture is { } picture)
        {
            const float WIDTH = PICTURE * DropDown.PICTURE_SHAPE;
            Place place = Place.At(Spot.LEFT, ROW_MARGIN, 0, WIDTH, PICTURE);
            row.AddChild(new Image { Sprite = picture, KeepsAspect = true, Touchable = false, Place = place });
            // The text starts behind the picture: 28 + 98.8 + 24 = 150.8, instead of 28.
            left += WIDTH + DropDown.PICTURE_GAP;
        }

        row.AddChild(new Caption
        {
            Text = choice.Text, Format = TextStyle.Body(60).In(row.TextColor),
            LocalizesAlignment = choice.Picture is null, Place = Place.Fill(left, 0, ROW_MARGIN, 0),
        });
        return row;
    }
}
