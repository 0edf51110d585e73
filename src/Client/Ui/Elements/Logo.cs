/*
 * Draws the game's title as one vector picture: two words, a flame and a wax seal with an
 * ampersand between them. The first draw runs Record, which paints the parts from back to front
 * into an SKPicture, and later draws only replay it, as nothing in it depends on state that
 * changes. DrawWord and DrawAnd stack copies of the same letters through Write and leave the
 * gradient face to WriteIn, which comes last.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The game's logo: its name with a seal and a flame in the middle.</summary>
public sealed class Logo : Piece
{
    private const float WIDTH = 2500, HEIGHT = 640, WORD = 300, BASE = 400, GAP = 190;

    // "Flame" by the game-icons artists, 512 units square.
    internal const string FLAME =
        "M245.05 15.514c34.29 48.815-23.535 320.54-90.302 136.72C106.796 325.11 38.956 332.518 38.876 252.55c-71.6 79.31 43.824 "
        + "220.767 87.376 243.935h52.127c-45.92-40.016-76.784-78-82.176-135.968c47.312 9.423 71.855 20.96 81.263-62.048c60.736 "
        + "86.59 100.944-49.376 137.184-107.12c-1.647 40.32-3.343 93.456 22.848 129.888c8.736 12.143 33.232 16.11 54.736 "
        + "15.807c-9.92 16.08-44.848 69.376-17.008 89.2s33.072-.384 25.856 16.176c-13.264 20.88-22.992 39.375-59.072 "
        + "54.063h56.064c59.44-18.72 111.807-91.663 94.607-135.535c-22.015 18.657-43.774 30.897-61.294 29.537c49.12-72.08 "
        + "37.84-145.903 14.752-221.342c-20.224 72.383-33.488 82.495-54.576 99.52c29.104-68.657-85.44-214.448-146.51-253.15z";

    private static readonly SKPoint MIDDLE = new(1410, BASE);   // right of the middle, as the first word is longer
    private static readonly Gradient EMBER = new(
        (0, Palette.Rgb(0xC23A0C)), (0.45f, Palette.Rgb(0xF47A22)), (0.85f, Palette.Rgb(0xFFC35A)), (1, Palette.Rgb(0xFFF1C0)));
    private static readonly Gradient OATH = new((0, Palette.Rgb(0xFFF9EA)), (0.55f, Palette.Rgb(0xF0DDB6)), (1, Palette.Rgb(0xBF9A62)));
    private static readonly Gradient AND = new(Palette.Rgb(0xFFF9EA), Palette.Rgb(0xF0D3A0));

    private readonly SealWax wax = new(Palette.WAX);
    private SKPicture? picture;

    public Logo() : base(WIDTH, HEIGHT) => Touchable = false;

    protected override void DrawPiece(SKCanvas canvas) => canvas.DrawPicture(picture ??= Record());

    protected override void OnDestroy() => picture?.Dispose();

    private SKPicture Record()
    {
        using var recorder = new SKPictureRecorder();
        SKCanvas canvas = recorder.BeginRecording(SKRect.Create(-200, -200, WIDTH + 400, HEIGHT + 400));
        // The rooms keep GAP from MIDDLE: EMBER gets x 0 to 1220 and OATH 1600 to 2500. Both are
        // aligned towards the seal, so the space beside it doesn't depend on how wide the words
        // are.
        DrawWord(canvas, "EMBER", TextAlignment.Right, new SKRect(0, BASE - 200, MIDDLE.X - GAP, BASE + 200), EMBER);
        DrawWord(canvas, "OATH", TextAlignment.Left, new SKRect(MIDDLE.X + GAP, BASE - 200, WIDTH, BASE + 200), OATH);
        // Centred at y 210 and drawn before the seal, so the wax covers the flame where they
        // overlap.
        Woodcut.Draw(canvas, FLAME, MIDDLE with { Y = BASE - 190 }, 400, Woodcut.EMBER);
        canvas.Drop(Shapes.Seal(MIDDLE, 200, 20), Shadow.Glow(Palette.WAX.Bright, 50, 0.85f));
        wax.Draw(canvas, Shapes.Seal(MIDDLE, 200, 20), MIDDLE, 200);
        DrawAnd(canvas);
        return recorder.EndRecording();
    }

    private static void DrawWord(SKCanvas canvas, string word, TextAlignment alignment, SKRect room, Gradient face)
    {
        TextFormat format = TextStyle.Display(WORD) with { Weight = 900, Alignment = alignment, LetterSpacing = 6 };
        Write(canvas, word, room, format.Outlined(22) with
        {
            Color = Palette.INK, ShadowColor = SKColors.Black.Fade(0.7f), ShadowY = 24, ShadowBlur = 60,
        });
        // Only the top and left edges move, so the room shrinks instead of shifting: EMBER gets 4
        // to 1220 and, aligned right, still ends at 1220.
        Write(canvas, word, room with { Top = room.Top + 28, Left = room.Left + 4 }, format.In(Palette.INK));
        Write(canvas, word, room, format with { OutlineWidth = 8, OutlineColor = Palette.BRASS.Base });
        // Narrower than the outline before it, so a rim of the lighter brass stays visible.
        Write(canvas, word, room, format with { OutlineWidth = 3.5f, OutlineColor = Palette.BRASS.Deep });
        WriteIn(canvas, word, room, format, face);
    }

    private static void DrawAnd(SKCanvas canvas)
    {
        var room = new SKRect(MIDDLE.X - 200, BASE - 200, MIDDLE.X + 200, BASE + 200);
        TextFormat format = TextStyle.Display(WORD).Centred with { Weight = 900 };
        Write(canvas, "&", room with { Top = room.Top + 20, Left = room.Left + 8 }, format.In(Palette.WAX.Deep));
        Write(canvas, "&", room, format with { OutlineWidth = 7, OutlineColor = Palette.WAX.Dark });
        WriteIn(canvas, "&", room, format, AND);
    }

    private static void Write(SKCanvas canvas, string text, SKRect room, TextFormat format)
    {
        using TextLayout layout = TextLayout.Create(text, format with { MinSize = 0 }, room.Width, room.Height);
        canvas.Save();
        canvas.Translate(room.Left, room.Top);
        layout.Draw(canvas);
        canvas.Restore();
    }

    /// <summary>
    /// The letters go into a layer of their own, because SrcIn keeps the gradient only where the
    /// layer already has paint. Without the layer, everything drawn before would count as paint,
    /// and the whole room would be filled. The gradient runs from y 290 to 510 in the canvas's
    /// coordinates, whatever the room is.
    /// </summary>
    private static void WriteIn(SKCanvas canvas, string text, SKRect room, TextFormat format, Gradient face)
    {
        using var onlyInside = new SKPaint { Shader = face.Down(BASE - 110, BASE + 110), BlendMode = SKBlendMode.SrcIn };
        canvas.SaveLayer(room, null);
        Write(canvas, text, room, format);
        canvas.DrawRect(room, onlyInside);
        canvas.Restore();
    }
}
