/*
 * Changes the look of the land by swapping the materials of its renderers and writing material
 * values. Conquer and Hack are routines that put a material of this territory on its parts,
 * animate it and then hand the land back to the shared territory template. The map info and
 * objective modes leave those renderers alone: they draw on a second set, which InitializeMapInfo
 * creates on a layer of its own. Both modes and the conquest read the Nation, so Init must have
 * run before them. Calls for shade and glow go straight to TerritoryLight.
 */
using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The look of the land while it is conquered, hacked, lit or darkened, and while the map shows continents or an objective.</summary>
public sealed partial class NationViewController
{
    /// <summary>
    /// A hack takes two seconds in all, as it fades in for 0.25, stays for 1.5 and fades out for
    /// 0.25.
    /// </summary>
    private const float CONQUEST_SECONDS = 0.5f, HACK_FADE = 0.25f, HACKED_SECONDS = 1.5f;

    /// <summary>
    /// Filled once, with one renderer for each part. Both map modes share these renderers and only
    /// exchange their material.
    /// </summary>
    private readonly List<MeshRenderer> mapInfoViews = [];
    private Material? mapInfoMaterial, objectiveMaterial;

    /// <summary>
    /// Only the icons have to come back, because the map modes never touched the renderers of the
    /// normal land.
    /// </summary>
    public void ViewNormalMode() => nationIcons.SceneObject.Active = true;

    /// <summary>
    /// Shows the colour of the continent on <see cref="GameAssetHelper.infoViewLayer"/>. The caller lets the camera show this layer.
    /// </summary>
    public void AnimateToMapInfoMode()
    {
        InitializeMapInfo();
        nationIcons.SceneObject.Active = false;
        foreach (MeshRenderer view in mapInfoViews)
            view.Material = mapInfoMaterial!;
    }

    /// <summary>Highlights a territory that the objective requires, or without an objective one that the player's team owns.</summary>
    public void AnimateToObjectiveMode(Objective? objective, Player player)
    {
        InitializeMapInfo();
        nationIcons.SceneObject.Active = false;
        Player? owner = Nation!.Owner;
        // The owner's team counts only if there is no objective at all. An objective without a
        // target on this continent gives false and doesn't fall back to the team.
        bool isHighlighted = objective?.ConquestTargets.Exists(target => target.ContinentId == Nation.Continent.ContinentId)
            ?? (owner != null && owner.TeamId == player.TeamId);
        MaterialValues values = objectiveMaterial!.Values;
        values.Texture = isHighlighted ? player.ColorType.GetTexture2D() : nationAssetHelper.greyTexture;
        values.Tiling = isHighlighted ? player.ColorType.GetTexture2DTiling() : LandCloth.TILING;
        // A territory that isn't highlighted gets 0.5. A required one gets 1 if the player owns it
        // and 0.7 if anyone else does, teammates included. Without an objective, the whole team's
        // land gets 1.
        values.Light = !isHighlighted ? 0.5f : objective is null || owner == player ? 1 : 0.7f;
        foreach (MeshRenderer view in mapInfoViews)
            view.Material = objectiveMaterial;
    }

    /// <summary>Darkens the territory, because the active tool can't select it.</summary>
    public void AnimateToShadowed(float level) => light.Shade(level);

    public void AnimateToLit() => light.Lighten();

    /// <summary>
    /// With false the land keeps the brightness that the animation had reached. Either way the next
    /// call to shade or lighten starts afresh, even if it asks for the same as the last one.
    /// </summary>
    public void StopLightAnimation(bool resetLightAndLightValues) => light.StopShading(resetLightAndLightValues);

    public void BlinkLight(bool looped, bool fast) => light.Blink(looped, fast);

    public void StopGlowAnimation(bool resetValue) => light.StopGlow(resetValue);

    public float GetLightValue() => light.Light;

    public void SetLightValue(float value) => light.Light = value;

    public float GetGlowValue() => light.Glow;

    public void SetGlowValue(float value) => light.Glow = value;

    /// <summary>Lets the texture of the new owner spread over the land.</summary>
    /// <param name="fromConquest">The territory from whose side it spreads; null for the middle.</param>
    public Routine AnimateConquest(ActionViewController.RunParameters runParameters, Nation? fromConquest, Player? newOwner, Player? previousOwner)
    {
        // The middle of the unit square stays the start if there is no conquering territory or the
        // map has no controller for it.
        Vector2 start = new(0.5f);
        if (fromConquest != null && runParameters.mapViewController.GetNationViewController(fromConquest.NationId) is { } from)
        {
            // Points from this territory towards the conquering one, so that the new texture
            // enters at the side that faces it.
            Vector3 conquestDir = Space.Normalize(from.GetTroopPosition() - GetTroopPosition());
            start = CalculateConquestStart(new Vector2(conquestDir.X, conquestDir.Y));
        }

        // The chip's timing depends on the argument and not on the start: if a territory is given
        // but has no controller, the texture spreads from the middle and the chip still waits.
        return StartRoutine(Conquer(start, fromConquest is null, newOwner, previousOwner));
    }

    public Routine AnimateHacked() => StartRoutine(Hack());

    /// <summary>Where a ray from the middle of the unit square leaves it.</summary>
    public static Vector2 CalculateConquestStart(Vector2 conquestDir)
    {
        // Scaling by the longer component makes the ray end on an edge. For (0.6, -0.8) the longer
        // is 0.8, which gives (0.375, -0.5) from the middle and so the point (0.875, 0).
        float longer = MathF.Max(MathF.Abs(conquestDir.X), MathF.Abs(conquestDir.Y));
        // Without a direction there is nothing to divide by, so the middle of one edge is taken.
        return longer == 0 ? new Vector2(0.5f, 0) : new Vector2(0.5f) + conquestDir / longer / 2;
    }

    private IEnumerator Conquer(Vector2 start, bool changesChipAtOnce, Player? newOwner, Player? previousOwner)
    {
        // The new owner's texture goes into the material that the parts share, the previous
        // owner's into the values of each renderer. The fill goes back to zero before the material
        // is put on, or the end of an earlier conquest could show.
        MaterialValues values = conqueredTerritoryMaterial.Values;
        values.NextTexture = GetPlayerTexture(newOwner);
        values.NextTiling = GetTerritoryTilingForPlayerColor(newOwner);
        values.ConquestStart = start;
        values.FillTime = 0;
        foreach (NationPartView part in partViews)
        {
            part.meshRenderer.Values.Texture = GetPlayerTexture(previousOwner);
            part.meshRenderer.Values.Tiling = GetTerritoryTilingForPlayerColor(previousOwner);
        }

        SetMaterial(conqueredTerritoryMaterial);
        bool hasNewChip = false;
        yield return Routines.Over(CONQUEST_SECONDS, share =>
        {
            // Runs repeatedly while the share grows. The chip and the icons change once, on the
            // first call past half of the time, which is after 0.25 seconds, or on the very first
            // call if they needn't wait.
            values.FillTime = share;
            if (hasNewChip || (share <= 0.5f && !changesChipAtOnce))
                return;

            hasNewChip = true;
            SetChip(newOwner);
            UpdateIcons();
        });
        // Takes the land off the conquest material, so that later updates of the owner's texture
        // show again.
        SetTerritoryMaterial(newOwner);
    }

    private IEnumerator Hack()
    {
        // Only the material is exchanged. Textures and tilings stay in the values of the
        // renderers, so putting the template back at the end is enough to restore the land.
        SetMaterial(hackedTerritoryMaterial);
        MaterialValues values = hackedTerritoryMaterial.Values;
        yield return Routines.Over(HACK_FADE, share => values.Fade = share);
        yield return Wait.Seconds(HACKED_SECONDS);
        yield return Routines.Over(HACK_FADE, share => values.Fade = 1 - share);
        SetMaterial(nationAssetHelper.territoryMaterialTemplate);
    }

    /// <summary>
    /// The parts get the same instance, so that one write to its values animates the whole
    /// territory.
    /// </summary>
    private void SetMaterial(Material material)
    {
        foreach (NationPartView part in partViews)
            part.meshRenderer.Material = material;
    }

    private void InitializeMapInfo()
    {
        // The renderers are made once and kept, even when Init runs again. The colour of the
        // continent is therefore read on the first call only.
        if (mapInfoMaterial is not null)
            return;

        mapInfoMaterial = nationAssetHelper.mapInfoMaterialTemplate.Copy();
        mapInfoMaterial.Values.Color = GetContinentColor(Nation!.Continent.ContinentId);
        objectiveMaterial = nationAssetHelper.territoryMaterialTemplate.Copy();
        foreach (NationPartView part in partViews)
        {
            // Uses the mesh of the part itself, so both sets of renderers cover exactly the same
            // land.
            var view = new MeshRenderer(mapInfoMaterial, part.meshRenderer.Mesh!) { SortingLayer = SortingLayer.TERRITORIES };
            SceneObject.AddChild(new SceneObject("Info", view)).Layer = nationAssetHelper.infoViewLayer;
            mapInfoViews.Add(view);
        }
    }

    /// <summary>
    /// An id outside 1 to 7 gives a neutral grey.
    /// </summary>
    private static SKColorF GetContinentColor(int continentId) => continentId switch
    {
        1 => new SKColor(155, 183, 154),
        2 => new SKColor(197, 176, 157),
        3 => new SKColor(186, 160, 190),
        4 => new SKColor(158, 184, 199),
        5 => new SKColor(197, 191, 157),
        6 => new SKColor(204, 166, 155),
        7 => new SKColor(156, 191, 188),
        _ => new SKColor(127, 127, 127),
    };
}
