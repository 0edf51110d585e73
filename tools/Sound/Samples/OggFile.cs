/*
 * Stores a stereo pair as Ogg Vorbis and loads one back into memory. Write goes through a
 * temporary 16-bit WAV beside the target, which oggenc encodes and which is deleted even if
 * encoding fails. Read decodes block by block until the reader returns nothing.
 */
using NVorbis;

namespace EmberAndOath.Sound;

/// <summary>Writes what ships (through Debian's oggenc) and reads it back the way the game does.</summary>
public static class OggFile
{
    private const int HEADER = 44;

    public static void Write(string path, Stereo sound, int quality)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        string wav = Path.ChangeExtension(path, ".wav");
        try
        {
            WriteWav(wav, sound);
            // A fixed serial number, so that an unchanged recipe gives an unchanged file.
            Programs.Run("oggenc", "-Q", "-q", quality.ToString(), "-s", "1", "-o", path, wav);
        }
        finally
        {
            File.Delete(wav);
        }
    }

    public static Stereo Read(string path)
    {
        using var reader = new VorbisReader(path);
        var left = new List<double>();
        var right = new List<double>();
        // A multiple of the channel count, so that a block holds whole frames.
        var buffer = new float[reader.Channels * 4096];
        int read = reader.ReadSamples(buffer, 0, buffer.Length);
        while (read > 0)
        {
            for (int i = 0; i < read; i += reader.Channels)
            {
                left.Add(buffer[i]);
                // The last channel of the frame: with mono this is index 0, so both sides get the
                // same samples.
                right.Add(buffer[i + reader.Channels - 1]);
            }

            read = reader.ReadSamples(buffer, 0, buffer.Length);
        }

        return new Stereo([.. left], [.. right]);
    }

    private static void WriteWav(string path, Stereo sound)
    {
        using var writer = new BinaryWriter(File.Create(path));
        int bytes = sound.Length * 4;
        // Byte literals are written bare, whereas BinaryWriter puts a length before a string.
        writer.Write("RIFF"u8);
        // RIFF counts what follows its first 8 bytes: 100 frames are 400 bytes, so 436.
        writer.Write(bytes + HEADER - 8);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)2);
        writer.Write(Wave.RATE);
        writer.Write(Wave.RATE * 4);
        writer.Write((short)4);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(bytes);
        for (int i = 0; i < sound.Length; i++)
        {
            writer.Write(ToShort(sound.Left[i]));
            writer.Write(ToShort(sound.Right[i]));
        }
    }

    /// <summary>
    /// Without the clamp, a peak above 1 would not fit a short; −1 becomes −32767.
    /// </summary>
    private static short ToShort(double sample) => (short)Math.Round(Math.Clamp(sample, -1, 1) * short.MaxValue);
}
