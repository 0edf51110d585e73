/*
 * Opens real windows offscreen, so that drawing and key events can be tested without a display.
 * One test reads pixels back from a frame, the other sends a key through SDL's own queue to Input.
 */
using SDL;
using SkiaSharp;

namespace EmberAndOath.Engine.Tests;

public class WindowTests
{
    [Fact]
    public void A_window_draws_without_a_display_and_forgets_the_last_frames_clip()
    {
        using Window window = Window.Open(new WindowSettings { Width = 1300, Height = 740, Offscreen = true, Vsync = false });
        Assert.Equal((1300, 740, true), (window.Width, window.Height, window.IsOffscreen));

        SKCanvas first = window.BeginFrame();
        // If this clip or the shift below outlived the frame, the bar and the black drawn next
        // would miss the pixels checked at the right edge.
        first.ClipRect(new SKRect(0, 0, 10, 10));
        first.Translate(500, 500);
        window.EndFrame();

        using var ember = new SKPaint { Color = SKColors.OrangeRed };
        SKCanvas second = window.BeginFrame();
        second.Clear(SKColors.Black);
        second.DrawRect(0, 0, 1300, 20, ember);
        using SKImage picture = window.Snapshot();
        using SKBitmap pixels = SKBitmap.FromImage(picture);
        window.EndFrame();

        Assert.Equal((SKColors.OrangeRed, SKColors.Black), (pixels.GetPixel(1299, 0), pixels.GetPixel(1299, 739)));
    }

    /// <summary>
    /// Letters have a key of their own; other characters are expected as CHARACTER plus their
    /// character code.
    /// </summary>
    [Theory]
    [InlineData(SDL_Keycode.SDLK_Q, Key.Q)]
    [InlineData(SDL_Keycode.SDLK_HASH, Key.CHARACTER + '#')]
    [InlineData((SDL_Keycode)'ß', Key.CHARACTER + 'ß')]
    public unsafe void Each_key_that_types_a_character_is_heard(SDL_Keycode printed, Key expected)
    {
        using Window window = Window.Open(new WindowSettings { Offscreen = true });
        var pressed = new SDL_Event { key = new SDL_KeyboardEvent { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = printed } };
        // The window is opened first, and PumpEvents then carries the event from SDL's queue into
        // the input.
        SDL3.SDL_PushEvent(&pressed);
        var input = new Input();
        window.PumpEvents(input);

        Assert.True(input.WasPressed(expected));
    }
}
