using System.Runtime.CompilerServices;

namespace EmberAndOath.Sound;

/// <summary>
/// An instrument of the sound set and its place in the hall: from the left (−1) to the right (1), and from near (0) to far (1).
/// </summary>
/// <param name="Breathes">Becomes louder and softer within every note, as a bowed or blown instrument does.</param>
/// <param name="Rings">Is plucked or struck, and then rings until it fades.</param>
/// <param name="Speaks">Seconds until a note is heard (measured), by which it must begin earlier.</param>
public sealed record Instrument(
    int Program, double Place, double Distance, bool Breathes = false, double Brightness = 12000,
    bool IsKit = false, bool Rings = false, double Speaks = 0, [CallerMemberName] string Name = "")
{
    public static readonly Instrument HARP = new(46, 0.35, 0.35, Rings: true);
    public static readonly Instrument GUITAR = new(24, -0.25, 0.2, Brightness: 10000, Rings: true);
    public static readonly Instrument PIANO = new(0, 0.1, 0.35, Brightness: 6500, Rings: true);
    public static readonly Instrument DULCIMER = new(15, 0.3, 0.3, Brightness: 9000, Rings: true);
    public static readonly Instrument CLARINET = new(71, -0.12, 0.4, true, Speaks: 0.02);
    public static readonly Instrument OBOE = new(68, 0.14, 0.45, true, 8000, Speaks: 0.01);
    public static readonly Instrument FLUTE = new(73, 0.05, 0.45, true, 10500, Speaks: 0.03);
    public static readonly Instrument BASSOON = new(70, 0.2, 0.4, true, 7500, Speaks: 0.015);
    public static readonly Instrument HORN = new(60, -0.3, 0.65, true, 7500, Speaks: 0.02);
    public static readonly Instrument TROMBONES = new(57, 0.3, 0.6, true, 7000, Speaks: 0.035);
    public static readonly Instrument TRUMPET = new(56, 0.2, 0.6, true, 9000);
    public static readonly Instrument STRINGS = new(49, -0.05, 0.5, true, 10000, Speaks: 0.12);
    public static readonly Instrument VIOLIN = new(40, -0.28, 0.45, true, 10000, Speaks: 0.13);
    public static readonly Instrument VIOLA = new(41, 0.12, 0.45, true, 8000, Speaks: 0.05);
    public static readonly Instrument CELLO = new(42, 0.26, 0.35, true, 8000, Speaks: 0.1);
    public static readonly Instrument BASSES = new(43, 0.38, 0.4, true, 4500, Speaks: 0.03);
    public static readonly Instrument PLUCKED = new(45, 0.05, 0.4, Brightness: 10000, Speaks: 0.045);
    public static readonly Instrument SHORT_STRINGS = new(48, -0.1, 0.4, Brightness: 9000, Speaks: 0.06);
    public static readonly Instrument CHOIR = new(52, 0, 0.8, true, 6500, Speaks: 0.06);
    public static readonly Instrument TIMPANI = new(47, 0.12, 0.6);
    public static readonly Instrument GREAT_DRUM = new(116, -0.1, 0.55, Brightness: 7000);
    public static readonly Instrument KIT = new(48, 0, 0.45, Brightness: 11000, IsKit: true);
}
