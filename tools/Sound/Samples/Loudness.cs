namespace EmberAndOath.Sound;

/// <summary>How loud something is to the ear, by the broadcasters' standard (BS.1770), in LUFS.</summary>
public static class Loudness
{
    private const int HOP = Wave.RATE / 10;
    private const double SILENT = -70;

    /// <summary>The loudness of a whole piece; its silences don't count.</summary>
    public static double Of(Stereo sound)
    {
        double[] blocks = Energies(sound, 4 * HOP, HOP);
        double[] heard = [.. blocks.Where(energy => ToLufs(energy) > SILENT)];
        if (heard.Length == 0)
            return SILENT;
        double gate = ToLufs(heard.Average()) - 10;
        return ToLufs(heard.Where(energy => ToLufs(energy) > gate).Average());
    }

    /// <summary>The loudest tenth of a second: what counts for an effect, most of which are over before a piece is measured.</summary>
    public static double Strongest(Stereo sound) => ToLufs(Energies(sound, HOP, HOP / 4).Max());

    private static double ToLufs(double energy) => -0.691 + 10 * Math.Log10(energy + 1e-12);

    private static double[] Energies(Stereo sound, int window, int hop)
    {
        double[] left = Weigh(sound.Left), right = Weigh(sound.Right);
        var sums = new double[sound.Length + 1];
        for (int i = 0; i < sound.Length; i++)
            sums[i + 1] = sums[i] + left[i] * left[i] + right[i] * right[i];
        var energies = new List<double>();
        int start = 0;
        do
        {
            energies.Add((sums[Math.Min(start + window, sound.Length)] - sums[start]) / window);
            start += hop;
        }
        while (start + window <= sound.Length);
        return [.. energies];
    }

    private static double[] Weigh(double[] samples) => Pass(
        Pass(samples, 1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585),
        1, -2, 1, -1.99004745483398, 0.99007225036621);

    private static double[] Pass(double[] samples, double b0, double b1, double b2, double a1, double a2)
    {
        var result = new double[samples.Length];
        double first = 0, second = 0;
        for (int i = 0; i < samples.Length; i++)
        {
            double output = b0 * samples[i] + first;
            first = b1 * samples[i] - a1 * output + second;
            second = b2 * samples[i] - a2 * output;
            result[i] = output;
        }
        return result;
    }
}
