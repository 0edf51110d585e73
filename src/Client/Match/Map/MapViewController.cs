using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A group of waves, of which a few are animated at a time.</summary>
public sealed record WaveSector(int waveActivations, List<WaveController> waves);

/// <summary>The map on the screen, with the controllers of its territories and continents.</summary>
public sealed class MapViewController : Component
{
    public List<WaveSector> waveSectors = [];

    /// <summary>Seconds until the next waves are animated.</summary>
    public float waveActivationDelay = 1;

    public ContinentViewController[] continentViewControllers = [];
    public NationViewController?[] nationViewControllers = [];

    /// <summary>Its forward direction points into the ground, so effects rise in the opposite one.</summary>
    public required Transform mapTransform;

    private Routine? waveRoutine;

    public MapViewController() => Lanes = new ArrowLanes(this);

    public required MapData MapData { get; set; }

    public NationViewController?[] NationViewControllers => nationViewControllers;

    internal ArrowLanes Lanes { get; }

    protected override void Start() => waveRoutine = StartRoutine(RollWaves());

    protected override void OnDisable() => Stop();

    /// <summary>Null if the map has no such territory, or before <see cref="Init"/>.</summary>
    public NationViewController? GetNationViewController(int nationId)
    {
        foreach (NationViewController? view in nationViewControllers)
        {
            if (view?.Nation?.NationId == nationId)
                return view;
        }

        return null;
    }

    /// <summary>The territory whose chip covers a place on the map. If several do, the one with the nearest centre.</summary>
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

    /// <summary>Shows a match on this map. Called again after each resync.</summary>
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

    /// <summary>Shows what a player plans now. The numbers of the others stay, because the wheel may just be changing one.</summary>
    public void UpdatePlan(long userId)
    {
        foreach (NationViewController? view in nationViewControllers)
        {
            view?.UpdateIcons();
            if (view?.Nation?.OwnerId == userId)
                view.UpdateTroopLabel();
        }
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

    /// <summary>Shows the chips and icons again, which are hidden while the map shows continents or an objective.</summary>
    public void ViewNormalMode()
    {
        foreach (NationViewController? view in nationViewControllers)
            view?.ViewNormalMode();
    }

    /// <summary>Stops the waves and all other routines of this component.</summary>
    public void Stop()
    {
        StopRoutine(waveRoutine);
        StopAllRoutines();
        foreach (WaveSector sector in waveSectors)
            sector.waves.ForEach(wave => wave.StopAnimation());
    }

    // A custom map may have a key that the game doesn't know.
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
