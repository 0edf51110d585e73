using System.Collections.Concurrent;
using System.Numerics;

namespace EmberAndOath.Engine;

/// <summary>
/// A sound file that players can play, in Ogg Vorbis. Nothing is read before the first player needs it, and never on the
/// thread that asks. A missing or damaged file is one line in the log, and silence.
/// </summary>
public sealed class SoundClip
{
    private static readonly ConcurrentDictionary<(string, bool), SoundClip> clips = new();

    private readonly string path;
    private readonly bool isStreamed;
    private readonly Lazy<SoundSamples> samples;
    private int complaints;

    private SoundClip(string name, bool isStreamed)
    {
        Name = name;
        path = Path.IsPathRooted(name) ? name : Resources.PathOf(name);
        this.isStreamed = isStreamed;
        samples = new Lazy<SoundSamples>(Decode);
    }

    /// <summary>The file's name among the built-in resources, or its whole path.</summary>
    public string Name { get; }

    /// <summary>A short sound: decoded once, then kept.</summary>
    public static SoundClip Effect(string name) => clips.GetOrAdd((name, false), _ => new SoundClip(name, false));

    /// <summary>A long one: decoded while it plays.</summary>
    public static SoundClip Music(string name) => clips.GetOrAdd((name, true), _ => new SoundClip(name, true));

    internal SoundSource Open(bool loop) =>
        isStreamed ? new MusicSource(path, loop, Complain) : new EffectSource(samples.Value) { Loop = loop };

    private SoundSamples Decode()
    {
        var decoded = new SoundSamples();
        Task.Run(() =>
        {
            try
            {
                using var file = new VorbisFile(path);
                decoded.Fill(file.ReadAll(), file.SampleRate);
            }
            catch (Exception error)
            {
                Complain(error);
                decoded.Fill([], Mixer.SAMPLE_RATE);
            }
        });
        return decoded;
    }

    private void Complain(Exception error)
    {
        if (Interlocked.Increment(ref complaints) == 1)
            MainThread.Post(() => Log.Error($"The sound \"{Name}\" can't be played: {error.Message}"));
    }
}

/// <summary>The whole of a short sound, once it is decoded.</summary>
internal sealed class SoundSamples
{
    private Vector2[]? frames;

    /// <summary>Null while it is still being decoded.</summary>
    public Vector2[]? Frames => Volatile.Read(ref frames);

    public int SampleRate { get; private set; } = Mixer.SAMPLE_RATE;

    public void Fill(Vector2[] decoded, int sampleRate)
    {
        SampleRate = sampleRate;
        Volatile.Write(ref frames, decoded);
    }
}
