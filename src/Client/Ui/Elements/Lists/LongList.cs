namespace EmberAndOath.Client;

/// <summary>
/// A list of any length. It has rows only for the visible part and a margin around it, and can load entries while it
/// scrolls.
/// </summary>
public sealed class LongList<TItem, TEntry> : ScrollList
    where TItem : Widget, InfiniteScrollItem<TEntry>, new()
    where TEntry : class, InfiniteScrollEntry
{
    /// <summary>Raised once for each row that is made. Listen to its buttons there.</summary>
    public Signal<TItem> OnNewItem = new();

    private InfiniteScroll<TItem, TEntry>? scroll;

    public LongList(float gap = ListRow.GAP) : base(Rows(gap)) { }

    /// <summary>The number of entries that are loaded at a time.</summary>
    public int PageSize { get; init; } = 100;

    /// <summary>The margin above and below the visible part in which rows are kept, in heights of the list.</summary>
    public float Reserve { get; init; } = 1.25f;

    /// <summary>Loads the entries that weren't passed to <see cref="Show"/>. Must be set before the first call of it.</summary>
    public InfiniteScrollDataProvider<TEntry>? Provider { get; set; }

    public IReadOnlyList<TItem> Items => scroll?.GetActiveItems() ?? [];

    // The rows that don't exist are counted, too, so that the scroll bar tells the truth.
    public override float Offset => base.Offset + (scroll?.HeightAbove ?? 0);

    public override float Hidden => base.Hidden + (scroll is null ? 0 : scroll.HeightAbove + scroll.HeightBelow);

    /// <summary>Works only while the list's view is open.</summary>
    /// <param name="total">The length of the whole list, if these entries are only a part of it.</param>
    /// <param name="first">The index of the first visible row.</param>
    public void Show(IReadOnlyCollection<TEntry> entries, int? total = null, int first = 0)
    {
        ShowContent(isEmpty: (total ?? entries.Count) == 0);
        scroll ??= new InfiniteScroll<TItem, TEntry>((Column)Content, MakeItem, PageSize, Reserve, dataProvider: Provider);
        scroll.Reset();
        scroll.Init(entries, total ?? entries.Count, first);
    }

    public override void ScrollTo(float offset)
    {
        float within = offset - (scroll?.HeightAbove ?? 0);
        if (scroll is null || (within >= 0 && within <= base.Hidden))
        {
            base.ScrollTo(within);
            return;
        }

        scroll.JumpTo(offset);
        Follow();   // the new rows may lie just where the old ones did
    }

    protected override void Update()
    {
        if (Content.Active)
            scroll?.Update();
    }

    private TItem MakeItem()
    {
        var item = new TItem();
        OnNewItem.Invoke(item);
        return item;
    }
}
