/*
 * Opens the menu's screens and a match one after another in the running game and keeps the longest
 * frame of each opening. Play does one such run, counts it and restarts the game until RUNS runs
 * are done, so that screens open for the first time again. The launch after them goes to Rest,
 * which measures processor use with a match at rest and with the window reported hidden, then
 * prints the table. Results and the run counter pass from launch to launch in game.Notes, where
 * the names given to Measure and MeasureRest have to match those in GOALS.
 */
using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using SDL;

namespace EmberAndOath.Playthrough;

/// <summary>Measures the longest frame while a screen opens for the first time, and how busy the machine is while nothing happens.</summary>
internal sealed class OpeningsStory : OnlineStory
{
    /// <summary>
    /// Shares the notes with the measured values, so it must differ from the names in GOALS.
    /// </summary>
    private const string RUNS_DONE = "runs";
    private const int RUNS = 3;
    private const double TOLERANCE = 1.5, SECONDS_OF_AN_OPENING = 1.5, SECONDS_TO_SETTLE = 12, SECONDS_OF_REST = 8;

    /// <summary>In milliseconds, or with "%" in percent of one processor.</summary>
    private static readonly (string What, double Goal)[] GOALS =
    [
        ("arrival in the menu", 170),   // the first frame that the program draws at all; nothing moves yet
        ("deck", 55),                   // all of its cards are drawn for the first time
        ("card details", 55),           // the small map is built in one frame, while its panel comes in
        ("clan", 33), ("events", 33), ("profile", 33), ("chat", 33), ("battle pass", 33), ("shop", 33), ("looks", 33),
        ("skin preview", 33), ("game modes", 33),
        ("start of a match", 135),      // the whole map is built behind closed doors
        ("first seconds of planning", 16), ("a match at rest, %", 20),
        ("the window hidden, %", 1.6),  // timers and messages go on ten times a second
    ];

    /// <summary>
    /// Measure sets Longest back to zero and reads it after the act, so two measurements must not
    /// overlap.
    /// </summary>
    private readonly FrameTimes frames = new();

    public override string Title => "Every screen opens at once, and the machine is quiet while nothing moves";

    public override bool IsPlayedByName => true;

    protected override string Account => Accounts.VETERAN;

    public override ProcessStartInfo Start(IEnumerable<string> arguments) => PublishedBuild.Start(arguments);

    /// <summary>
    /// The counter has to exist before the first launch, because RunsDoneIn parses it without a
    /// fallback.
    /// </summary>
    public override IDisposable SetUp(Notes notes)
    {
        PublishedBuild.Make();
        notes[RUNS_DONE] = "0";
        return base.SetUp(notes);
    }

    public override string[] Prepare(LiveGame game)
    {
        // With 0, 1 or 2 runs counted the empty driver is chosen. At 3 the launch belongs to Rest,
        // and the driver is left as it is.
        if (RunsDoneIn(game) < RUNS)
            Window.ChooseDriverFunction = EmptyDriver.Choose;
        return base.Prepare(game);
    }

    public override void Play(LiveGame game)
    {
        // Hooked in before the first Measure, since arrival in the menu is already measured
        // through it.
        game.RunFrame = frames.Run;
        game.Clock.IsReal = true;
        game.WaitingFrame = Hands.FRAME;
        Measure(game, "arrival in the menu", () => game.ReachHome());
        OpenScreens(game);
        Measure(game, "start of a match", () => EnterMatch(game));
        Measure(game, "first seconds of planning", () =>
        {
            game.Hand.WaitForTurn();
            game.StepSeconds(2);
        });

        // The count is stored before the restart, as the next launch reads it from the notes.
        // After runs 1 and 2 Play comes again; the third stores 3 and leads to Rest.
        int done = RunsDoneIn(game) + 1;
        game.Notes[RUNS_DONE] = done.ToString();
        game.ThenRestart(done < RUNS ? Play : Rest);
    }

    private static int RunsDoneIn(LiveGame game) => int.Parse(game.Notes[RUNS_DONE]!);

    private void OpenScreens(LiveGame game)
    {
        MenuView menu = MenuViewController.Current!.view;
        Open("deck", () => game.Press(menu.deckTab));
        Open("card details", () => game.Press(game.See<CardMenuDeckItem>(item => item.CardType == CardType.AIR_RAID).InfoButton));
        Leave(game);
        Open("clan", () => game.Press(menu.clanTab));
        Open("events", () => game.Press(menu.eventsTab));
        // Steps between two openings may take as long as they like: the next Measure starts from
        // zero again.
        game.Press(menu.battleTab);
        Open("profile", () => game.Press(game.See<MainBoxView>().Portrait));
        Leave(game);
        Open("chat", () => game.Press(game.See<ChatButton>()));
        Leave(game);
        Open("battle pass", () => game.Press(MenuViewController.Current!.Home.view.battlePassButtonView));
        game.Click(new Vector2(Screen.Width / 2f, Screen.Height / 2f));
        Leave(game);
        Open("shop", () => game.Press(menu.shopButton));
        Open("looks", () => game.Press(LocKey.COSMETICS));
        Open("skin preview", () => game.Press(game.See<ShopVirtualSkinItem>().previewButton));
        // The skin preview was reached from within the shop, so one Escape leaves the preview and
        // another the shop.
        Leave(game);
        Leave(game);
        Open("game modes", () => game.Press<HomeView>(home => home.playButton));
        Leave(game);

        // The time after the press counts too, so a slow frame that comes late, while the screen
        // is still moving in, is caught as well.
        void Open(string screen, Action press) => Measure(game, screen, () =>
        {
            press();
            game.StepSeconds(SECONDS_OF_AN_OPENING);
        });
    }

    private static void Leave(LiveGame game)
    {
        game.Press(Key.ESCAPE);
        // Lets the screen finish closing, so that its frames don't fall into the next measurement.
        game.StepSeconds(1);
    }

    /// <summary>
    /// Goes into a match with mock settings directly, without queue or server rules; both the timed
    /// runs and Rest use it.
    /// </summary>
    private static void EnterMatch(LiveGame game)
    {
        MatchLoader.LoadOfflineMatch(GameSettings.CreateMockGameSettings());
        game.ArriveIn(Constants.GAME_SCENE);
    }

    private void Measure(LiveGame game, string what, Action act)
    {
        frames.Longest = 0;
        act();
        Note(game, what, frames.Longest);
    }

    /// <summary>
    /// Runs in the launch after the timed ones. The openings are in the notes by then, and Report
    /// needs them along with the two values measured here.
    /// </summary>
    private static void Rest(LiveGame game)
    {
        game.ReachHome();
        EnterMatch(game);
        game.Hand.WaitForTurn();
        game.Press(Key.O);   // until the mission was read, its button keeps moving
        game.StepSeconds(1);
        game.Press(Key.ESCAPE);
        Screen.IsDrawnByProcessor = Desktop.Window!.IsDrawnByProcessor;
        // From here on time comes from the system and RunFor drives the frames, so that the load
        // is that of a program running by itself and not of a story stepping it.
        WallClock.Source = WallClock.SystemTime;
        MeasureRest(game, "a match at rest, %");
        Hide();
        MeasureRest(game, "the window hidden, %");
        Report(game);
    }

    private static void MeasureRest(LiveGame game, string what)
    {
        // What is left over from loading or from hiding gets time to die down before the processor
        // time is read.
        RunFor(SECONDS_TO_SETTLE);
        TimeSpan before = Environment.CpuUsage.TotalTime;
        RunFor(SECONDS_OF_REST);
        // Processor time of the whole process over the seconds watched: 1.6 s of work within 8 s
        // gives 20 %. Several busy threads add up, so more than 100 is possible.
        Note(game, what, (Environment.CpuUsage.TotalTime - before).TotalSeconds / SECONDS_OF_REST * 100);
    }

    /// <summary>
    /// Draws frames for a span of real time, which is checked between frames and measured with a
    /// clock that changes of the system time don't touch.
    /// </summary>
    private static void RunFor(double seconds)
    {
        long start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start).TotalSeconds < seconds)
            Desktop.NextFrame();
    }

    /// <summary>
    /// Posts the event that SDL sends for a hidden window. The window itself isn't touched; the
    /// program learns of it when the next frames read the queue. SDL copies the event, so a local
    /// variable is enough.
    /// </summary>
    private static unsafe void Hide()
    {
        var hidden = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_WINDOW_HIDDEN };
        SDL3.SDL_PushEvent(&hidden);
    }

    // Other work of the machine can only make a run slower, so the fastest run counts.
    private static void Note(LiveGame game, string what, double measured)
    {
        // A name without a note takes the first value. After that 41.2 gives way to 38.7, and a
        // later 40.0 changes nothing. Writing and parsing use the same culture, so the decimal
        // point survives on any machine.
        if (game.Notes[what] is not { } before || measured < double.Parse(before, CultureInfo.InvariantCulture))
            game.Notes[what] = measured.ToString("0.0", CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// Needs a note for each name in GOALS, as a missing one makes the parsing throw. The whole
    /// table is printed before the check, so one failure still shows the other values.
    /// </summary>
    private static void Report(LiveGame game)
    {
        List<string> slow = [];
        foreach ((string what, double goal) in GOALS)
        {
            // A goal of 33 lets 49.5 pass and rejects 49.6.
            bool isSlow = double.Parse(game.Notes[what]!, CultureInfo.InvariantCulture) > goal * TOLERANCE;
            Console.WriteLine($"  {what,-28}{game.Notes[what],8}   goal {goal}{(isSlow ? "   too much" : "")}");
            if (isSlow)
                slow.Add(what);
        }

        Check(slow.Count == 0, $"too much for {string.Join(", ", slow)}");
    }
}
