using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>An arrow between two territories with the number of troops that move. It stays until its creator destroys it.</summary>
public sealed class Arrow : CameraFollower
{
    private const float TARGET_SELECTION_DURATION = 0.25f, ATTACK_IN_DURATION = 0.3f, ATTACK_OUT_DURATION = 0.3f, ATTACK_REJECTED_DURATION = 0.3f;
    private const float ARROW_ANIM_SPEED = -1;

    // In units of the interface. The gaps are between the ends of the arrow and the chips.
    private const float DASH = 54, DASH_WIDTH = 26, BADGE = 84, TAG = 52, GAP = 4, HEAD_GAP = 14, PLAYED_GAP = -4;

    /// <summary>The shortest length of an arrow of the size 1, in units of the interface.</summary>
    private const float LEAST = 110;

    /// <summary>The relative change of the zoom from which on the arrow looks for a new <see cref="ArrowLane"/>.</summary>
    private const float SAME_ZOOM = 0.08f;

    // The visible part of the path, and the whole path.
    private readonly Vector3[] arc = new Vector3[ArrowPath.RESOLUTION], way = new Vector3[ArrowPath.RESOLUTION];
    private readonly LineRenderer lineRenderer = new(new Material(Looks.PLAIN)) { SortingOrder = MapOrder.ARROWS, enabled = false };
    private readonly ArrowBody body = new();
    private readonly SceneObject badges = new("Badges");
    private readonly TroopTag smallTroopLabel = new(Palette.EMBER, TAG);
    private readonly TroopChip badge = new() { Size = BADGE, Place = Place.Centre(BADGE, BADGE) };
    private SceneObject smallTroopsContainer = null!;
    private Arrow? otherEnd;
    private Stretch? shown;
    private ArrowLane lane;
    private float laneUnit;

    /// <summary>If the way around the world is shorter, the arrow leaves the map on one side and comes back on the other.</summary>
    public bool GoesByLand { get; init; }

    /// <summary>The large chip of an arrow that is being played.</summary>
    public SceneObject TroopsContainer { get; private set; } = null!;

    /// <summary>The whole path, even while only a part of the arrow is visible.</summary>
    internal ReadOnlySpan<Vector3> Way => way;

    internal Vector3 TagPlace { get; private set; }

    /// <summary>In units of the interface.</summary>
    internal float TagRadius => body.IsPlayed ? BADGE / 2 : smallTroopLabel.Width / 2;

    private ArrowLanes? Lanes => CameraController?.MapViewController?.Lanes;

    private float Zoom => CameraController?.NormalizedZoom ?? 1;

    public static Arrow Build(bool goesByLand = false)
    {
        var arrow = new Arrow { GoesByLand = goesByLand };
        _ = new SceneObject("Arrow", arrow);
        return arrow;
    }

    protected override void Awake()
    {
        foreach (LineRenderer line in body.Lines.Prepend(lineRenderer))
            SceneObject.AddChild(new SceneObject("Line", line));
        lineRenderer.Values.Texture = ArrowLook.DASHES;

        badges.Add(new ScreenSized { LargerFromNear = 0.2f });
        SceneObject.AddChild(badges);
        TroopsContainer = AddBadge(badge);
        smallTroopsContainer = AddBadge(smallTroopLabel);
        SceneObject.SetLayerRecursively(SceneObject.Layer);
        Hide();
        base.Awake();
    }

    protected override void Update()
    {
        float offset = ARROW_ANIM_SPEED * GameTime.Delta;
        if (lineRenderer.enabled)
            lineRenderer.Values.Offset += new Vector2(offset, 0);
        if (body.IsShown)
            body.Run(offset);
    }

    /// <summary>Shows a dashed arrow to a possible target.</summary>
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

    /// <summary>Lets the arrow disappear into its target.</summary>
    public Routine AnimateAttackOut(Vector3 pointA, Vector3 pointB, Vector3 up, int troops, Player? player)
    {
        ShowFilled(ArrowLook.Of(player), isPlayed: true);
        ShowTroops(troops, player);
        return Play(pointA, pointB, up, ATTACK_OUT_DURATION, grows: false, inverted: true);
    }

    /// <summary>Lets the arrow withdraw to where it came from.</summary>
    public Routine AnimateAttackRejected(Vector3 pointA, Vector3 pointB, Vector3 up, int troops, Player? player)
    {
        ShowFilled(ArrowLook.Of(player), isPlayed: true);
        ShowTroops(troops, player);
        return Play(pointA, pointB, up, ATTACK_REJECTED_DURATION, grows: false, inverted: false);
    }

    /// <summary>Shows a planned attack or transfer.</summary>
    /// <param name="offensive">Gives the arrow the colour of attacks or of transfers; null that of the player.</param>
    public Routine AnimateAttackPreview(Vector3 pointA, Vector3 pointB, Vector3 up, int troops, Player? player, bool? offensive = null)
    {
        ShowFilled(offensive switch { true => ArrowLook.ATTACK, false => ArrowLook.TRANSFER, null => ArrowLook.Of(player) }, isPlayed: false);
        ShowSmallTroops(troops);
        return Play(pointA, pointB, up, ATTACK_IN_DURATION, grows: true, inverted: false);
    }

    /// <summary>Shows a dashed arrow without animation.</summary>
    public void ShowArrow(Vector3 pointA, Vector3 pointB, Vector3 up)
    {
        ShowDashes(Palette.EMBER.Bright);
        SetupArrow(pointA, pointB, ArrowPath.GetArcHeight(pointA, pointB), up, alpha: 1, inverted: false);
    }

    /// <summary>Shows an arrow in the player's colour without animation.</summary>
    public void ShowFilledArrow(Vector3 pointA, Vector3 pointB, Vector3 up, Player? player)
    {
        ShowFilled(ArrowLook.Of(player), isPlayed: true);
        SetupArrow(pointA, pointB, ArrowPath.GetArcHeight(pointA, pointB), up, alpha: 1, inverted: false);
    }

    /// <summary>Shows the troops on a large chip, or hides it if there are none left.</summary>
    public void ShowTroops(int troops, Player? player)
    {
        badge.Count = troops;
        badge.PlayerColor = player?.ColorType ?? ColorType.NEUTRAL;
        TroopsContainer.Active = troops > 0;
    }

    /// <summary>Shows the troops on a tag in the colour of the arrow. A chip would look like that of a territory.</summary>
    public void ShowSmallTroops(int troops)
    {
        smallTroopLabel.Text = troops.ToString(CultureInfo.InvariantCulture);
        smallTroopLabel.Place = Place.Centre(smallTroopLabel.Width, smallTroopLabel.Height);
        smallTroopsContainer.Active = true;
    }

    /// <summary>
    /// Arrows between the same places may cover each other: one is shown while the player chooses, the other when the move is planned.
    /// </summary>
    internal bool GoesSameWayAs(Arrow other) => shown is { } own && other.shown is { } its && own.From == its.From && own.To == its.To;

    /// <summary>Calculates the path on the ground that the arrow would have if it curved to the given side.</summary>
    internal void LayFlat(Span<Vector3> points, float unit, bool isFlipped)
    {
        if (shown is not { } all)
            return;

        ArrowPath.CalculateArcArray(points, all.From, all.To, 0, Vector3.Zero, 1, false, FindRoom(all, unit, isFlipped));
        foreach (ref Vector3 point in points)
            point.Z = 0;
    }

    protected override void OnEnable()
    {
        if (shown is not null)
            Lanes?.Add(this);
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
            Hide();
            return;
        }

        body.Lay(arc, unit, Zoom, room.IsTight(Vector3.Distance(all.From, all.To)));
        lineRenderer.SetPoints(arc);
        lineRenderer.Width = DASH_WIDTH * unit;
        lineRenderer.Values.Tiling = 1 / (DASH * unit);

        TagPlace = ArrowLanes.PlaceTag(way, lane, (TagRadius + DASH_WIDTH / 2) * unit);
        badges.Transform.Position = TagPlace + arc[arc.Length / 2] - way[way.Length / 2];
    }

    private SceneObject AddBadge(Widget badge) =>
        badges.AddChild(new Canvas("Troops", MapOrder.ARROW_TROOPS) { IsInMap = true, Active = false, Children = [badge] }).SceneObject;

    private void Hide()
    {
        lineRenderer.enabled = false;
        body.IsShown = false;
        TroopsContainer.Active = false;
        smallTroopsContainer.Active = false;
    }

    private void ShowDashes(SKColorF color)
    {
        Hide();
        lineRenderer.enabled = true;
        lineRenderer.StartColor = lineRenderer.EndColor = color;
    }

    private void ShowFilled(ArrowLook look, bool isPlayed)
    {
        Hide();
        body.IsShown = true;
        body.Wear(look, isPlayed);
        smallTroopLabel.Accent = look.Tag;
        laneUnit = 0;   // looks for a new lane, because the tag has another size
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
            otherEnd.ShowFilled(body.Look, body.IsPlayed);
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
        float start = Lanes?.FindReach(all.From) ?? 0, end = Lanes?.FindReach(all.To) ?? 0;
        if (start > 0)
            start += (body.IsPlayed ? PLAYED_GAP : GAP) * unit;
        if (end > 0)
            end += (body.IsPlayed ? PLAYED_GAP : HEAD_GAP) * unit;
        return new ArrowRoom(start, end, LEAST * body.GetSize(Zoom) * unit, isFlipped);
    }

    /// <summary>The part of the arrow that is visible now.</summary>
    private readonly record struct Stretch(Vector3 From, Vector3 To, float Height, Vector3 Up, float Alpha, bool IsInverted);
}
