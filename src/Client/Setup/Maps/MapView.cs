namespace EmberAndOath.Client;

/// <summary>The map of the next match: a large picture, with arrows to change the map.</summary>
public sealed class MapView : Widget
{
    // The foot is the room below the ribbon, for the facts or, with a player's map, for the button.
    private const float RIBBON = 150, FOOT = 160, ARROW = 92;

    /// <summary>Raised when the player wants to see all maps.</summary>
    public Signal OnShowAll = new();

    /// <summary>Raised when the player wants to choose a player's map.</summary>
    public Signal OnSelectCustomMap = new();

    /// <summary>The built-in maps that can be chosen, in their order.</summary>
    public static readonly IReadOnlyList<MapType> mapTypes = [.. BuiltInMaps.All.Except([MapType.VERSUS, MapType.TUTORIAL])];

    public readonly EmberButton customMapGo = new()
    {
        Text = Localization.Say(LocKey.MAP_BROWSER), Symbol = "Map", Kind = ButtonKind.IRON, Place = Place.At(Spot.BOTTOM, 0, 0, 640, 140),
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
            Place = Place.Fill(0, 0, 0, RIBBON / 2 + FOOT),
            Children =
            [
                previous = new RoundButton { Symbol = "Left", Radius = ARROW, Place = Place.At(Spot.LEFT, 28, 0) },
                next = new RoundButton { Symbol = "Right", Radius = ARROW, Place = Place.At(Spot.RIGHT, 28, 0) },
                all = new RoundButton { Symbol = "Search", Place = Place.At(Spot.TOP_RIGHT, 32, 32) },
            ],
        });
        AddChild(mapNameLabel = new Ribbon { Place = Place.At(Spot.BOTTOM, 0, FOOT, 1040, RIBBON) });
        AddChild(facts = new MapFacts { Place = Place.Bottom(76, bottom: 70) });
        AddChild(customMapGo);
        previous.onClick += ButtonClick_PreviousMap;
        next.onClick += ButtonClick_NextMap;
        all.onClick += OnShowAll.Invoke;
        mapImage.onClick += () => (currentMapType == MapType.CUSTOM ? OnSelectCustomMap : OnShowAll).Invoke();
        customMapGo.onClick += ButtonClick_SelectCustomMap;
    }

    /// <summary>All maps that can be chosen. Players' maps are on the server, so they are only offered to a player who is signed in.</summary>
    public static IReadOnlyList<MapType> Offered => InformationController.SignedInUser is null ? mapTypes : [.. mapTypes, MapType.CUSTOM];

    public string? CurrentCustomMapId { get; set; }

    public int CurrentCustomMapVersion { get; set; }

    public MapChoice Choice =>
        currentMapType == MapType.CUSTOM ? new(MapType.CUSTOM, CurrentCustomMapId, CurrentCustomMapVersion) : new(currentMapType);

    /// <summary>If it is set to a map that can't be chosen, the first map is used instead.</summary>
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
