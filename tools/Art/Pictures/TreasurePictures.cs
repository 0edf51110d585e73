/*
 * Paints rewards, currencies and task pictures in three sizes. The entries of the two tables are
 * lists of pieces, which the method Pieces paints one over the other; IsForSale looks at the name
 * and can override the size that belongs to the table. The cups for 1v1 and 2v2, the tokens and
 * the coin have drawing methods of their own. DrawToken serves both the single token and the pair.
 */
using SkiaSharp;
using static EmberAndOath.Art.Piece;

namespace EmberAndOath.Art;

/// <summary>What can be won, bought or counted: cups, coins, gems, tickets, and the tasks that lead to them.</summary>
public static class TreasurePictures
{
    /// <summary>
    /// Twice LARGE and three times SMALL. It goes by name, so an entry of either table can get it.
    /// </summary>
    private const int FOR_SALE = 384;
    private const int LARGE = 192;
    private const int SMALL = 128;

    /// <summary>
    /// The first piece lies at the back, the last in front: the mine-wagon of Shop_GemPack5 comes
    /// after its diamonds and covers them where they meet. Upper and lower case count, so Trophy
    /// here and trophy among the small ones are two sprites.
    /// </summary>
    private static readonly Dictionary<string, Piece[]> large = new()
    {
        ["COINS_FOR_DIAMONDS_1"] = [Brass("two-coins", 0, 0, 0.9)],
        ["COINS_FOR_DIAMONDS_2"] = [Brass("coins")],
        ["COINS_FOR_DIAMONDS_3"] = [Brass("coins-pile", 0, 0.04, 0.92), Sky("cut-diamond", 0.2, -0.3, 0.34)],
        ["Cup_EO"] = [Brass("trophy-cup"), Ember("flame", 0, -0.17, 0.36)],
        ["Egg"] = [Ember("easter-egg", 0, 0, 0.95)],
        ["FogOfWar"] = [Sky("fog"), Brass("spyglass", 0, 0, 0.8)],
        ["MaxCards"] = [Wax("card-random", 0, 0.06, 0.95), Ember("upgrade", 0.26, 0.24, 0.42)],
        ["Shop_Cards"] = [Brass("card-random")],
        ["Shop_Crown"] = [Brass("queen-crown")],
        ["Shop_GemPack1"] = [Sky("cut-diamond", -0.24, -0.16, 0.46), Sky("cut-diamond", 0.24, -0.16, 0.46), Sky("cut-diamond", 0, 0.14, 0.64)],
        ["Shop_GemPack2"] =
        [
            Sky("cut-diamond", 0, -0.3, 0.42), Sky("cut-diamond", -0.24, -0.08, 0.46), Sky("cut-diamond", 0.24, -0.08, 0.46),
            Sky("cut-diamond", -0.3, 0.24, 0.42), Sky("cut-diamond", 0.3, 0.24, 0.42), Sky("cut-diamond", 0, 0.22, 0.54),
        ],
        ["Shop_GemPack4"] = [Sky("cut-diamond", 0.26, 0.26, 0.42), Brass("swap-bag", -0.08, -0.04, 0.9), Sky("cut-diamond", -0.08, 0.14, 0.36)],
        ["Shop_GemPack5"] =
        [
            Sky("cut-diamond", -0.22, -0.24, 0.42), Sky("cut-diamond", 0.24, -0.22, 0.42), Sky("cut-diamond", 0.02, -0.28, 0.5),
            Brass("mine-wagon", 0, 0.1, 0.9),
        ],
        ["Shop_GemPack6"] = [Sky("cut-diamond", 0.08, -0.28, 0.44), Brass("open-treasure-chest", 0, 0.06)],
        ["Trophy"] = [Brass("laurels-trophy")],
    };

    private static readonly Dictionary<string, Piece[]> small = new()
    {
        ["ClanCommander_Icon"] = [Brass("queen-crown")],
        ["ClanOfficer_Icon"] = [new("crown", Tones.Silver)],
        ["Diamond_Icon"] = [Sky("cut-diamond")],
        ["Icon_Ticket"] = [Brass("ticket")],
        ["Loading_Error"] = [Ember("hazard-sign")],
        ["Tasks_AirRaid"] = [Ember("explosion-rays", 0.02, 0.27, 0.55), Vellum("bombing-run", 0, -0.1, 0.8)],
        ["Tasks_Battle"] = [Vellum("crossed-swords")],
        ["Tasks_Calendar"] = [Vellum("calendar")],
        ["Tasks_Chest"] = [Brass("locked-chest")],
        ["Tasks_League2"] = [Brass("ribbon-medal")],
        ["Tasks_Reinforcements"] = [Vellum("rally-the-troops")],
        ["Tasks_Target"] = [Vellum("archery-target")],
        ["Tasks_Trophy"] = [Brass("trophy-cup")],
        ["Tasks_Wheel"] = [Vellum("cartwheel")],
        ["hardcurrency"] = [Sky("cut-diamond")],
        ["key"] = [Brass("key")],
        ["ticket"] = [Brass("ticket")],
        ["trophy"] = [Brass("trophy-cup")],
    };

    /// <summary>
    /// The name has the last word on the size: Icon_Ticket stands in the small table but comes out
    /// at 384, while ticket, made of the same piece, stays at 128.
    /// </summary>
    [InAtlas("ui", "ui")]
    public static IEnumerable<Sprite> All() =>
    [
        .. large.Select(picture => Pieces(picture.Key, IsForSale(picture.Key) ? FOR_SALE : LARGE, picture.Value)),
        .. small.Select(picture => Pieces(picture.Key, IsForSale(picture.Key) ? FOR_SALE : SMALL, picture.Value)),
        new("Cup_1v1", LARGE, LARGE, canvas => DrawCup(canvas, Tones.Silver, "1")),
        new("Cup_2v2", LARGE, LARGE, canvas => DrawCup(canvas, Tones.Brass)),   // teams of three play for it as well
        new("TokenX2", LARGE, LARGE, DrawTwoTokens),
        new("softcurrency", SMALL, SMALL, DrawCoin),
        new("token", SMALL, SMALL, canvas => DrawToken(canvas, new(SMALL / 2f, SMALL / 2f - 2), SMALL * 0.78f)),
    ];

    /// <summary>
    /// The extent of the pieces grows with the picture, 115.2 at a size of 128 and 345.6 at 384, so
    /// one list works for each size. The centre lies a fixed 2 pixels above the middle, at 64, 62
    /// in the smallest.
    /// </summary>
    private static Sprite Pieces(string name, int size, Piece[] pieces) => new(name, size, size, canvas =>
    {
        foreach (Piece piece in pieces)
            piece.Draw(canvas, new SKPoint(size / 2f, size / 2f - 2), size * 0.9f);
    });

    /// <summary>The shop shows these far larger than other screens do.</summary>
    private static bool IsForSale(string name) => name.StartsWith("Shop_") || name.StartsWith("COINS_FOR_") || name == "Icon_Ticket";

    /// <summary>
    /// Without a number the cup stays bare. The number has to come after the cup, or the cup would
    /// cover it.
    /// </summary>
    private static void DrawCup(SKCanvas canvas, Tones tones, string? number = null)
    {
        using SKPath cup = IconSets.Shape("trophy-cup").Fitted(SKRect.Create(10, 10, LARGE - 20, LARGE - 26));
        canvas.Cut(cup, tones, LARGE);
        if (number is not null)
            canvas.CutText(number, SKRect.Create(70, 30, 52, 58), Tones.Wax, LARGE * 0.7f);
    }

    private static void DrawTwoTokens(SKCanvas canvas)
    {
        // The further token comes first, since the second, larger one overlaps it; the text goes
        // over both.
        DrawToken(canvas, new(118, 66), 106);
        DrawToken(canvas, new(78, 96), 126);
        canvas.CutText("×2", SKRect.Create(92, 112, 90, 64), Tones.Ember, LARGE);
    }

    /// <summary>
    /// All measures are shares of the height, so one drawing serves the three heights in use: 99.84
    /// (128 * 0.78), 106 and 126. At a height of 100 the inner hexagon gets 74, which leaves a rim
    /// of the outer one in view.
    /// </summary>
    private static void DrawToken(SKCanvas canvas, SKPoint centre, float height)
    {
        using SKPath edge = Shapes.Hexagon(centre, height);
        using SKPath face = Shapes.Hexagon(centre, height * 0.74f);
        canvas.Cut(edge, Tones.Wax, height * 1.3f);
        Grounds.Fill(canvas, face, Tones.Wax.Middle, Tones.Wax.Deep, Tones.Wax.Shade);
        Grounds.Edge(canvas, face, height * 0.03f);
        Brass("crossed-swords", 0, 0, 0.6).Draw(canvas, centre, height);
    }

    private static void DrawCoin(SKCanvas canvas)
    {
        var centre = new SKPoint(SMALL / 2f, SMALL / 2f - 3);
        using SKPath edge = Shapes.Circle(centre, 54);
        using SKPath face = Shapes.Circle(centre, 41);
        canvas.Cut(edge, Tones.Brass, SMALL);
        // One paint does for both the face and the flame. Its colour counts at the moment of each
        // drawing call, so making it light afterwards leaves the dark face as it is.
        using var dent = new SKPaint { IsAntialias = true, Color = Tones.Brass.Deep };
        canvas.DrawPath(face, dent);
        using SKPath flame = IconSets.Shape("flame").Fitted(SKRect.Create(centre.X - 28, centre.Y - 32, 56, 60));
        dent.Color = Tones.Brass.Light;
        canvas.DrawPath(flame, dent);
    }
}
