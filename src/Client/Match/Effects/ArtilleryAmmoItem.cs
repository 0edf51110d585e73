namespace EmberAndOath.Client;

/// <summary>A shot that the artillery has left. Better guns have more stars on it.</summary>
public sealed class ArtilleryAmmoItem : Widget
{
    private const float SIZE = 84, STAR = 30;

    private readonly Image[] stars;

    public ArtilleryAmmoItem()
    {
        Touchable = false;
        Width = Height = SIZE;
        AddChild(new Image { Sprite = Artwork.Picture("NationEventIcon_ARTILLERY"), Touchable = false, KeepsAspect = true, Place = Place.Fill() });
        stars = [.. Enumerable.Range(0, 3).Select(i => new Image
        {
            Sprite = Artwork.MapPiece("Piece_Star"), Color = Palette.BRASS.Bright, Touchable = false,
            Place = Place.At(Spot.BOTTOM, (i - 1) * STAR * 0.8f, -8, STAR, STAR),
        })];
        foreach (Image star in stars)
            AddChild(star);
    }

    /// <summary>One star for levels 1 and 2, two for 3 and 4, three for 5 and 6.</summary>
    public void Init(int level)
    {
        for (int i = 0; i < stars.Length; i++)
            stars[i].Active = i <= (level - 1) / 2;
    }
}
