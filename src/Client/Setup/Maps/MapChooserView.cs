/*
 * Displays the choice of a map but doesn't make it. Arrows, side pictures and tiles only raise
 * OnSelectMap, and the display changes once the listener calls Show with the new type. Move starts
 * from the type shown last, so Show has to come before the first tap.
 */
namespace EmberAndOath.Client;

/// <summary>Shows all maps in a row, and above it a large picture of the chosen one.</summary>
public sealed class MapChooserView : View
{
    public PictureFrame previousImage = null!, mapImage = null!, nextImage = null!;
    public Ribbon mapNameLabel = null!;
    public MapFacts facts = null!;
    public RoundButton previousButton = null!, nextButton = null!;
    public ObjectPool<MapTile, MapType> tiles = null!;

    public Signal<MapType> OnSelectMap = new();

    private MapType shown;

    public void Show(MapType type)
    {
        shown = type;
        mapImage.Sprite = type.GetSprite();
        // The neighbours wrap round: before the first offered map comes the last one.
        previousImage.Sprite = MapView.GetNeighbour(type, -1).GetSprite();
        nextImage.Sprite = MapView.GetNeighbour(type, 1).GetSprite();
        mapNameLabel.Text = Localization.Say(type.GetName());
        facts.Show(type);
        // Offered depends on whether a player is signed in, so the tiles are set at each call.
        // This must precede the loop, which compares the types the tiles have just received.
        tiles.Set(MapView.Offered);
        foreach (MapTile tile in tiles.GetActiveItems())
            tile.IsPicked = tile.Type == type;
    }

    protected override void Awake()
    {
        previousButton.onClick += () => Move(-1);
        previousImage.onClick += () => Move(-1);
        nextButton.onClick += () => Move(1);
        nextImage.onClick += () => Move(1);
    }

    private void Move(int steps) => OnSelectMap.Invoke(MapView.GetNeighbour(shown, steps));
}
