using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A number that rises from the map: the lost or gained troops of a player.</summary>
public sealed class TroopChange : Component
{
    private const float SECONDS = 0.7f, LINGER = 0.55f, FADE = 0.18f, EMBLEM = 116, HEIGHT = 170, START = 130, RISE = 50, FIGHT = 80, MARGIN = 20;

    private readonly Label troopLabel = new() { Place = Place.At(Spot.LEFT, 134, 0, 500, HEIGHT) };
    private readonly TroopEmblem normalChipIcon = new() { Place = Place.At(Spot.LEFT, 0, 0, EMBLEM, EMBLEM) };
    private readonly NumberPlate plate = new() { Place = Place.Fill(-6, 22, -34, 22) };
    private readonly Group group = new();
    private readonly ScreenSized sized = new() { LargerFromNear = 0.2f, OnSmallMap = 0.75f };
    private Box content = null!;
    private Vector2 from, to;
    private AnimController animController = null!;

    /// <summary>The direction in which it is shown beside its place, to leave the fight visible. A longer vector is further away.</summary>
    public Vector2 Side { get; set; } = Vector2.UnitY;

    /// <summary>The scale; less than 1 for less important numbers.</summary>
    public float Size { get; set; } = 1;

    /// <summary>Stays visible for a moment after it has played, while the next effect begins.</summary>
    public bool Lingers { get; init; }

    /// <summary>Disabling it destroys it. For numbers that nobody reuses.</summary>
    public bool IsFleeting { get; init; }

    public static TroopChange Build(bool lingers = false)
    {
        var change = new TroopChange { Lingers = lingers };
        _ = new SceneObject("TroopChange", change);
        return change;
    }

    protected override void Awake()
    {
        content = new Box { Place = Place.Centre(300, HEIGHT), Children = [plate, normalChipIcon, troopLabel] };
        var canvas = new Canvas("Number", MapOrder.NUMBERS) { IsInMap = true, Active = false, Children = [content], Behaviours = [group] };
        animController = canvas.SceneObject.Add(new AnimController { useTimeScale = true, animations =
        {
            new Anim("show")
            {
                new StepAnim(SECONDS, share =>
                {
                    canvas.Transform.LocalScale = new Vector3(Size * float.Lerp(0.5f, 1, Motion.Landing.Evaluate(share * 3)));
                    canvas.Transform.LocalPosition = new Vector3(Vector2.Lerp(from, to, share * (2 - share)), 0);
                    group.Alpha = Lingers ? 1 : MathF.Min(1, (1 - share) * SECONDS / FADE);
                }),
            },
            new Anim("linger") { new StepAnim(LINGER, share => group.Alpha = MathF.Min(1, (1 - share) * LINGER / FADE)) },
        } });
        SceneObject.AddChild(canvas);
        SceneObject.SetLayerRecursively(SceneObject.Layer);
        SceneObject.Add(sized);
    }

    protected override void OnDisable()
    {
        if (IsFleeting)
            SceneObject.Destroy();
    }

    /// <summary>Plays at the current position and then destroys itself.</summary>
    public void Animate(int troops, Player? player) => StartRoutine(_AnimateTroopChange(Transform.Position, troops, 0, player, true));

    public IEnumerator _AnimateTroopChange(Vector3 position, int troops, Player? player, bool autoDestroy) =>
        _AnimateTroopChange(position, troops, 0, player, autoDestroy);

    /// <param name="deducedTroops">How many of the troops don't arrive, for example after sabotage. Shown in red after the number.</param>
    public IEnumerator _AnimateTroopChange(Vector3 position, int troops, int deducedTroops, Player? player, bool autoDestroy)
    {
        Transform.Position = position;
        ColorType color = player?.ColorType ?? ColorType.NEUTRAL;
        normalChipIcon.PlayerColor = plate.PlayerColor = color;
        troopLabel.Format = TextStyle.Display(128).In(Palette.Rgb(0xFFF6E8)) with
        {
            OutlineWidth = 6, OutlineColor = PlayerPaint.Of(color).Dark.Mix(SkiaSharp.SKColors.Black, 0.45f), Alignment = TextAlignment.Left,
        };
        troopLabel.Text = Write(troops) + (deducedTroops > 0 ? $" <color=red>−{deducedTroops}</color>" : "");
        content.Width = 134 + troopLabel.GetPreferredSize().X;
        ChooseWay();
        animController.PlayAnimation("show", null, false, !Lingers);
        yield return Wait.While(() => animController.IsPlaying);
        if (Lingers)
            animController.PlayAnimation("linger", autoDestroy ? SceneObject.Destroy : null, false, true);
        else if (autoDestroy)
            SceneObject.Destroy();
    }

    internal static string Write(int troops) => troops > 0 ? $"+{troops}" : troops < 0 ? $"−{-troops}" : "0";

    // Sets the start and end of the movement. If the place is in the view, neither a panel nor an edge hides a part of the number.
    private void ChooseWay()
    {
        Vector2 half = new Vector2(content.Width, HEIGHT) * Size / 2, reach = new(START - HEIGHT / 2 + half.X, START);
        Go(Side);
        if (sized.Room is not { Left: > 0, Top: > 0, Right: > 0, Bottom: > 0 })
            return;

        Edges room = sized.FreeRoom;
        Vector2 most = new Vector2(room.Right, room.Top) - half - new Vector2(MARGIN);
        Vector2 least = half + new Vector2(MARGIN) - new Vector2(room.Left, room.Bottom);
        Vector2 aside = MathF.CopySign(1, Side.X == 0 ? room.Right - room.Left : Side.X) * Vector2.UnitX;
        Go(new[] { Side, aside, -Vector2.UnitY, -aside }.MinBy(CoversFight));
        (from, to) = (StayInRoom(from), StayInRoom(to));

        void Go(Vector2 side) => (from, to) = (side * reach, side * reach + side * RISE);

        Vector2 StayInRoom(Vector2 place) => Vector2.Min(Vector2.Max(place, least), most);

        float CoversFight(Vector2 side)
        {
            Vector2 gap = Vector2.Abs(StayInRoom(side * reach + side * RISE)) - half;
            return MathF.Max(0, FIGHT - gap.X) * MathF.Max(0, FIGHT - gap.Y);
        }
    }
}
