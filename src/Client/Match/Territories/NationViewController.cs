/*
 * Joins the state of the match with the local team's plans and passes the result on to the
 * renderers of the land, a TerritoryView, a TerritoryLight and a TerritoryMark. Awake collects and
 * builds the parts that last as long as the object, and Init then binds them to a match; the
 * update methods need both. The update methods read the current state, while the setters take an
 * owner or a number, so that an animation can show a value of its own. Colours, chip and troop
 * numbers depend on IsVisible, which keeps them hidden in fog.
 */
using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// A territory on the map: its land in the owner's colour or in fog, its chip and its icons. It shows the state of the match together with
/// the plans of the local player's team, and changes neither.
/// </summary>
public sealed partial class NationViewController : Component
{
    public required GameAssetHelper nationAssetHelper;
    public required MapViewController mapViewController;
    /// <summary>
    /// The key by which Init finds the Nation in the map of the match, so it must be set before
    /// that.
    /// </summary>
    public int nationId;

    private IReadOnlyList<NationPartView> partViews = [];
    private NationIcons nationIcons = null!;
    private TerritoryLight light = null!;
    /// <summary>
    /// Created when the territory is first marked, and kept from then on.
    /// </summary>
    private TerritoryMark? mark;
    /// <summary>
    /// Copies that belong to this territory, because their values are animated. Animating the
    /// templates would change other territories too.
    /// </summary>
    private Material conqueredTerritoryMaterial = null!, hackedTerritoryMaterial = null!;
    private Game? game;
    /// <summary>
    /// Null if there are no plans to show. Chip and icons then show the state of the match alone.
    /// </summary>
    private ILocalPlayerActionHolder? localPlayerActionHolder;

    /// <summary>Null before <see cref="Init"/>.</summary>
    public Nation? Nation { get; private set; }

    public int NationId => nationId;

    public TerritoryView TerritoryView { get; private set; } = null!;

    public bool IsAnimating => light.IsAnimating;

    /// <summary>A line around the territory, for what the player does or plans with it.</summary>
    public TerritoryMarkType Mark
    {
        get => mark?.Type ?? TerritoryMarkType.NONE;
        set
        {
            // Also ends the call when NONE is set on a territory without a mark, so that no object
            // is created for it.
            if (Mark == value)
                return;

            if (mark is null)
            {
                mark = new TerritoryMark { Outlines = [.. partViews.Select(part => part.outline)] };
                SceneObject.AddChild(new SceneObject("Mark", mark) { Layer = SceneObject.Layer });
            }

            // Comes after the mark has joined the scene, because its setter uses the animator that
            // its own Awake creates.
            mark.Type = value;
        }
    }

    private bool IsVisible => Nation!.IsVisible(null);

    /// <summary>
    /// The order matters: the light needs the parts, and the view can only be attached once the
    /// icons' object is found. Inactive objects are searched too, as the icons may be hidden at
    /// that time.
    /// </summary>
    protected override void Awake()
    {
        nationIcons = SceneObject.GetBelow<NationIcons>(includeInactive: true)!;
        partViews = SceneObject.GetAllBelow<NationPartView>(includeInactive: true);
        light = new TerritoryLight(this, partViews);
        conqueredTerritoryMaterial = nationAssetHelper.conqueredTerritoryMaterialTemplate.Copy();
        hackedTerritoryMaterial = nationAssetHelper.hackedTerritoryMaterialTemplate.Copy();
        foreach (NationPartView part in partViews)
            part.SceneObject.Layer = nationAssetHelper.normalViewLayer;

        TerritoryView = TerritoryView.Build();
        TerritoryView.SceneObject.SetLayerRecursively(nationAssetHelper.normalViewLayer);
        nationIcons.SceneObject.AddChild(TerritoryView.SceneObject);
    }

    protected override void OnDestroy()
    {
        // Asks first whether the manager still exists, so that a territory destroyed after it
        // doesn't reach for the instance.
        if (EventsManager.HasInstance)
            EventsManager.Instance.OnMapStyleChanged -= UpdateMapStyle;
    }

    /// <summary>
    /// Shows the territory of a match. Called again after each resync, so it ends all that moves or marks the territory, and sets everything.
    /// </summary>
    public void Init(Game game, ILocalPlayerActionHolder? localPlayerActionHolder, CameraController? cameraController,
        MapVisualConfig mapVisualConfig)
    {
        // Also ends shading and glowing, whose routines run on this component, as the reset of the
        // light demands. A conquest that went on would later put an outdated owner on the land.
        StopAllRoutines();
        light.Reset();
        Mark = TerritoryMarkType.NONE;
        this.game = game;
        this.localPlayerActionHolder = localPlayerActionHolder;
        Nation = game.Map.GetNationWithId(nationId);
        TerritoryView.Init(mapVisualConfig);
        TerritoryView.CameraController = cameraController;
        TerritoryView.SetName(mapViewController.GetNationName(nationId));
        // Removing the handler first keeps a single subscription however often Init runs. Removing
        // one that isn't there does nothing.
        EventsManager.Instance.OnMapStyleChanged -= UpdateMapStyle;
        EventsManager.Instance.OnMapStyleChanged += UpdateMapStyle;
        // Must follow the assignments of the game, the plans and the Nation, since the chip and
        // the troop label are calculated from them.
        UpdateMapStyle(SettingsController.NewMapStyle);
        UpdateAll();
    }

    public void UpdateAll()
    {
        UpdateTerritoryMaterial();
        UpdateChip();
        UpdateTroopLabel();
        UpdateIcons();
    }

    /// <summary>Updates the neighbours, whose fog can depend on the owner of this territory.</summary>
    public void UpdateConnections()
    {
        // Goes one step only: the neighbours update themselves but not their own neighbours, so
        // the calls can't run in circles.
        foreach (Nation neighbour in Nation!.ConnectingNations)
            mapViewController.GetNationViewController(neighbour.NationId)?.UpdateAll();
    }

    /// <summary>
    /// The view reads the setting itself when it gets its troops, so setting the label again is
    /// what switches the chip.
    /// </summary>
    public void UpdateMapStyle(bool newStyle)
    {
        UpdateChip();
        UpdateTroopLabel();
    }

    public void UpdateTerritoryMaterial() => SetTerritoryMaterial(Nation!.Owner);

    /// <summary>
    /// Takes the owner as a parameter so that a conquest can end on the owner it was started with.
    /// In fog the owner makes no difference.
    /// </summary>
    public void SetTerritoryMaterial(Player? owner)
    {
        foreach (NationPartView part in partViews)
        {
            part.meshRenderer.Material = nationAssetHelper.territoryMaterialTemplate;
            part.meshRenderer.Values.Texture = GetPlayerTexture(owner);
            part.meshRenderer.Values.Tiling = GetTerritoryTilingForPlayerColor(owner);
        }
    }

    /// <summary>
    /// Fog replaces the colour completely, so the land doesn't give away who owns it. The tiling
    /// follows the same rule, because it has to fit the texture.
    /// </summary>
    public SKImage? GetPlayerTexture(Player? player) => IsVisible ? ColorOf(player).GetTexture2D() : nationAssetHelper.fogTexture;

    public float GetTerritoryTilingForPlayerColor(Player? player) => IsVisible ? ColorOf(player).GetTexture2DTiling() : LandCloth.TILING;

    public void UpdateChip() => SetChip(Nation!.Owner);

    /// <summary>
    /// The allegiance comes last because its setter arranges the view again, and that has to see
    /// whether the chip is shown. A player of null gives the neutral colour.
    /// </summary>
    public void SetChip(Player? player)
    {
        TerritoryView.ShowChip(IsVisible);
        TerritoryView.SetChipColor(ColorOf(player));
        TerritoryView.Allegiance = player.GetAllegiance();
    }

    /// <summary>Updates the chip to the current owner and number of troops. Land and icons stay as they are.</summary>
    public void UpdateTroops()
    {
        UpdateTroopLabel();
        UpdateChip();
    }

    /// <summary>
    /// The number includes what the owner has planned, as far as the local team knows those plans.
    /// </summary>
    public void UpdateTroopLabel() => SetTroopLabel(NationUtils.GetVisualTroopsAfterActions(game!, PlannedByOwner(), nationId));

    /// <summary>Shows this number of troops, and the militia including what is planned.</summary>
    public void SetTroopLabel(int troops)
    {
        if (Nation is null)
            Log.Error("NationViewController::SetTroopLabel::null Nation");
        else
            SetTroopLabel(troops, NationUtils.GetMilitiaTroopsAfterActions(game!, PlannedByOwner(), nationId));
    }

    public void SetTroopLabel(int troops, int militiaTroops)
    {
        // The checks run in this order because visibility is asked of the Nation. In fog the
        // figure goes too, as its size would tell how strong the troops are.
        if (Nation is null)
            Log.Error("NationViewController::SetTroopLabel::null Nation");
        else if (!IsVisible)
            TerritoryView.HideTroops();
        else
            ShowTroops(troops, militiaTroops);
    }

    /// <summary>
    /// Runs in fog as well, since some planned actions and the key are shown there.
    /// </summary>
    public void UpdateIcons() => TerritoryView.SetEvents(TerritoryEvents.Find(game!, Nation!, localPlayerActionHolder));

    public Vector3 GetNationIconsPosition() => nationIcons.Transform.Position;

    public Vector3 GetTroopPosition() => TerritoryView.GetChipPosition();

    public Transform GetTroopTransform() => TerritoryView.GetChipTransform();

    public void EnlargeTroopLabel() => TerritoryView.EnlargeTroopLabel();

    public void ShrinkTroopLabel() => TerritoryView.ShrinkTroopLabel();

    public void PulseTroopLabel() => TerritoryView.PulseTroopLabel();

    /// <summary>Highlights the territory under the pointer.</summary>
    public void ShowBorder()
    {
        light.IsPointedAt = true;
        // A mark for a selection or a target outranks the pointer and stays. Only the light then
        // reacts to the pointer.
        if (Mark == TerritoryMarkType.NONE)
            Mark = TerritoryMarkType.POINTED_AT;
    }

    public void HideBorder()
    {
        light.IsPointedAt = false;
        // Removes nothing but the pointer's own mark, so a selection made in the meantime
        // survives.
        if (Mark == TerritoryMarkType.POINTED_AT)
            Mark = TerritoryMarkType.NONE;
    }

    private static ColorType ColorOf(Player? player) => player?.ColorType ?? ColorType.NEUTRAL;

    private void ShowTroops(int troops, int militiaTroops)
    {
        TerritoryView.SetTroops(Nation!.Owner?.SkinType ?? SkinType.NONE, Nation.Owner?.SkinTypeVariant, troops, militiaTroops);
        // If 5 troops are there and 8 are shown with a plan, the chip gets 3. Without planned
        // actions it gets 0, so that a number set for another reason isn't taken for a plan.
        TerritoryView.PlannedTroops = PlannedByOwner().Count > 0 ? troops - Nation.Troops : 0;
    }

    /// <summary>
    /// Gives an empty list without a holder, or if the holder has none for this owner, so callers
    /// needn't check for null.
    /// </summary>
    private List<PlayerAction> PlannedByOwner() => localPlayerActionHolder?.GetTurnActionsForPlayerInLocalTeam(Nation!.OwnerId) ?? [];
}
