using System.Numerics;
using System.Runtime.InteropServices;

namespace EmberAndOath.Engine;

/// <summary>
/// Adds up everything that is heard. A sound device pulls from it on a thread of its own; a test can do the same and look
/// at the samples.
/// </summary>
public sealed class Mixer
{
    public const int SAMPLE_RATE = 48000;

    private const int MOST_VOICES = 64;
    private const float LOUD = 0.8f;

    private readonly List<Voice> voices = new(MOST_VOICES);
    private readonly Lock rendering = new();
    private Voice? waiting;

    /// <summary>The one that players use unless they are told otherwise.</summary>
    public static Mixer Main { get; } = new();

    /// <summary>Fills the buffer with the next samples, left and right in turn, between -1 and 1.</summary>
    public void Render(Span<float> samples)
    {
        samples.Clear();
        Span<Vector2> mix = MemoryMarshal.Cast<float, Vector2>(samples);
        lock (rendering)
        {
            AddWaiting();
            for (int i = voices.Count - 1; i >= 0; i--)
            {
                voices[i].AddTo(mix);
                if (voices[i].IsOver)
                    voices.RemoveAt(i);
            }
        }
        foreach (ref float sample in samples)
            sample = Soften(sample);
    }

    /// <summary>Lets time pass unheard, for programs that step their own time.</summary>
    public void Skip(float seconds)
    {
        Span<float> unheard = stackalloc float[2 * 480];
        for (int left = (int)(seconds * SAMPLE_RATE); left > 0; left -= unheard.Length / 2)
            Render(unheard[..(2 * Math.Min(left, unheard.Length / 2))]);
    }

    /// <summary>Ends at once whatever plays or waits to play, even without a sound device. One may be rendering meanwhile.</summary>
    internal void Clear()
    {
        lock (rendering)
        {
            AddWaiting();
            voices.ForEach(voice => voice.End());
            voices.Clear();
        }
    }

    internal void Add(Voice voice)
    {
        do
            voice.Next = waiting;
        while (Interlocked.CompareExchange(ref waiting, voice, voice.Next) != voice.Next);
    }

    private void AddWaiting()
    {
        for (Voice? next = Interlocked.Exchange(ref waiting, null); next != null;)
        {
            Voice voice = next;
            next = voice.Next;
            voice.Next = null;
            if (voices.Count < MOST_VOICES)
                voices.Add(voice);
            else
                voice.End();
        }
    }

    // Many sounds at once bend towards the limit instead of being cut off at it, which would rattle.
    private static float Soften(float sample)
    {
        float over = Math.Abs(sample) - LOUD;
        return over <= 0 ? sample : MathF.CopySign(LOUD + (1 - LOUD) * over / (over + 1 - LOUD), sample);
    }
}
