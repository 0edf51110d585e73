namespace EmberAndOath.Client;

/// <summary>One thing that a league opens: a card, else a map, else something with a picture and a name of its own.</summary>
public sealed class UnlockItemData
{
    public CardType cardType;
    public MapType mapType;
    public Sprite? featureSprite;
    public string featureText = "";
}

public sealed class UnlockItem : Widget, IPoolObject<UnlockItemData>
{
    // The picture reaches into the gap to the next one.
    private const float WIDTH = 186, PICTURE = 256, HEIGHT = PICTURE / 0.75f, INSET = 56;

    public readonly Caption unlockLabel = new() { Format = TextStyle.LABEL.Outlined(5), Place = Place.At(Spot.TOP_LEFT, 420, -170, 540, 80) };

    private readonly CardView card = new() { Size = HEIGHT, Touchable = false, Place = Place.At(Spot.TOP_LEFT, INSET, 0) };
    private readonly Image image = new() { Touchable = false, KeepsAspect = true, Place = Place.At(Spot.TOP_LEFT, INSET, 0, PICTURE, PICTURE) };
    private readonly Caption label = new() { Format = TextStyle.SMALL.Centred, Place = Place.At(Spot.BOTTOM_LEFT, INSET, 0, PICTURE, 70) };

    public UnlockItem()
    {
        Place = Place.At(Spot.TOP_LEFT, 0, 390, WIDTH, HEIGHT);
        foreach (Widget part in (Widget[])[unlockLabel, card, image, label])
            AddChild(part);
        unlockLabel.Text = Localization.Say(LocKey.LEAGUE_UNLOCK);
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

    /// <param name="first">Of its league: it carries the caption for all of them.</param>
    public void Setup(bool unlocked, bool first)
    {
        unlockLabel.Active = first;
        unlockLabel.Format = unlockLabel.Format.In(unlocked ? Palette.TEXT : LeagueRoadLayout.AHEAD);
    }
}
