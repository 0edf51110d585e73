/*
 * Holds two channels that are mixed, balanced and trimmed before being written. Gain, Each,
 * Narrow, Pan and Trim build new arrays, while Add changes this pair in place. Length is taken
 * from the left channel, so both must be equally long. Both trims measure silence against Peak, so
 * their thresholds follow the level of the sound.
 */
namespace EmberAndOath.Sound;

/// <summary>A finished pair of channels: what is levelled, measured and written.</summary>
public sealed class Stereo(double[] left, double[] right)
{
    public double[] Left => left;
    public double[] Right => right;
    public int Length => left.Length;
    public double Seconds => (double)Length / Wave.RATE;

    public static Stereo Silence(int length) => new(new double[length], new double[length]);

    /// <summary>
    /// Throws on empty channels, and so do both trims, which ask for it first.
    /// </summary>
    public double Peak => Math.Max(left.Max(Math.Abs), right.Max(Math.Abs));

    public Stereo Gain(double gain) => Each(channel => [.. channel.Select(sample => sample * gain)]);

    public Stereo Each(Func<double[], double[]> change) => new(change(left), change(right));

    /// <summary>
    /// Never grows this pair: what reaches past its end is dropped. Room.Play therefore adds the
    /// dry sound to the longer echo.
    /// </summary>
    public void Add(Stereo other, double gain = 1)
    {
        for (int i = 0; i < Math.Min(Length, other.Length); i++)
        {
            left[i] += gain * other.Left[i];
            right[i] += gain * other.Right[i];
        }
    }

    /// <summary>Brings both channels closer together; 0 leaves one.</summary>
    public Stereo Narrow(double width)
    {
        // Width 1 gives 1 and 0, which changes nothing; 0.5 gives 0.75 and 0.25; 0 gives both
        // sides the average.
        double own = (1 + width) / 2, other = (1 - width) / 2;
        return new Stereo([.. left.Zip(right, (here, there) => own * here + other * there)],
            [.. right.Zip(left, (here, there) => own * here + other * there)]);
    }

    /// <summary>Turns the balance: −1 is left, 1 is right. The loudness stays.</summary>
    public Stereo Pan(double place)
    {
        // The squares of the two gains sum to 2: the centre leaves both at 1, and the far right
        // gives 0 and about 1.41.
        double angle = (place + 1) * Math.PI / 4;
        double toLeft = Math.Sqrt(2) * Math.Cos(angle), toRight = Math.Sqrt(2) * Math.Sin(angle);
        return new Stereo([.. left.Select(sample => sample * toLeft)], [.. right.Select(sample => sample * toRight)]);
    }

    /// <summary>Cuts the end where nothing is heard any more, and closes with a short fade.</summary>
    public Stereo Trim(double fade = 0.02, double unheard = 0.0015)
    {
        double quiet = Peak * unheard;
        int length = Length;
        while (length > 1 && Math.Abs(left[length - 1]) < quiet && Math.Abs(right[length - 1]) < quiet)
            length--;
        // The cap of a third keeps a very short sound from being all fade.
        int fadeLength = Math.Min(Wave.Count(fade), length / 3);
        return Each(channel =>
        {
            double[] kept = channel[..length];
            // Counts from the end, so the last sample becomes exactly 0. The slice is a copy,
            // which leaves this pair untouched.
            for (int i = 1; i <= fadeLength; i++)
                kept[^i] *= Math.Sin(Math.PI / 2 * (i - 1) / fadeLength);
            return kept;
        });
    }

    /// <summary>Begins with the first thing that is heard.</summary>
    public Stereo TrimStart(double unheard = 0.02)
    {
        double quiet = Peak * unheard;
        int first = 0;
        // Needs no bounds check while unheard is at most 1, because the peak itself stops it; in
        // pure silence it stops at 0.
        while (Math.Abs(left[first]) < quiet && Math.Abs(right[first]) < quiet)
            first++;
        // Keeps up to 96 quiet samples before the first heard one and fades in over those, so the
        // onset keeps its full level.
        int fade = Math.Min(Wave.Count(0.002), first);
        return Each(channel =>
        {
            double[] kept = channel[(first - fade)..];
            for (int i = 0; i < fade; i++)
                kept[i] *= (double)i / fade;
            return kept;
        });
    }
}
