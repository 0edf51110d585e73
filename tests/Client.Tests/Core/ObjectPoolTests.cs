/*
 * Checks that an ObjectPool uses its views again and keeps them in order. The pool takes over the
 * three tiles that the row already has and calls Build when it needs more. The tests read the
 * result from two counters, built and Wired, and from the texts joined in the order of the row's
 * children.
 */
namespace EmberAndOath.Client.Tests;

public sealed class ObjectPoolTests
{
    private readonly TestStage stage = new();
    private readonly ObjectPool<Tile, string> pool;
    private readonly Row row;
    private int built;

    public ObjectPoolTests()
    {
        row = stage.Add(new Row { Children = [new Tile(), new Tile(), new Tile()] }.Pool(out pool, Build, tile => tile.Wired++));
    }

    /// <summary>
    /// Hidden tiles are left out, so old texts in unused views don't appear.
    /// </summary>
    private string Shown => string.Concat(row.SceneObject.GetAllBelow<Tile>().Select(tile => tile.Text));

    [Fact]
    public void A_list_shows_one_view_for_each_element_and_uses_them_again()
    {
        Assert.Equal("", Shown);
        pool.Set(["a", "b", "c", "d", "e"]);
        Assert.Equal("abcde", Shown);
        // Five elements need two tiles more than the three at hand.
        Assert.Equal(2, built);

        pool.Set(["x", "y"]);
        Assert.Equal("xy", Shown);
        Assert.Equal(2, pool.GetActiveItemCount());
        // The pool wires a tile each time it fills it, so two calls of Set make 2.
        Assert.All(pool.GetActiveItems(), tile => Assert.Equal(2, tile.Wired));

        pool.Set([]);
        Assert.Equal("", Shown);
        Assert.Equal(2, built);
    }

    [Fact]
    public void One_more_element_comes_last_wherever_its_view_stood()
    {
        pool.Set(["a", "b", "c"]);
        // A tile hidden from outside counts as free. "d" takes it over and moves it behind "c", so
        // only "e" needs a new tile.
        pool.Find(tile => tile.Text == "a")!.Active = false;
        pool.AddRange(["d", "e"]);
        Assert.Equal("bcde", Shown);
        Assert.Equal(1, built);

        // The view of "d" is still the first of the pool.
        pool.Set(["1", "2", "3", "4"], sortItems: false);
        // The pool fills its tiles in its own order, starting with the one that showed "a" and
        // then "d". That one now stands third in the row, so "1" appears after "2" and "3".
        Assert.Equal("2314", Shown);
        pool.Set(["1", "2", "3", "4"]);
        Assert.Equal("1234", Shown);
    }

    private Tile Build()
    {
        built++;
        return new Tile { Active = false };
    }

    private sealed class Tile : Widget, IPoolObject<string>
    {
        public string Text { get; private set; } = "";
        public int Wired { get; set; }

        public void Initialize(string content) => Text = content;
    }
}
