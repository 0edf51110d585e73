namespace EmberAndOath.Client;

/// <summary>The map of the next match: a large picture with the way to the one before and the one after it.</summary>
public sealed class MapView : Widget
{
    private const float RIBBON = 150, FACTS = 90, ARROW = 92;

    /// <summary>Wants to see all maps at once.</summary>
    public Signal OnShowAll = new();

    /// <summary>Wants to choose among the maps that players made.</summary>
    public Signal OnSelectCustomMap = new();

    /// <summary>Those of the game that are on offer, in order.</summary>
    public static readonly IReadOnlyList<MapType> mapTypes = [.. BuiltInMaps.All.Except([MapType.VERSUS, MapType.TUTORIAL])];

    public readonly EmberButton customMapGo = new()
    {
        Text = Localization.Say(LocKey.MAP_BROWSER), Symbol = "Map", Kind = ButtonKind.IRON, Place = Place.At(Spot.BOTTOM, 0, 120, 640, 140),
    };

    public readonly MapImage mapImage;

    private readonly Ribbon mapNameLabel;
    private readonly MapFacts facts;
    private MapType currentMapType;

    public MapView()
    {
        RoundButton previous, next, all;
        AddChild(mapImage = new MapImage
        {
            Place = Place.Fill(0, 0, 0, RIBBON / 2 + FACTS),
            Children =
            [
                previous = new RoundButton { Symbol = "Left", Radius = ARROW, Place = Place.At(Spot.LEFT, 28, 0) },
                next = new RoundButton { Symbol = "Right", Radius = ARROW, Place = Place.At(Spot.RIGHT, 28, 0) },
                all = new RoundButton { Symbol = "Search", Place = Place.At(Spot.TOP_RIGHT, 32, 32) },
                customMapGo,
            ],
        });
        AddChild(mapNameLabel = new Ribbon { Place = Place.At(Spot.BOTTOM, 0, FACTS, 1040, RIBBON) });
        AddChild(facts = new MapFacts { Place = Place.Bottom(FACTS - 14) });
        previous.onClick += ButtonClick_PreviousMap;
        next.onClick += ButtonClick_NextMap;
        all.onClick += OnShowAll.Invoke;
        mapImage.onClick += () => (currentMapType == MapType.CUSTOM ? OnSelectCustomMap : OnShowAll).Invoke();
        customMapGo.onClick += ButtonClick_SelectCustomMap;
    }

    /// <summary>Players' maps lie on the server, so there are none without it.</summary>
    public static IReadOnlyList<MapType> Offered => InformationController.SignedInUser is null ? mapTypes : [.. mapTypes, MapType.CUSTOM];

    public string? CurrentCustomMapId { get; set; }

    public int CurrentCustomMapVersion { get; set; }

    public MapChoice Choice =>
        currentMapType == MapType.CUSTOM ? new(MapType.CUSTOM, CurrentCustomMapId, CurrentCustomMapVersion) : new(currentMapType);

    /// <summary>A map that isn't on offer gives way to the first one that is.</summary>
    public MapType CurrentMapType
    {
        get => currentMapType;
        set
        {
            currentMapType = Offered.Contains(value) ? value : mapTypes[0];
            UpdateUI();
        }
    }

    public void Initialize(MapChoice choice)
    {
        CurrentCustomMapId = choice.CustomId;
        CurrentCustomMapVersion = choice.Version;
        CurrentMapType = choice.Type;
    }

    public void UpdateUI()
    {
        mapImage.Show(Choice, name => mapNameLabel.Text = name);
        customMapGo.Active = currentMapType == MapType.CUSTOM;
        facts.Show(currentMapType);
    }

    public void ButtonClick_SelectCustomMap() => OnSelectCustomMap.Invoke();

    public void ButtonClick_PreviousMap() => Move(-1);

    public void ButtonClick_NextMap() => Move(1);

    public static MapType GetNeighbour(MapType type, int steps)
    {
        List<MapType> offered = [.. Offered];
        return offered[(offered.IndexOf(type) + steps + offered.Count) % offered.Count];
    }

    private void Move(int steps) => CurrentMapType = GetNeighbour(currentMapType, steps);
}
