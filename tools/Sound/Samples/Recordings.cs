using System.Text;

namespace EmberAndOath.Sound;

/// <summary>
/// The recordings of Debian's openttd-opensfx: all in one file, each behind its title, author and licence.
/// Only those under CC0 and CC BY may be used; a test of the title keeps the others out.
/// </summary>
public static class Recordings
{
    private const string PATH = "/usr/share/games/openttd/baseset/opensfx/opensfx.cat";
    private const int WAV_HEADER = 44;
    private const double RECORDED_AT = 44100;

    public static Wave Get(string title)
    {
        byte[] file = File.ReadAllBytes(PATH);
        int count = Entry(file, 0).Start / 8;
        for (int i = 0; i < count; i++)
        {
            (int start, int length) = Entry(file, i);
            string credit = Encoding.Latin1.GetString(file, start + 1, file[start]);
            if (!credit.StartsWith($"\"{title}\""))
                continue;
            if (credit.Contains("ShareAlike"))
                throw new InvalidOperationException($"{title} may only be shared alike: {credit}");
            return Read(file.AsSpan(start + 1 + file[start], length));
        }
        throw new KeyNotFoundException(title);
    }

    private static (int Start, int Length) Entry(byte[] file, int index) =>
        (BitConverter.ToInt32(file, index * 8) & int.MaxValue, BitConverter.ToInt32(file, index * 8 + 4));

    private static Wave Read(ReadOnlySpan<byte> wav)
    {
        var samples = new double[(wav.Length - WAV_HEADER) / 2];
        for (int i = 0; i < samples.Length; i++)
            samples[i] = BitConverter.ToInt16(wav[(WAV_HEADER + 2 * i)..]) / 32768.0;
        return new Wave(samples).Speed(RECORDED_AT / Wave.RATE).ToPeak();
    }
}
