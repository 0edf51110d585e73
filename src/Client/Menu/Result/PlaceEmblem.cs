/*
 * Shows a finishing place as a hexagonal medal with a title, and adds decorations for the best
 * places. The constructor builds every variant once, together with a single arrival animation.
 * Show then turns parts on or off, sets the colours and texts for a place counted from 0, and
 * plays the animation. The nested Face draws the medal itself with its numeral.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The medal for a place in a match: brass with wings and a crown for the winner, then silver, bronze, and iron for all others.</summary>
public sealed class PlaceEmblem : Widget
{
    public const float WIDTH = 1900;

    /// <summary>
    /// At adds ABOVE_MIDDLE to each height, so the title at -540 ends up at 230 - 540 = -310 from
    /// the middle of the emblem, and the crown at 230 + 470 = 700.
    /// </summary>
    private const float MEDAL = 560, ABOVE_MIDDLE = 230, WING = 860, WING_AWAY = 540, CLOTH_BELOW_MIDDLE = 700;

    /// <summary>
    /// Indexed by place from 0, with the last entry serving all later places. Show and the wreaths
    /// rely on this order.
    /// </summary>
    private static readonly Accent[] METALS =
        [Palette.BRASS, new(0xFFFFFF, 0xD5D2CB, 0xA39E96, 0x6B665F, 0x2F2B28), new(0xFFDDBF, 0xDB9A62, 0xAD6A38, 0x74401F, 0x3B1E0C), Palette.IRON];

    private readonly LightRays rays = new() { Place = At(0, 0, 3800, 3800) };
    private readonly Sparks sparks = new() { Place = Place.Fill() };
    private readonly Pennant cloth = new() { LightAt = new SKPoint(0.5f, 0.5f) };
    /// <summary>
    /// One wreath for each metal but the last, at the same index as its metal; iron has none.
    /// </summary>
    private readonly Widget[] laurels = [.. METALS[..^1].Select(metal => Cut(LargeShapes.LAURELS, metal, At(0, -20, 960, 960)))];
    /// <summary>
    /// The order counts: the constructor puts the first two, the wings, before the medal's face
    /// among the children, and the third, the crown, after it.
    /// </summary>
    private readonly Widget[] honours = [Wing(-1), Wing(1), Cut(LargeShapes.CROWN, Palette.BRASS, At(0, 470, 340, 340))];
    private readonly Face face = new() { Place = At(0, 0, MEDAL * Shapes.HEXAGON_WIDTH, MEDAL) };
    private readonly Ribbon title = new() { IsSoot = true, TextSize = 160, Place = At(0, -540, 1360, 240) };
    private readonly AnimController animController;

    public PlaceEmblem()
    {
        Touchable = false;
        cloth.Place = Place.Middle(940, -40, -CLOTH_BELOW_MIDDLE) with { AnchorMin = new Vector2(0.5f) };
        Children = [rays, sparks, cloth, honours[0], honours[1], .. laurels, face, honours[2], title];
        var arrival = new Anim(AnimConstants.OpenKey)
        {
            new LandingAnim { targetTransform = face.Transform, fromScale = 2.2f, duration = Motion.SLOW },
            new LandingAnim { targetTransform = title.Transform, fromScale = 0, delay = Motion.NORMAL, duration = Motion.SLOW },
        };
        // The face lands at once, the title after Motion.NORMAL and the honours after Motion.SLOW.
        // Honours are part of the animation for every place, though Show turns them on only for
        // the winner.
        foreach (Widget honour in honours)
            arrival.Add(new LandingAnim { targetTransform = honour.Transform, fromScale = 0, delay = Motion.SLOW, duration = Motion.SLOW });
        animController = SceneObject.Add(new AnimController { animations = { arrival } });
    }

    /// <param name="position">0 for the winner.</param>
    public void Show(int position)
    {
        // Position 1 gives the second metal, while position 3 and position 7 both give index 3,
        // iron.
        int metal = Math.Clamp(position, 0, METALS.Length - 1);
        // For iron no index matches, so this also turns off the wreath of an earlier call.
        foreach ((int index, Widget wreath) in laurels.Index())
            wreath.Active = index == metal;
        // The sparks belong to the winner as well, but aren't in honours because they don't land
        // with them.
        foreach (Widget honour in honours.Append(sparks))
            honour.Active = position == 0;
        // The first three places have a wreath and get WAX; the rest get SOOT.
        cloth.Tone = metal < laurels.Length ? StageTone.WAX : StageTone.SOOT;
        rays.Color = METALS[metal].Bright.Fade(position == 0 ? 0.2f : 0.1f);
        // Positions count from 0 and the medal from 1, so the winner sees a 1.
        face.Show(position + 1, METALS[metal]);
        title.Text = position switch
        {
            0 => Localization.Say(LocKey.GAME_OVER_VICTORY),
            1 => Localization.Say(LocKey.SECOND_PLACE),
            2 => Localization.Say(LocKey.THIRD_PLACE),
            _ => Localization.Prepare(Formats.Write($"{Localization.LocalizeKey(LocKey.POSITION)} {position + 1}")),
        };
        animController.Play(AnimConstants.OpenKey);
    }

    /// <summary>Relative to the middle of the medal.</summary>
    private static Place At(float x, float up, float width, float height) =>
        Place.Centre(width, height) with { Position = new Vector2(x, ABOVE_MIDDLE + up) };

    private static WoodcutImage Cut(string outline, Accent metal, Place place, bool isMirrored = false) =>
        new() { Outline = outline, Tones = [metal.Light, metal.Bright, metal.Base, metal.Deep], Place = place, IsMirrored = isMirrored };

    /// <summary>
    /// Side is -1 for left and 1 for right. It sets the sign of the distance, and only the right
    /// wing is mirrored, so the outline has to be that of a left one.
    /// </summary>
    private static WoodcutImage Wing(int side) => Cut(LargeShapes.WING, Palette.BRASS, At(side * WING_AWAY, 110, WING, WING), isMirrored: side > 0);

    private sealed class Face : Widget
    {
        private readonly Label numeral = new() { Place = Place.Fill() };
        private Accent metal = Palette.BRASS;

        public Face() => AddChild(numeral);

        public void Show(int place, Accent made)
        {
            // Draw takes its colours from this field, while the numeral gets its own below, so
            // both must change together.
            ChangeLook(ref metal, made);
            numeral.Text = Formats.Number(place);
            numeral.Format = TextStyle.Display(420).In(made.Deep).Centred;
        }

        protected override void Draw(SKCanvas canvas)
        {
            var middle = new SKPoint(Width / 2, Height / 2);
            Shape rim = Shapes.Hexagon(middle, MEDAL), inner = Shapes.Hexagon(middle, MEDAL * 0.8f);
            canvas.Drop(rim, Shadow.PANEL);
            canvas.Fill(rim, new Gradient(metal.Light, metal.Bright, metal.Base, metal.Dark));
            // The gradient's centre lies 60 to the left of and 80 above the middle, as if light
            // fell from there.
            canvas.Fill(inner, new Gradient(metal.Light, metal.Bright, metal.Base).Around(middle - new SKPoint(60, 80), MEDAL * 0.6f));
            canvas.Grain(rim);
            canvas.Outline(inner, metal.Deep, 9);
            canvas.Outline(rim, Palette.INK, 18);
            // The clip applies to everything drawn after it, so the rays come last; set earlier,
            // it would cut off the outline of the rim.
            canvas.ClipPath(inner.Path, antialias: true);
            canvas.Rays(middle, MEDAL, 20, SKColors.White, 0.3f);
        }
    }
}
