/*
 * Plays a short tone through a Mixer and judges the samples that come out. The constructor gives
 * each test its own mixer and player; the test sets the player up and pulls sound with Listen,
 * which renders pair by pair and keeps the first value of each. Waves and LargestJump turn those
 * samples into numbers for pitch, length, gaps and clicks.
 */
namespace EmberAndOath.Engine.Tests;

/// <summary>Listens to a quarter of a second of the tone A (440 Hz), half as loud as possible.</summary>
public class SoundTests
{
    private const int RATE = Mixer.SAMPLE_RATE;

    // From one sample to the next the tone itself moves by 0.029. A click is a jump.
    private const float SMOOTH = 0.035f;

    private static readonly string tone = Path.Combine(AppContext.BaseDirectory, "Sound", "tone.ogg");

    private readonly Mixer mixer = new();
    private readonly SoundPlayer player;

    public SoundTests() => player = new SoundPlayer(mixer) { Clip = SoundClip.Effect(tone) };

    /// <summary>
    /// A quarter of a second at 440 Hz holds 110 waves. Pitch changes how fast they pass but not
    /// how many there are: at pitch 2 the same 110 take 0.125 seconds.
    /// </summary>
    [Theory]
    [InlineData(1, 110, 0.25f)]
    [InlineData(2, 110, 0.125f)]
    [InlineData(0.5f, 110, 0.5f)]
    public void An_effect_is_heard_once_at_its_pitch(float pitch, int waves, float seconds)
    {
        player.Pitch = pitch;
        player.Play();
        float[] heard = Listen(1);

        Assert.False(player.IsPlaying);
        Assert.Equal(waves, Waves(heard), tolerance: 2);
        // The last sample that is clearly not silent marks the end of the sound. Dividing its
        // index by the rate gives seconds.
        Assert.Equal(seconds, (float)Array.FindLastIndex(heard, sample => Math.Abs(sample) > 0.01f) / RATE, tolerance: 0.01f);
        Assert.Equal(0.5f, heard.Max(), tolerance: 0.03f);
    }

    [Fact]
    public void Changing_the_volume_fading_and_stopping_never_click()
    {
        player.Loop = true;
        player.Play();
        var heard = new List<float>(Listen(0.1f));
        player.Volume = 0.3f;
        Assert.Equal(0.3f, player.Volume);
        heard.AddRange(Listen(0.1f));
        player.FadeTo(1, 0.1f);
        // This stops in the middle of the fade. 0.05 seconds would be 22 whole waves, ending near
        // zero where a hard cut makes no jump; the extra 0.0003 move the stop away from there.
        heard.AddRange(Listen(0.0503f));
        player.Stop();
        Assert.False(player.IsPlaying);
        heard.AddRange(Listen(0.1f));

        Assert.Equal(0, heard[^1]);
        // The lower bound proves that a tone was heard at all, since silence has no jumps either.
        Assert.InRange(LargestJump(heard), 0.02f, SMOOTH);
    }

    [Fact]
    public void The_newest_fade_replaces_the_one_before()
    {
        player.Loop = true;
        player.Play();
        Listen(0.1f);
        player.FadeTo(0, 1);
        Listen(0.5f);
        // Half of a one second fade from 1 to 0 has passed. The next fade starts from here, and if
        // the old one still ran, the volume could not rest at 0.8 two seconds later.
        Assert.Equal(0.5f, player.Volume, tolerance: 0.01f);

        player.FadeTo(0.8f, 0.25f);
        Listen(2);
        Assert.True(player is { IsPlaying: true, IsFading: false, Volume: 0.8f });

        // A fade that reaches 0 also ends the playing, though the sound loops.
        player.FadeTo(0, 0.25f);
        Listen(0.3f);
        Assert.True(player is { IsPlaying: false, Volume: 0 });
    }

    [Fact]
    public void Music_is_streamed_and_begins_again_without_a_gap()
    {
        player.Clip = SoundClip.Music(tone);
        player.Loop = true;
        player.Play();
        float[] heard = Listen(1.5f);

        // 1.5 seconds at 440 Hz make 660 waves, which takes six rounds of the file. A gap would
        // lose some.
        Assert.Equal(660, Waves(heard), tolerance: 3);
        Assert.InRange(LargestJump(heard), 0.02f, 0.06f);   // the compressed file's own ends don't quite meet
        player.Stop();
    }

    [Fact]
    public void Twenty_sounds_at_once_stay_within_the_limits()
    {
        for (int i = 0; i < 19; i++)
            new SoundPlayer(mixer) { Clip = player.Clip }.Play();
        player.Play();
        float[] heard = Listen(0.2f);
        // Twenty tones with a peak of 0.5 could add up to 10. The mix must stay within 1 and still
        // be loud.
        Assert.InRange(heard.Max(), 0.9f, 1);
        Assert.InRange(heard.Min(), -1, -0.9f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_missing_sound_is_silence_and_one_line_that_names_it(bool isMusic)
    {
        // Each case has its own name, so a line written for one can't be mistaken for the other's.
        string name = $"/nowhere/horn-{isMusic}.ogg";
        var lines = new List<string>();
        Action<LogLevel, string> before = Log.Write;
        Log.Write = (_, line) => lines.Add(line);
        player.Clip = isMusic ? SoundClip.Music(name) : SoundClip.Effect(name);
        for (int i = 0; i < 2; i++)
        {
            player.Play();
            // The player must stop by itself although there is nothing to play, or this loop never
            // ends.
            while (player.IsPlaying)
                mixer.Skip(0.01f);
        }
        // Runs what other threads left for the main thread. It must come before Log.Write is put
        // back, or such a line would miss the list.
        MainThread.RunPosted();
        Log.Write = before;
        Assert.Contains(name, Assert.Single(lines));
    }

    // Files are decoded on other threads and we listen much faster than anybody hears, so silence in between doesn't count.
    private float[] Listen(float seconds)
    {
        float[] left = new float[(int)(seconds * RATE)];
        float[] pair = new float[2];
        DateTime end = DateTime.UtcNow.AddSeconds(20);
        for (int i = 0; i < left.Length; i++)
        {
            // A zero is rendered again as long as the player claims to play, for at most 20
            // seconds over the whole call. Once it has stopped, zeros are kept as real silence.
            do
                mixer.Render(pair);
            while (pair[0] == 0 && player.IsPlaying && DateTime.UtcNow < end);
            left[i] = pair[0];
        }
        return left;
    }

    /// <summary>
    /// Counts the steps from below zero to zero or above, one for each wave. A wave cut at either
    /// end may be missed, hence the tolerances.
    /// </summary>
    private static int Waves(float[] heard) => heard.Zip(heard.Skip(1)).Count(pair => pair is { First: < 0, Second: >= 0 });

    private static float LargestJump(IReadOnlyList<float> heard) => heard.Zip(heard.Skip(1)).Max(pair => Math.Abs(pair.First - pair.Second));
}
