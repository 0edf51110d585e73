using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>An arrow between two territories that says who moves how many troops. Whoever made it also ends it.</summary>
public sealed class Arrow : CameraFollower
{
    private const float TARGET_SELECTION_DURATION = 0.25f, ATTACK_IN_DURATION = 0.3f, ATTACK_OUT_DURATION = 0.3f, ATTACK_REJECTED_DURATION = 0.3f;
    private const float ARROW_ANIM_SPEED = -1;

    // In units of the interface.
    private const float CHEVRON = 74, DASH = 54, SHORT = 260, SMALLEST = 0.75f, BADGE = 104, TAG = 64, INK = 10, RIM = 15;

    // What of its way is to be seen now, and all of it.
    private readonly Vector3[] arc = new Vector3[ArrowPath.RESOLUTION], way = new Vector3[ArrowPath.RESOLUTION];
    private readonly LineRenderer lineRenderer = new(new Material(Looks.PLAIN)) { SortingOrder = MapOrder.ARROWS, enabled = false };
    private readonly ArrowShape shadowLineRenderer = new(MapOrder.ARROWS, RIM), rim = new(MapOrder.ARROWS + 1, RIM),
        edge = new(MapOrder.ARROWS + 2, INK), filledLineRenderer = new(MapOrder.ARROWS + 3, 0);
    private readonly SceneObject badges = new("Badges");
    private readonly TroopTag smallTroopLabel = new(Palette.EMBER, TAG);
    private readonly TroopChip badge = new() { Size = BADGE, Place = Place.Centre(BADGE, BADGE) };
    private readonly List<Vector3> chips = [];   // the same list in each frame
    private SceneObject smallTroopsContainer = null!;
    private float length;

    /// <summary>The large badge. Losses rise from it.</summary>
    public SceneObject TroopsContainer { get; private set; } = null!;

    public static Arrow Build()
    {
        var arrow = new Arrow();
        _ = new SceneObject("Arrow", arrow);
        return arrow;
    }

    protected override void Awake()
    {
        LineRenderer[] lines = [lineRenderer, shadowLineRenderer.Line, rim.Line, edge.Line, filledLineRenderer.Line];
        foreach (LineRenderer line in lines)
            SceneObject.AddChild(new SceneObject("Line", line));
        shadowLineRenderer.Line.StartColor = shadowLineRenderer.Line.EndColor = new SKColorF(0, 0, 0, 0.35f);
        rim.Line.StartColor = rim.Line.EndColor = Palette.VELLUM_LIGHT;
        edge.Line.StartColor = edge.Line.EndColor = Palette.INK;
        filledLineRenderer.Line.Values.Texture = ArrowLook.CHEVRONS;
        lineRenderer.Values.Texture = ArrowLook.DASHES;

        badges.Add(new ScreenSized());
        SceneObject.AddChild(badges);
        TroopsContainer = AddBadge(badge);
        smallTroopsContainer = AddBadge(smallTroopLabel);
        SceneObject.SetLayerRecursively(SceneObject.Layer);
        Show(null);
        base.Awake();
    }

    protected override void Update()
    {
        foreach (LineRenderer line in (ReadOnlySpan<LineRenderer>)[lineRenderer, filledLineRenderer.Line])
        {
            if (line.enabled)
                line.Values.Offset += new Vector2(ARROW_ANIM_SPEED * GameTime.Delta, 0);
        }
    }

    /// <summary>Where troops could go.</summary>
    public Routine AnimateTargetSelection(Vector3 pointA, Vector3 pointB, Vector3 up, bool offensive)
    {
        Show(lineRenderer);
        lineRenderer.StartColor = lineRenderer.EndColor = offensive ? Palette.EMBER.Bright : Palette.VERDIGRIS.Bright;
        return Play(pointA, pointB, up, TARGET_SELECTION_DURATION, grows: true, inverted: false);
    }

    public Routine AnimateAttackIn(Vector3 pointA, Vector3 pointB, Vector3 up, int troops, Player? player)
    {
        ShowFilled(ArrowLook.Of(player));
        ShowTroops(troops, player);
        return Play(pointA, pointB, up, ATTACK_IN_DURATION, grows: true, inverted: false);
    }

    /// <summary>Into the target.</summary>
    public Routine AnimateAttackOut(Vector3 pointA, Vector3 pointB, Vector3 up, int troops, Player? player)
    {
        ShowFilled(ArrowLook.Of(player));
        ShowTroops(troops, player);
        return Play(pointA, pointB, up, ATTACK_OUT_DURATION, grows: false, inverted: true);
    }

    /// <summary>Back to where it came from.</summary>
    public Routine AnimateAttackRejected(Vector3 pointA, Vector3 pointB, Vector3 up, int troops, Player? player)
    {
        ShowFilled(ArrowLook.Of(player));
        ShowTroops(troops, player);
        return Play(pointA, pointB, up, ATTACK_REJECTED_DURATION, grows: false, inverted: false);
    }

    /// <summary>What is planned.</summary>
    /// <param name="offensive">None: in the player's colour.</param>
    public Routine AnimateAttackPreview(Vector3 pointA, Vector3 pointB, Vector3 up, int troops, Player? player, bool? offensive = null)
    {
        ShowFilled(offensive switch { true => ArrowLook.ATTACK, false => ArrowLook.TRANSFER, null => ArrowLook.Of(player) });
        ShowSmallTroops(troops);
        return Play(pointA, pointB, up, ATTACK_IN_DURATION, grows: true, inverted: false);
    }

    /// <summary>Dashed, and whole at once.</summary>
    public void ShowArrow(Vector3 pointA, Vector3 pointB, Vector3 up)
    {
        Show(lineRenderer);
        SetupArrow(pointA, pointB, ArrowPath.GetArcHeight(pointA, pointB), up, alpha: 1, inverted: false);
    }

    /// <summary>In the player's colour, and whole at once.</summary>
    public void ShowFilledArrow(Vector3 pointA, Vector3 pointB, Vector3 up, Player? player)
    {
        ShowFilled(ArrowLook.Of(player));
        SetupArrow(pointA, pointB, ArrowPath.GetArcHeight(pointA, pointB), up, alpha: 1, inverted: false);
    }

    /// <summary>On a large chip; nothing once nobody is left.</summary>
    public void ShowTroops(int troops, Player? player)
    {
        badge.Count = troops;
        badge.PlayerColor = player?.ColorType ?? ColorType.NEUTRAL;
        TroopsContainer.Active = troops > 0;
    }

    /// <summary>On a tag in the colour of the arrow, so that nobody takes them for troops that stand there.</summary>
    public void ShowSmallTroops(int troops)
    {
        smallTroopLabel.Text = troops.ToString(CultureInfo.InvariantCulture);
        smallTroopLabel.Place = Place.Centre(smallTroopLabel.Width, smallTroopLabel.Height);
        smallTroopsContainer.Active = true;
    }

    protected override void Follow()
    {
        float unit = CameraController?.MapUnitsPerUnit ?? 0.5f, scale = unit * Math.Clamp(length / unit / SHORT, SMALLEST, 1);
        filledLineRenderer.Lay(arc, length, scale, isFlat: false);
        edge.Lay(arc, length, scale, isFlat: false);
        rim.Lay(arc, length, scale, isFlat: false);
        shadowLineRenderer.Lay(arc, length, scale, isFlat: true);
        filledLineRenderer.Line.Values.Tiling = 1 / (CHEVRON * scale);
        lineRenderer.SetPoints(arc);
        lineRenderer.Width = 26 * unit;
        lineRenderer.Values.Tiling = 1 / (DASH * unit);
        Widget shown = badge.SceneObject.ActiveInHierarchy ? badge : smallTroopLabel;
        if (!shown.SceneObject.ActiveInHierarchy)
            return;

        Vector3 place = ArrowTagPlace.Find(way, unit, shown.Height, FindChips(), CameraController?.CameraPosition ?? new Vector3(0, 0, -1000));
        shown.SceneObject.Parent!.Transform.Position = place + arc[arc.Length / 2] - way[way.Length / 2];
    }

    private ReadOnlySpan<Vector3> FindChips()
    {
        chips.Clear();
        foreach (NationViewController? view in CameraController?.MapViewController?.nationViewControllers ?? [])
        {
            if (view is not null)
                chips.Add(view.GetTroopPosition());
        }

        return CollectionsMarshal.AsSpan(chips);
    }

    private SceneObject AddBadge(Widget badge) =>
        badges.AddChild(new Canvas("Troops", MapOrder.ARROW_TROOPS) { IsInMap = true, Active = false, Children = [badge] }).SceneObject;

    private void Show(LineRenderer? shown)
    {
        lineRenderer.enabled = shown == lineRenderer;
        bool isFilled = shown == filledLineRenderer.Line;
        filledLineRenderer.Line.enabled = edge.Line.enabled = rim.Line.enabled = shadowLineRenderer.Line.enabled = isFilled;
        TroopsContainer.Active = smallTroopsContainer.Active = false;
    }

    private void ShowFilled(ArrowLook look)
    {
        Show(filledLineRenderer.Line);
        (filledLineRenderer.Line.StartColor, filledLineRenderer.Line.EndColor, smallTroopLabel.Accent) = (look.Tail, look.Head, look.Tag);
    }

    private Routine Play(Vector3 pointA, Vector3 pointB, Vector3 up, float duration, bool grows, bool inverted)
    {
        float height = ArrowPath.GetArcHeight(pointA, pointB);
        return StartRoutine(Routines.Over(duration, share => SetupArrow(pointA, pointB, height, up, grows ? share : 1 - share, inverted)));
    }

    private void SetupArrow(Vector3 pointA, Vector3 pointB, float height, Vector3 up, float alpha, bool inverted)
    {
        if (!ArrowPath.CalculateArcArray(way, pointA, pointB, height, up, alpha: 1, inverted)
            || !ArrowPath.CalculateArcArray(arc, pointA, pointB, height, up, alpha, inverted))
        {
            Show(null);
            return;
        }

        length = 0;
        for (int i = 1; i < arc.Length; i++)
            length += Vector3.Distance(arc[i - 1], arc[i]);
        badges.Transform.Position = arc[arc.Length / 2];
        Follow();
    }
}
