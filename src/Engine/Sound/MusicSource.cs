using System.Numerics;

namespace EmberAndOath.Engine;

/// <summary>Decodes a track on a thread of its own, a few seconds ahead of what is heard.</summary>
internal sealed class MusicSource : SoundSource
{
    private const int AHEAD = 1 << 17;   // 2.7 seconds at 48 kHz
    private const int PART = 1 << 13;
    private const int REST_MILLISECONDS = 100;

    // One thread writes, one reads: each moves only its own counter.
    private readonly Vector2[] ring = new Vector2[AHEAD];
    private long written, read;
    private volatile bool isComplete, isClosed;
    private volatile int sampleRate = Mixer.SAMPLE_RATE;

    public MusicSource(string path, bool loop, Action<Exception> complain)
    {
        Loop = loop;
        new Thread(() => Decode(path, complain)) { IsBackground = true, Name = "Music" }.Start();
    }

    public override int SampleRate => sampleRate;

    public override SoundRead Read(out Vector2 frame)
    {
        bool wasComplete = isComplete;   // asked first: what was written before it is still to be heard
        if (read == Volatile.Read(ref written))
        {
            frame = default;
            return wasComplete ? SoundRead.END : SoundRead.NOT_READY;
        }
        frame = ring[read % AHEAD];
        Volatile.Write(ref read, read + 1);
        return SoundRead.FRAME;
    }

    public override void Close() => isClosed = true;

    private void Decode(string path, Action<Exception> complain)
    {
        try
        {
            bool heardAnything;
            do
            {
                // Opened anew for each round: a track then begins again with exactly its first sample.
                using var file = new VorbisFile(path);
                sampleRate = file.SampleRate;
                heardAnything = DecodeOnce(file);
            }
            while (Loop && heardAnything && !isClosed);
        }
        catch (Exception error)
        {
            complain(error);
        }
        isComplete = true;
    }

    private bool DecodeOnce(VorbisFile file)
    {
        var part = new Vector2[PART];
        long before = written;
        while (!isClosed)
        {
            int count = file.Read(part);
            if (count == 0)
                break;

            while (!isClosed && written + count - Volatile.Read(ref read) > AHEAD)
                Thread.Sleep(REST_MILLISECONDS);
            for (int i = 0; i < count; i++)
                ring[(written + i) % AHEAD] = part[i];
            Volatile.Write(ref written, written + count);
        }
        return written > before;
    }
}
