namespace EmberAndOath.Client;

/// <summary>A list of up to some hundred entries, each with a row of its own.</summary>
public sealed class PooledList<TItem, TContent> : ScrollList where TItem : Widget, IPoolObject<TContent>, new()
{
    public readonly ObjectPool<TItem, TContent> pool;

    /// <summary>Raised once for each row that is made: the place to connect its buttons.</summary>
    public Signal<TItem> OnNewItem = new();

    /// <param name="content">Rows below one another, unless it is <see cref="ScrollList.Tiles"/> or a row.</param>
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
