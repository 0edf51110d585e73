/*
 * Shows the prize wheel's centre, either with a reward or with a flame as the idle picture. The
 * constructor adds all three child widgets once, and Show only switches them on or off and fills
 * them. Draw paints just the fixed disc and wax seal, which don't depend on the reward. Cheer
 * animates the scale of the whole hub, and OnDisable restores that scale.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The middle of the wheel. While the wheel turns, it shows the reward under the pointer.</summary>
public sealed class WheelHub : Widget
{
    private const float RADIUS = 230;
    private static readonly Gradient BRASS = new(Palette.BRASS.Light, Palette.BRASS.Bright, Palette.BRASS.Dark);
    private static readonly SealWax WAX = new(Palette.WAX);

    private readonly SymbolImage flame = new() { Symbol = "Flame", Color = Palette.EMBER.Light, Place = Place.Centre(230, 230) };
    private readonly PrizePicture rewardIcon = new() { Size = 250, Place = Place.At(Spot.CENTRE, 0, -40) };
    private readonly Label rewardAmount = new()
    {
        Format = TextStyle.Display(96).Centred.Outlined(8), Place = Place.At(Spot.CENTRE, 0, 120, 300, 130),
    };

    public WheelHub()
    {
        Touchable = false;
        Place = Place.Centre(2 * RADIUS, 2 * RADIUS);
        AddChild(flame);
        AddChild(rewardIcon);
        AddChild(rewardAmount);
    }

    public void Show(WheelReward? reward)
    {
        // All three switches are set before the early return, so that a null reward also hides the
        // picture and amount of the previous one.
        rewardIcon.Active = reward is not null;
        rewardAmount.Active = reward is not null;
        flame.Active = reward is null;
        if (reward is null)
            return;

        rewardIcon.Show(reward);
        rewardAmount.Text = Formats.Number(reward.GetAmount());
    }

    /// <summary>
    /// The scale is 1 where the curve gives 0, and 1.45 where it gives 1.
    /// </summary>
    public void Cheer() =>
        StartRoutine(Routines.Over(0.9f, share => Transform.LocalScale = new Vector3(1 + 0.45f * Motion.ThereAndBack.Evaluate(share))));

    /// <summary>
    /// Without this, a hub that is disabled in the middle of a pulse would keep its enlarged size.
    /// </summary>
    protected override void OnDisable() => Transform.LocalScale = Vector3.One;

    protected override void Draw(SKCanvas canvas)
    {
        var middle = new SKPoint(RADIUS, RADIUS);
        Shape boss = Shapes.Disc(middle, RADIUS);
        canvas.Drop(boss, Shadow.PANEL);
        canvas.Fill(boss, BRASS);
        canvas.Outline(boss, Palette.INK, 10);
        WAX.Draw(canvas, Shapes.Seal(middle, RADIUS - 36, 31), middle, RADIUS - 36);
    }
}
