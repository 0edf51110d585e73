using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// A row of an <see cref="InfiniteScroll{TItem, TEntry}"/>, which is reused for different entries. Rows may have different
/// heights.
/// </summary>
public interface InfiniteScrollItem<in TEntry>
{
    /// <summary>Shows a placeholder while the entry is being loaded.</summary>
    void Initialize(int position);

    void Initialize(TEntry entry);

    float GetHeight();
}

/// <summary>Loads more entries while the player scrolls.</summary>
public interface InfiniteScrollDataProvider<TEntry>
{
    void GetData(int limit, int skip, Action<bool, IReadOnlyList<TEntry>> callback);
}

/// <summary>
/// A list of any length that has views only for the visible rows and a margin around them. Its owner calls
/// <see cref="Update"/> in each frame, and <see cref="Reset"/> and then <see cref="Init"/> for new data.
/// </summary>
public sealed class InfiniteScroll<TItem, TEntry>
    where TItem : Component, InfiniteScrollItem<TEntry>
    where TEntry : class, InfiniteScrollEntry
{
    private readonly Column entriesContainer;
    private readonly Func<TItem> build;
    private readonly int dataPageSize;
    private readonly float scrollPadding;
    private readonly Action<TItem>? itemInitializationCallback;
    private readonly InfiniteScrollDataProvider<TEntry>? dataProvider;
    private readonly ScrollView scrollRect;
    private readonly List<TItem> activeItems = [], availableItems = [];

    // By position. The value is null while the entry is being loaded.
    private Dictionary<int, TEntry?> data = [];

    private int firstPosition, totalEntries;

    /// <param name="entriesContainer">The content of a scroll view. Rows that it already contains are reused.</param>
    /// <param name="build">Makes a new row.</param>
    /// <param name="dataPageSize">The number of entries that are loaded at a time.</param>
    /// <param name="scrollPadding">The margin above and below the visible rows, in heights of the scroll view.</param>
    public InfiniteScroll(Column entriesContainer, Func<TItem> build, int dataPageSize, float scrollPadding,
        Action<TItem>? itemInitializationCallback = null, InfiniteScrollDataProvider<TEntry>? dataProvider = null)
    {
        this.entriesContainer = entriesContainer;
        this.build = build;
        this.dataPageSize = dataPageSize;
        this.scrollPadding = scrollPadding;
        this.itemInitializationCallback = itemInitializationCallback;
        this.dataProvider = dataProvider;
        scrollRect = entriesContainer.SceneObject.GetInParents<ScrollView>()
            ?? throw new InvalidOperationException($"{entriesContainer} is not the content of a scroll view");
        foreach (TItem item in entriesContainer.SceneObject.GetAllBelow<TItem>(includeInactive: true))
        {
            item.SceneObject.Active = false;
            availableItems.Add(item);
        }
    }

    public bool Initialized { get; private set; }

    /// <summary>The estimated height of the entries before the first row.</summary>
    public float HeightAbove => firstPosition * AverageHeight;

    /// <summary>The estimated height of the entries after the last row.</summary>
    public float HeightBelow => Math.Max(0, totalEntries - firstPosition - activeItems.Count) * AverageHeight;

    private float AverageHeight => activeItems.Count == 0 ? 0 : activeItems.Average(HeightOf);

    private float Spacing => entriesContainer.Spacing;

    public IReadOnlyList<TItem> GetActiveItems() => activeItems;

    /// <summary>Shows a list, beginning with a certain row. Does nothing if it shows one already or is hidden.</summary>
    public void Init(IEnumerable<TEntry> entries, int totalEntries, int initialPosition)
    {
        if (Initialized || !entriesContainer.SceneObject.ActiveInHierarchy)
            return;

        scrollRect.Scrolled = Vector2.Zero;
        scrollRect.Velocity = Vector2.Zero;
        firstPosition = initialPosition;
        this.totalEntries = totalEntries;
        Initialized = true;
        foreach (TEntry entry in entries)
            data[entry.GetPosition()] = entry;

        Fill();
    }

    /// <summary>Replaces the rows by those at a distance from the beginning of the list.</summary>
    public void JumpTo(float offset)
    {
        float average = AverageHeight;
        int last = totalEntries - (int)MathF.Ceiling(scrollRect.Rect.Height / average);
        foreach (TItem item in activeItems.ToArray())
            DisableItem(item);
        firstPosition = Math.Clamp((int)(offset / average), 0, Math.Max(0, last));
        Fill();
        LayoutPass.ArrangeNow(entriesContainer);
        scrollRect.Scrolled = new Vector2(0, Math.Clamp(offset - firstPosition * average, 0, scrollRect.Range.Y));
    }

    public void Update()
    {
        // Rows must not be moved while the player drags the list.
        if (!Initialized || Pointers.Input.Touches.Count > 0 || Pointers.Input.IsDown(MouseButton.LEFT))
            return;

        DoInfiniteScroll();
        if (dataProvider is not null && dataPageSize > 0)
            DoBackgroundLoading();
    }

    /// <summary>Removes all entries. The views are kept for the next list.</summary>
    public void Reset()
    {
        Initialized = false;
        data = [];
        foreach (TItem item in activeItems.ToArray())
            DisableItem(item);
    }

    private void Fill()
    {
        float filled = 0;
        while (filled < scrollRect.Rect.Height && firstPosition + activeItems.Count < totalEntries)
            filled += HeightOf(AddBelow());
    }

    // Positions are counted downwards from the upper edge of the visible area.
    private void DoInfiniteScroll()
    {
        if (activeItems.Count == 0 || entriesContainer.Height == 0)
            return;

        float sight = scrollRect.Rect.Height, margin = sight * scrollPadding;
        float top = -scrollRect.Scrolled.Y, bottom = top;
        foreach (TItem item in activeItems)
            bottom += HeightOf(item);

        if (top > -margin && firstPosition > 0)
        {
            firstPosition--;
            TItem item = GetItem(firstPosition);
            item.SceneObject.SetAsFirstSibling();
            activeItems.Insert(0, item);
            Shift(HeightOf(item));
        }
        else if (top + HeightOf(activeItems[0]) < -margin && activeItems.Count > 1)
        {
            firstPosition++;
            Shift(-HeightOf(activeItems[0]));
            DisableItem(activeItems[0]);
        }

        if (bottom < sight + margin && firstPosition + activeItems.Count < totalEntries)
            AddBelow();
        else if (bottom - HeightOf(activeItems[^1]) > sight + margin && activeItems.Count > 1)
            DisableItem(activeItems[^1]);
    }

    private void Shift(float height)
    {
        // Arranged now, as Scrolled is limited by the height of the content.
        LayoutPass.ArrangeNow(entriesContainer);
        scrollRect.Scrolled += new Vector2(0, height);
    }

    private float HeightOf(TItem item) => item.GetHeight() + Spacing;

    private TItem AddBelow()
    {
        TItem item = GetItem(firstPosition + activeItems.Count);
        item.SceneObject.SetAsLastSibling();
        activeItems.Add(item);
        return item;
    }

    private TItem GetItem(int position)
    {
        TItem item;
        if (availableItems.Count == 0)
        {
            item = build();
            entriesContainer.SceneObject.AddChild(item.SceneObject);
        }
        else
        {
            item = availableItems[0];
            availableItems.RemoveAt(0);
        }

        item.SceneObject.Active = true;
        if (data.GetValueOrDefault(position) is { } entry)
            item.Initialize(entry);
        else
            item.Initialize(position);
        itemInitializationCallback?.Invoke(item);
        return item;
    }

    private void DisableItem(TItem item)
    {
        item.SceneObject.Active = false;
        activeItems.Remove(item);
        availableItems.Add(item);
    }

    private void DoBackgroundLoading()
    {
        for (int i = 0; i < dataPageSize; i++)
        {
            int above = firstPosition - 1 - i;
            if (above < 0 || data.ContainsKey(above))
                continue;

            LoadInBackground(Math.Max(0, above - dataPageSize + 1));
            break;
        }

        for (int i = 0; i < 2 * dataPageSize; i++)
        {
            int below = firstPosition + i;
            if (below >= totalEntries || data.ContainsKey(below))
                continue;

            LoadInBackground(below);
            break;
        }
    }

    private void LoadInBackground(int startPosition)
    {
        Dictionary<int, TEntry?> asked = data;
        for (int i = startPosition; i < startPosition + dataPageSize; i++)
            data.TryAdd(i, null);
        dataProvider!.GetData(dataPageSize, startPosition, (success, entries) =>
        {
            if (success && asked == data)   // after a Reset the entries belong to an old list
                ProcessBackgroundData(entries);
        });
    }

    private void ProcessBackgroundData(IReadOnlyList<TEntry> entries)
    {
        foreach (TEntry entry in entries)
        {
            data[entry.GetPosition()] = entry;
            int shown = entry.GetPosition() - firstPosition;
            if (shown < 0 || shown >= activeItems.Count)
                continue;

            activeItems[shown].Initialize(entry);
            itemInitializationCallback?.Invoke(activeItems[shown]);
        }
    }
}
