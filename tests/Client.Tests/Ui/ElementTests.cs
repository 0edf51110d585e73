/*
 * Checks the game's ready-made interface elements: how they look, whether long texts fit, and how
 * they answer clicks and drags. Each test builds its own stage, adds elements or a named sample to
 * it, and then steps, clicks or draws. No state is kept between the tests in this class. One test
 * finds its controls by reflection, so a new public control is covered without being listed.
 */
namespace EmberAndOath.Client.Tests;

public class ElementTests
{
    [Fact]
    public void All_elements_look_as_approved()
    {
        using var stage = new TestStage(1280, 720);
        Build("Element.Sheet", stage);
        stage.StepSeconds(0.2);   // buttons go down and come up

        using Picture picture = stage.Draw();

        // These come before the comparison so that a cut text or a logged error is reported by
        // name rather than as a differing picture.
        Assert.Empty(stage.TextsCutOff());
        Assert.Empty(stage.Errors);
        picture.AssertLooksLike("Elements");
    }

    [Fact]
    public void Long_words_find_room()
    {
        using var stage = new TestStage();
        // German compounds offer few places to break a line, which makes them a hard test for
        // fixed widths.
        const string LONG = "Benachrichtigungseinstellungen öffnen";
        stage.Add(new Column
        {
            Place = Place.Fill(40),
            Spacing = 30,
            Children =
            [
                new EmberButton { Text = LONG, Symbol = "Settings", Width = 640 },
                new Tab { Text = "Ranglistenbelohnungen", Symbol = "Rank", Width = 560 },
                new SideTab { Text = "Sprache und Geräusche", Symbol = "Sound" },
                new RuleTile { Text = "Befehlszentrale verteidigen", Symbol = "Headquarters", Width = 560 },
                new DropDown { Title = "Schwierigkeitsgrad der Gegner", Choices = [new("Außergewöhnlich schwierig")], Value = 0, Width = 560, Height = DropDown.TALL },
                new MenuTile { Title = "Tägliche Belohnung", Text = "In 23 Stunden verfügbar", Symbol = "Calendar" },
                new Ribbon { Text = "Weltherrschaftsmeister", Width = 500 },
            ],
        });
        // These stand outside the column and have their own places; the single check at the end
        // covers the whole stage.
        stage.Add(new HelpBalloon { Text = $"{LONG}, {LONG}, {LONG}", Place = Place.At(Spot.BOTTOM_RIGHT) });
        stage.Add(new Toast { Text = $"{LONG}, {LONG}, {LONG}", Place = Place.At(Spot.TOP) });
        stage.Add(new CardFace { Type = CardType.FORCED_ALIANCE, Title = "Erzwungene Allianz", Level = "Stufe 10", Place = Place.At(Spot.RIGHT) });

        Assert.Empty(stage.TextsCutOff());
    }

    [Fact]
    public void A_button_answers_clicks_until_it_is_disabled()
    {
        using var stage = new TestStage();
        var button = new EmberButton { Text = "Play", Place = Place.Centre(400, 120) };
        int clicks = 0;
        button.onClick += () => clicks++;
        stage.Add(button);

        Assert.True(stage.CanClick(button));
        stage.Click(button);
        // The second click meets a disabled button, so the count must stay at 1.
        button.Interactable = false;
        stage.Click(button);

        Assert.Equal(1, clicks);
        Assert.False(stage.CanClick(button));
    }

    /// <summary>
    /// Takes the public, concrete controls with a public constructor without parameters, which
    /// Activator.CreateInstance needs below. Three types are left out by name. A control that makes
    /// no sound on a click fails the test until it does or is added to these exceptions.
    /// </summary>
    public static TheoryData<Type> Controls => [.. typeof(EmberButton).Assembly.GetTypes().Where(type => type.IsAssignableTo(typeof(Control))
        && type is { IsPublic: true, IsAbstract: false } && type.GetConstructor([]) is not null
        && type != typeof(Dim) && type != typeof(TextField) && type != typeof(WheelSelectorTroopItem))];

    [Theory]
    [MemberData(nameof(Controls))]
    public void Every_control_is_heard_once_when_it_is_used(Type type)
    {
        using var stage = new TestStage();
        // Has to be on the stage before the click, since the count is read from
        // SoundController.Instance.
        stage.Root.Add(new SoundController(new Mixer()));
        var control = (Control)Activator.CreateInstance(type)!;
        control.Place = Place.Centre(400, 400);
        control.Touchable = true;   // some only decorate until a screen wants them pressed
        (control as Button)?.onClick.SetListener(() => { });   // a screen says what it is for
        stage.Add(control);
        stage.Click(control);
        // Exactly one: a silent control gives 0, and one that plays its sound twice gives 2.
        Assert.Equal(1, SoundController.Instance.EffectsPlaying);
    }

    [Fact]
    public void A_modal_closes_by_its_corner_and_covers_what_lies_behind()
    {
        using var stage = new TestStage();
        var behind = stage.Add(new EmberButton { Text = "Play", Place = Place.At(Spot.BOTTOM_LEFT, 40, 40, 400, 120) });
        // Added after the button and before the panel, so it lies over the one and under the
        // other.
        stage.Add(new Dim());
        var modal = stage.Add(new ModalPanel { Title = "Settings", Place = Place.Centre(ModalPanel.NARROW, 1200) });

        Assert.True(stage.CanClick(modal.closeButton));
        Assert.False(stage.CanClick(behind));
    }

    [Fact]
    public void Only_one_page_of_the_bar_is_open()
    {
        using var stage = new TestStage();
        BarTab battle = new() { Text = "Battle", IsOn = true }, shop = new() { Text = "Shop" };
        stage.Add(new TabBar { Tabs = [battle, shop] });

        stage.Click(shop);
        // The second click falls on the page that is already open and must not close it, which
        // would leave no page open.
        stage.Click(shop);

        Assert.True(shop.IsOn);
        Assert.False(battle.IsOn);
    }

    [Fact]
    public void A_slider_follows_the_pointer_and_stays_within_its_ends()
    {
        using var stage = new TestStage();
        var slider = stage.Add(new Slider { Place = Place.Centre(884, 84) });
        System.Numerics.Vector2 middle = TestStage.MiddleOf(slider);

        // The pointer starts at the middle, so a move of 100 to the right adds a quarter of the
        // range.
        stage.Drag(middle, middle + new System.Numerics.Vector2(100, 0));
        Assert.Equal(0.75f, slider.Value, 0.01f);

        // Nine times as far runs beyond the track, and the value has to stop at exactly 1.
        stage.Drag(middle, middle + new System.Numerics.Vector2(900, 0));
        Assert.Equal(1, slider.Value);
    }

    [Fact]
    public void An_interface_at_rest_is_not_drawn_again()
    {
        using var stage = new TestStage();
        Build("Menu.Pages", stage);
        // A new stage still has to be drawn once; without this the check below would see that
        // first need. The picture itself is not used and is disposed at once.
        using (stage.Draw()) { }

        stage.StepSeconds(2);

        Assert.False(GameLoop.NeedsDrawing);
    }

    /// <summary>
    /// Single throws if no sample or more than one has the name, so a renamed sample fails here
    /// rather than testing an empty stage.
    /// </summary>
    private static void Build(string sample, TestStage stage) => Sample.FindAll().Single(found => found.Name == sample).Build(stage);
}
