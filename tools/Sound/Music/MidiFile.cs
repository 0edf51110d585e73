/*
 * Gathers MIDI messages in memory and writes them as a file with a single track. The constructor
 * selects the program, Play and Express add events in any order of time, and Write sorts them and
 * stores each with its distance from the one before.
 */
namespace EmberAndOath.Sound;

/// <summary>Writes one part for the synthesizer. A tick is a millisecond, so that the score alone decides the time.</summary>
public sealed class MidiFile
{
    private const int EXPRESSION = 11, NOTE_ON = 0x90, NOTE_OFF = 0x80, CONTROL = 0xB0, PROGRAM = 0xC0;
    /// <summary>
    /// Order settles ties within a millisecond: controls 0, releases 1, strikes 2, so a key struck
    /// again at the moment it ends is released first.
    /// </summary>
    private readonly List<(int Time, int Order, byte[] Message)> events = [];
    private readonly int channel;

    public MidiFile(Instrument instrument)
    {
        // General MIDI keeps channel 9, counted from 0, for percussion.
        channel = instrument.IsKit ? 9 : 0;
        events.Add((0, 0, [(byte)(PROGRAM | channel), (byte)instrument.Program]));
    }

    public void Play(double from, double to, int key, int velocity)
    {
        Add(from, 2, NOTE_ON, key, velocity);
        Add(to, 1, NOTE_OFF, key, 0);
    }

    public void Express(double at, int value) => Add(at, 0, CONTROL, EXPRESSION, value);

    public void Write(string path)
    {
        // Built in memory because the track's size must stand before its content.
        using var track = new MemoryStream();
        track.Write([0, 0xFF, 0x51, 3, 0x0F, 0x42, 0x40]);   // a million microseconds a quarter
        int last = 0;
        foreach ((int time, _, byte[] message) in events.OrderBy(one => one.Time).ThenBy(one => one.Order))
        {
            WriteLength(track, time - last);
            track.Write(message);
            last = time;
        }
        track.Write([0, 0xFF, 0x2F, 0]);
        using FileStream file = File.Create(path);
        file.Write([.. "MThd"u8, 0, 0, 0, 6, 0, 0, 0, 1, 1000 >> 8, 1000 & 255, .. "MTrk"u8]);
        int size = (int)track.Length;
        file.Write([(byte)(size >> 24), (byte)(size >> 16), (byte)(size >> 8), (byte)size]);
        track.WriteTo(file);
    }

    private void Add(double seconds, int order, int kind, int first, int second) =>
        events.Add(((int)Math.Round(seconds * 1000), order, [(byte)(kind | channel), (byte)first, (byte)Math.Clamp(second, 0, 127)]));

    /// <summary>
    /// Seven bits a byte, highest first, with the top bit set on all but the last: 300 becomes 0x82
    /// 0x2C.
    /// </summary>
    private static void WriteLength(Stream track, int value)
    {
        for (int shift = 21; shift > 0; shift -= 7)
        {
            if (value >> shift > 0)
                track.WriteByte((byte)((value >> shift) & 127 | 128));
        }
        track.WriteByte((byte)(value & 127));
    }
}
