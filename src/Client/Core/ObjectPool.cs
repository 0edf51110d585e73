namespace EmberAndOath.Client;

/// <summary>
/// Shows a list in a container, with one view for each element, in order. Views that are not needed are hidden and reused,
/// never destroyed.
/// </summary>
public sealed class ObjectPool<TItem, TContent> where TItem : Component, IPoolObject<TContent>
{
    private readonly SceneObject container;
    private readonly Func<TItem> build;
    private readonly Action<TItem>? itemInitializationCallback;
    private readonly List<TItem> items;

    /// <summary>
    /// Takes over the views that are in the container already. The callback is called each time an item was given its
    /// content; connect the item's buttons there with <c>SetListener</c>.
    /// </summary>
    public ObjectPool(SceneObject container, Func<TItem> build, Action<TItem>? itemInitializationCallback = null)
    {
        this.container = container;
        this.build = build;
        this.itemInitializationCallback = itemInitializationCallback;
        items = container.GetAllBelow<TItem>(includeInactive: true);
        Reset();
    }

    /// <summary>
    /// Shows exactly these elements. With <paramref name="sortItems"/>, reused views become the first children of the container,
    /// in order; without it, they keep their places among the children. New views are added at the end.
    /// </summary>
    public void Set(IEnumerable<TContent> list, bool sortItems = true)
    {
        int existing = items.Count, shown = 0;
        foreach (TContent content in list)
        {
            if (shown < existing)
                Reuse(items[shown], content, sortItems ? shown : null);
            else
                CreateItem(content);
            shown++;
        }

        for (; shown < existing; shown++)
            items[shown].SceneObject.Active = false;
    }

    /// <summary>Shows one more element, after all others.</summary>
    public TItem Add(TContent content)
    {
        TItem? free = items.Find(item => !item.SceneObject.Active);
        return free is null ? CreateItem(content) : Reuse(free, content, int.MaxValue);
    }

    public void AddRange(IEnumerable<TContent> list)
    {
        foreach (TContent content in list)
            Add(content);
    }

    public TItem CreateItem(TContent content)
    {
        TItem item = build();
        item.SceneObject.Active = true;
        container.AddChild(item.SceneObject);
        items.Add(item);
        Fill(item, content);
        return item;
    }

    /// <summary>Hides all views.</summary>
    public void Reset()
    {
        foreach (TItem item in items)
            item.SceneObject.Active = false;
    }

    /// <summary>Searches hidden views too.</summary>
    public TItem? Find(Predicate<TItem> predicate) => items.Find(predicate);

    /// <summary>All views, also the hidden ones.</summary>
    public IReadOnlyList<TItem> GetItems() => items;

    public int GetActiveItemCount() => items.Count(item => item.SceneObject.Active);

    public List<TItem> GetActiveItems() => items.FindAll(item => item.SceneObject.Active);

    private TItem Reuse(TItem item, TContent content, int? siblingIndex)
    {
        item.SceneObject.Active = true;
        if (siblingIndex is { } index)
            item.SceneObject.SiblingIndex = index;
        Fill(item, content);
        return item;
    }

    private void Fill(TItem item, TContent content)
    {
        item.Initialize(content);
        itemInitializationCallback?.Invoke(item);
    }
}

public static class ObjectPoolExtensions
{
    /// <summary>Makes a pool within a layout: <c>new Row { Spacing = 24 }.Pool(out view.rewards, RewardTile.Build)</c>.</summary>
    public static TContainer Pool<TContainer, TItem, TContent>(this TContainer container, out ObjectPool<TItem, TContent> pool,
        Func<TItem> build, Action<TItem>? itemInitializationCallback = null)
        where TContainer : Widget where TItem : Component, IPoolObject<TContent>
    {
        pool = new ObjectPool<TItem, TContent>(container.SceneObject, build, itemInitializationCallback);
        return container;
    }
}
