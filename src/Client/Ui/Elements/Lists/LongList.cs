namespace EmberAndOath.Client;

/// <summary>A list of any length, which has rows only for what is near the eye and can fetch further entries on the way.</summary>
public sealed class LongList<TItem, TEntry> : ScrollList
    where TItem : Widget, InfiniteScrollItem<TEntry>, new()
    where TEntry : class, InfiniteScrollEntry
{
    /// <summary>Raised once for each row that is made: the place to connect its buttons.</summary>
    public Signal<TItem> OnNewItem = new();

    private InfiniteScroll<TItem, TEntry>? scroll;

    public LongList(float gap = ListRow.GAP) : base(Rows(gap)) { }

    /// <summary>Entries that are fetched at a time.</summary>
    public int PageSize { get; init; } = 100;

    /// <summary>How far beyond what is in sight it keeps rows, in heights of the list.</summary>
    public float Reserve { get; init; } = 1.25f;

    /// <summary>Fetches what <see cref="Show"/> wasn't given. Set it before the first list is shown.</summary>
    public InfiniteScrollDataProvider<TEntry>? Provider { get; set; }

    public IReadOnlyList<TItem> Items => scroll?.GetActiveItems() ?? [];

    /// <summary>Its view must be in sight.</summary>
    /// <param name="total">How long the whole list is, if these entries are only a part of it.</param>
    /// <param name="first">The row to begin with.</param>
    public void Show(IReadOnlyCollection<TEntry> entries, int? total = null, int first = 0)
    {
        ShowContent(isEmpty: (total ?? entries.Count) == 0);
        scroll ??= new InfiniteScroll<TItem, TEntry>((Column)Content, MakeItem, PageSize, Reserve, dataProvider: Provider);
        scroll.Reset();
        scroll.Init(entries, total ?? entries.Count, first);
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
