using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>
/// What a widget draws, kept as pixels, for machines without a graphics chip: there a soft, grained surface takes a
/// hundred times as long to paint as to copy. The pixels are made for the place and size at which the widget holds still;
/// while it moves, the last ones are stretched.
/// </summary>
internal sealed class KeptLook
{
    /// <summary>Texts and plain pictures take no more steps than this, and are quicker drawn than kept.</summary>
    private const int FEW_STEPS = 4;

    /// <summary>Frames in the same place after which a look is painted for it. Between two movements there may be one or two.</summary>
    private const int AT_REST = 3;

    /// <summary>
    /// A widget that has changed before more than this many drawings in a row is drawn directly, as it will change again.
    /// </summary>
    private const int RESTLESS = 2;

    /// <summary>Pixels that are stretched more than this look blurred, even while they grow.</summary>
    private const float MOST_STRETCHED = 1.5f;

    private static readonly SKRect EVERYWHERE = SKRect.Create(-1e5f, -1e5f, 2e5f, 2e5f);
    private static readonly SKSamplingOptions SMOOTH = new(SKFilterMode.Linear);
    private static readonly List<Widget> UNSETTLED = [];

    private SKPicture? steps;
    private SKImage? pixels;
    private SKRect room;
    private Place madeFor, lastSeen;
    private int framesAtRest, changesInARow;
    private bool isChanged;

    public static void Draw(SKCanvas canvas, Widget widget)
    {
        KeptLook look = widget.Look ??= new KeptLook();
        look.changesInARow = look.isChanged ? look.changesInARow + 1 : 0;
        look.isChanged = false;
        if (look.changesInARow > RESTLESS || widget is CameraImage)   // the world may hold pictures that only the driver can draw
        {
            widget.DrawOn(canvas);
            return;
        }

        look.steps ??= Record(widget);
        if (look.steps.GetApproximateOperationCount(true) <= FEW_STEPS)
        {
            canvas.DrawPicture(look.steps);
            return;
        }

        Place place = Place.Of(widget);
        look.framesAtRest = place == look.lastSeen ? look.framesAtRest + 1 : 0;
        look.lastSeen = place;
        if (look.pixels is null || place.ScaleX > MOST_STRETCHED * look.madeFor.ScaleX || (place != look.madeFor && look.framesAtRest == AT_REST))
            look.Paint(place, canvas.Context as GRContext);
        else if (place != look.madeFor)
            UNSETTLED.Add(widget);
        if (look.pixels is not null)
            canvas.DrawImage(look.pixels, look.room, SMOOTH);
    }

    /// <summary>Has what moved in this frame drawn once more, so that it ends up sharp.</summary>
    public static void Settle()
    {
        foreach (Widget widget in UNSETTLED)
            widget.Rect.LookChanged();
        UNSETTLED.Clear();
    }

    public void Forget()
    {
        steps?.Dispose();
        pixels?.Dispose();
        steps = null;
        pixels = null;
        isChanged = true;
    }

    private static SKPicture Record(Widget widget)
    {
        using var recorder = new SKPictureRecorder();
        // With an R-tree (true) the recorder also finds out how much room the drawing takes.
        widget.DrawOn(recorder.BeginRecording(EVERYWHERE, true));
        return recorder.EndRecording();
    }

    private void Paint(Place place, GRContext? driver)
    {
        pixels?.Dispose();
        pixels = null;
        madeFor = place;
        SKMatrix matrix = place.Matrix;
        SKRect area = matrix.MapRect(steps!.CullRect);
        // Nothing is kept of what lies off the screen by more than a screen.
        area.Intersect(new SKRect(-Screen.Width, -Screen.Height, 2 * Screen.Width, 2 * Screen.Height));
        var whole = new SKRect(MathF.Floor(area.Left), MathF.Floor(area.Top), MathF.Ceiling(area.Right), MathF.Ceiling(area.Bottom));
        if (whole.Width <= 0 || whole.Height <= 0)
            return;

        using SKSurface surface = SKSurface.Create(new SKImageInfo((int)whole.Width, (int)whole.Height),
            new SKSurfaceProperties(SKPixelGeometry.Unknown));
        StripPainter.Draw(steps, surface, matrix.PostConcat(SKMatrix.CreateTranslation(-whole.Left, -whole.Top)));
        pixels = Pictures.HandOver(surface.Snapshot(), driver);
        room = matrix.Invert().MapRect(whole);
    }

    /// <summary>Where the upper left corner of a widget lies on the screen, and how large its units are there.</summary>
    private readonly record struct Place(float X, float Y, float ScaleX, float ScaleY)
    {
        public SKMatrix Matrix => SKMatrix.CreateScaleTranslation(ScaleX, ScaleY, X, Y);

        /// <summary>
        /// What is turned or mirrored can't meet the screen's pixels anyway, so it is painted as if it stood in the middle.
        /// </summary>
        public static Place Of(Widget widget)
        {
            Matrix4x4 world = widget.Transform.LocalToWorld;
            if (world is not { M12: 0, M21: 0, M11: > 0, M22: > 0 })
            {
                (float across, float down) = (Length(world.M11, world.M12), Length(world.M21, world.M22));
                return new Place((Screen.Width - widget.Width * across) / 2, (Screen.Height - widget.Height * down) / 2, across, down);
            }

            Vector3 corner = Vector3.Transform(new Vector3(widget.Rect.Min.X, widget.Rect.Max.Y, 0), world);
            return new Place(Round(corner.X), Round(Screen.Height - corner.Y), world.M11, world.M22);
        }

        // Rounded, or turning alone would change it.
        private static float Length(float x, float y) => MathF.Round(float.Hypot(x, y), 3);

        // To a sixteenth of a pixel: nobody sees smaller steps.
        private static float Round(float position) => MathF.Round(position * 16) / 16;
    }
}
