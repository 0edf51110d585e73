/*
 * Plays music and effects through a SoundController and judges them by the samples that the Mixer
 * renders, not only by what the controller says of itself. Listen moves the music tests forward:
 * it steps the stage, renders one frame and adds the samples to heard. Loudness and LargestJump
 * measure that list, and WaitForMusic repeats short listens until a track can be heard.
 */
namespace EmberAndOath.Client.Tests;

public sealed class SoundControllerTests
{
    private readonly TestStage stage = new();
    private readonly Mixer mixer = new();
    private readonly SoundController sound;
    private readonly List<float> heard = [];

    public SoundControllerTests()
    {
        sound = new SoundController(mixer);
        stage.Root.AddChild(new SceneObject("Sound", sound));
    }

    [Fact]
    public void The_menu_brings_its_music_and_keeps_it()
    {
        // The scene is built empty and the test asks for no track, so the music has to come from
        // the controller's own answer to the scene.
        Scenes.Load(Constants.MENU_SCENE, _ => { });
        WaitForMusic();
        Assert.True(sound.IsMusicPlaying);
        float before = Loudness(0.5f);
        sound.PlayBackgroundMusic(BGS.BG_MENU, loop: true, skipIfAlreadyPlaying: true);
        // Asking for the running track again must not silence it: the next peak may not fall below
        // a quarter of the earlier one.
        Assert.InRange(Loudness(0.3f), before / 4, 1);
        sound.PlayBackgroundMusic(BGS.BG_NOTHING, loop: true, skipIfAlreadyPlaying: true);
        Listen(0.6f);
        Assert.False(sound.IsMusicPlaying);
        Assert.Equal(0, Loudness(0.1f));
    }

    [Fact]
    public void Tracks_fade_into_each_other_without_a_click_however_fast_they_change()
    {
        sound.PlayBackgroundMusic(BGS.BG_MENU, loop: true, skipIfAlreadyPlaying: true);
        WaitForMusic();
        Listen(1);
        // The second before this lets the first fade end, and clearing keeps the start of the
        // music out of LargestJump.
        heard.Clear();
        // The next track is requested before the change to the previous one is complete.
        sound.PlayBackgroundMusic(BGS.BG_PLANNING_1, loop: true, skipIfAlreadyPlaying: true);
        Listen(0.3f);
        sound.PlayBackgroundMusic(BGS.BG_NOTHING, loop: true, skipIfAlreadyPlaying: true);
        Listen(0.2f);
        sound.PlayBackgroundMusic(BGS.BG_MENU, loop: true, skipIfAlreadyPlaying: true);
        Listen(1);
        sound.ChangeVolume(Variables.MUSIC_OPTION, 2);
        Listen(0.5f);
        Assert.True(sound.IsMusicPlaying);
        // The lower bound proves that something was heard at all, since pure silence has no jumps
        // either.
        Assert.InRange(LargestJump(), 0.001f, 0.025f);   // this music itself moves by 0.013
    }

    [Fact]
    public void Music_turned_up_from_nothing_plays_again()
    {
        sound.ChangeVolume(Variables.MUSIC_OPTION, 0);
        Assert.False(sound.HasMusic);
        sound.PlayBackgroundMusic(BGS.BG_MENU, loop: true, skipIfAlreadyPlaying: true);
        // WaitForMusic would fail here because silence is expected, so a fixed time passes
        // instead.
        Listen(0.6f);
        Assert.Equal(0, Loudness(0.1f));

        sound.ChangeVolume(Variables.MUSIC_OPTION, 10);
        WaitForMusic();
        Assert.True(sound.HasMusic && sound.IsMusicPlaying);
        Assert.Equal(10, PersistentData.GetInt(Variables.MUSIC_OPTION, 0));
    }

    [Fact]
    public void Effects_play_over_each_other_and_follow_the_setting()
    {
        SoundPlayer[] players = [.. Enumerable.Range(0, 3).Select(_ => sound.PlayClip(SFX.COIN)!)];
        Assert.Equal(3, players.Distinct().Count());
        sound.ChangeVolume(Variables.EFFECTS_OPTION, 5);
        // A setting of 5 becomes a volume of 0.5, also for players handed out before the change.
        Assert.All(players, player => Assert.Equal(0.5f, player.Volume));

        Listen(5);
        // After five seconds the coins have ended, so the next effect must reuse one of the three
        // players.
        Assert.Contains(sound.PlayClip(SFX.POINT), players);
        Assert.Null(sound.PlayClip((SFX)999));
        Assert.Equal("Clip not found for 999", Assert.Single(stage.Errors));
    }

    [Fact]
    public void What_happens_many_times_at_once_is_heard_at_most_twenty_times_a_second()
    {
        int heardOf = 0;
        for (int frame = 0; frame < 30; frame++)   // half a second
        {
            heardOf += sound.PlayClipSpaced(SFX.COIN) is null ? 0 : 1;
            stage.Step();
        }

        // Twenty a second means a gap of three frames, which gives 10 sounds in 30 frames. A gap
        // rounded up to four frames gives 8.
        Assert.InRange(heardOf, 8, 10);
    }

    /// <summary>
    /// Returns the peak of the newly heard samples only. Max throws on an empty list, so seconds
    /// must be above zero.
    /// </summary>
    private float Loudness(float seconds)
    {
        int before = heard.Count;
        Listen(seconds);
        return heard.Skip(before).Max(Math.Abs);
    }

    private float LargestJump() => heard.Zip(heard.Skip(1)).Max(pair => Math.Abs(pair.First - pair.Second));

    // Files are decoded on other threads: we wait for their first sound, and then listen only three times as fast as a player.
    private void WaitForMusic()
    {
        for (DateTime end = DateTime.UtcNow.AddSeconds(20); Loudness(0.02f) == 0; Thread.Sleep(5))
            Assert.True(DateTime.UtcNow < end, "No music");
    }

    private void Listen(float seconds)
    {
        float[] samples = new float[Mixer.SAMPLE_RATE / 60 * 2];
        for (int frame = 0; frame < seconds * 60; frame++)
        {
            stage.Step();
            mixer.Render(samples);
            // The samples of two channels alternate. Keeping one channel makes neighbours in heard
            // follow each other in time, as LargestJump needs.
            for (int i = 0; i < samples.Length; i += 2)
                heard.Add(samples[i]);
            Thread.Sleep(5);
        }
    }
}
