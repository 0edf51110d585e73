/*
 * Shows the bonus tag and the objective tag of one continent, and runs the conquest animation as a
 * routine. Init has to come first, because it stores the continent whose nations the objective tag
 * and the animation read. The animation borrows the bonus tag: it shows the tag, and EndConquest
 * hides it again unless ShowTag has asked for it.
 */
using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A continent on the map: its tags, and the animation that plays when a player has conquered all of it.</summary>
public sealed class ContinentViewController : Component
{
    private const float SHOWN_AFTERWARDS = 0.5f;

    public int id;
    public ContinentBonusInfoView? continentBonusInfoView;
    public ObjectiveContinentTagView? objectiveContinentTagView;
    public required MapViewController mapViewController;
    public Continent? continent;
    public bool animating;

    /// <summary>
    /// Set by ShowTag and cleared by HideTag only, so a tag that was visible before a conquest
    /// survives its end.
    /// </summary>
    private bool isTagWanted;

    public bool IsAnimating => animating;

    private RegionData Region => mapViewController.MapData.GetRegionData(id)
        ?? throw new KeyNotFoundException($"The map {mapViewController.MapData.mapName} has no continent {id}");

    private bool HasBonus => Region.bonus != 0;

    public void Init(Continent continent)
    {
        this.continent = continent;
        EndConquest();
        if (continentBonusInfoView != null)
            continentBonusInfoView.SetBonus(mapViewController.GetContinentName(id), Region.bonus);
    }

    public void ShowTag()
    {
        isTagWanted = true;
        ShowBonus();
    }

    public void HideTag()
    {
        // Must be cleared before EndConquest, which leaves a wanted tag visible.
        isTagWanted = false;
        EndConquest();
    }

    /// <param name="territories">How many the objective requires; 0 means all.</param>
    public void ShowObjectiveTag(Player player, int territories)
    {
        if (objectiveContinentTagView != null && HasBonus)
            objectiveContinentTagView.ShowObjective(player, mapViewController.GetContinentName(id), territories, FindLandOf(player));
    }

    public void HideObjectiveTag()
    {
        if (objectiveContinentTagView != null)
            objectiveContinentTagView.Hide();
    }

    public void AnimateConquest(Player? owner)
    {
        if (continent is { Bonus: not 0 })
            StartRoutine(Conquer(continent, owner));
    }

    /// <summary>
    /// Needs Init, and a territory in the map data for each nation the player owns. A player
    /// without land here gets an empty array.
    /// </summary>
    private Vector2[] FindLandOf(Player player) =>
    [
        .. continent!.Nations.Where(nation => nation.Owner == player)
            .Select(nation => mapViewController.MapData.GetTerritoryData(nation.NationId)!.troopsPosition),
    ];

    private void ShowBonus()
    {
        if (continentBonusInfoView != null && HasBonus)
            continentBonusInfoView.Show();
    }

    // Keeps the tag while the map shows the bonuses of all continents.
    private void EndConquest()
    {
        StopAllRoutines();
        animating = false;
        if (!isTagWanted && continentBonusInfoView != null)
            continentBonusInfoView.Hide();
    }

    private IEnumerator Conquer(Continent conquered, Player? owner)
    {
        animating = true;
        // All nations start blinking together, and the routine doesn't wait for them; those
        // without a controller are skipped.
        foreach (int nationId in conquered.NationIds)
            mapViewController.GetNationViewController(nationId)?.BlinkLight(looped: false, fast: false);
        ShowBonus();
        // Without a bonus view only the pause below remains, so animating is still true for half a
        // second.
        if (continentBonusInfoView != null)
            yield return continentBonusInfoView._AnimateConquest(owner);
        yield return Wait.Seconds(SHOWN_AFTERWARDS);
        EndConquest();
    }
}
