using static EmberAndOath.Sound.Envelope;

namespace EmberAndOath.Sound;

/// <summary>Something comes from the left, passes overhead and leaves to the right.</summary>
public static class Flight
{
    public static Stereo Pass(Wave engine, double seconds, double peak = 0.45, double hurry = 0.07)
    {
        double overhead = seconds * peak;
        // Towards us the pitch is higher, away from us lower.
        Wave heard = engine.Speed(t => 1 - hurry * Math.Tanh(4 * (t - overhead) / seconds));
        heard = heard.Part(0, Math.Min(seconds, heard.Seconds)).Shape(Passing(Math.Min(seconds, heard.Seconds), overhead, 1.6));
        var left = new double[heard.Samples.Length];
        var right = new double[heard.Samples.Length];
        for (int i = 0; i < left.Length; i++)
        {
            double place = (0.2 + 0.6 * i / left.Length) * Math.PI / 2;
            left[i] = heard.Samples[i] * Math.Cos(place);
            right[i] = heard.Samples[i] * Math.Sin(place);
        }
        return Room.SKY.Play(new Stereo(left, right));
    }

    /// <summary>Wings of leather or feather: one push of air each, the first half stronger than the way back.</summary>
    public static Wave Wings(double seconds, double beatsPerSecond, double pitch, int seed = 1)
    {
        Wave result = Wave.Silence(seconds);
        double length = 0.8 / beatsPerSecond;
        for (int beat = 0; beat < seconds * beatsPerSecond - 1; beat++)
        {
            Wave push = Material.Air(length, pitch * 1.5, pitch * 0.6, 0.3, seed + beat)
                .With(Wave.Noise(length, seed + beat).Low(pitch * 0.5).Shape(Passing(length, length * 0.3)), gain: 1.2);
            result = result.With(push, beat / beatsPerSecond, beat % 2 == 0 ? 1 : 0.85);
        }
        return result.ToPeak();
    }

    /// <summary>A piece whose last part is blended into its first, so that it can be repeated.</summary>
    public static Wave Circle(Wave sound, double seconds)
    {
        int length = Wave.Count(seconds), blend = Math.Min(length / 2, sound.Samples.Length - length);
        double[] circle = sound.Samples[..length];
        for (int i = 0; i < blend; i++)
        {
            double angle = Math.PI / 2 * i / blend;
            circle[i] = Math.Sin(angle) * circle[i] + Math.Cos(angle) * sound.Samples[length + i];
        }
        return new Wave(circle);
    }

    /// <summary>Repeats a recording that is too short, each end blended into the next beginning.</summary>
    public static Wave Hold(Wave sound, double seconds)
    {
        double blend = Math.Min(0.3, sound.Seconds / 3), step = sound.Seconds - blend;
        Wave piece = sound.Shape(t => Math.Sqrt(Math.Clamp(Math.Min(t, sound.Seconds - t) / blend, 0, 1)));
        Wave result = piece;
        for (double at = step; at < seconds; at += step)
            result = result.With(piece, at);
        return result;
    }
}
