using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Waves near each other, of which some roll at the same time.</summary>
public sealed record WaveSector(int waveActivations, List<WaveController> waves);

/// <summary>The map on the screen. Everybody who shows something on a territory or a continent finds its view here.</summary>
public sealed class MapViewController : Component
{
    public List<WaveSector> waveSectors = [];

    /// <summary>Seconds between two times that waves roll.</summary>
    public float waveActivationDelay = 1;

    public ContinentViewController[] continentViewControllers = [];
    public NationViewController?[] nationViewControllers = [];

    /// <summary>Effects rise against its forward direction.</summary>
    public required Transform mapTransform;

    private Routine? waveRoutine;

    public MapViewController() => Lanes = new ArrowLanes(this);

    public required MapData MapData { get; set; }

    public NationViewController?[] NationViewControllers => nationViewControllers;

    internal ArrowLanes Lanes { get; }

    protected override void Start() => waveRoutine = StartRoutine(RollWaves());

    protected override void OnDisable() => Stop();

    /// <summary>None when the map has no such territory. Knows only territories that take part in a match already.</summary>
    public NationViewController? GetNationViewController(int nationId)
    {
        foreach (NationViewController? view in nationViewControllers)
        {
            if (view?.Nation?.NationId == nationId)
                return view;
        }

        return null;
    }

    /// <summary>The territory whose chip lies over a place on the map; of several chips the one whose middle is nearest.</summary>
    public NationViewController? FindChipAt(Vector3 place)
    {
        NationViewController? nearest = null;
        float least = float.PositiveInfinity;
        foreach (NationViewController? view in nationViewControllers)
        {
            if (view?.Nation is null || !view.TerritoryView.IsChipOver(place))
                continue;

            float distance = Vector3.Distance(place, view.GetTroopPosition());
            if (distance < least)
            {
                least = distance;
                nearest = view;
            }
        }

        return nearest;
    }

    public ContinentViewController? GetContinentViewController(int continentId)
    {
        foreach (ContinentViewController view in continentViewControllers)
        {
            if (view.id == continentId)
                return view;
        }

        return null;
    }

    /// <summary>Lays out a match. Called again when the match was replaced by a newer state of it.</summary>
    public void Init(Game game, ILocalPlayerActionHolder? plans, CameraController camera, MapVisualConfig config)
    {
        foreach (ContinentViewController view in continentViewControllers)
            view.Init(game.Map.GetContinentWithId(view.id));
        foreach (NationViewController? view in nationViewControllers)
            view?.Init(game, plans, camera, config);
    }

    /// <summary>Shows all territories as they are in the match now.</summary>
    public void UpdateAll()
    {
        foreach (NationViewController? view in nationViewControllers)
            view?.UpdateAll();
    }

    public string GetNationName(int nationId)
    {
        TerritoryData territory = MapData.GetTerritoryData(nationId)
            ?? throw new KeyNotFoundException($"The map {MapData.mapName} has no territory {nationId}");
        return Localize(territory.nameLocKey, territory.name);
    }

    public string GetContinentName(int continentId)
    {
        RegionData region = MapData.GetRegionData(continentId)
            ?? throw new KeyNotFoundException($"The map {MapData.mapName} has no continent {continentId}");
        return Localize(region.nameLocKey, region.name);
    }

    /// <summary>Back from information about continents or a mission.</summary>
    public void ViewNormalMode()
    {
        foreach (NationViewController? view in nationViewControllers)
            view?.ViewNormalMode();
    }

    /// <summary>Lets everything rest that moves by itself.</summary>
    public void Stop()
    {
        StopRoutine(waveRoutine);
        StopAllRoutines();
        foreach (WaveSector sector in waveSectors)
            sector.waves.ForEach(wave => wave.StopAnimation());
    }

    // A map made by a player may name a text that the game doesn't have.
    private static string Localize(string? key, string? name) =>
        Enum.TryParse(key, out LocKey known) && Enum.IsDefined(known) ? Localization.LocalizeKey(known) : name ?? "";

    private IEnumerator RollWaves()
    {
        while (enabled)
        {
            foreach (WaveSector sector in waveSectors)
            {
                for (int i = 0; i < sector.waveActivations && sector.waves.Count > 0; i++)
                    sector.waves[Chance.ForLooks.Next(sector.waves.Count)].PlayAnimation();
            }

            yield return Wait.Seconds(waveActivationDelay);
        }
    }
}
