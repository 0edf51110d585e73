/*
 * Tests the opening of web pages, the sounds of buttons and sliders, and the camera that frames a
 * map. The tests share the kind of stage but no state, as each gets its own instance. Components
 * and widgets are put into the scene first, and stage.Step then gives them the time to act. The
 * page test replaces the system's browser with a list.
 */
using System.Numerics;

namespace EmberAndOath.Client.Tests;

public sealed class ComponentTests
{
    private readonly TestStage stage = new();

    [Theory]
    [InlineData("https://example.org/rules", true)]
    [InlineData("http://example.org", false)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/usr/bin/program", false)]
    [InlineData("javascript:alert(1)", false)]
    public void Only_secure_web_pages_can_be_opened(string address, bool isOpened)
    {
        var opened = new List<Uri>();
        // The list takes the place of the real opening, so it holds just what would have been
        // opened. Plain http is refused like files, programs and scripts.
        new SystemBrowser(opened.Add).Open(address);
        Assert.Equal(isOpened ? [address] : [], opened.Select(page => page.AbsoluteUri));
    }

    [Fact]
    public void A_button_sounds_once_a_tap_and_not_at_all_when_disabled()
    {
        Add(new SoundController(new Mixer()));
        var button = new Button { Place = Place.Centre(300, 100), Behaviours = [new PlayButtonSound()] };
        stage.Add(button);
        stage.Click(button);
        Assert.Equal(1, SoundController.Instance.EffectsPlaying);
        button.Interactable = false;
        // The first sound still counts as playing, so a silent click leaves 1 and an audible one
        // would make it 2.
        stage.Click(button);
        Assert.Equal(1, SoundController.Instance.EffectsPlaying);
    }

    [Fact]
    public void Only_the_players_own_change_of_the_volume_is_heard()
    {
        Add(new SoundController(new Mixer()));
        var view = new SettingsLanguageAudioView();
        stage.Add(SettingsLanguageAudioLayout.Build(view));
        view.Show();
        stage.Step();
        // The view moves the slider to 4 itself here, and the 0 shows that this makes no sound.
        // The assignment to the slider further down stands for the player's drag.
        view.UpdateUI(Language.DE, canChangeLanguage: true, musicVolume: 4, effectsVolume: 6);
        Assert.Equal((4, 0), (view.music.slider.Value, SoundController.Instance.EffectsPlaying));

        view.music.slider.Value = 5;
        Assert.Equal(1, SoundController.Instance.EffectsPlaying);
    }

    [Fact]
    public void A_camera_waits_for_its_map_and_then_sees_all_of_it()
    {
        var camera = new Camera();
        Add(camera);
        var framing = new ObjectiveCamera { camera = camera };
        Add(framing);
        stage.Step();
        // The step before this must pass without a map; it is the question for the ratio that
        // throws until the markers are there.
        Assert.Throws<InvalidOperationException>(() => framing.MapAspectRatio);

        // The framing is handed nothing but the camera, so these texts must match the ones it
        // searches for.
        Mark("Map", 0, 0);
        SceneObject[] corners =
        [
            Mark("Map Top Left Anchor", -100, 100), Mark("Map Top Right Anchor", 100, 100),
            Mark("Map Bottom Left Anchor", -100, -100), Mark("Map Bottom Right Anchor", 100, -100),
        ];
        stage.Step();
        // The corners form a square of 200 by 200, yet the result is 1.4973 and not 1, so the
        // ratio is more than the width of the anchors divided by their height.
        Assert.Equal(1.4973f, framing.MapAspectRatio, 4);
        Assert.All(corners, corner => Assert.InRange(camera.WorldToView(corner.Transform.Position).X, 0, 1));
    }

    private SceneObject Mark(string tag, float x, float y)
    {
        var marked = new SceneObject(tag) { Tag = tag };
        marked.Transform.LocalPosition = new Vector3(x, y, 0);
        Scenes.Add(marked);
        return marked;
    }

    private static SceneObject Add(Component component) => Scenes.Add(new SceneObject(component.GetType().Name, component));
}
