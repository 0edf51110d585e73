using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A number that rises from the map: troops lost or gained, in their player's colour.</summary>
public sealed class TroopChange : Component
{
    private const float SECONDS = 0.7f, START = 70, RISE = 90;

    private readonly Label troopLabel = new() { Place = Place.At(Spot.LEFT, 134, 0, 500, 170) };
    private readonly TroopEmblem normalChipIcon = new() { Place = Place.At(Spot.LEFT, 0, 0, 116, 116) };
    private readonly Group group = new();
    private Box content = null!;
    private AnimController animController = null!;

    public static TroopChange Build()
    {
        var change = new TroopChange();
        _ = new SceneObject("TroopChange", change);
        return change;
    }

    protected override void Awake()
    {
        content = new Box { Width = 300, Height = 170, Place = Place.Centre(300, 170), Children = [normalChipIcon, troopLabel] };
        var canvas = new Canvas("Number", MapOrder.NUMBERS) { IsInMap = true, Active = false, Children = [content], Behaviours = [group] };
        animController = canvas.SceneObject.Add(new AnimController { useTimeScale = true, animations =
        {
            new Anim("show")
            {
                new LandingAnim { targetTransform = canvas.Transform, fromScale = 0.5f },
                new AnchoredPositionYAnim { targetTransform = content.Rect, fromPosition = START, toPosition = START + RISE, duration = SECONDS },
                new FadeAnim { canvasGroup = group, fadeFrom = 1, fadeTo = 1, duration = 0 },
                new FadeAnim { canvasGroup = group, fadeFrom = 1, fadeTo = 0, delay = SECONDS * 0.75f, duration = SECONDS * 0.25f },
            },
        } });
        SceneObject.AddChild(canvas);
        SceneObject.SetLayerOfAll(SceneObject.Layer);
        SceneObject.Add(new ScreenSized { Widest = 0.5f });
    }

    /// <summary>Where it stands, and then it is gone.</summary>
    public void Animate(int troops, Player? player) => StartRoutine(_AnimateTroopChange(Transform.Position, troops, 0, player, true));

    public IEnumerator _AnimateTroopChange(Vector3 position, int troops, Player? player, bool autoDestroy) =>
        _AnimateTroopChange(position, troops, 0, player, autoDestroy);

    /// <param name="deducedTroops">Shown in red behind the number.</param>
    public IEnumerator _AnimateTroopChange(Vector3 position, int troops, int deducedTroops, Player? player, bool autoDestroy)
    {
        Transform.Position = position;
        ColorType color = player?.ColorType ?? ColorType.NEUTRAL;
        normalChipIcon.PlayerColor = color;
        troopLabel.Format = TextStyle.Display(150).In(Palette.Rgb(0xFFF6E8)) with
        {
            OutlineWidth = 10, OutlineColor = PlayerPaint.Of(color).Dark.Mix(SkiaSharp.SKColors.Black, 0.45f), Alignment = TextAlignment.Left,
        };
        troopLabel.Text = Write(troops) + (deducedTroops > 0 ? $" <color=red>−{deducedTroops}</color>" : "");
        content.Width = 134 + troopLabel.GetPreferredSize().X;
        animController.PlayAnimation("show", null, false, true);
        yield return Wait.While(() => animController.IsPlaying);
        if (autoDestroy)
            SceneObject.Destroy();
    }

    internal static string Write(int troops) => troops > 0 ? $"+{troops}" : troops < 0 ? $"−{-troops}" : "0";
}
