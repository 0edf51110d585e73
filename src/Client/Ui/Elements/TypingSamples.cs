/*
 * Builds three test screens for text entry and choice lists, each on a dimmed backdrop. A sample
 * first adds its elements to the stage and then plays the player's part with clicks, typing and
 * keys, so the order of the calls decides what the finished screen shows. Nothing is returned or
 * checked here.
 */
namespace EmberAndOath.Client;

/// <summary>Text fields and drop-downs in use.</summary>
internal static class TypingSamples
{
    private const float LEFT = 200, RIGHT = 2000, WIDTH = 1500;

    [Sample]
    public static void Fields(TestStage stage)
    {
        stage.Add(new Backdrop { Darkness = 0.5f });
        // Each entry covers a case of its own: placeholder, Latin, Hangul, Arabic before and after
        // Latin, emoji made of several code points, secret, wrong, locked, and 260 characters that
        // can't fit the width.
        TextField[] fields =
        [
            new() { Placeholder = Localization.Say(LocKey.SEARCH) },
            new() { Text = "Maximiliane von Hohenfels" },
            new() { Text = "한국어로 쓴 이름" },
            new() { Text = "قائد الجيش Aldric 1,500" },
            new() { Text = "Aldric قائد الجيش" },
            new() { Text = "gg 😀👍🏽 ❤️⚔️🔥 🇩🇪 👨‍👩‍👧 1️⃣ 🏴‍☠️" },
            new() { Text = "open sesame", IsSecret = true },
            new() { Text = "Al", IsWrong = true },
            new() { Text = "Locked", Interactable = false },
            new() { Text = string.Concat(Enumerable.Repeat("A long text that goes on. ", 10)) },
        ];
        for (int i = 0; i < fields.Length; i++)
        {
            // Rows are 140 apart, so the tenth field starts at 1380.
            fields[i].Place = Place.At(Spot.TOP_LEFT, LEFT, 120 + i * 140, WIDTH, TextField.HEIGHT);
            stage.Add(fields[i]);
        }

        stage.Add(new TextField
        {
            Title = Localization.Say(LocKey.GAME_OPTIONS_NAME), Text = "Sunday war council", Symbol = "Edit",
            Place = Place.At(Spot.TOP_LEFT, RIGHT, 120, WIDTH, TextField.TALL),
        });
        stage.Add(new Slider { Max = 10, Value = 7, HasWholeNumbers = true, Place = Place.At(Spot.TOP_LEFT, RIGHT, 400, WIDTH, 84) });
        TextField lines = stage.Add(new TextField { HasLines = true, Place = Place.At(Spot.TOP_LEFT, RIGHT, 560, WIDTH, 400) });
        // The click comes first, so that the typing goes to this field.
        stage.Click(lines);
        stage.Type("We hold the north until the snow melts.\nNobody attacks before dawn, and nobody forgets who gave his word.\n");
        // The text before ends with a line break, so these syllables start the third line. The
        // next one is only composed, not typed, which shows an input method's unfinished text.
        stage.Type("안녕");
        stage.Input.Compose("하", 1);
        stage.Step();
    }

    /// <summary>A selection that was made with the keyboard, in a text that is read from the right.</summary>
    [Sample]
    public static void Selected(TestStage stage)
    {
        stage.Add(new Backdrop { Darkness = 0.5f });
        TextField field = stage.Add(new TextField { Place = Place.Centre(WIDTH, TextField.HEIGHT) });
        stage.Click(field);
        stage.Type("سلام Aldric قائد");
        // Shift stays down through all eight arrow presses, so that they extend one selection
        // instead of moving the caret.
        stage.Input.Press(Key.SHIFT);
        for (int i = 0; i < 8; i++)
            stage.Press(Key.RIGHT);
        stage.Input.Release(Key.SHIFT);
    }

    [Sample]
    public static void OpenDropDown(TestStage stage)
    {
        stage.Add(new Backdrop { Darkness = 0.5f });
        Country[] countries =
        [
            Country.DE, Country.BR, Country.KR, Country.TR, Country.PL, Country.FR, Country.GB, Country.IT, Country.ES, Country.US,
            Country.JP, Country.IN,
        ];
        DropDown closed = stage.Add(new DropDown
        {
            Title = Localization.Say(LocKey.GAME_OPTIONS_DIFFICULTY),
            Choices = [new(Localization.Say(LocKey.GAME_SETTINGS_AI_DIFFICULTY_EASY))], Value = 0,
            Place = Place.At(Spot.TOP_LEFT, RIGHT, 120, 700, DropDown.TALL),
        });
        DropDown open = stage.Add(new DropDown
        {
            Choices = [.. countries.Select(country => new Choice(Localization.Prepare(country.GetName()), country.GetSprite()))],
            Value = 2,
            Place = Place.At(Spot.TOP_LEFT, LEFT, 900, WIDTH, DropDown.HEIGHT),
        });
        // The look is forced, because the pointer is needed for the other drop-down.
        closed.ShowAs(ControlState.HOVER);
        stage.Click(open);
        stage.Press(Key.DOWN);
    }
}
