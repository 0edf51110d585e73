using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Scrolling content with a scroll bar. Instead of the content it can show that it is loading, that it is empty, or that
/// loading has failed. <see cref="PooledList{TItem, TContent}"/> and <see cref="LongList{TItem, TEntry}"/> fill it with rows.
/// </summary>
public class ScrollList : Widget, IScrolled
{
    /// <summary>The width of the area for the scroll bar, beside the content.</summary>
    public const float BAR_WIDTH = 36;

    // How far shadows, glows and badges of rows may extend beyond the sides of the list before they are cut off.
    private const float OVERHANG = 20;
    private const float LEAST_STEP = 110, LONGEST_STEP = 360;

    public readonly ScrollView scrollView;
    public readonly Spinner spinner = new();

    private readonly Caption emptyCaption;
    private readonly ListEnd end;
    private readonly ScrollBar scrollBar;
    private SymbolImage? emptySymbol;

    /// <param name="content">A column or a grid, or a row, which scrolls horizontally.</param>
    public ScrollList(LayoutGroup content)
    {
        bool isSideways = content is Row;
        content.FitsWidth = isSideways;
        content.FitsHeight = !isSideways;
        Content = content;
        scrollView = new ScrollView
        {
            Horizontal = isSideways, Vertical = !isSideways, Content = content,
            Place = isSideways ? Place.Fill(0, 0, 0, BAR_WIDTH) : Place.Fill(0, 0, BAR_WIDTH, 0),
        };
        scrollView.SceneObject.Get<Mask>()!.Margin = isSideways ? new Edges(0, OVERHANG) : new Edges(OVERHANG, 0);

        AddChild(scrollView);
        end = AddChild(new ListEnd { Place = Place.Bottom(ListEnd.HEIGHT, -OVERHANG, -1, BAR_WIDTH - OVERHANG), Active = false });
        scrollBar = AddChild(new ScrollBar(scrollView, this) { Place = isSideways ? Place.Bottom(BAR_WIDTH) : Place.Right(BAR_WIDTH) });
        emptyCaption = AddChild(new Caption
        {
            Format = TextStyle.LEAD.In(Palette.TEXT_FAINT).Centred with { Wrap = true },
            Place = Place.Fill(Panel.MARGIN, 0, Panel.MARGIN, 0), Active = false,
        });
        AddChild(spinner);
        Place = Place.Fill();

        content.SceneObject.Add(new Resizing(this));
        scrollView.SceneObject.Add(new Resizing(this));
        scrollView.onScrolled += _ => Follow();
    }

    public LayoutGroup Content { get; }

    /// <summary>The text for an empty list.</summary>
    public string Empty
    {
        get => emptyCaption.Text;
        set => emptyCaption.Text = value;
    }

    /// <summary>A symbol above the text <see cref="Empty"/>, for lists that fill a whole page.</summary>
    public string EmptySymbol
    {
        set
        {
            emptySymbol ??= emptyCaption.AddChild(new SymbolImage
            {
                Color = Palette.BRASS.Base.Fade(0.7f), Place = Place.At(Spot.CENTRE, 0, -210, 260, 260),
            });
            emptySymbol.Symbol = value;
            emptyCaption.Format = TextStyle.PANEL_TITLE.In(Palette.TEXT_QUIET).Centred with { Wrap = true };
        }
    }

    /// <summary>
    /// Whether the lower edge fades into the colour of a panel while there are more rows. Off for lists that aren't on a
    /// panel.
    /// </summary>
    public bool Fades { get; init; } = true;

    /// <inheritdoc cref="IScrolled.Offset"/>
    public virtual float Offset => scrollView.Vertical ? scrollView.Scrolled.Y : scrollView.Scrolled.X;

    /// <inheritdoc cref="IScrolled.Hidden"/>
    public virtual float Hidden => scrollView.Vertical ? scrollView.Range.Y : scrollView.Range.X;

    public void ShowLoading()
    {
        ShowOnly(content: false, empty: false);
        spinner.Show();
    }

    public void ShowError(LocKey error, Action? retry)
    {
        ShowOnly(content: false, empty: false);
        spinner.ShowError(error, retry);
    }

    public void ShowContent(bool isEmpty = false)
    {
        ShowOnly(content: true, isEmpty);
        spinner.Hide();
    }

    public void ScrollToStart()
    {
        scrollView.Scrolled = Vector2.Zero;
        scrollView.Velocity = Vector2.Zero;
    }

    /// <summary>Scrolls sideways until this position of the content is in the middle, or as near to it as possible.</summary>
    public void ScrollToMiddle(float x)
    {
        LayoutPass.ArrangeNow(Content);
        scrollView.Velocity = Vector2.Zero;
        scrollView.Scrolled = new Vector2(Math.Clamp(x - scrollView.Width / 2, 0, scrollView.Range.X), 0);
    }

    /// <summary>Scrolls just far enough to show a row. Works for rows that were added in this frame, too.</summary>
    public void Reveal(Widget row)
    {
        LayoutPass.ArrangeNow(Content);
        scrollView.Reveal(row, Fades ? ListEnd.HEIGHT : 0);
    }

    /// <summary>The usual content: rows as wide as the list, one below the other.</summary>
    public static Column Rows(float gap = ListRow.GAP) => new() { Spacing = gap, Across = Align.STRETCH, Padding = new Edges(0, 8) };

    /// <summary>Content of tiles of the same size, with as many in a row as fit.</summary>
    public static Grid Tiles(float width, float height, float gap = 40) =>
        new() { CellWidth = width, CellHeight = height, Spacing = gap, Padding = new Edges(0, OVERHANG) };

    /// <inheritdoc cref="IScrolled.ScrollTo"/>
    public virtual void ScrollTo(float offset) => scrollView.Scrolled = scrollView.Vertical ? new Vector2(0, offset) : new Vector2(offset, 0);

    protected override void OnEnable() => Follow();

    private void ShowOnly(bool content, bool empty)
    {
        Content.Active = content;
        emptyCaption.Active = empty;
        Follow();
    }

    /// <summary>Lets the scroll bar show where the list is.</summary>
    protected void Follow()
    {
        float hidden = Content.Active ? Hidden : 0;
        scrollBar.Active = hidden > 1;
        scrollBar.Follow();
        end.Active = Fades && scrollView.Vertical && hidden - Offset > 1;
        scrollView.WheelStep = Math.Clamp(MeasureRow(), LEAST_STEP, LONGEST_STEP);
    }

    private float MeasureRow()
    {
        foreach (SceneObject row in Content.SceneObject.Children)
        {
            if (row is { Active: true, Rect: { } rect })
                return (scrollView.Vertical ? rect.Height : rect.Width) + Content.Spacing;
        }

        return 0;
    }

    // The rows are resized after the content, so the list is checked again in the next frame.
    private sealed class Resizing(ScrollList list) : Component
    {
        protected override void OnResized()
        {
            list.Follow();
            if (IsActiveAndEnabled)
                StartRoutine(Routines.NextFrame(list.Follow));
        }
    }

    private sealed class ListEnd : Widget
    {
        public const float HEIGHT = 100;

        private static readonly Gradient FADE = new(Palette.Rgb(0x1B130E).Fade(0), Palette.Rgb(0x1B130E));

        public ListEnd() => Touchable = false;

        protected override void Draw(SKCanvas canvas) => canvas.Fill(SKRect.Create(Width, Height), FADE.Down(0, Height));
    }
}
