/*
 * Draws a calendar day as a plate with a coloured head, the day's number and two rings. Setting
 * State changes the tone and the colour of the number at once, while Draw picks the head's
 * gradient from State each time it runs.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The background of a day in the calendar, with its number at the top, hanging from two rings.</summary>
public sealed class CalendarLeaf : Stage
{
    private const float HEAD = 190;
    private static readonly Gradient WAX = new(Palette.WAX.Bright, Palette.WAX.Base, Palette.WAX.Dark);
    private static readonly Gradient SOOT = new(Palette.SOOT_4, Palette.SOOT_3), VELLUM = new(Palette.VELLUM_LIGHT, Palette.VELLUM_DARK);
    private static readonly Gradient BRASS = new(Palette.BRASS.Light, Palette.BRASS.Base, Palette.BRASS.Dark);

    public readonly Caption dayLabel = new() { Format = TextStyle.Display(80).Centred, Place = Place.Top(120, 30, 60, 30) };

    public CalendarLeaf()
    {
        Bite = 34;
        LightAt = new SKPoint(0.5f, 0.4f);
        AddChild(dayLabel);
    }

    public RewardState State
    {
        get;
        set
        {
            // Setting the same state again ends here, so the tone and the text format aren't
            // rebuilt.
            if (!ChangeLook(ref field, value))
                return;

            IsReady = value == RewardState.READY;
            Tone = IsReady ? StageTone.EMBER : StageTone.SOOT;
            dayLabel.Format = dayLabel.Format.In(IsReady ? Palette.PAPER_INK : value == RewardState.TAKEN ? Palette.TEXT_QUIET : Palette.TEXT);
        }
    }

    protected override void Draw(SKCanvas canvas)
    {
        // The base is drawn first, so the head and then the rings lie on top of it.
        base.Draw(canvas);
        Shape head = Shapes.Plate(Width, HEAD, Bite);
        canvas.Fill(head, State switch { RewardState.READY => VELLUM, RewardState.TAKEN => SOOT, _ => WAX });
        canvas.Grain(head);
        canvas.Outline(head, Palette.INK, 8);
        DrawRing(canvas, Width * 0.2f);
        DrawRing(canvas, Width * 0.8f);
    }

    private static void DrawRing(SKCanvas canvas, float x)
    {
        // The ring's lower end is at 46 whatever its length, which is 8 below the centre of the
        // hole, so the ring seems to pass into it.
        Shape ring = Shapes.Rounded(SKRect.Create(x - 13, 46 - DailyRewardItem.RING, 26, DailyRewardItem.RING), 13);
        canvas.Fill(Shapes.Disc(new SKPoint(x, 38), 20), Palette.INK);
        canvas.Fill(ring, BRASS.Across(x - 13, x + 13));
        canvas.Outline(ring, Palette.INK, 6);
    }
}
