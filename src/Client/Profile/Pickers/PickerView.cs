namespace EmberAndOath.Client;

/// <summary>The view of a picker that has only a grid of items.</summary>
public sealed class PickerView<TItem, TContent> : View where TItem : Widget, IPoolObject<TContent>, new()
{
    public PooledList<TItem, TContent> items = null!;

    public void ShowItems(IEnumerable<TContent> contents)
    {
        items.Show(contents);
        items.ScrollToStart();
    }
}
