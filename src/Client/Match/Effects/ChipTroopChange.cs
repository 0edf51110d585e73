/*
 * Previews the effect of a card on a chip: Build creates an object without a parent, which the
 * caller places, and Awake sets up the canvas. Each call of Show overwrites the chip and the label
 * and replays the landing, so one object can serve many previews.
 */
namespace EmberAndOath.Client;

/// <summary>A chip with the current number of troops, and below it by how many a card would change that.</summary>
public sealed class ChipTroopChange : Component
{
    private readonly TroopChip chip = new() { Size = 120, Place = Place.Centre(120, 120) };
    private readonly Label troopChangeLabel = new()
    {
        Format = TextStyle.Body(64, 800).Centred.Outlined(7), Place = Place.At(Spot.CENTRE, 0, -100, 300, 80),
    };
    private AnimController animController = null!;

    public static ChipTroopChange Build()
    {
        var change = new ChipTroopChange();
        _ = new SceneObject("ChipTroopChange", change);
        return change;
    }

    protected override void Awake()
    {
        var canvas = new Canvas("Chip", MapOrder.NUMBERS) { IsInMap = true, Children = [chip, troopChangeLabel] };
        // The landing scales the canvas, while ScreenSized sits on the parent object, so the two
        // work on different transforms.
        animController = canvas.SceneObject.Add(new AnimController
        {
            animations = { new Anim("show") { new LandingAnim { targetTransform = canvas.Transform, fromScale = 0.6f } } }, useTimeScale = true,
        });
        SceneObject.AddChild(canvas);
        // Comes after AddChild so that the canvas gets the layer too.
        SceneObject.SetLayerRecursively(SceneObject.Layer);
        SceneObject.Add(new ScreenSized());
    }

    public void Show(int troops, int troopChange, Player? player)
    {
        // Without a player the chip takes the neutral colour.
        chip.PlayerColor = player?.ColorType ?? ColorType.NEUTRAL;
        chip.Count = troops;
        troopChangeLabel.Text = TroopChange.Write(troopChange);
        animController.PlayAnimation("show", null, false, false);
    }
}
