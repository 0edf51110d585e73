namespace EmberAndOath.Client;

/// <summary>One of the shots that an artillery has left, with stars for its level.</summary>
public sealed class ArtilleryAmmoItem : Widget
{
    public const float SIZE = 100;

    private const float STAR = 28;

    private readonly Image[] ammoIcons;

    public ArtilleryAmmoItem()
    {
        Touchable = false;
        Width = Height = SIZE;
        var shell = new Image { Sprite = Artwork.MapPiece("Prop_Shell"), Touchable = false, Place = Place.Centre(SIZE, SIZE) };
        AddChild(shell).Transform.LocalEuler = new(0, 0, 90);
        ammoIcons = [.. Enumerable.Range(0, 3).Select(i => new Image
        {
            Sprite = Artwork.MapPiece("Piece_Star"), Color = Palette.WAX.Bright, Touchable = false,
            Place = Place.At(Spot.BOTTOM, 0, 8 + i * STAR * 0.75f, STAR, STAR),
        })];
        foreach (Image star in ammoIcons)
            AddChild(star);
    }

    /// <summary>One star for levels 1 and 2, two for 3 and 4, three for 5 and 6.</summary>
    public void Init(int level)
    {
        for (int i = 0; i < ammoIcons.Length; i++)
            ammoIcons[i].Active = i <= (level - 1) / 2;
    }
}
