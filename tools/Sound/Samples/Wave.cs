/*
 * Generates and shapes mono sound at 48000 samples a second. A chain begins with Of, Noise, Tone
 * or given samples, runs through methods such as Shape, Speed and With, and ends in ToStereo.
 * Functions passed in receive the time in seconds, and filtering is handed to Filter.Run. Samples
 * exposes the array itself, so writing to it changes the wave.
 */
namespace EmberAndOath.Sound;

/// <summary>One channel of sound, with the methods that shape it. Each returns a new wave.</summary>
public sealed class Wave(double[] samples)
{
    public const int RATE = 48000;

    public double[] Samples => samples;
    public double Seconds => (double)samples.Length / RATE;

    public static int Count(double seconds) => (int)Math.Round(seconds * RATE);

    public static Wave Silence(double seconds) => new(new double[Count(seconds)]);

    /// <summary>
    /// Calls the function once per sample in rising order; Noise and Tone rely on this, as theirs
    /// carry state from call to call.
    /// </summary>
    public static Wave Of(double seconds, Func<double, double> at)
    {
        var result = new double[Count(seconds)];
        for (int i = 0; i < result.Length; i++)
            result[i] = at((double)i / RATE);
        return new Wave(result);
    }

    public static Wave Noise(double seconds, int seed)
    {
        // The seed makes the noise repeatable: the same seed and length give the same samples.
        var random = new Random(seed);
        return Of(seconds, _ => random.NextDouble() * 2 - 1);
    }

    /// <summary>A tone whose pitch may move; <paramref name="shape"/> draws one turn, from 0 to 1.</summary>
    public static Wave Tone(double seconds, Func<double, double> pitch, Func<double, double>? shape = null)
    {
        shape ??= turn => Math.Sin(2 * Math.PI * turn);
        double turn = 0;
        return Of(seconds, t =>
        {
            // Adding up turns, rather than multiplying pitch by time, keeps the tone free of jumps
            // when the pitch moves. At 480 Hz each sample adds 0.01.
            turn += pitch(t) / RATE;
            return shape(turn - Math.Floor(turn));
        });
    }

    /// <summary>
    /// Rounds because t * RATE can land just below a whole index, and a plain cast would then take
    /// the previous sample.
    /// </summary>
    public Wave Shape(Func<double, double> envelope) => Of(Seconds, t => envelope(t) * samples[(int)Math.Round(t * RATE)]);

    public Wave Gain(double gain) => new([.. samples.Select(sample => sample * gain)]);

    public Wave Drive(double drive) => new([.. samples.Select(sample => Math.Tanh(sample * drive))]);

    public Wave Low(double pitch) => Filter.Run(samples, _ => pitch, 0.71, FilterKind.LOW);
    public Wave Low(Func<double, double> pitch) => Filter.Run(samples, pitch, 0.71, FilterKind.LOW);
    public Wave High(double pitch) => Filter.Run(samples, _ => pitch, 0.71, FilterKind.HIGH);
    public Wave Band(double pitch, double focus = 1) => Filter.Run(samples, _ => pitch, focus, FilterKind.BAND);
    public Wave Band(Func<double, double> pitch, double focus = 1) => Filter.Run(samples, pitch, focus, FilterKind.BAND);

    /// <summary>Lays another wave over this one and grows as far as it reaches.</summary>
    public Wave With(Wave other, double at = 0, double gain = 1)
    {
        // A later start leaves silence in any gap; a negative one throws.
        int start = Count(at);
        var result = new double[Math.Max(samples.Length, start + other.Samples.Length)];
        samples.CopyTo(result, 0);
        for (int i = 0; i < other.Samples.Length; i++)
            result[start + i] += gain * other.Samples[i];
        return new Wave(result);
    }

    /// <summary>Plays at another speed, and so at another pitch, which may change on the way.</summary>
    public Wave Speed(Func<double, double> speed)
    {
        var result = new List<double>(samples.Length);
        // Stops before the last sample because each step blends with the next one. The minimum of
        // 0.05 keeps the loop moving at zero or negative speed. The speed is asked by output time;
        // at 2, five samples become two, from places 0 and 2.
        for (double place = 0; place < samples.Length - 1; place += Math.Max(0.05, speed((double)result.Count / RATE)))
            result.Add(double.Lerp(samples[(int)place], samples[(int)place + 1], place - (int)place));
        return new Wave([.. result]);
    }

    public Wave Speed(double speed) => Speed(_ => speed);

    /// <summary>
    /// Only the end is cut to the wave; a start beyond it throws.
    /// </summary>
    public Wave Part(double from, double seconds) => new(samples[Count(from)..Math.Min(samples.Length, Count(from + seconds))]);

    /// <summary>
    /// Both channels are this wave's own array, not copies; Room.Play only reads them and adds into
    /// the echo's arrays.
    /// </summary>
    public Stereo ToStereo() => new(samples, samples);

    public Wave ToPeak(double peak = 1)
    {
        // Empty or silent waves come back as they are, which avoids dividing by zero.
        double highest = samples.Length == 0 ? 0 : samples.Max(Math.Abs);
        return highest == 0 ? this : Gain(peak / highest);
    }
}
