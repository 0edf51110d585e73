namespace EmberAndOath.Client;

/// <summary>The clan's members in a table that can be sorted by each column. It stays sorted that way when it opens again.</summary>
/// <typeparam name="TOrder">One value for each column, from left to right.</typeparam>
public abstract class ClanTableView<TItem, TEntry, TOrder> : View where TItem : Widget, IPoolObject<TEntry>, new() where TOrder : struct, Enum
{
    public readonly PooledList<TItem, TEntry> list = new();
    public TOrder currentSortOrder;
    public bool currentSortOrderDesc = true;

    private readonly ClanShieldView shield = new() { Size = 150 };
    private readonly Caption clanNameLabel = new() { Format = TextStyle.MODAL_TITLE, Grow = 1, Width = 0 };
    private readonly Dictionary<TOrder, SortButton> columns;
    private List<TEntry> entries = [];

    protected ClanTableView(TOrder firstOrder, params LocKey[] columnNames)
    {
        currentSortOrder = firstOrder;
        columns = Enum.GetValues<TOrder>().Zip(columnNames).ToDictionary(column => column.First, column => new SortButton(column.Second));
        foreach ((TOrder order, SortButton button) in columns)
            button.onClick += () => SortBy(order);
    }

    /// <param name="controls">Controls between the clan's name and the heads of the columns.</param>
    public Page BuildPage(params Widget[] controls) =>
        ClanLayout.ListPage(this, list, [shield, clanNameLabel, .. controls, .. columns.Values]);

    public override void Show()
    {
        base.Show();
        list.ScrollToStart();
    }

    public void SortBy(TOrder order)
    {
        bool isSameColumn = order.Equals(currentSortOrder);
        currentSortOrderDesc = !isSameColumn || !currentSortOrderDesc;
        currentSortOrder = order;
        ShowRows();
        list.ScrollToStart();
    }

    public void ShowTable(Clan clan, IEnumerable<TEntry> rows)
    {
        shield.Initialize(clan);
        clanNameLabel.Written = clan.name;
        entries = [.. rows];
        ShowRows();
    }

    /// <summary>The number to sort by. Entries without one come last in both directions.</summary>
    protected abstract int? ValueOf(TEntry entry, TOrder order);

    private void ShowRows()
    {
        foreach ((TOrder order, SortButton button) in columns)
            button.Show(order.Equals(currentSortOrder), currentSortOrderDesc);

        long sign = currentSortOrderDesc ? -1 : 1;
        list.pool.Set(entries.OrderBy(entry => (sign * ValueOf(entry, currentSortOrder)) ?? long.MaxValue));
    }
}
