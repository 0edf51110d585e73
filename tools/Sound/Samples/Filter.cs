/*
 * Turns samples into a low, band or high pass of themselves, carrying two state values from each
 * sample to the next, so samples must be run in order.
 */
namespace EmberAndOath.Sound;

/// <summary>A state variable filter: it stays stable while its pitch is moved, which whooshes and blasts need.</summary>
public static class Filter
{
    public static Wave Run(double[] samples, Func<double, double> pitch, double focus, FilterKind kind)
    {
        var result = new double[samples.Length];
        double first = 0, second = 0, damping = 1 / focus;
        for (int i = 0; i < samples.Length; i++)
        {
            // The tangent shoots up towards half the rate, so the pitch is held between 10 and
            // 21600 Hz at 48000 samples a second.
            double reach = Math.Tan(Math.PI * Math.Clamp(pitch((double)i / Wave.RATE), 10, 0.45 * Wave.RATE) / Wave.RATE);
            double share = 1 / (1 + reach * (reach + damping));
            double rest = samples[i] - second;
            double band = share * (first + reach * rest);
            double low = second + reach * band;
            first = 2 * band - first;
            second = 2 * low - second;
            result[i] = kind switch
            {
                FilterKind.LOW => low,
                FilterKind.BAND => band * damping,
                _ => samples[i] - damping * band - low,
            };
        }
        return new Wave(result);
    }
}
