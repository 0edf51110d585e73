/*
 * Builds the widgets of the form for a new match and puts each control into its field of
 * CreateMatchView while the tree is created. Build places the map, the panel of rules and the
 * button; BuildRules fills the panel with rows made by the small helpers below. The view reads its
 * drop-downs by index, so the order, first value and step of the choices here must agree with the
 * conversions in CreateMatchView.
 */
using static EmberAndOath.Client.CreateMatchView;

namespace EmberAndOath.Client;

public static class CreateMatchLayout
{
    private const float GAP = 32, ROOM_BELOW = 494, ROOM_BELOW_MAP = 424;
    private const int LONGEST_NAME = 30;

    /// <summary>
    /// The control fields of the view are null until this expression has run, some of them assigned
    /// here and the rest in BuildRules and its rows. A control left out here would stay null and
    /// fail in Show.
    /// </summary>
    public static Page Build(CreateMatchView view) => new(view)
    {
        Children =
        [
            new Box
            {
                Place = PlayLayout.Sheet,
                Children =
                [
                    view.map = new MapView { Place = Place.Left(1560, 48, 12, ROOM_BELOW_MAP) },
                    BuildRules(view),
                    view.createButton = new EmberButton
                    {
                        Text = Localization.Say(LocKey.CREATE), TextSize = 150, Glow = 110, Place = PlayLayout.MainButton,
                    },
                ],
            },
        ],
    };

    /// <summary>
    /// The nine switches stand in three rows that share the spare height. The empty box widens the
    /// space above them: two gaps of 32 and its own 8 make 72.
    /// </summary>
    private static Panel BuildRules(CreateMatchView view) => new()
    {
        Bite = 54,
        Place = Place.Right(2120, 48, 12, ROOM_BELOW),
        Children =
        [
            new Column
            {
                Place = Place.Fill(Panel.MARGIN),
                Spacing = GAP,
                Across = Align.STRETCH,
                Children =
                [
                    BuildNameAndDifficulty(view),
                    BuildNumbers(view),
                    new Box { Height = 8 },
                    Rules(
                        view.fastMatch = Rule(LocKey.GAME_SETTINGS_FAST_MATCH, LocKey.RULE_FAST_MATCH, "Hourglass"),
                        view.teamGame = Rule(LocKey.GAME_SETTINGS_TEAMS, LocKey.RULE_TEAMS, "Ally"),
                        view.objectives = Rule(LocKey.GAME_SETTINGS_OBJECTIVE, LocKey.RULE_OBJECTIVE, "Objective")),
                    Rules(
                        view.commandCenter = Rule(LocKey.GAME_SETTINGS_COMMAND_CENTER, LocKey.RULE_COMMAND_CENTER, "Headquarters"),
                        view.selectTerritories = Rule(LocKey.GAME_SETTINGS_SELECT_TERRITORIES, LocKey.RULE_SELECT_TERRITORIES, "Territory"),
                        view.fog = Rule(LocKey.SETTINGS_FOG, LocKey.SETTINGS_FOG_BASIC_DESCRIPTION, "Fog")),
                    Rules(
                        view.selectCards = Rule(LocKey.GAME_SETTINGS_SELECT_CARDS, LocKey.RULE_SELECT_CARDS, "Cards"),
                        view.handicap = Rule(LocKey.HANDICAP, LocKey.RULE_HANDICAP, "Scales"),
                        view.luck = Rule(LocKey.GAME_SETTINGS_LUCK, LocKey.RULE_LUCK, "Dice")),
                ],
            },
        ],
    };

    /// <summary>
    /// The view uses the index of the chosen difficulty as its value, so the values of AIDifficulty
    /// must run from 0 without gaps for the two to agree.
    /// </summary>
    private static Row BuildNameAndDifficulty(CreateMatchView view) => Line(TextField.TALL,
        view.gameName = new TextField
        {
            Title = Localization.Say(LocKey.GAME_SETTINGS_ROOM_NAME), Symbol = "Edit", Grow = 1,
            MaxLength = LONGEST_NAME, Filter = StringUtils.ValidateInput,
        },
        view.difficulty = Choice(LocKey.GAME_SETTINGS_AI_DIFFICULTY,
            Enum.GetValues<AIDifficulty>().Select(level => Localization.Say(level.GetLocKey())), width: 640));

    /// <summary>
    /// Each index has its own meaning in the view. Territories: 0 is the full choice, then 1 and 2,
    /// so index and value are equal. Energy: 0 to 100 in tens, so index 3 is 30. Troops: 2 to 9, so
    /// index 0 is 2. The time is a position in TURN_DURATIONS.
    /// </summary>
    private static Row BuildNumbers(CreateMatchView view) => Line(DropDown.TALL,
        view.turnDuration = Choice(LocKey.GAME_SETTINGS_TURN_TIME, TURN_DURATIONS.Select(Write)),
        view.initialTerritories = Choice(LocKey.GAME_SETTINGS_INITIAL_TERRITORIES,
            [Localization.Say(LocKey.GAME_SETTINGS_INITIAL_TERRITORIES_FULL), .. Numbers(1, MOST_TERRITORIES)]),
        view.initialEnergy = Choice(LocKey.GAME_SETTINGS_INITIAL_ENERGY, Numbers(0, MOST_ENERGY, ENERGY_STEP)),
        view.minTroops = Choice(LocKey.GAME_SETTINGS_MIN_TROOPS, Numbers(LEAST_TROOPS, MOST_TROOPS)));

    private static Row Line(float height, params Widget[] widgets) =>
        new() { Height = height, Spacing = GAP, Along = Align.STRETCH, Across = Align.STRETCH, Children = widgets };

    // These rows grow with the height of the window.
    private static Row Rules(params Widget[] rules)
    {
        Row line = Line(RuleTile.HEIGHT, rules);
        line.Grow = 1;
        return line;
    }

    /// <summary>
    /// The first choice is selected until Show sets the stored one.
    /// </summary>
    private static DropDown Choice(LocKey name, IEnumerable<string> choices, float width = 400) => new()
    {
        Title = Localization.Say(name), Choices = [.. choices.Select(choice => new Choice(choice))], Value = 0,
        Width = width, Height = DropDown.TALL,
    };

    /// <summary>
    /// The last number is included if a step lands on it: 0 to 100 by 10 gives 11 choices. The step
    /// must be positive, or the loop would not end as intended.
    /// </summary>
    private static IEnumerable<string> Numbers(int first, int last, int step = 1)
    {
        for (int number = first; number <= last; number += step)
            yield return Write(number);
    }

    private static string Write(int number) => Localization.Prepare(Formats.Number(number));

    private static RuleTile Rule(LocKey name, LocKey explanation, string symbol) =>
        new() { Text = Localization.Say(name), Explanation = Localization.Say(explanation), Symbol = symbol };
}
