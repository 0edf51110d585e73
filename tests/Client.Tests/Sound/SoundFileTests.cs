using EmberAndOath.Engine;
using NVorbis;

namespace EmberAndOath.Client.Tests;

public class SoundFileTests
{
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
        var samples = new float[reader.Channels * reader.TotalSamples];

        Assert.Equal(samples.Length, reader.ReadSamples(samples, 0, samples.Length));
        Assert.InRange(samples.Max(Math.Abs), 0.05f, 1f);
    }

    [Fact]
    public void Every_card_is_heard_when_it_is_played()
    {
        var cards = Enum.GetValues<CardType>().Where(card => card.IsSelectable() && !card.IsPassive()).Select(card => card.GetActionType());
        Assert.Empty(cards.Except(CardSounds.EFFECTS.Keys));
        Assert.All(CardSounds.EFFECTS.Values.SelectMany(effects => effects), effect => Assert.True(Resources.Exists($"Sounds/{effect}.ogg"), effect));
    }
}
