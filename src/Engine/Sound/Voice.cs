using System.Numerics;

namespace EmberAndOath.Engine;

/// <summary>
/// One sound while it is heard. The main thread says what it wants, the sound thread gets there without a jump that
/// would be heard as a click.
/// </summary>
internal sealed class Voice(SoundSource source, float gain, float pitch)
{
    private sealed record Fade(float Target, int Frames, bool ThenEnd);

    private const float SMOOTH_SECONDS = 0.02f;   // a little more than a frame, so that a fade made of steps is even
    private const int FRAMES_AROUND = 3;

    private Fade? wanted;
    private volatile float pitch = pitch, gain = gain;
    private volatile bool isOver;

    // Only the sound thread knows these: four samples in a row, the place between the middle two, and the running fade.
    private Vector2 a, b, c, d;
    private double place = FRAMES_AROUND;
    private int framesAfterEnd;
    private Fade? taken, running;
    private float gainStep;

    /// <summary>The next of the voices that wait for the mixer.</summary>
    public Voice? Next { get; set; }

    public SoundSource Source => source;
    public bool IsOver => isOver;
    public float Gain => gain;
    public float Pitch { set => pitch = value; }
    public bool IsFading => !isOver && Volatile.Read(ref wanted) is { } fade && gain != fade.Target;

    public void FadeTo(float target, float seconds, bool thenEnd = false) =>
        Volatile.Write(ref wanted, new Fade(target, Math.Max(1, (int)(Math.Max(seconds, SMOOTH_SECONDS) * Mixer.SAMPLE_RATE)), thenEnd));

    public void Stop() => FadeTo(0, 0, thenEnd: true);

    public void End()
    {
        source.Close();
        isOver = true;
    }

    /// <summary>Adds what is heard of it.</summary>
    public void AddTo(Span<Vector2> mix)
    {
        TakeUpFade();
        double speed = pitch * source.SampleRate / Mixer.SAMPLE_RATE;
        float now = gain;
        foreach (ref Vector2 frame in mix)
        {
            for (; place >= 1; place--)
            {
                SoundRead read = ReadNext();
                if (read == SoundRead.FRAME)
                    continue;
                gain = now;
                // A sound that fades out ends at once if its source has nothing to play.
                if (read == SoundRead.END || running is { ThenEnd: true })
                    End();
                return;
            }
            frame += Between((float)place) * now;
            place += speed;
            if (running == null)
                continue;
            now += gainStep;
            if (gainStep >= 0 ? now >= running.Target : now <= running.Target)
            {
                now = running.Target;
                if (running.ThenEnd)
                {
                    gain = now;
                    End();
                    return;
                }
                running = null;
            }
        }
        gain = now;
    }

    private void TakeUpFade()
    {
        Fade? newest = Volatile.Read(ref wanted);
        if (newest == null || newest == taken)
            return;
        taken = newest;
        running = newest;
        gainStep = (newest.Target - gain) / newest.Frames;
    }

    // After the end, silent samples follow, because the curve needs samples on both sides of the last ones.
    private SoundRead ReadNext()
    {
        SoundRead read = source.Read(out Vector2 next);
        if (read == SoundRead.NOT_READY)
            return read;
        if (read == SoundRead.END)
        {
            framesAfterEnd++;
            if (framesAfterEnd >= FRAMES_AROUND)
                return read;
        }

        a = b;
        b = c;
        c = d;
        d = next;
        return SoundRead.FRAME;
    }

    // A cubic curve through the four samples: much less dull than a straight line when the pitch changes.
    private Vector2 Between(float t)
    {
        Vector2 slopeB = (c - a) / 2, slopeC = (d - b) / 2;
        Vector2 bend = 3 * (c - b) - 2 * slopeB - slopeC, twist = 2 * (b - c) + slopeB + slopeC;
        return ((twist * t + bend) * t + slopeB) * t + b;
    }
}
