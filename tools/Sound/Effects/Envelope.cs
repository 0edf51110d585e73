namespace EmberAndOath.Sound;

/// <summary>How a sound comes and goes, as factors over time.</summary>
public static class Envelope
{
    /// <summary>Struck: there at once, then dying away. A higher rate is shorter.</summary>
    public static Func<double, double> Dying(double rate, double attack = 3000) =>
        t => (1 - Math.Exp(-t * attack)) * Math.Exp(-t * rate);

    /// <summary>Passing: rises to its full strength at <paramref name="peak"/> and sinks again until the end.</summary>
    public static Func<double, double> Passing(double seconds, double peak, double sharpness = 2) => t =>
    {
        double share = t < peak ? t / peak : (seconds - t) / (seconds - peak);
        return Math.Pow(Math.Sin(Math.PI / 2 * Math.Clamp(share, 0, 1)), sharpness);
    };

    /// <summary>Glides from one value to another and is there after <paramref name="seconds"/>.</summary>
    public static Func<double, double> Glide(double from, double to, double seconds) =>
        t => from * Math.Pow(to / from, Math.Clamp(t / seconds, 0, 1));
}
