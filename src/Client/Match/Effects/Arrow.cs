using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>An arrow between two territories that says who moves how many troops. Whoever made it also ends it.</summary>
public sealed class Arrow : CameraFollower
{
    private const float TARGET_SELECTION_DURATION = 0.25f, ATTACK_IN_DURATION = 0.3f, ATTACK_OUT_DURATION = 0.3f, ATTACK_REJECTED_DURATION = 0.3f;
    private const float ARROW_ANIM_SPEED = -1;

    // In units of the interface.
    private const float WIDTH = 40, HEAD_LENGTH = 84, CHEVRON = 74, DASH = 44, SHORT = 260, BADGE = 116, SMALL_BADGE = 84;
    private const int SHAFT = ArrowPath.RESOLUTION, POINTS = SHAFT + 2;

    private static readonly Curve SWELLING = new(
        new CurveKey(0, 0.45f, 0, 0.55f / ((SHAFT - 1f) / (POINTS - 1))), new CurveKey((SHAFT - 1f) / (POINTS - 1), 1, 0.55f / ((SHAFT - 1f) / (POINTS - 1))),
        new CurveKey((SHAFT + 0f) / (POINTS - 1), 2.6f), new CurveKey(1, 0));

    private readonly Vector3[] arc = new Vector3[ArrowPath.RESOLUTION], points = new Vector3[POINTS];
    private readonly LineRenderer lineRenderer = Line(MapOrder.ARROWS + 1), filledLineRenderer = Line(MapOrder.ARROWS + 1), shadowLineRenderer = Line(MapOrder.ARROWS);
    private readonly SceneObject badges = new("Badges");
    private TroopChip badge = null!, smallBadge = null!;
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
        foreach (LineRenderer line in (ReadOnlySpan<LineRenderer>)[shadowLineRenderer, lineRenderer, filledLineRenderer])
            SceneObject.AddChild(new SceneObject("Line", line));
        shadowLineRenderer.StartColor = shadowLineRenderer.EndColor = new SKColorF(0, 0, 0, 0.4f);
        filledLineRenderer.WidthCurve = shadowLineRenderer.WidthCurve = SWELLING;
        filledLineRenderer.OutlineColor = Palette.INK;
        filledLineRenderer.Values.Texture = ArrowLook.CHEVRONS;
        lineRenderer.Values.Texture = ArrowLook.DASHES;

        badges.Add(new ScreenSized());
        SceneObject.AddChild(badges);
        (TroopsContainer, badge) = AddBadge(BADGE);
        (_, smallBadge) = AddBadge(SMALL_BADGE);
        SceneObject.SetLayerOfAll(SceneObject.Layer);
        Show(null);
        base.Awake();
    }

    protected override void Update()
    {
        foreach (LineRenderer line in (ReadOnlySpan<LineRenderer>)[lineRenderer, filledLineRenderer])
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
        ShowSmallTroops(troops, player);
        return Play(pointA, pointB, up, ATTACK_IN_DURATION, grows: true, inverted: false);
    }

    public void ShowTroops(int troops, Player? player) => ShowBadge(badge, troops, player);

    public void ShowSmallTroops(int troops, Player? player) => ShowBadge(smallBadge, troops, player);

    protected override void Follow()
    {
        float unit = CameraController?.MapUnitsPerUnit ?? 0.5f, fit = Math.Clamp(length / unit / SHORT, 0.4f, 1);
        filledLineRenderer.Width = shadowLineRenderer.Width = WIDTH * fit * unit;
        filledLineRenderer.Outline = 7 * unit;
        filledLineRenderer.Values.Tiling = 1 / (CHEVRON * fit * unit);
        lineRenderer.Width = 15 * unit;
        lineRenderer.Values.Tiling = 1 / (DASH * unit);
        Draw(MathF.Min(HEAD_LENGTH * fit * unit, length * 0.6f));
    }

    private static LineRenderer Line(int order) => new(new Material(Looks.PLAIN)) { SortingOrder = order, enabled = false };

    private static void ShowBadge(TroopChip chip, int troops, Player? player)
    {
        chip.Count = troops;
        chip.PlayerColor = player?.ColorType ?? ColorType.NEUTRAL;
        chip.SceneObject.Parent!.Active = true;
    }

    private (SceneObject, TroopChip) AddBadge(float size)
    {
        var chip = new TroopChip { Size = size, Place = Place.Centre(size, size) };
        var canvas = new Canvas("Troops", MapOrder.ARROWS + 2) { IsInMap = true, Active = false, Children = [chip] };
        badges.AddChild(canvas);
        return (canvas.SceneObject, chip);
    }

    private void Show(LineRenderer? shown)
    {
        lineRenderer.enabled = shown == lineRenderer;
        filledLineRenderer.enabled = shadowLineRenderer.enabled = shown == filledLineRenderer;
        badge.SceneObject.Parent!.Active = smallBadge.SceneObject.Parent!.Active = false;
    }

    private void ShowFilled(ArrowLook look)
    {
        Show(filledLineRenderer);
        (filledLineRenderer.StartColor, filledLineRenderer.EndColor) = (look.Tail, look.Head);
    }

    private Routine Play(Vector3 pointA, Vector3 pointB, Vector3 up, float duration, bool grows, bool inverted)
    {
        float height = ArrowPath.GetArcHeight(pointA, pointB);
        return StartRoutine(Routines.Over(duration, share => Set(pointA, pointB, height, up, grows ? share : 1 - share, inverted)));
    }

    private void Set(Vector3 pointA, Vector3 pointB, float height, Vector3 up, float alpha, bool inverted)
    {
        if (!ArrowPath.CalculateArcArray(arc, pointA, pointB, height, up, alpha, inverted))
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

    // The shaft ends where the head begins: two points at one place, one narrow and one wide, and then the tip.
    private void Draw(float headLength)
    {
        float shaft = length - headLength, passed = 0;
        int at = 1;
        for (int i = 0; i < SHAFT; i++)
        {
            float wanted = shaft * i / (SHAFT - 1);
            while (at < arc.Length - 1 && passed + Vector3.Distance(arc[at - 1], arc[at]) < wanted)
                passed += Vector3.Distance(arc[at - 1], arc[at++]);
            float step = Vector3.Distance(arc[at - 1], arc[at]);
            points[i] = step <= 0 ? arc[at] : Vector3.Lerp(arc[at - 1], arc[at], MathF.Min(1, (wanted - passed) / step));
        }

        points[^1] = arc[^1];
        points[^2] = Vector3.Lerp(points[SHAFT - 1], arc[^1], 0.01f);
        filledLineRenderer.SetPoints(points);
        lineRenderer.SetPoints(arc);
        for (int i = 0; i < POINTS; i++)
            points[i].Z = 0;
        shadowLineRenderer.SetPoints(points);
    }
}
