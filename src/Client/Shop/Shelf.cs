namespace EmberAndOath.Client;

/// <summary>A row of tiles. They share its width, or are scrolled if they don't fit.</summary>
public sealed class Shelf : ScrollList
{
    public Shelf(float gap = 32) : base(new Row { Spacing = gap, Across = Align.STRETCH }) { }

    /// <summary>Puts the tiles into this order, from the left.</summary>
    public static void Arrange(IEnumerable<Widget> tiles)
    {
        foreach ((int place, Widget tile) in tiles.Index())
            tile.SceneObject.SiblingIndex = place;
    }

    public T Add<T>(T tile) where T : Widget => Content.AddChild(tile);

    /// <param name="connect">Called once for each tile that is made.</param>
    public ObjectPool<TItem, TContent> Pool<TItem, TContent>(Action<TItem> connect) where TItem : Widget, IPoolObject<TContent>, new() =>
        new(Content.SceneObject, () =>
        {
            var tile = new TItem();
            connect(tile);
            return tile;
        });

    protected override void OnResized()
    {
        Content?.Sizing.MinWidth = Width;
        base.OnResized();
    }
}
