namespace EmberAndOath.Client;

/// <summary>Something that a league unlocks, shown below the league's name.</summary>
public sealed class UnlockItem : Widget, IPoolObject<UnlockItemData>
{
    // The picture is wider than the item, and covers a part of the gap to the next one.
    private const float WIDTH = 196, PICTURE = 280, HEIGHT = PICTURE / 0.75f, INSET = 42;

    public readonly Caption unlockLabel = new() { Format = TextStyle.LABEL.Centred, Place = Place.Fill(24, 0, 24, 0) };

    private readonly Panel unlockPlate = new() { Bite = 16, Touchable = false, Place = Place.At(Spot.TOP_LEFT, 410, -160, 540, 110) };
    private readonly CardView card = new() { Size = HEIGHT, Touchable = false, Place = Place.At(Spot.TOP_LEFT, INSET, 0) };
    private readonly Image image = new()
    {
        Touchable = false, KeepsAspect = true, Place = Place.At(Spot.TOP_LEFT, INSET, 0, PICTURE, PICTURE),
    };
    private readonly Caption label = new() { Format = TextStyle.SMALL.Centred, Place = Place.At(Spot.BOTTOM_LEFT, INSET, 0, PICTURE, 70) };

    public UnlockItem()
    {
        Place = Place.At(Spot.TOP_LEFT, 0, 390, WIDTH, HEIGHT);
        foreach (Widget part in (Widget[])[unlockPlate, card, image, label])
            AddChild(part);
        unlockPlate.AddChild(unlockLabel).Text = Localization.Say(LocKey.LEAGUE_UNLOCK);
    }

    public void Initialize(UnlockItemData data)
    {
        card.Active = data.cardType != CardType.NONE;
        image.Active = !card.Active;
        label.Text = data.featureText;
        if (card.Active)
            card.Show(data.cardType, 0, 0, showName: true, costDisplayType: CardView.CostDisplayType.NONE);
        else
            image.Sprite = data.mapType != MapType.NONE ? data.mapType.GetSprite() : data.featureSprite;
    }

    /// <param name="first">Whether it is the first one of its league, which shows the caption for all of them.</param>
    public void Setup(bool unlocked, bool first)
    {
        unlockPlate.Active = first;
        unlockLabel.Format = unlockLabel.Format.In(unlocked ? Palette.TEXT : LeagueRoadLayout.AHEAD);
    }
}
