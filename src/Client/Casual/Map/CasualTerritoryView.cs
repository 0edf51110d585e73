/*
 * Builds and controls the marker of a territory: the troop chip, the pause seal and the highlight
 * ring. Build nests three transforms: the outer one converts to map units, the lifted one grows
 * with the highlight, and the chip's canvas shrinks when there is damage. As the two animations
 * scale different transforms, they can run at the same time without overwriting each other. The
 * highlight also marks the CasualLand among the parents, if there is one.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// The chip on a territory, with its number of troops. A ring shows that the finger is on it, and a seal that it has reached its
/// maximum of troops.
/// </summary>
public sealed class CasualTerritoryView : Component
{
    private const string DAMAGE = "damage";

    // The size of the chip in units of the interface, and the factor that converts them to units of the map.
    private const float CHIP = 92, MAP_UNITS = 0.6f, POINTED_AT = 1.22f;

    public required TroopChip chip;
    public required AnimController highlightAnimController, stateAnimController;
    public required SceneObject productionPausedGo;

    /// <summary>
    /// Looked up at each use, because Build returns the view before it has been attached to a
    /// territory.
    /// </summary>
    private CasualLand? Land => SceneObject.GetInParents<CasualLand>();

    public static CasualTerritoryView Build()
    {
        var chip = new TroopChip { Place = Place.Centre(CHIP, CHIP) };
        var paused = new Seal { Kind = SealKind.SWORN, Symbol = "Pause", Radius = 27, Touchable = false, Active = false };
        paused.Place = Place.At(Spot.CENTRE, 44, -42);
        // Moving a whole canvas on the map costs nothing, while a change within it has to be drawn again.
        var chips = new Canvas("Chip", MapOrder.CHIPS) { IsInMap = true, Children = [chip, paused] };
        // Sorted one step below the arrows, so that an arrow covers the ring. The ring is inactive
        // until a highlight is needed.
        var ring = new Canvas("Ring", MapOrder.ARROWS - 1) { IsInMap = true, Active = false, Children = [new Ring()] };
        var lifted = new SceneObject("Lifted");
        var view = new CasualTerritoryView
        {
            chip = chip,
            productionPausedGo = paused.SceneObject,
            highlightAnimController = ring.SceneObject.Add(Highlight(ring.Transform, lifted.Transform)),
            stateAnimController = chips.SceneObject.Add(Flinch(chips.Transform)),
        };
        var all = new SceneObject("Territory", view);
        all.Transform.LocalScale = new Vector3(MAP_UNITS);
        all.AddChild(ring);
        // The chip lies below the lifted transform, so the scales multiply: a chip under the
        // finger that takes damage shrinks from 1.22 to about 1.22 * 0.86 = 1.05.
        all.AddChild(lifted).AddChild(chips);
        return view;
    }

    /// <summary>
    /// The cast cuts off the fraction, so 7.9 troops are shown as 7 until the eighth is complete.
    /// </summary>
    public void SetTroops(float troops) => chip.Count = (int)troops;

    public void SetColor(ColorType color) => chip.PlayerColor = color;

    public void SetProductionPaused(bool paused) => productionPausedGo.Active = paused;

    public void ShowHighlight()
    {
        // Starting from the current state avoids a jump when the finger returns while the ring is
        // still closing. The ring must stay active after opening, so it isn't disabled at the end.
        highlightAnimController.PlayAnimation(AnimConstants.OpenKey, null, animationFromCurrentState: true, disableOnFinish: false);
        Land?.IsMarked = true;
    }

    public void HideHighlight()
    {
        // The ring is disabled only after it has shrunk, because disabling it at once would cut
        // off the animation.
        highlightAnimController.PlayAnimation(AnimConstants.CloseKey, null, animationFromCurrentState: true, disableOnFinish: true);
        Land?.IsMarked = false;
    }

    public void AnimateDamage() => stateAnimController.PlayAnimation(DAMAGE, null, animationFromCurrentState: true, disableOnFinish: false);

    protected override void OnDisable()
    {
        highlightAnimController.Stop();
        stateAnimController.Stop();
    }

    private static AnimController Highlight(Transform ring, Transform chip)
    {
        // One animation drives both transforms, so ring and chip stay in step. Closing leaves the
        // ring at 0.6, from which the next opening lets it grow to 1 again.
        return new AnimController { animations = { Resize(AnimConstants.OpenKey, 1, POINTED_AT), Resize(AnimConstants.CloseKey, 0.6f, 1) } };

        Anim Resize(string key, float ringScale, float chipScale) => new(key)
        {
            new ScaleAnim { targetTransform = ring, toScale = ringScale, duration = Motion.QUICK },
            new ScaleAnim { targetTransform = chip, toScale = chipScale, duration = Motion.QUICK },
        };
    }

    private static AnimController Flinch(Transform chip) => new()
    {
        animations =
        {
            new Anim(DAMAGE)
            {
                // The curve runs to 0.86 and back, so the chip regains its size without a second
                // animation.
                new ScaleAnim { targetTransform = chip, toScale = 0.86f, duration = Motion.LEAVING, curve = Motion.ThereAndBack },
            },
        },
    };

    private sealed class Ring : Widget
    {
        private const float RADIUS = 80;

        public Ring()
        {
            Touchable = false;
            Place = Place.Centre(2 * RADIUS, 2 * RADIUS);
        }

        protected override void Draw(SKCanvas canvas)
        {
            Shape circle = Shapes.Disc(new SKPoint(RADIUS, RADIUS), RADIUS);
            canvas.Glow(circle, Palette.EMBER.Bright, 30, isChosen: false);
            // The three lines follow the same circle from the widest to the narrowest, so each
            // leaves the edges of the one before visible. In the reverse order, the ink would
            // cover the others.
            canvas.Outline(circle, Palette.INK, 16);
            canvas.Outline(circle, Palette.EMBER.Bright, 9);
            canvas.Outline(circle, Palette.EMBER.Light, 3);
        }
    }
}
