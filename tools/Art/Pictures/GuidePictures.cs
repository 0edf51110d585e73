using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>The two officers who explain the game, and the hand that shows where to press.</summary>
public static class GuidePictures
{
    // Below their feet there is room for the outline: they also stand in the middle of the screen.
    private const int WIDTH = 1060, HEIGHT = 1010, FOOT = 40, HEAD = 660, HAND = 600;

    private static readonly Tones Teal = Tones.From(SKColor.Parse("#2C7E88")), Wine = Tones.From(SKColor.Parse("#8C3434"));

    [InAtlas("avatars", "guides")]
    public static IEnumerable<Sprite> All() =>
    [
        new("Captain", WIDTH, HEIGHT + FOOT, canvas => DrawOfficer(canvas, Teal, medals: 2)),
        new("General", WIDTH, HEIGHT + FOOT, canvas =>
        {
            DrawOfficer(canvas, Wine, medals: 3);
            Place(canvas, Piece.Bone("beard"), WIDTH / 2, HEIGHT - 400, 270);
        }),
        new("PointingHand", HAND, HAND, DrawHand),
    ];

    private static void DrawOfficer(SKCanvas canvas, Tones cloth, int medals)
    {
        const float MIDDLE = WIDTH / 2, HEAD_Y = HEIGHT - 668;
        Place(canvas, new Piece("coat", cloth), MIDDLE, HEIGHT - 492, 1000);
        Place(canvas, new Piece("collar", cloth.Dyed(Tones.Ink)), MIDDLE, HEIGHT - 440, 760);
        foreach (int side in new[] { -1, 1 })
            Place(canvas, Piece.Brass("epaulette") with { Turn = side * 24 }, MIDDLE + side * 352, HEIGHT - 318, 300);
        for (int i = 0; i < medals; i++)
            Place(canvas, i % 2 == 0 ? Piece.Brass("star-medal") : new Piece("star-medal", Tones.Silver), MIDDLE + 150 + i * 90, HEIGHT - 150, 130);

        // The lines of the face are gaps; they show what lies behind.
        using var ink = new SKPaint { IsAntialias = true, Color = Tones.Ink };
        canvas.DrawOval(MIDDLE, HEAD_Y + HEAD * 0.1f, HEAD * 0.27f, HEAD * 0.35f, ink);
        canvas.DrawRect(MIDDLE - HEAD * 0.28f, HEAD_Y - HEAD * 0.36f, HEAD * 0.56f, HEAD * 0.36f, ink);
        Place(canvas, Piece.Vellum("police-officer-head"), MIDDLE, HEAD_Y, HEAD);
        Place(canvas, Piece.Ember("flame"), MIDDLE, HEAD_Y - HEAD * 0.285f, HEAD * 0.13f);
    }

    // The finger's tip lies 40 from the left and the upper edge.
    private static void DrawHand(SKCanvas canvas)
    {
        const float X = 255, Y = 245, TURN = 86, WRIST = 872;
        canvas.Save();
        // The wrist ends in the cuff.
        using (var end = new SKPathBuilder())
        {
            end.MoveTo(-HAND, -HAND);
            end.LineTo(WRIST + HAND, -HAND);
            end.LineTo(-HAND, WRIST + HAND);
            end.Close();
            using SKPath kept = end.Detach();
            canvas.ClipPath(kept, antialias: true);
        }

        Place(canvas, Piece.Vellum("pointing") with { Mirrored = true, Turn = TURN }, X, Y, IconSets.SHAPE_SIZE);
        canvas.Restore();
        Place(canvas, new Piece("cuff", Teal) { Mirrored = true, Turn = TURN }, X, Y, IconSets.SHAPE_SIZE);
    }

    private static void Place(SKCanvas canvas, Piece piece, float x, float y, float size) => piece.Draw(canvas, new SKPoint(x, y), size);
}
