using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>An arrow between two territories that says who moves how many troops. Whoever made it also ends it.</summary>
public sealed class Arrow : CameraFollower
{
    private const float TARGET_SELECTION_DURATION = 0.25f, ATTACK_IN_DURATION = 0.3f, ATTACK_OUT_DURATION = 0.3f, ATTACK_REJECTED_DURATION = 0.3f;
    private const float ARROW_ANIM_SPEED = -1;

    // In units of the interface.
    private const float CHEVRON = 74, DASH = 54, DASH_WIDTH = 26, SHORT = 200, BADGE = 84, TAG = 52, INK = 10, RIM = 17, PLAYED_RIM = 24;

    /// <summary>How large it is from afar, from near, and at least where it is short: planned, and played.</summary>
    private static readonly (float Afar, float Near, float Short) PLANNED = (0.6f, 0.8f, 0.7f), PLAYED = (0.85f, 1, 0.74f);

    /// <summary>The room that its ends keep to a chip, and as long as it must be, for the size 1.</summary>
    private const float GAP = 4, HEAD_GAP = 14, PLAYED_GAP = -4, LEAST = 150;

    private const float FULL_SIZE_AT = 0.4f, SAME_ZOOM = 0.08f;

    // What of its way is to be seen now, and all of it.
    private readonly Vector3[] arc = new Vector3[ArrowPath.RESOLUTION], way = new Vector3[ArrowPath.RESOLUTION];
    private readonly LineRenderer lineRenderer = new(new Material(Looks.PLAIN)) { SortingOrder = MapOrder.ARROWS, enabled = false };
    private readonly ArrowShape shadowLineRenderer = new(MapOrder.ARROWS, RIM), rim = new(MapOrder.ARROWS + 1, RIM),
        edge = new(MapOrder.ARROWS + 2, INK), filledLineRenderer = new(MapOrder.ARROWS + 3, 0);
    private readonly SceneObject badges = new("Badges");
    private readonly TroopTag smallTroopLabel = new(Palette.EMBER, TAG);
    private readonly TroopChip badge = new() { Size = BADGE, Place = Place.Centre(BADGE, BADGE) };
    private SceneObject smallTroopsContainer = null!;
    private Arrow? otherEnd;
    private Stretch? shown;
    private ArrowLook look;
    private ArrowLane lane;
    private float laneUnit;
    private bool isPlayed;

    private ArrowLanes? Lanes => CameraController?.MapViewController?.Lanes;

    private float Size
    {
        get
        {
            float near = Math.Clamp((CameraController?.NormalizedZoom ?? 1) / FULL_SIZE_AT, 0, 1);
            return isPlayed ? float.Lerp(PLAYED.Afar, PLAYED.Near, near) : float.Lerp(PLANNED.Afar, PLANNED.Near, near);
        }
    }

    /// <summary>Not by air: where that is shorter, it leaves the map on one side and comes back on the other.</summary>
    public bool GoesByLand { get; init; }

    /// <summary>The large badge. Losses rise from it.</summary>
    public SceneObject TroopsContainer { get; private set; } = null!;

    /// <summary>Its whole way, however much of it is to be seen now.</summary>
    internal ReadOnlySpan<Vector3> Way => way;

    internal Vector3 TagPlace { get; private set; }

    /// <summary>In units of the interface.</summary>
    internal float TagRadius => isPlayed ? BADGE / 2 : smallTroopLabel.Width / 2;

    public static Arrow Build(bool goesByLand = false)
    {
        var arrow = new Arrow { GoesByLand = goesByLand };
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

        badges.Add(new ScreenSized { LargerFromNear = 0.2f });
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
        ShowDashes(offensive ? Palette.EMBER.Bright : Palette.VERDIGRIS.Bright);
        return Play(pointA, pointB, up, TARGET_SELECTION_DURATION, grows: true, inverted: false);
    }

    public Routine AnimateAttackIn(Vector3 pointA, Vector3 pointB, Vector3 up, int troops, Player? player)
    {
        ShowFilled(ArrowLook.Of(player), isPlayed: true);
        ShowTroops(troops, player);
        return Play(pointA, pointB, up, ATTACK_IN_DURATION, grows: true, inverted: false);
    }

    /// <summary>Into the target.</summary>
    public Routine AnimateAttackOut(Vector3 pointA, Vector3 pointB, Vector3 up, int troops, Player? player)
    {
        ShowFilled(ArrowLook.Of(player), isPlayed: true);
        ShowTroops(troops, player);
        return Play(pointA, pointB, up, ATTACK_OUT_DURATION, grows: false, inverted: true);
    }

    /// <summary>Back to where it came from.</summary>
    public Routine AnimateAttackRejected(Vector3 pointA, Vector3 pointB, Vector3 up, int troops, Player? player)
    {
        ShowFilled(ArrowLook.Of(player), isPlayed: true);
        ShowTroops(troops, player);
        return Play(pointA, pointB, up, ATTACK_REJECTED_DURATION, grows: false, inverted: false);
    }

    /// <summary>What is planned.</summary>
    /// <param name="offensive">None: in the player's colour.</param>
    public Routine AnimateAttackPreview(Vector3 pointA, Vector3 pointB, Vector3 up, int troops, Player? player, bool? offensive = null)
    {
        ShowFilled(offensive switch { true => ArrowLook.ATTACK, false => ArrowLook.TRANSFER, null => ArrowLook.Of(player) }, isPlayed: false);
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
        ShowFilled(ArrowLook.Of(player), isPlayed: true);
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

    /// <summary>One that is being chosen lies where the planned one will.</summary>
    internal bool GoesSameWayAs(Arrow other) => shown is { } own && other.shown is { } its && own.From == its.From && own.To == its.To;

    /// <summary>Its way on the ground, if it bowed to that side.</summary>
    internal void LayFlat(Span<Vector3> points, float unit, bool isFlipped)
    {
        if (shown is not { } all)
            return;

        ArrowPath.CalculateArcArray(points, all.From, all.To, 0, Vector3.Zero, 1, false, FindRoom(all, unit, isFlipped));
        foreach (ref Vector3 point in points)
            point.Z = 0;
    }

    protected override void OnDisable() => Lanes?.Remove(this);

    protected override void Follow()
    {
        if (shown is not { } all)
            return;

        float unit = CameraController?.MapUnitsPerUnit ?? 0.5f;
        if (MathF.Abs(unit / laneUnit - 1) > SAME_ZOOM)
            FindLane(unit);
        ArrowRoom room = FindRoom(all, unit, lane.IsFlipped);
        if (!ArrowPath.CalculateArcArray(way, all.From, all.To, all.Height, all.Up, 1, all.IsInverted, room)
            || !ArrowPath.CalculateArcArray(arc, all.From, all.To, all.Height, all.Up, all.Alpha, all.IsInverted, room))
        {
            Show(null);
            return;
        }

        float length = 0;
        for (int i = 1; i < arc.Length; i++)
            length += Vector3.Distance(arc[i - 1], arc[i]);
        float scale = Size * unit * Math.Clamp(length / unit / SHORT, (isPlayed ? PLAYED : PLANNED).Short, 1);
        foreach (ArrowShape shape in (ReadOnlySpan<ArrowShape>)[filledLineRenderer, edge, rim])
            shape.Lay(arc, length, scale, isFlat: false);
        shadowLineRenderer.Lay(arc, length, scale, isFlat: true);
        filledLineRenderer.Line.Values.Tiling = 1 / (CHEVRON * scale);
        lineRenderer.SetPoints(arc);
        lineRenderer.Width = DASH_WIDTH * unit;
        lineRenderer.Values.Tiling = 1 / (DASH * unit);

        TagPlace = ArrowLanes.PlaceTag(way, lane, (TagRadius + DASH_WIDTH / 2) * unit);
        badges.Transform.Position = TagPlace + arc[arc.Length / 2] - way[way.Length / 2];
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

    private void ShowDashes(SKColorF color)
    {
        Show(lineRenderer);
        lineRenderer.StartColor = lineRenderer.EndColor = color;
    }

    // What is planned is slim and lies below the chips. What is played is light, widely edged and above everything.
    private void ShowFilled(ArrowLook look, bool isPlayed)
    {
        Show(filledLineRenderer.Line);
        (this.look, this.isPlayed) = (look, isPlayed);
        laneUnit = 0;   // another tag needs another place
        filledLineRenderer.Line.StartColor = look.Tail;
        filledLineRenderer.Line.EndColor = look.Head;
        smallTroopLabel.Accent = look.Tag;
        rim.Margin = isPlayed ? PLAYED_RIM : RIM;
        int order = isPlayed ? MapOrder.PLAYED_ARROWS : MapOrder.ARROWS;
        foreach (ArrowShape shape in (ReadOnlySpan<ArrowShape>)[shadowLineRenderer, rim, edge, filledLineRenderer])
            shape.Line.SortingOrder = order++;
    }

    private Routine Play(Vector3 pointA, Vector3 pointB, Vector3 up, float duration, bool grows, bool inverted)
    {
        Vector3 end = pointB;
        otherEnd?.SceneObject.Active = false;
        if (GoesByLand && Lanes?.FindWayRound(pointA, pointB) is { } round)
        {
            end = new Vector3(round.Out, 0);
            ShowOtherEnd().Play(new Vector3(round.Back, 0), pointB, up, duration, grows, inverted);
        }

        float height = ArrowPath.GetArcHeight(pointA, end);
        return StartRoutine(Routines.Over(duration, share => SetupArrow(pointA, end, height, up, grows ? share : 1 - share, inverted)));
    }

    private Arrow ShowOtherEnd()
    {
        if (otherEnd is null)
        {
            otherEnd = Build();
            SceneObject.AddChild(otherEnd.SceneObject);
        }

        otherEnd.SceneObject.Active = true;
        if (lineRenderer.enabled)
            otherEnd.ShowDashes(lineRenderer.StartColor);
        else
            otherEnd.ShowFilled(look, isPlayed);
        return otherEnd;
    }

    private void SetupArrow(Vector3 pointA, Vector3 pointB, float height, Vector3 up, float alpha, bool inverted)
    {
        bool isNew = shown is not { } before || before.From != pointA || before.To != pointB;
        shown = new Stretch(pointA, pointB, height, up, alpha, inverted);
        if (isNew)
            laneUnit = 0;
        Follow();
    }

    private void FindLane(float unit)
    {
        laneUnit = unit;
        if (Lanes is null)
            return;

        Lanes.Add(this);
        lane = Lanes.FindFor(this, unit);
    }

    private ArrowRoom FindRoom(Stretch all, float unit, bool isFlipped)
    {
        (float start, float end) = (Lanes?.FindReach(all.From) ?? 0, Lanes?.FindReach(all.To) ?? 0);
        return new ArrowRoom(start == 0 ? 0 : start + (isPlayed ? PLAYED_GAP : GAP) * unit, end == 0 ? 0 : end + (isPlayed ? PLAYED_GAP : HEAD_GAP) * unit,
            LEAST * Size * unit, isFlipped);
    }

    /// <summary>What is to be seen of it now.</summary>
    private readonly record struct Stretch(Vector3 From, Vector3 To, float Height, Vector3 Up, float Alpha, bool IsInverted);
}
