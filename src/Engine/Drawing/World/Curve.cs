namespace EmberAndOath.Engine;

/// <summary>A point that a curve passes, with its slope before and after it.</summary>
public readonly record struct CurveKey(float Time, float Value, float InTangent = 0, float OutTangent = 0);

/// <summary>What a curve does before its first key and after its last.</summary>
public enum CurveEnd { HOLD, REPEAT, MIRROR }

/// <summary>A value that changes smoothly from key to key, for easing, widths and fades.</summary>
public sealed class Curve
{
    private readonly CurveKey[] keys;

    public Curve(params ReadOnlySpan<CurveKey> keys)
    {
        this.keys = [.. keys];
        Array.Sort(this.keys, static (one, other) => one.Time.CompareTo(other.Time));
    }

    /// <summary>The straight line from 0 to 1.</summary>
    public static Curve Straight { get; } = Line(0, 1);

    /// <summary>From 0 to 1, starting and ending gently.</summary>
    public static Curve Smooth { get; } = new(new CurveKey(0, 0), new CurveKey(1, 1));

    public CurveEnd Before { get; init; }

    public CurveEnd After { get; init; }

    public static Curve Line(float from, float to) =>
        new(new CurveKey(0, from, to - from, to - from), new CurveKey(1, to, to - from, to - from));

    public float Evaluate(float time)
    {
        if (keys.Length == 0)
            return 0;

        float first = keys[0].Time, last = keys[^1].Time;
        if (time < first)
            time = Wrap(time, first, last, Before);
        else if (time > last)
            time = Wrap(time, first, last, After);

        int next = 0;
        while (next < keys.Length && keys[next].Time <= time)
            next++;
        if (next == 0)
            return keys[0].Value;
        return next == keys.Length ? keys[^1].Value : Between(keys[next - 1], keys[next], time);
    }

    private static float Wrap(float time, float first, float last, CurveEnd end)
    {
        float length = last - first;
        if (end == CurveEnd.HOLD || length <= 0)
            return Math.Clamp(time, first, last);

        float rounds = (time - first) / length;
        float round = MathF.Floor(rounds), share = rounds - round;
        bool isMirrored = end == CurveEnd.MIRROR && (int)round % 2 != 0;
        return first + (isMirrored ? 1 - share : share) * length;
    }

    private static float Between(CurveKey from, CurveKey to, float time)
    {
        // Where the slope on either side is endless, the first key's value holds until the next key.
        if (float.IsInfinity(from.OutTangent) || float.IsInfinity(to.InTangent))
            return from.Value;

        float length = to.Time - from.Time, t = (time - from.Time) / length, t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * from.Value + (t3 - 2 * t2 + t) * length * from.OutTangent
            + (3 * t2 - 2 * t3) * to.Value + (t3 - t2) * length * to.InTangent;
    }
}
