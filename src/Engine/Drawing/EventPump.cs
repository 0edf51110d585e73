using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace EmberAndOath.Engine;

/// <summary>
/// Collects the system's events. While the player moves or resizes the window, Windows doesn't return from that until he lets go, nor
/// does macOS while he resizes it. They only tell when a new picture is due, and the next frame is shown then, so that the game goes on.
/// </summary>
internal sealed unsafe class EventPump : IDisposable
{
    private const int WHILE_HELD = 1;

    private readonly Action nextFrame;
    private readonly GCHandle self;
    private bool isCollecting;

    public EventPump(Action nextFrame)
    {
        this.nextFrame = nextFrame;
        self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&Watch, GCHandle.ToIntPtr(self));
    }

    /// <summary>Delivers nothing yet, so that no event can be half handled when a frame is shown meanwhile.</summary>
    public void Collect()
    {
        isCollecting = true;
        SDL_PumpEvents();
        isCollecting = false;
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&Watch, GCHandle.ToIntPtr(self));
        self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Watch(nint self, SDL_Event* happened)
    {
        if (happened->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && happened->window.data1 == WHILE_HELD)
            ((EventPump)GCHandle.FromIntPtr(self).Target!).ShowNextFrame();
        return true;
    }

    private void ShowNextFrame()
    {
        if (!isCollecting)
            return;

        isCollecting = false;   // the frame may change the window itself, and no other frame must start inside it
        nextFrame();
        isCollecting = true;
    }
}
