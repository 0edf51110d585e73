/*
 * Composes larger pictures out of the figures that TroopPictures draws in its own square of 192
 * pixels. DrawGroup places bases and figures by one of three tables, while DrawSquare fits the
 * first shape of a skin on a tile by itself. All goes through Skins.All and makes two sprites for
 * each skin; MenuBox makes two for the one skin that its caller hands in.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>Skins as they are shown in menus: the whole troop, a square with its best piece, and the two pictures of the home page.</summary>
public static class SkinPreviews
{
    private const int SQUARE = 192;

    // Where each figure stands in a group, from the back to the front: number, left, top, scale.
    private static readonly (int Number, float X, float Y, float Scale)[] row =
        [(4, 254, -3, 1.17f), (3, 138, 10, 1.13f), (2, 50, 30, 1.06f), (1, -34, 42, 1.04f)];
    private static readonly (int Number, float X, float Y, float Scale)[] crowd =
        [(4, 150, 0, 1.2f), (4, 8, 12, 1.12f), (3, 250, 84, 1), (3, 80, 92, 1), (2, 0, 124, 0.84f), (1, 178, 122, 0.88f)];
    private static readonly (int Number, float X, float Y, float Scale)[] pieces =
        [(2, 116, -6, 1.06f), (1, 4, 0, 1.06f), (1, 74, 32, 0.94f)];

    [InAtlas("skins", "skins")]
    public static IEnumerable<Sprite> All() => Skins.All.SelectMany(skin => new[]
    {
        new Sprite(skin.Name + "_Preview", 480, 232, canvas => DrawGroup(canvas, skin, row)),
        new Sprite(skin.Name + "_Square", SQUARE, SQUARE, canvas => DrawSquare(canvas, skin)),
    });

    public static IEnumerable<Sprite> MenuBox(Skin skin) =>
    [
        new(skin.Name + "_MainBoxTroops", 448, 288, canvas => DrawGroup(canvas, skin, crowd)),
        new(skin.Name + "_MainBoxTokens", 320, 208, canvas => DrawGroup(canvas, skin, pieces)),
    ];

    private static void DrawGroup(SKCanvas canvas, Skin skin, (int Number, float X, float Y, float Scale)[] group)
    {
        SKColor colour = skin.Ground.Towards(SKColors.White, 0.3f);
        foreach ((int number, float x, float y, float scale) in group)
        {
            canvas.Save();
            // Moving comes before scaling, so left and top are pixels of the finished picture.
            // Figure 4 of the row is 192 * 1.17 = 225 pixels wide and starts at 254, so it ends at
            // 479 of 480.
            canvas.Translate(x, y);
            canvas.Scale(scale);
            TroopPictures.DrawBase(canvas, number, colour);
            TroopPictures.Draw(canvas, skin, number);
            canvas.Restore();
        }
    }

    private static void DrawSquare(SKCanvas canvas, Skin skin)
    {
        Grounds.DrawTile(canvas, SQUARE, skin.Ground);
        using SKPath figure = IconSets.Shape(skin.Troops[0]).Fitted(SKRect.Create(34, 30, SQUARE - 68, SQUARE - 72));
        canvas.Cut(figure, skin.Tones, SQUARE);
        if (skin.Flag == null)
            return;
        // The flag is painted last and lies over the figure. A nation may lack one too, as SOVIET
        // does.
        canvas.Save();
        canvas.Translate(104, 118);
        canvas.Scale(0.62f);
        FlagPictures.Draw(canvas, skin.Flag);
        canvas.Restore();
    }
}
