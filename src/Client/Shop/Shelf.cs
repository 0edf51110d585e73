namespace EmberAndOath.Client;

/// <summary>Tiles side by side. A few share its width; more than fit are scrolled.</summary>
public sealed class Shelf : ScrollList
{
    public Shelf(float gap = 32) : base(new Row { Spacing = gap, Across = Align.STRETCH }) { }

    /// <summary>Gives the tiles their order from the left.</summary>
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
