/*
 * Shows a player's avatar with a short piece of his line and its mark below. Colour and mark come
 * from the same StatsViewController methods as those in the graph, so the two agree. Initialize
 * has to run before the first drawing, which needs the player.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A player in the key of the graph, with the colour and the mark of his line.</summary>
public sealed class StatsPlayerItem : Widget, IPoolObject<Player>
{
    public const float HEIGHT = 250;

    private const float WIDTH = 292, AVATAR = 168, LINE = 64;

    private readonly AvatarHexagon avatarView;
    private Player player = null!;

    public StatsPlayerItem()
    {
        Touchable = false;
        Width = WIDTH;
        Height = HEIGHT;
        avatarView = AddChild(new AvatarHexagon { Size = AVATAR, Place = Place.At(Spot.TOP) });
    }

    public void Initialize(Player content)
    {
        player = content;
        avatarView.Show(player);
        Redraw();
    }

    protected override void Draw(SKCanvas canvas)
    {
        // At 84 + 132 = 216 from the top, between the avatar's lower edge at 168 and the item's at
        // 250.
        var middle = new SKPoint(Width / 2, AVATAR / 2 + 132);
        SKColor color = StatsViewController.GetLineColor(player);
        canvas.Fill(SKRect.Create(middle.X - LINE, middle.Y - 10, 2 * LINE, 20), Palette.INK);
        canvas.Fill(SKRect.Create(middle.X - LINE + 4, middle.Y - 5, 2 * LINE - 8, 10), color);
        StatsViewController.GetMark(player).Draw(canvas, middle, 17, color);
    }
}
