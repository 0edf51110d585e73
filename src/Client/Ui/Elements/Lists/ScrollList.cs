using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Content that scrolls, with its rod and the fade at its end. In place of the content it can say that it is loading, that
/// there is nothing, or that loading failed. <see cref="PooledList{TItem, TContent}"/> and
/// <see cref="LongList{TItem, TEntry}"/> fill it with rows.
/// </summary>
public class ScrollList : Widget
{
    /// <summary>The room that the rod takes beside the content.</summary>
    public const float ROD_ROOM = 36;

    // Shadows, glows and badges reach a little beyond their rows.
    private const float OVERHANG = 20, LEAST_STEP = 110, LONGEST_STEP = 360;

    public readonly ScrollView scrollView;
    public readonly Spinner spinner = new();

    private readonly Caption emptyCaption;
    private SymbolImage? emptySymbol;
    private readonly ListEnd end;
    private readonly ScrollRod rod;

    /// <param name="content">A column or a grid; a row scrolls sideways.</param>
    public ScrollList(LayoutGroup content)
    {
        bool isSideways = content is Row;
        content.FitsWidth = isSideways;
        content.FitsHeight = !isSideways;
        scrollView = new ScrollView { Horizontal = isSideways, Vertical = !isSideways, Content = Content = content };
        scrollView.Place = isSideways ? Place.Fill(0, 0, 0, ROD_ROOM) : Place.Fill(0, 0, ROD_ROOM, 0);
        scrollView.SceneObject.Get<Mask>()!.Margin = isSideways ? new Edges(0, OVERHANG) : new Edges(OVERHANG, 0);

        AddChild(scrollView);
        AddChild(end = new ListEnd { Place = Place.Bottom(ListEnd.HEIGHT, -OVERHANG, -1, ROD_ROOM - OVERHANG), Active = false });
        AddChild(rod = new ScrollRod(scrollView) { Place = isSideways ? Place.Bottom(ROD_ROOM) : Place.Right(ROD_ROOM) });
        AddChild(emptyCaption = new Caption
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

    /// <summary>What it says while it has no rows.</summary>
    public string Empty
    {
        get => emptyCaption.Text;
        set => emptyCaption.Text = value;
    }

    /// <summary>Stands above those words, where a list has a whole page to itself.</summary>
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

    /// <summary>Its end fades into the colour of a panel. Off for a list that stands on anything else.</summary>
    public bool Fades { get; init; } = true;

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

    public void ScrollToStart() => scrollView.Velocity = scrollView.Scrolled = Vector2.Zero;

    /// <summary>Scrolls just far enough to show a row, also one that was filled in this frame.</summary>
    public void Reveal(Widget row)
    {
        LayoutPass.ArrangeNow(Content);
        scrollView.Reveal(row, Fades ? ListEnd.HEIGHT : 0);
    }

    /// <summary>The usual content: rows of the list's width below one another.</summary>
    public static Column Rows(float gap = ListRow.GAP) => new() { Spacing = gap, Across = Align.STRETCH, Padding = new Edges(0, 8) };

    /// <summary>Tiles of one size, as many in a row as fit.</summary>
    public static Grid Tiles(float width, float height, float gap = 40) =>
        new() { CellWidth = width, CellHeight = height, Spacing = gap, Padding = new Edges(0, OVERHANG) };

    protected override void OnEnable() => Follow();

    private void ShowOnly(bool content, bool empty)
    {
        Content.Active = content;
        emptyCaption.Active = empty;
        Follow();
    }

    private void Follow()
    {
        float range = !Content.Active ? 0 : scrollView.Vertical ? scrollView.Range.Y : scrollView.Range.X;
        rod.Active = range > 1;
        rod.Follow();
        end.Active = Fades && scrollView.Vertical && range - scrollView.Scrolled.Y > 1;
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

    // The rows get their own sizes only after the content has got its.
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
