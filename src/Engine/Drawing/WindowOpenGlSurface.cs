using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace EmberAndOath.Engine;

/// <summary>Draws with the graphics driver, straight into the window's back buffer.</summary>
internal sealed unsafe class WindowOpenGlSurface : WindowSurface
{
    private const uint GL_RGBA8 = 0x8058, GL_RENDERER = 0x1F01;

    // In bytes. Smoothing takes several buffers as large as the window; if they push pictures out, each frame sends those again.
    private const long ROOM_FOR_PICTURES = 256 << 20, ROOM_FOR_A_PIXEL = 128;

    // Skia's "dynamic MSAA". Without it the processor smooths the edges of every large shape that isn't convex, such as
    // panels with their cut-out corners: a frame of the victory screen then takes 17 ms in place of 2.
    private static readonly SKSurfaceProperties EDGES_BY_CHIP = new(flags: 1u << 1, SKPixelGeometry.Unknown);

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* gl;
    private readonly bool isSeen;
    private readonly GRGlInterface functions;
    private readonly GRContext context;
    private GRBackendRenderTarget? target;

    private WindowOpenGlSurface(SDL_Window* window, SDL_GLContextState* gl, bool isSeen, GRGlInterface functions, GRContext context)
    {
        this.window = window;
        this.gl = gl;
        this.isSeen = isSeen;
        this.functions = functions;
        this.context = context;
        var getString = (delegate* unmanaged<uint, byte*>)SDL_GL_GetProcAddress("glGetString");
        Name = $"OpenGL ({new string((sbyte*)getString(GL_RENDERER))})";
    }

    public override string Name { get; }

    public GRContext Driver => context;

    // Drivers that only imitate a graphics chip.
    public override bool IsSoftware =>
        Name.Contains("llvmpipe", StringComparison.Ordinal) || Name.Contains("softpipe", StringComparison.Ordinal)
            || Name.Contains("SwiftShader", StringComparison.Ordinal);

    /// <summary>To be called before the window is made.</summary>
    public static void Prepare()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 2);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
    }

    /// <summary>Null when the driver has no suitable OpenGL.</summary>
    public static WindowOpenGlSurface? TryCreate(SDL_Window* window, bool isSeen)
    {
        SDL_GLContextState* gl = SDL_GL_CreateContext(window);
        if (gl == null)
            return null;
        GRGlInterface? functions = GRGlInterface.Create(Find);
        GRContext? context = functions == null ? null : GRContext.CreateGl(functions);
        if (context != null)
            return new WindowOpenGlSurface(window, gl, isSeen, functions!, context);
        functions?.Dispose();
        SDL_GL_DestroyContext(gl);
        return null;
    }

    /// <summary>Returns whether showing a frame waits for the screen from now on.</summary>
    public bool WaitForScreen(bool wait) => SDL_GL_SetSwapInterval(wait ? 1 : 0) && wait && isSeen;

    public override void Present()
    {
        context.Flush(submit: true, synchronous: !isSeen);
        if (isSeen)
            SDL_GL_SwapWindow(window);
    }

    public override void ForgetPictures() => context.PurgeUnlockedResources(scratchResourcesOnly: false);

    public override void Dispose()
    {
        base.Dispose();
        target?.Dispose();
        context.Dispose();
        functions.Dispose();
        SDL_GL_DestroyContext(gl);
    }

    protected override SKSurface Create(int width, int height)
    {
        target?.Dispose();
        target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, GL_RGBA8));
        SKSurfaceProperties properties = Screen.IsDrawnByProcessor ? PROPERTIES : EDGES_BY_CHIP;
        context.SetResourceCacheLimit(ROOM_FOR_PICTURES + (Screen.IsDrawnByProcessor ? 0 : ROOM_FOR_A_PIXEL * width * height));
        return SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888, properties)
            ?? throw new InvalidOperationException($"The graphics driver refused a picture of {width} × {height}.");
    }

    // With GLX the loader also answers for EGL's functions, with addresses that crash when called.
    private static nint Find(string name) =>
        name.StartsWith("egl", StringComparison.Ordinal) ? 0 : Window.ChooseDriverFunction(name, SDL_GL_GetProcAddress(name));
}
