/*
 * Drives the in-game console by running lines directly and by keys, typing and touches on a test
 * stage. Run turns a line into a command or a note, and the tests read what it printed from the
 * first label below the console. Commands made with CommandBuilder check their arguments before
 * their callback runs, and print their usage when a check fails. The remaining tests cover
 * opening, completion, earlier lines and scrolling.
 */
namespace EmberAndOath.Client.Tests;

public sealed class ConsoleTests
{
    private readonly TestStage stage = new();
    private readonly GameConsole console = new() { Enabled = true };

    /// <summary>
    /// The step lets the console start before a test uses it. It stays closed, which doesn't keep
    /// Run from working.
    /// </summary>
    public ConsoleTests()
    {
        Scenes.Add(new SceneObject("Console", console));
        stage.Step();
    }

    /// <summary>
    /// Inactive labels are included because many tests never open the console. Opening colour tags
    /// are kept, so the expected texts also tell echoed commands, plain output and errors apart.
    /// </summary>
    private string Output => console.SceneObject.GetAllBelow<Label>(includeInactive: true)[0].Text
        .Replace("<noparse>", "").Replace("</noparse></color>", "");

    private TextField Line => console.SceneObject.GetBelow<TextField>(includeInactive: true)!;

    /// <summary>
    /// A line is a command when a name follows directly on a leading slash, in any case. A slash
    /// further on, or one followed by a blank, makes it a note. Quotes hold words together as one
    /// argument but are printed too.
    /// </summary>
    [Theory]
    [InlineData("/help echo", "<color=#F7D358>/help echo\n<color=#DAA520>echo: print a string to the console\n<color=#DAA520>Arguments:\n<color=#DAA520>string (STRING): the string to print\n")]
    [InlineData("/ECHO hi", "<color=#F7D358>/ECHO hi\n<color=#FFFFFF>hi\n")]
    [InlineData("/echo \"hello world\"", "<color=#F7D358>/echo \"hello world\"\n<color=#FFFFFF>\"hello world\"\n")]
    [InlineData("/march", "<color=#F7D358>/march\n<color=#FA5858>Unknown command march\n")]
    [InlineData("hello /x", "<color=#FFFFFF>hello /x\n")]
    [InlineData("/ x", "<color=#FFFFFF>/ x\n")]
    public void A_line_is_a_command_or_a_note(string line, string output)
    {
        console.Run(line);
        Assert.Equal(output, Output);
    }

    /// <summary>
    /// Besides missing, surplus and unreadable arguments, a trailing blank is enough to have a line
    /// refused, and so is a number of days that is far too large. The offset must stay at 0 after
    /// each.
    /// </summary>
    [Theory]
    [InlineData("/help")]
    [InlineData("/echo hello world")]
    [InlineData("/echo hi ")]
    [InlineData("/timeOffset abc")]
    [InlineData("/timeOffset 99999999999d")]
    public void What_a_command_does_not_understand_it_answers_with_its_usage(string line)
    {
        console.Run(line);
        Assert.Contains("Arguments:", Output);
        Assert.Equal(0, TimeUtils.Offset);
    }

    [Fact]
    public void Time_offsets_add_up_and_outlive_the_run()
    {
        console.Run("/timeOffset 2h");
        console.Run("/timeOffset -30m");
        console.Run("/timeOffset");
        // 2h is 7,200,000 ms and -30m is -1,800,000 ms, which add up to 5,400,000.
        Assert.EndsWith("Time offset is 5400000\n", Output);
        PersistentData.Initialize();
        Assert.Equal(5_400_000, PersistentData.GetLong(Variables.TIME_OFFSET, 0));
        console.Run("/resetTimeOffset");
        Assert.Equal(0, TimeUtils.Offset);
    }

    [Fact]
    public void Arguments_are_checked_against_their_limits()
    {
        var builder = new CommandBuilder("give", "give troops");
        builder.Argument("amount", "how many").IntType().Min(1).MaxExclusive(10);
        builder.Argument("share", "of what").FloatType().MinExclusive(0.5f);
        builder.Argument("kind", "which").EnumType(["tank", "ship"]);
        builder.Argument("now", "at once").BooleanType();
        builder.Argument("note", "why").StringType().MinLength(2).MaxLength(3);
        int given = 0;
        console.AddCommand(builder.Callback((_, _) => given++).Build());

        // These values lie just inside the limits: 9 is below 10, 0.6 is above 0.5, and TRUE shows
        // that case doesn't matter for a boolean.
        console.Run("/give 9 0.6 ship TRUE abc");
        Assert.Equal(1, given);
        // Each line breaks one rule: 10 meets the exclusive maximum, 0 is below the minimum, 0.5
        // equals the exclusive minimum, Ship differs in case from the enum value, yes is no
        // boolean, abcd has four letters, and the last lacks its note.
        string[] wrong =
        [
            "10 0.6 ship true abc", "0 0.6 ship true abc", "1 0.5 ship true abc", "1 1 Ship true abc", "1 1 ship yes abc",
            "1 1 ship true abcd", "1 1 ship true",
        ];
        Assert.All(wrong, arguments => console.Run($"/give {arguments}"));
        Assert.Equal(1, given);
        Assert.Equal("""
            give: give troops
            Arguments:
            amount (INTEGER): how many (>= 1 and < 10)
            share (FLOAT): of what (> 0.5)
            kind (ENUM): which [tank, ship]
            now (BOOLEAN): at once [true, false]
            note (STRING): why (length >= 2 and <= 3)

            """, console.GetCommand("GIVE")!.GetUsage());

        // Names are compared without regard to case, so Give clashes with give. The clash is
        // logged as an error and doesn't throw.
        console.AddCommand(new CommandBuilder("Give", "again").Build());
        Assert.Equal("Command Give already exists", Assert.Single(stage.Errors));
        console.RemoveCommand("GIVE");
        Assert.Null(console.GetCommand("give"));
    }

    [Fact]
    public void Its_key_opens_and_closes_it_and_is_never_typed()
    {
        console.Enabled = false;
        stage.Press(Key.BACKQUOTE);
        Assert.False(console.isOpen);
        console.Enabled = true;
        stage.Press(Key.BACKQUOTE);
        Assert.True(console.isOpen);
        // Both backquotes are dropped from the typed text, which leaves /ti for the completion by
        // TAB.
        stage.Type("`/ti`");
        Assert.Equal("/ti", Line.Text);
        stage.Press(Key.TAB);
        Assert.Equal("/timeOffset", Line.Text);
        stage.Press(Key.BACKQUOTE);
        Assert.False(console.isOpen);
    }

    [Fact]
    public void Three_resting_fingers_open_it_once()
    {
        for (int finger = 0; finger < 3; finger++)
            stage.Input.TouchBegan(finger, new(100 * finger, 100));
        stage.Step(5);
        Assert.True(console.isOpen);
        // Lifting the fingers must not act as a second gesture that closes the console.
        for (int finger = 0; finger < 3; finger++)
            stage.Input.TouchEnded(finger, new(100 * finger, 100));
        stage.Step(2);
        Assert.True(console.isOpen);
    }

    [Fact]
    public void The_arrows_look_through_earlier_lines()
    {
        console.Open();
        foreach (string line in (string[])["one", "two"])
        {
            stage.Type(line);
            stage.Press(Key.ENTER);
            Assert.Equal("", Line.Text);
        }

        (Key Key, string Shown)[] steps = [(Key.UP, "two"), (Key.UP, "one"), (Key.UP, "one"), (Key.DOWN, "two"), (Key.DOWN, ""), (Key.DOWN, "")];
        // UP stops at the oldest line, while DOWN past the newest gives the empty line and stays
        // there.
        foreach ((Key key, string shown) in steps)
        {
            stage.Press(key);
            Assert.Equal(shown, Line.Text);
        }
    }

    [Fact]
    public void Old_lines_make_room_and_the_newest_stays_in_sight()
    {
        console.Open();
        for (int i = 0; i < 500; i++)
            console.Log($"line {i}");
        stage.StepSeconds(1);
        Assert.EndsWith("line 499\n", Output);
        Assert.DoesNotContain("line 1\n", Output);
        ScrollView scroll = console.SceneObject.GetBelow<ScrollView>()!;
        Assert.Equal(0, scroll.VerticalPosition, 2);
        // A reader who has scrolled up must not be pulled down by a new line; at the bottom,
        // position 0, the view follows.
        scroll.VerticalPosition = 0.5f;
        console.Log("news");
        stage.Step(5);
        Assert.InRange(scroll.VerticalPosition, 0.4f, 0.6f);
        // One line of 10,001 characters is too long to keep, so it goes along with the older ones
        // and nothing is left.
        console.Log(new string('x', 10_001));
        Assert.Equal("", Output);
    }
}
