/*
 * Holds what stands on a territory and keeps it arranged while the camera moves. Build makes the
 * objects once; after that, the setters receive troops, colours and icons, and most of them end in
 * Arrange, which derives sizes, places and visibility from the stored state and the camera. Follow
 * calls Arrange only if zoom, scale or tilt differ from the last time. Chip, icons and name sit on
 * separate canvases, so that the chip can be hidden while icons stay.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Everything that stands on a territory: the chip with the number of troops, their figure, the name of the territory and the icons. Its
/// size on the screen changes little with the zoom, and it faces the camera.
/// </summary>
public sealed class TerritoryView : CameraFollower
{
    /// <summary>
    /// Shares of the zoom from 0 for far to 1 for near. The names start to appear at 0.3, shortly
    /// before the figures reach full size at 0.4.
    /// </summary>
    private const float FIGURES_FULL_AT = 0.4f, NAMES_FROM = 0.3f, NAMES_UNTIL = 0.5f;
    private const float CHIP_SIZE = 92, LARGER_FROM_NEAR = 0.2f, ICONS_BELOW_CHIP = 36;
    private const float NAME_HEIGHT = 52, NAME_BELOW_CHIP = 78, NAME_BELOW_ICONS = 24;

    /// <summary>The distance from the middle of a figure's picture to its feet, as a share of the picture.</summary>
    private const float FEET = 0.34f;

    /// <summary>How much of a figure's feet the chip covers.</summary>
    private const float BEHIND_CHIP = 15;

    /// <summary>The length up to which a name stays in one line.</summary>
    private const int LONGEST_LINE = 14;

    private static readonly TextFormat NAME = TextStyle.Display(42).In(Palette.Rgb(0xFFF6E0)).Centred with { OutlineWidth = 5 };

    // By strength. When zoomed out, larger figures are reduced more, so that they don't reach into the next territory.
    private static readonly float[] FIGURE_SIZES = [0, 140, 165, 190, 220], SHOWN_FROM_AFAR = [0, 0.85f, 0.75f, 0.68f, 0.62f];

    public required AnimController troopLabelAnimController;
    public required SceneObject mainContainerGo;
    public required TroopChip newStyleNormalChipGo;
    public required PlainChip normalChipGo;
    public required Caption territoryNameLabel;
    public required Row eventIconContainer;

    /// <summary>
    /// Stays in place for good. Only the picture below it is exchanged when another kind of figure
    /// is needed.
    /// </summary>
    private readonly SceneObject figure = new("Figure");
    private ObjectPool<NationEventIcon, (NationEventIconType, Player?)> eventIconPool = null!;
    private Group nameGroup = null!;
    private TroopMapIconView? troopImageView;
    private MapVisualConfig? mapVisualConfig;
    /// <summary>
    /// The index into both tables of figure sizes, so it must be 0 to 4. Zero means that no figure
    /// is shown.
    /// </summary>
    private int strength;
    /// <summary>
    /// The camera values used by the last Arrange, against which Follow compares.
    /// </summary>
    private (float Zoom, float Units, float Tilt) arranged;

    private SceneObject NameObject => territoryNameLabel.SceneObject.Parent!;

    public static TerritoryView Build()
    {
        TroopChip newStyleNormalChipGo = new() { Size = CHIP_SIZE, Place = Place.Centre(CHIP_SIZE, CHIP_SIZE) };
        PlainChip normalChipGo = new() { Place = Place.Centre(CHIP_SIZE, CHIP_SIZE) };
        Caption name = new() { Place = Place.Centre(900, 60) };
        Row icons = new() { Spacing = -6, Along = Align.CENTRE, Across = Align.CENTRE, Place = Place.Centre(600, NationEventIcon.SIZE) };
        // Both chips exist all the time, and SetTroops activates the one that fits the map style.
        var chips = new Canvas("Chip", MapOrder.CHIPS) { IsInMap = true, Children = [normalChipGo, newStyleNormalChipGo] };
        var view = new TerritoryView
        {
            newStyleNormalChipGo = newStyleNormalChipGo, normalChipGo = normalChipGo,
            territoryNameLabel = name, eventIconContainer = icons,
            mainContainerGo = new SceneObject("Chips"),
            troopLabelAnimController = chips.SceneObject.Add(new AnimController { animations =
            {
                new Anim("enlarge") { new ScaleAnim { targetTransform = chips.Transform, fromScale = 1, toScale = 1.25f, duration = Motion.QUICK } },
                new Anim("shrink") { new ScaleAnim { targetTransform = chips.Transform, fromScale = 1.25f, toScale = 1, duration = Motion.QUICK } },
                Motion.Pulse(chips.Transform),
            } }),
        };
        var all = new SceneObject("Territory", view);
        all.AddChild(view.figure);
        // The chips get a container of their own, because hiding it must not take the icons, the
        // name or the figure along.
        all.AddChild(view.mainContainerGo).AddChild(chips);
        all.AddChild(new Canvas("Events", MapOrder.CHIPS) { IsInMap = true, Children = [icons] });
        all.AddChild(new Canvas("Name", MapOrder.NAMES) { IsInMap = true, Children = [name], Behaviours = [view.nameGroup = new Group()] });
        view.eventIconPool = new(icons.SceneObject, () => new NationEventIcon());
        return view;
    }

    public void Init(MapVisualConfig mapVisualConfig)
    {
        this.mapVisualConfig = mapVisualConfig;
        // Played without a transition, so the chip has its normal size at once.
        troopLabelAnimController.PlayAnimationImmediate("shrink");   // a tool or an action may have enlarged it
    }

    public void SetName(string territoryName)
    {
        territoryNameLabel.Text = Localization.Prepare(InShortLines(territoryName));
        // Measured after the text is set, because a name broken into two lines is taller, and its
        // place depends on the height.
        territoryNameLabel.Height = territoryNameLabel.GetPreferredSize().Y;
        Arrange();
    }

    /// <param name="extras">The militia.</param>
    public void SetTroops(SkinType skinType, string? skinTypeVariant, int troops, int extras)
    {
        // The setting is read here and not observed, so a change of style shows only after the
        // troops are set again.
        newStyleNormalChipGo.Active = SettingsController.NewMapStyle;
        normalChipGo.Active = !newStyleNormalChipGo.Active;
        newStyleNormalChipGo.Count = troops;
        newStyleNormalChipGo.Militia = Math.Max(extras, 0);
        normalChipGo.Show(troops, extras);
        // Land without a skin and a single troop or none get the chip alone. Otherwise the number
        // of troops decides which figure size is used.
        strength = skinType == SkinType.NONE || troops <= 1 ? 0 : SkinTypeExtensions.GetTroopsId(troops);
        // At strength 0 the old picture is left as it is, because Arrange hides the object that
        // holds it.
        if (strength > 0)
            ShowFigure(skinType, skinTypeVariant);
        Arrange();
    }

    /// <summary>By how much planned actions change the number of troops.</summary>
    public int PlannedTroops
    {
        get => newStyleNormalChipGo.Planned;
        set => newStyleNormalChipGo.Planned = value;
    }

    public bool HasFigure => strength > 0;

    /// <summary>Hides the figure; the numbers stay.</summary>
    public void HideTroops()
    {
        strength = 0;
        Arrange();
    }

    /// <summary>
    /// Doesn't arrange anything, although the places of icons and name depend on it. The caller has
    /// to follow up with a setter that does, such as the allegiance.
    /// </summary>
    public void ShowChip(bool isShown) => mainContainerGo.Active = isShown;

    public void SetChipColor(ColorType color)
    {
        PlayerPaint paint = PlayerPaint.Of(color);
        newStyleNormalChipGo.PlayerColor = color;
        normalChipGo.ChipColor = color.GetChipColor();
        // The outline is a darkened form of the owner's colour, so that the light text stays
        // readable on the land.
        territoryNameLabel.Format = NAME with { OutlineColor = paint.Dark.Mix(SKColors.Black, 0.55f) };
    }

    /// <summary>Whose troops they are, as the viewer sees it.</summary>
    public Allegiance Allegiance
    {
        get => newStyleNormalChipGo.Allegiance;
        set
        {
            newStyleNormalChipGo.Allegiance = value;
            normalChipGo.Allegiance = value;
            // The figure stands at the reach of the chip, so its place is calculated again after
            // the chip has changed.
            Arrange();
        }
    }

    public void SetEvents(IEnumerable<(NationEventIconType, Player?)> shown)
    {
        // Copied into a list because it is gone through more than once.
        List<(NationEventIconType Type, Player?)> icons = [.. shown];
        eventIconPool.Set(icons, false);
        // The row is as tall as its largest icon. Zero tells Arrange that there are no icons, and
        // the check is needed because Max fails on an empty list.
        eventIconContainer.Height = icons.Count == 0 ? 0 : icons.Max(icon => NationEventIcon.SizeOf(icon.Type));
        Arrange();
    }

    public void EnlargeTroopLabel() => troopLabelAnimController.PlayAnimation("enlarge", null, true, false);

    public void ShrinkTroopLabel() => troopLabelAnimController.PlayAnimation("shrink", null, true, false);

    public void PulseTroopLabel() => troopLabelAnimController.PlayAnimation(AnimConstants.PulseKey, null, false, false);

    public Transform GetChipTransform() => mainContainerGo.Transform;

    public Vector3 GetChipPosition() => mainContainerGo.Transform.Position;

    /// <summary>The radius of the chip in units of the map.</summary>
    public float ChipReach => newStyleNormalChipGo.Reach * Transform.LocalScale.X;

    /// <summary>Whether the chip lies over a place on the map.</summary>
    public bool IsChipOver(Vector3 place) => mainContainerGo.Active && Vector3.Distance(place, GetChipPosition()) <= ChipReach;

    /// <summary>
    /// A change of this setting leaves the camera values as they are, so Follow wouldn't notice it.
    /// </summary>
    protected override void OnEnable() => SettingsController.OnShowTerritoryNamesChanged += Arrange;

    protected override void OnDisable() => SettingsController.OnShowTerritoryNamesChanged -= Arrange;

    // Nothing to do when the camera only moves sideways.
    protected override void Follow()
    {
        if (arranged != Seen())
            Arrange();
    }

    private void ShowFigure(SkinType skin, string? variant)
    {
        // Another display type needs another object. Within the same type the object is reused and
        // only gets its new skin and strength.
        if (troopImageView is not null && troopImageView.GetDisplayType() != TroopMapIconView.GetTroopDisplayType(skin))
        {
            troopImageView.SceneObject.Destroy();
            troopImageView = null;
        }

        if (troopImageView is null)
        {
            troopImageView = TroopMapIconView.GetTroopIconObject(skin, SceneObject.Layer);
            figure.AddChild(troopImageView.SceneObject);
        }

        troopImageView.SetTroop(skin, variant, strength);
        foreach (SpriteRenderer renderer in troopImageView.SceneObject.GetAllBelow<SpriteRenderer>())
            renderer.SortingOrder = MapOrder.FIGURES;
        // Scales the picture to the size for its strength. At strength 4 this is 220 / 192 * 0.84,
        // about 0.96. The reduction for the zoom is applied separately, on the parent.
        troopImageView.Transform.LocalScale = new Vector3(FIGURE_SIZES[strength] / 192 * 0.84f);
    }

    /// <summary>
    /// Without a camera the view counts as fully zoomed in and not tilted, so the figure has its
    /// full size and the name may show.
    /// </summary>
    private (float Zoom, float Units, float Tilt) Seen() =>
        CameraController is { } seen ? (seen.NormalizedZoom, seen.MapUnitsPerUnit, seen.CameraTilt) : (1, 0.3f, 0);

    // When the camera zooms in, first the figures grow and then the names appear.
    private void Arrange()
    {
        arranged = Seen();
        (float zoom, float units, float tilt) = arranged;
        // Multiplying by the map units per unit cancels most of the zoom. The rest lets everything
        // grow by up to 20 percent when near.
        Transform.LocalScale = new Vector3(units * (1 + LARGER_FROM_NEAR * zoom));
        Transform.LocalEuler = new Vector3(tilt, 0, 0);

        // At strength 4 the figure has 0.62 of its size from afar, 0.81 at zoom 0.2 and its full
        // size from 0.4 on.
        float shown = strength == 0 ? 0 : float.Lerp(SHOWN_FROM_AFAR[strength], 1, Share(zoom, 0, FIGURES_FULL_AT));
        figure.Active = shown > 0;
        figure.Transform.LocalScale = new Vector3(shown);
        float feet = newStyleNormalChipGo.Reach - BEHIND_CHIP;
        // The picture is placed by its middle, so the distance to the feet shrinks with it and the
        // feet stay behind the chip. At strength 4 that distance is 74.8 at full size and about 46
        // from afar.
        figure.Transform.LocalPosition = new Vector3(0, feet + FIGURE_SIZES[strength] * FEET * shown, 0);
        // The upper edge of the row stays 36 below the middle of the chip, whatever its height. If
        // the chip is hidden, the icons take its place.
        eventIconContainer.Rect.AnchoredPosition =
            mainContainerGo.Active ? new Vector2(0, -ICONS_BELOW_CHIP - eventIconContainer.Height / 2) : Vector2.Zero;
        ArrangeName(zoom);
    }

    private void ArrangeName(float zoom)
    {
        // The player's setting, the map's configuration and a visible chip are all required.
        // Before Init there is no configuration and so no name.
        bool isWanted = SettingsController.ShowTerritoryNames && mapVisualConfig is { ShowTerritoryNames: true } && mainContainerGo.Active;
        float alpha = isWanted ? Share(zoom, NAMES_FROM, NAMES_UNTIL) : 0;
        // A fully transparent name is switched off altogether.
        NameObject.Active = alpha > 0;
        nameGroup.Alpha = alpha;
        // The name moves below the icons if there are any. A row of height 40 puts it at 100
        // instead of 78.
        float below = eventIconContainer.Height > 0 ? ICONS_BELOW_CHIP + eventIconContainer.Height + NAME_BELOW_ICONS : NAME_BELOW_CHIP;
        // Moves a taller label down by half of what it has gained, so that its upper edge stays
        // put. A height of 104 shifts it by 26.
        territoryNameLabel.Rect.AnchoredPosition = new Vector2(0, -below - (territoryNameLabel.Height - NAME_HEIGHT) / 2);
    }

    // Breaks a long name near its middle, so that it doesn't overlap with those of the neighbours.
    private static string InShortLines(string name)
    {
        // Looks for the nearest space on either side of the middle; both searches include the
        // middle itself and give -1 if there is none.
        int middle = name.Length / 2, before = name.LastIndexOf(' ', middle), after = name.IndexOf(' ', middle);
        // At equal distance the earlier space wins. If there is none before the middle, the later
        // one is taken, which may be -1 as well.
        bool isAfterNearer = before < 0 || (after >= 0 && after - middle < middle - before);
        int cut = isAfterNearer ? after : before;
        // "Isle of the Hawks" has 17 characters and spaces at 7 and 11 around the middle, 8, so it
        // becomes "Isle of" and "the Hawks". A short name, or a long one without a space, stays
        // whole.
        return name.Length <= LONGEST_LINE || cut < 0 ? name : $"{name[..cut]}\n{name[(cut + 1)..]}";
    }

    /// <summary>
    /// Gives how far the zoom has come between two limits. From 0.3 to 0.5, a zoom of 0.4 gives one
    /// half, and values outside stop at 0 or 1.
    /// </summary>
    private static float Share(float zoom, float from, float until) => Math.Clamp((zoom - from) / (until - from), 0, 1);
}
