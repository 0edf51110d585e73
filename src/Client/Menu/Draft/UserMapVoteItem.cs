/*
 * Initialize keeps nothing of a vote but whether it comes from a VIP, and Draw picks the wax, the
 * symbol and its colour by that. The ribbons are painted first, so that the seal covers their
 * upper ends.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>One vote, drawn as a seal with two ribbons. VIPs have a brass one with a crown.</summary>
public sealed class UserMapVoteItem : Widget, IPoolObject<UserMapVote>
{
    public const float HEIGHT = 220;

    private const float RADIUS = 78;

    private static readonly SealWax WAX = new(Palette.WAX), BRASS = new(Palette.BRASS);

    private bool isVip;

    public UserMapVoteItem()
    {
        Width = 2 * RADIUS;
        Height = HEIGHT;
        Touchable = false;
    }

    public void Initialize(UserMapVote vote) => ChangeLook(ref isVip, vote.vip);

    protected override void Draw(SKCanvas canvas)
    {
        SealWax wax = isVip ? BRASS : WAX;
        var middle = new SKPoint(RADIUS, RADIUS);
        foreach (float degrees in (ReadOnlySpan<float>)[-17, 17])
        {
            // Starts at the middle of the seal and is centred on it, from 54 to 102. It ends at 78
            // + 134 = 212, which leaves room within HEIGHT for the rotation.
            Shape tail = Shapes.Pennant(SKRect.Create(RADIUS - 24, RADIUS, 48, 134), 20);
            // Saved and restored for each ribbon; otherwise the second rotation would add to the
            // first and the seal would be turned as well.
            canvas.Save();
            canvas.RotateDegrees(degrees, RADIUS, RADIUS);
            canvas.Fill(tail, wax.Accent.Dark);
            canvas.Outline(tail, Palette.INK, 5);
            canvas.Restore();
        }

        wax.Draw(canvas, Shapes.Seal(middle, RADIUS, seed: 9), middle, RADIUS);
        canvas.Symbol(Artwork.Symbol(isVip ? "Crown" : "Flame"), middle, 84, isVip ? Palette.BRASS.Deep : Palette.VELLUM);
    }
}
