using static EmberAndOath.Sound.Envelope;

namespace EmberAndOath.Sound;

/// <summary>The sounds of materials, from which all effects are made, so that they fit together.</summary>
public static class Material
{
    /// <summary>A carved piece or a panel that is knocked on.</summary>
    public static Wave Wood(double pitch, double hardness = 1, int seed = 1) =>
        Struck(0.25, pitch, (1, 1, 55), (2.155, 0.45, 85), (3.88, 0.2, 130))
            .With(Wave.Noise(0.05, seed).Band(2600 * hardness, 0.8).Shape(Dying(380)), gain: 0.9 * hardness);

    /// <summary>Brass: overtones that don't fit each other, and two close ones that beat.</summary>
    public static Wave Brass(double pitch, double ring = 1, int seed = 1) =>
        Struck(1.2 * ring, pitch, (1, 1, 7 / ring), (1.006, 0.5, 7.5 / ring), (2.43, 0.42, 13 / ring),
            (3.91, 0.2, 20 / ring), (5.37, 0.08, 30 / ring))
            .With(Wave.Noise(0.03, seed).High(5000).Shape(Dying(500)), gain: 0.2)
            .Low(9000);

    /// <summary>Glass and small bells: few and pure overtones.</summary>
    public static Wave Glass(double pitch, double ring = 1) =>
        Struck(1.4 * ring, pitch, (1, 1, 5 / ring), (1.003, 0.35, 5 / ring), (2.76, 0.22, 11 / ring), (5.4, 0.07, 22 / ring));

    /// <summary>A large bell, with the low hum and the minor third that make it one.</summary>
    public static Wave Bell(double pitch, double ring = 1) =>
        Struck(3 * ring, pitch, (0.5, 0.5, 1.3 / ring), (1, 1, 2 / ring), (1.183, 0.55, 2.6 / ring), (1.506, 0.3, 3.3 / ring),
            (2, 0.6, 3.6 / ring), (2.662, 0.22, 6 / ring), (4.166, 0.1, 10 / ring));

    /// <summary>A drum, whose pitch falls after the stroke.</summary>
    public static Wave Drum(double pitch, double ring = 1, int seed = 1) =>
        Wave.Tone(0.9 * ring, t => pitch * (1 + 0.7 * Math.Exp(-t * 32))).Shape(Dying(6.5 / ring, 900))
            .With(Struck(0.4 * ring, pitch, (1.59, 0.35, 14 / ring), (2.14, 0.2, 20 / ring)))
            .With(Wave.Noise(0.12, seed).Low(1300).Shape(Dying(60)), gain: 0.5);

    /// <summary>Card stock that bends, slides or flips: noise with a grain.</summary>
    public static Wave Paper(double seconds, double from, double to, int seed = 1)
    {
        double[] grain = Wave.Noise(seconds, seed + 100).Low(170).ToPeak().Samples;
        Wave noise = Wave.Noise(seconds, seed).Band(Glide(from, to, seconds), 0.9);
        return new Wave([.. noise.Samples.Select((sample, i) => sample * (0.35 + Math.Abs(grain[i])))])
            .Low(5200).Shape(Passing(seconds, seconds * 0.35, 1.5));
    }

    /// <summary>Something that cuts through the air.</summary>
    public static Wave Air(double seconds, double from, double to, double peak = 0.5, int seed = 1) =>
        Wave.Noise(seconds, seed).Band(Glide(from, to, seconds), 1.4).Band(Glide(from, to, seconds)).Low(Glide(2.5 * from, 2.5 * to, seconds))
            .Shape(Passing(seconds, seconds * peak)).ToPeak();

    /// <summary>An old hinge or a ship's timber, which sticks and slips at changing speeds.</summary>
    public static Wave Creak(double seconds, double from, double to, int seed = 1)
    {
        double[] unrest = Wave.Noise(seconds, seed).Low(9).ToPeak().Samples;
        Func<double, double> glide = Glide(from, to, seconds);
        Wave slips = Wave.Tone(seconds, t => glide(t) * (1 + 0.35 * unrest[Math.Min(unrest.Length - 1, Wave.Count(t))]), turn => Math.Exp(-turn * 9));
        return slips.Band(620, 3).With(slips.Band(1350, 5), gain: 0.7).With(slips.Band(2300, 5), gain: 0.3)
            .Shape(Passing(seconds, seconds * 0.4, 1)).ToPeak();
    }

    /// <summary>Embers: small cracks at random moments.</summary>
    public static Wave Crackle(double seconds, int cracks, int seed = 1)
    {
        var random = new Random(seed);
        Wave result = Wave.Silence(seconds);
        for (int i = 0; i < cracks; i++)
        {
            Wave crack = Wave.Noise(0.02, seed + i).Band(1200 + 3800 * random.NextDouble(), 2).Shape(Dying(250 + 400 * random.NextDouble()));
            result = result.With(crack, (seconds - 0.02) * Math.Pow(random.NextDouble(), 1.4), 0.2 + 0.8 * random.NextDouble());
        }
        return result.ToPeak();
    }

    /// <summary>A crack, a falling boom, noise that darkens, and what rains down afterwards. A larger size is deeper and longer.</summary>
    public static Wave Blast(double size, int seed = 1)
    {
        double seconds = 1.8 * size;
        Wave boom = Wave.Tone(seconds, t => (34 + 75 * Math.Exp(-t * 9)) / Math.Sqrt(size)).Shape(Dying(3.4 / size, 400));
        Wave body = Wave.Noise(seconds, seed).Low(t => 170 + 3400 * Math.Exp(-t * 5 / size)).Shape(Dying(3 / size, 250)).ToPeak();
        Wave crack = Wave.Noise(0.15, seed + 1).High(700).Low(6000).Shape(Dying(45));
        return boom.With(body, gain: 0.75).With(crack, gain: 0.3).Drive(1.6)
            .With(Crackle(seconds * 0.7, (int)(40 * size), seed).Low(3000), 0.12, 0.12).ToPeak();
    }

    /// <summary>Damped waves, each a multiple of the pitch with its own strength and rate of dying.</summary>
    public static Wave Struck(double seconds, double pitch, params (double Ratio, double Gain, double Rate)[] waves) => Wave.Of(seconds, t =>
    {
        double sum = 0;
        foreach ((double ratio, double gain, double rate) in waves)
            sum += gain * Math.Exp(-t * rate) * Math.Sin(2 * Math.PI * pitch * ratio * t + ratio);
        return sum * (1 - Math.Exp(-t * 3000));
    });
}
