using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace EmberAndOath.Engine;

/// <summary>Draws with the processor and copies each frame into the window.</summary>
internal sealed unsafe class WindowRasterSurface : WindowSurface
{
    private readonly SDL_Window* window;
    private readonly bool isSeen;
    private readonly SKPictureRecorder recorder = new();
    private bool isRecording;

    public WindowRasterSurface(SDL_Window* window, bool isSeen)
    {
        this.window = window;
        this.isSeen = isSeen;
        // An accelerated frame buffer would replace the window at its first frame: it would close and open again.
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
    }

    public override string Name => "raster";

    public override bool IsSoftware => true;

    public override SKCanvas Begin(int width, int height)
    {
        base.Begin(width, height);
        isRecording = true;
        return recorder.BeginRecording(SKRect.Create(width, height));
    }

    public override void Finish()
    {
        if (!isRecording)
            return;

        isRecording = false;
        using SKPicture frame = recorder.EndRecording();
        StripPainter.Draw(frame, Surface);
    }

    public override void Dispose()
    {
        recorder.Dispose();
        base.Dispose();
    }

    public override void Present()
    {
        Finish();
        if (!isSeen)
            return;
        SDL_Surface* screen = SDL_GetWindowSurface(window);
        if (screen == null)
            return;
        using SKPixmap pixels = Surface.PeekPixels();
        // During a resize the window may already have another size than the frame.
        int width = Math.Min(screen->w, pixels.Width), height = Math.Min(screen->h, pixels.Height);
        SDL_ConvertPixels(width, height, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888, pixels.GetPixels(), pixels.RowBytes,
            screen->format, screen->pixels, screen->pitch);
        SDL_UpdateWindowSurface(window);
    }

    protected override SKSurface Create(int width, int height) =>
        SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul), PROPERTIES);
}
