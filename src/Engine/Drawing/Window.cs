using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace EmberAndOath.Engine;

/// <summary>
/// The window, and what is drawn in it. Where there is no graphics driver the processor draws, and where there is no
/// display everything works the same, only unseen.
/// </summary>
public sealed unsafe class Window : IDisposable
{
    // Full screen leaves the title bar on a window that had the screen's size before, as Windows only draws a frame anew if the size changes.
    // So a window with a frame never gets quite as high as the screen there.
    private static readonly int LEFT_FREE = OperatingSystem.IsWindows() ? 1 : 0;

    private readonly SDL_Window* window;
    private readonly WindowSurface surface;
    private readonly EventPump pump;
    private readonly WindowEvents events;
    private readonly FramePace? pace;
    private SDL_Cursor* textCursor;

    private Window(SDL_Window* window, WindowSurface surface, FramePace? pace)
    {
        this.window = window;
        this.surface = surface;
        this.pace = pace;
        pump = new EventPump(ShowHeldFrame);
        events = new WindowEvents(this);
        Measure();
    }

    /// <summary>
    /// Given the name and the address of a function of OpenGL, returns the one to be used. With it a tool can find out what
    /// frames cost besides the drawing.
    /// </summary>
    public static Func<string, nint, nint> ChooseDriverFunction { get; set; } = static (_, address) => address;

    /// <summary>The size changed.</summary>
    public Action? Resized { get; set; }

    /// <summary>What the window showed was lost and must be drawn again.</summary>
    public Action? Exposed { get; set; }

    /// <summary>
    /// The next frame is due, but <see cref="PumpEvents"/> can't return: the player is moving or resizing the window, and some systems
    /// wait until he lets go.
    /// </summary>
    public Action? Held { get; set; }

    public Action? FocusChanged { get; set; }

    /// <summary>The window was minimised or hidden.</summary>
    public Action? Paused { get; set; }

    /// <summary>The window can be seen again.</summary>
    public Action? Resumed { get; set; }

    /// <summary>In pixels, as drawn.</summary>
    public int Width { get; private set; }
    public int Height { get; private set; }

    /// <summary>Pixels for each unit in which the system measures windows.</summary>
    public float PixelDensity { get; private set; }

    public float DotsPerInch { get; private set; }

    /// <summary>Whether the window has a size of its own now, and neither fills the screen nor is minimised.</summary>
    public bool IsFloating => (SDL_GetWindowFlags(window)
        & (SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_MINIMIZED)) == 0;

    public bool IsOffscreen { get; private init; }
    public bool IsMinimised { get; private set; }
    public bool HasFocus { get; private set; } = true;

    /// <summary>The largest size in pixels that leaves the whole window on the screen, together with its frame.</summary>
    public (int Width, int Height) Room =>
        FindRoom() is { } room ? ((int)(room.w * PixelDensity), (int)(room.h * PixelDensity)) : (int.MaxValue, int.MaxValue);

    /// <summary>What draws: "OpenGL (…)" with the driver's name, or "raster".</summary>
    public string Backend => surface.Name;

    public bool IsDrawnByProcessor => surface.IsSoftware;

    internal GRContext? Driver => (surface as WindowOpenGlSurface)?.Driver;

    public bool Fullscreen
    {
        get => SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        set
        {
            SDL_SetWindowFullscreen(window, value);
            Settle();
            KeepOnScreen();   // its size or frame may have been changed meanwhile
        }
    }

    /// <summary>The title bar and edges that the system draws.</summary>
    public bool HasFrame
    {
        get => !SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_BORDERLESS);
        set
        {
            if (value)
                SDL_SetWindowBordered(window, true);
            else
                TakeFrameOff();
            Settle();
            KeepOnScreen();
        }
    }

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public static Window Open(WindowSettings settings)
    {
        bool isOffscreen = StartVideo(settings.Offscreen);
        SDL_WindowFlags flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
            | (settings.Fullscreen ? SDL_WindowFlags.SDL_WINDOW_FULLSCREEN : 0);
        (int width, int height) = isOffscreen ? (settings.Width, settings.Height) : FitScreen(settings.Width, settings.Height);

        WindowOpenGlSurface.Prepare();
        SDL_Window* window = SDL_CreateWindow(settings.Title, width, height, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        WindowOpenGlSurface? openGl = window == null ? null : WindowOpenGlSurface.TryCreate(window, !isOffscreen);
        if (openGl == null)
        {
            if (window != null)
                SDL_DestroyWindow(window);
            window = SDL_CreateWindow(settings.Title, width, height, flags);
            if (window == null)
                throw new InvalidOperationException($"No window could be opened: {SDL_GetError()}");
        }
        if (settings.Icon != null && !isOffscreen && !OperatingSystem.IsWindows())
            SetIcon(window, settings.Icon);

        bool screenSetsPace = openGl?.WaitForScreen(settings.Vsync) ?? false;
        FramePace? pace = settings.Vsync ? new FramePace(screenSetsPace) : null;
        WindowSurface surface = openGl ?? (WindowSurface)new WindowRasterSurface(window, !isOffscreen);
        Screen.IsDrawnByProcessor = surface.IsSoftware;
        var opened = new Window(window, surface, pace) { IsOffscreen = isOffscreen };
        opened.LimitSize();
        opened.KeepOnScreen();
        return opened;
    }

    /// <summary>Delivers what happened since the last call. False when the player wants the window closed.</summary>
    public bool PumpEvents(Input input)
    {
        pump.Collect();
        return events.Deliver(input);
    }

    /// <summary>The canvas of a new frame, origin top left. What it holds at first is undefined.</summary>
    public SKCanvas BeginFrame() => surface.Begin(Width, Height);

    /// <summary>Shows the frame.</summary>
    public void EndFrame()
    {
        if (!IsMinimised)
            surface.Present();
        pace?.Wait(Screen.TargetFrameRate, RefreshRate(window));   // the window may have been moved to another display
    }

    /// <summary>The frame as drawn so far. Once it is shown its pixels are gone, so ask before <see cref="EndFrame"/>.</summary>
    public SKImage Snapshot()
    {
        surface.Finish();
        using var pixels = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Surface.ReadPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes, 0, 0);
        pixels.SetImmutable();
        return SKImage.FromBitmap(pixels);
    }

    /// <summary>
    /// Lets the player type text. Input methods show their suggestions beside the given place, counted from the top left as on the canvas.
    /// </summary>
    public void StartTextInput(SKRect where)
    {
        var area = new SDL_Rect
        {
            x = (int)(where.Left / PixelDensity),
            y = (int)(where.Top / PixelDensity),
            w = (int)(where.Width / PixelDensity),
            h = (int)(where.Height / PixelDensity),
        };
        SDL_SetTextInputArea(window, &area, 0);
        SDL_StartTextInput(window);
    }

    public void StopTextInput() => SDL_StopTextInput(window);

    /// <summary>Gives the mouse the cursor for selecting text, or its usual one.</summary>
    public void PointAtText(bool isOverText)
    {
        if (textCursor == null)
            textCursor = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_TEXT);
        SDL_SetCursor(isOverText && textCursor != null ? textCursor : SDL_GetDefaultCursor());
    }

    /// <summary>The sizes in pixels that the window's display can show, as far as the game fits into them.</summary>
    public IEnumerable<(int Width, int Height)> FindDisplaySizes()
    {
        int count;
        SDL_DisplayMode** modes = SDL_GetFullscreenDisplayModes(SDL_GetDisplayForWindow(window), &count);
        HashSet<(int Width, int Height)> sizes = [];
        for (int i = 0; modes != null && i < count; i++)
            sizes.Add(PixelsOf(modes[i]));
        SDL_free(modes);
        return sizes.Where(size => size is { Width: >= WindowSettings.SMALLEST_WIDTH, Height: >= WindowSettings.SMALLEST_HEIGHT });
    }

    /// <summary>Gives the window a size in pixels, which it also has whenever it fills the screen.</summary>
    public void Resize(int width, int height)
    {
        // The desktop's own size needs no other mode of the display, and so the screen doesn't go black for a moment.
        SDL_DisplayID display = SDL_GetDisplayForWindow(window);
        SDL_DisplayMode* desktop = SDL_GetDesktopDisplayMode(display);
        SDL_DisplayMode mode;
        bool needsMode = desktop != null && PixelsOf(desktop) != (width, height)
            && SDL_GetClosestFullscreenDisplayMode(display, width, height, 0, false, &mode);
        SDL_SetWindowFullscreenMode(window, needsMode ? &mode : null);
        ResizeFloating(width, height);
    }

    /// <summary>
    /// Gives the window a size in pixels for as long as it doesn't fill the screen, and puts it in the middle. It keeps to the
    /// <see cref="Room"/>.
    /// </summary>
    public void ResizeFloating(int width, int height)
    {
        SDL_RestoreWindow(window);   // a maximised one would keep its size
        (width, height) = ((int)MathF.Round(width / PixelDensity), (int)MathF.Round(height / PixelDensity));
        if (FindRoom() is { } room)
        {
            (width, height) = (Math.Min(width, room.w), Math.Min(height, room.h));
            SDL_SetWindowPosition(window, room.x + (room.w - width) / 2, room.y + (room.h - height) / 2);
        }
        SDL_SetWindowSize(window, width, height);
        Settle();
    }

    /// <summary>Moves the window to the right and down, in the system's units, and gives it another size.</summary>
    public void MoveBy(int x, int y, int width, int height)
    {
        int left, top;
        SDL_GetWindowPosition(window, &left, &top);
        SDL_SetWindowPosition(window, left + x, top + y);
        SDL_SetWindowSize(window, width, height);
    }

    public void Dispose()
    {
        pump.Dispose();
        surface.Dispose();
        if (textCursor != null)
            SDL_DestroyCursor(textCursor);
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    internal void ForgetPictures() => surface.ForgetPictures();

    internal void Measure()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        PixelDensity = Math.Max(SDL_GetWindowPixelDensity(window), 0.01f);
        DotsPerInch = 96 * Math.Max(SDL_GetWindowDisplayScale(window), 0.01f);
        if ((width, height) == (Width, Height))
            return;
        (Width, Height) = (width, height);
        Resized?.Invoke();
    }

    internal void SetFocus(bool focused)
    {
        if (HasFocus == focused)
            return;
        HasFocus = focused;
        FocusChanged?.Invoke();
    }

    internal void SetMinimised(bool minimised)
    {
        if (IsMinimised == minimised)
            return;
        IsMinimised = minimised;
        (minimised ? Paused : Resumed)?.Invoke();
    }

    private void ShowHeldFrame()
    {
        Measure();   // the events that say so are only delivered once he lets go
        Exposed?.Invoke();
        Held?.Invoke();
    }

    // Small screens have no room for the usual smallest size: 1366 × 768 with a taskbar and the window's frame, or those with enlarged contents.
    private void LimitSize()
    {
        if (FindRoom() is not { } room)
            return;

        int width = (int)(WindowSettings.SMALLEST_WIDTH / PixelDensity), height = (int)(WindowSettings.SMALLEST_HEIGHT / PixelDensity);
        SDL_SetWindowMinimumSize(window, Math.Min(width, room.w), Math.Min(height, room.h));
    }

    // A window that fitted the screen can be too large once its frame is around it, or have its title bar above the screen.
    private void KeepOnScreen()
    {
        if (!IsFloating || FindRoom() is not { } room)
            return;

        int top;
        SDL_GetWindowPosition(window, null, &top);
        if (top < room.y || Width > Room.Width || Height > Room.Height)
            ResizeFloating(Width, Height);
    }

    // Where the picture can be on the screen, so that there is room for the frame around it. Null if nobody sees the window.
    private SDL_Rect? FindRoom()
    {
        SDL_Rect room;
        int top, left, bottom, right;
        if (IsOffscreen || !SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(window), &room))
            return null;

        SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right);
        int free = top > 0 ? LEFT_FREE : 0;
        return new SDL_Rect { x = room.x + left, y = room.y + top, w = room.w - left - right, h = room.h - top - bottom - free };
    }

    // A window that filled the screen together with its frame fills it alone too, or a strip of the desktop would show.
    private void TakeFrameOff()
    {
        SDL_Rect own, room;
        int top, left, bottom, right;
        SDL_SyncWindow(window);
        SDL_GetWindowPosition(window, &own.x, &own.y);
        SDL_GetWindowSize(window, &own.w, &own.h);
        if (Fullscreen || !SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(window), &room)
            || !SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right))
        {
            SDL_SetWindowBordered(window, false);
            return;
        }

        SDL_SetWindowBordered(window, false);
        bool fillsAcross = own.w + left + right >= room.w, fillsDown = own.h + top + bottom + LEFT_FREE >= room.h;
        SDL_SetWindowPosition(window, fillsAcross ? room.x : own.x, fillsDown ? room.y : own.y);
        SDL_SetWindowSize(window, fillsAcross ? room.w : own.w, fillsDown ? room.h : own.h);
    }

    // Some systems only change a window a while after they were asked to.
    private void Settle()
    {
        SDL_SyncWindow(window);
        Measure();
    }

    private static (int Width, int Height) PixelsOf(SDL_DisplayMode* mode) =>
        ((int)MathF.Round(mode->w * mode->pixel_density), (int)MathF.Round(mode->h * mode->pixel_density));

    // True when nobody will see the window.
    private static bool StartVideo(bool offscreen)
    {
        // Touches arrive as touch events. Without this they would arrive as mouse events too.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        if (offscreen)
            SDL_SetHintWithPriority(SDL_HINT_VIDEO_DRIVER, "offscreen"u8, SDL_HintPriority.SDL_HINT_OVERRIDE);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            Log.Info($"No display ({SDL_GetError()}): drawing off screen.");
            SDL_SetHintWithPriority(SDL_HINT_VIDEO_DRIVER, "offscreen"u8, SDL_HintPriority.SDL_HINT_OVERRIDE);
            if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
                throw new InvalidOperationException($"Nothing can be drawn here: {SDL_GetError()}");
        }
        return SDL_GetCurrentVideoDriver() is "offscreen" or "dummy";
    }

    private static void SetIcon(SDL_Window* window, string name)
    {
        using SKImage? picture = Pictures.Read(Resources.PathOf(name));
        if (picture == null)
            return;

        SDL_Surface* icon = SDL_CreateSurface(picture.Width, picture.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888);
        picture.ReadPixels(picture.Info with { ColorType = SKColorType.Bgra8888, AlphaType = SKAlphaType.Unpremul }, icon->pixels, icon->pitch);
        SDL_SetWindowIcon(window, icon);
        SDL_DestroySurface(icon);
    }

    private static (int Width, int Height) FitScreen(int width, int height)
    {
        SDL_Rect room;
        return SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &room)
            ? (Math.Min(width, room.w), Math.Min(height, room.h))
            : (width, height);
    }

    private static float RefreshRate(SDL_Window* window)
    {
        SDL_DisplayMode* mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
        return mode == null || mode->refresh_rate < 1 ? 60 : mode->refresh_rate;
    }
}
