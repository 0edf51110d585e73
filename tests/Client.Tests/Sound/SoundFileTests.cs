/*
 * Decodes every sound and music file completely and checks that it is neither silent nor too loud.
 */
using EmberAndOath.Engine;
using NVorbis;

namespace EmberAndOath.Client.Tests;

public class SoundFileTests
{
    /// <summary>
    /// Joins names from the enum with files on disk, so a missing file fails and an unlisted one is
    /// tested too.
    /// </summary>
    public static TheoryData<string> Files => [
        .. Enum.GetNames<SFX>().Select(name => $"Sounds/{name}.ogg")
            .Union(Directory.GetFiles(Resources.PathOf("Sounds"), "*.ogg").Select(path => $"Sounds/{Path.GetFileName(path)}")),
        .. Enum.GetNames<BGS>().Where(name => name != nameof(BGS.BG_NOTHING)).Select(name => $"Music/{name}.ogg"),
    ];

    [Theory]
    [MemberData(nameof(Files))]
    public void Every_effect_and_track_can_be_heard(string file)
    {
        using var reader = new VorbisReader(Resources.PathOf(file));
        // TotalSamples counts per channel, while the buffer holds all channels interleaved.
        var samples = new float[reader.Channels * reader.TotalSamples];

        Assert.Equal(samples.Length, reader.ReadSamples(samples, 0, samples.Length));
        Assert.InRange(samples.Max(Math.Abs), 0.05f, 1f);
    }
}
