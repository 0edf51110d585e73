using System.Numerics;

namespace EmberAndOath.Engine;

internal enum SoundRead { FRAME, NOT_READY, END }

/// <summary>Where a voice takes its samples from. Reading happens on the sound thread: it never waits and never allocates.</summary>
internal abstract class SoundSource
{
    private volatile bool loop;

    /// <summary>Begins again at the end.</summary>
    public bool Loop { get => loop; set => loop = value; }

    public abstract int SampleRate { get; }

    public abstract SoundRead Read(out Vector2 frame);

    /// <summary>Nobody will read any more.</summary>
    public virtual void Close() { }
}

internal sealed class EffectSource(SoundSamples samples) : SoundSource
{
    private int next;

    public override int SampleRate => samples.SampleRate;

    public override SoundRead Read(out Vector2 frame)
    {
        frame = default;
        Vector2[]? frames = samples.Frames;
        if (frames == null)
            return SoundRead.NOT_READY;
        if (next == frames.Length && Loop)
            next = 0;
        if (next >= frames.Length)
            return SoundRead.END;
        frame = frames[next++];
        return SoundRead.FRAME;
    }
}
