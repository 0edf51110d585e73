namespace EmberAndOath.Client;

/// <summary>The map of the next match: a large picture with the way to the one before and the one after it.</summary>
public sealed class MapView : Widget
{
    private const float RIBBON = 150, FACTS = 90, ARROW = 92;

    /// <summary>Raised with every other map, however it was chosen.</summary>
    public Signal<MapType> OnMapChanged = new();

    /// <summary>Wants to see all maps at once.</summary>
    public Signal OnShowAll = new();

    /// <summary>Those on offer, in order.</summary>
    public static readonly IReadOnlyList<MapType> mapTypes =
        [.. Enum.GetValues<MapType>().Where(type => type is > MapType.UNSUPPORTED and not MapType.VERSUS and not MapType.TUTORIAL and not MapType.CUSTOM)];

    private readonly PictureFrame mapImage;
    private readonly Ribbon mapNameLabel;
    private readonly MapFacts facts;
    private MapType currentMapType;

    public MapView()
    {
        RoundButton previous, next, all;
        AddChild(mapImage = new PictureFrame
        {
            Place = Place.Fill(0, 0, 0, RIBBON / 2 + FACTS),
            Children =
            [
                previous = new RoundButton { Symbol = "Left", Radius = ARROW, Place = Place.At(Spot.LEFT, 28, 0) },
                next = new RoundButton { Symbol = "Right", Radius = ARROW, Place = Place.At(Spot.RIGHT, 28, 0) },
                all = new RoundButton { Symbol = "Search", Place = Place.At(Spot.TOP_RIGHT, 32, 32) },
            ],
        });
        AddChild(mapNameLabel = new Ribbon { Place = Place.At(Spot.BOTTOM, 0, FACTS, 1040, RIBBON) });
        AddChild(facts = new MapFacts { Place = Place.Bottom(FACTS - 14) });
        previous.onClick += ButtonClick_PreviousMap;
        next.onClick += ButtonClick_NextMap;
        all.onClick += OnShowAll.Invoke;
        mapImage.onClick += OnShowAll.Invoke;
    }

    /// <summary>A map that isn't on offer gives way to the first one that is.</summary>
    public MapType CurrentMapType
    {
        get => currentMapType;
        set
        {
            MapType type = mapTypes.Contains(value) ? value : mapTypes[0];
            if (currentMapType == type)
                return;

            currentMapType = type;
            UpdateUI();
            OnMapChanged.Invoke(type);
        }
    }

    public void ButtonClick_PreviousMap() => Move(-1);

    public void ButtonClick_NextMap() => Move(1);

    public static MapType GetNeighbour(MapType type, int steps)
    {
        int position = mapTypes.ToList().IndexOf(type) + steps;
        return mapTypes[(position + mapTypes.Count) % mapTypes.Count];
    }

    private void Move(int steps) => CurrentMapType = GetNeighbour(currentMapType, steps);

    private void UpdateUI()
    {
        mapImage.Sprite = currentMapType.GetSprite();
        mapNameLabel.Text = Localization.Say(currentMapType.GetMapInfo().localizationKey);
        facts.Show(currentMapType);
    }
}
