/*
 * Decodes through NVorbis, whose interleaved floats Read turns into stereo frames; ReadAll repeats
 * Read until it gives 0.
 */
using System.Numerics;
using NVorbis;

namespace EmberAndOath.Engine;

/// <summary>Reads an Ogg Vorbis file as pairs of left and right.</summary>
internal sealed class VorbisFile(string path) : IDisposable
{
    private readonly VorbisReader reader = new(path);
    private float[] samples = [];

    public int SampleRate => reader.SampleRate;

    /// <summary>How many pairs were read; 0 at the end.</summary>
    public int Read(Span<Vector2> frames)
    {
        int channels = reader.Channels;
        // The buffer only grows, so repeated reads of one size share it.
        if (samples.Length < frames.Length * channels)
            samples = new float[frames.Length * channels];
        int read = reader.ReadSamples(samples, 0, frames.Length * channels) / channels;
        // With 1 channel this is 0, so both sides get the same sample; with 2 or more it is 1, and
        // further channels are left out.
        int right = Math.Min(1, channels - 1);
        for (int i = 0; i < read; i++)
            frames[i] = new Vector2(samples[i * channels], samples[i * channels + right]);
        return read;
    }

    public Vector2[] ReadAll()
    {
        var all = new List<Vector2>();
        var part = new Vector2[8192];
        while (true)
        {
            int read = Read(part);
            if (read == 0)
                return [.. all];
            all.AddRange(part.AsSpan(0, read));
        }
    }

    public void Dispose() => reader.Dispose();
}
