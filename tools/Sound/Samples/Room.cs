namespace EmberAndOath.Sound;

/// <summary>
/// The echo of a room: decaying noise that differs left and right and loses its high tones on the way.
/// Without it, effects sound like beeps.
/// </summary>
public sealed class Room(double seconds, double share, double brightness, double distance = 0)
{
    public static readonly Room TABLE = new(0.16, 0.10, 5200);
    public static readonly Room CHAMBER = new(0.45, 0.16, 5000);
    public static readonly Room VAULT = new(1.3, 0.2, 3600, 0.008);
    public static readonly Room SKY = new(1.8, 0.14, 2400, 0.03);

    private readonly double[] left = Walls(seconds, brightness, distance, seed: 11);
    private readonly double[] right = Walls(seconds, brightness, distance, seed: 12);

    public Stereo Play(Wave wave) => Play(wave.ToStereo());

    public Stereo Play(Stereo sound)
    {
        Stereo result = Echo(sound);
        result.Add(sound);
        return result;
    }

    /// <summary>Only what comes back from the walls.</summary>
    public Stereo Echo(Stereo sound) =>
        new Stereo(Fourier.Convolve(sound.Left, left), Fourier.Convolve(sound.Right, right)).Gain(share);

    private static double[] Walls(double seconds, double brightness, double distance, int seed)
    {
        const double TO_SILENCE = 6.9;   // e^-6.9 is 60 dB below the start
        double[] echo = Wave.Noise(seconds, seed)
            .Low(t => brightness * Math.Exp(-1.2 * t / seconds))
            .High(160)
            .Shape(t => t < distance ? 0 : Math.Exp(-TO_SILENCE * (t - distance) / seconds)).Samples;
        double energy = Math.Sqrt(echo.Sum(sample => sample * sample));
        return [.. echo.Select(sample => sample / energy)];
    }
}
