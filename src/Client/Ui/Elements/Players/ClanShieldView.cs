/*
 * Draws a clan's shield with its emblem over it, both looked up at drawing time from the two
 * public fields. Code that sets these fields directly has to call UpdateUI afterwards, as both
 * Initialize overloads do in the end. ResetUI blanks the view until UpdateUI runs again.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The shield of a clan, with its colour and emblem.</summary>
public sealed class ClanShieldView : Piece
{
    private const float WIDTH = 176, HEIGHT = 200, EMBLEM = 116;

    /// <summary>From 1 to 25.</summary>
    public int shieldColor = 1;

    public AvatarType avatarType = AvatarType.AVATAR_0;

    private bool isEmpty;

    public ClanShieldView() : base(WIDTH, HEIGHT) => Touchable = false;

    public void Initialize(int shieldColor, AvatarType avatarType)
    {
        (this.shieldColor, this.avatarType) = (shieldColor, avatarType);
        UpdateUI();
    }

    public void Initialize(Clan clan) => Initialize(clan.shieldColor, clan.shieldAvatarType);

    public void UpdateUI()
    {
        isEmpty = false;
        Redraw();
    }

    /// <summary>Hides the shield, for a row whose clan isn't loaded yet.</summary>
    public void ResetUI() => ChangeLook(ref isEmpty, true);

    protected override void DrawPiece(SKCanvas canvas)
    {
        if (isEmpty)
            return;

        if (Artwork.Find(ResourcesController.CLAN_COLOR_ASSETS, ResourcesController.CLAN_COLOR_SPRITES, $"Clan_Color_{shieldColor}") is { } shield)
        {
            // The width follows from the fixed height and the sprite's proportions: a sprite of
            // 300 by 400 becomes 150 wide and starts at x = 13.
            float width = HEIGHT * shield.Width / shield.Height;
            canvas.Picture(shield, SKRect.Create((WIDTH - width) / 2, 0, width, HEIGHT));
        }

        if (avatarType > AvatarType.UNSUPPORTED)
            canvas.Picture(avatarType.GetIcon(), SKRect.Create((WIDTH - EMBLEM) / 2, HEIGHT * 0.45f - EMBLEM / 2, EMBLEM, EMBLEM));
    }
}
