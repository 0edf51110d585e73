namespace EmberAndOath.Client;

/// <summary>A list with one row for each entry, for up to some hundred entries.</summary>
public sealed class PooledList<TItem, TContent> : ScrollList where TItem : Widget, IPoolObject<TContent>, new()
{
    public readonly ObjectPool<TItem, TContent> pool;

    /// <summary>Raised once for each row that is made. Listen to its buttons there.</summary>
    public Signal<TItem> OnNewItem = new();

    /// <param name="content">Null for rows one below the other; otherwise <see cref="ScrollList.Tiles"/> or a horizontal row.</param>
    public PooledList(LayoutGroup? content = null) : base(content ?? Rows()) => pool = new ObjectPool<TItem, TContent>(Content.SceneObject, () =>
    {
        var item = new TItem();
        OnNewItem.Invoke(item);
        return item;
    });

    public List<TItem> Items => pool.GetActiveItems();

    public void Show(IEnumerable<TContent> entries)
    {
        pool.Set(entries);
        ShowContent(isEmpty: pool.GetActiveItemCount() == 0);
    }
}
