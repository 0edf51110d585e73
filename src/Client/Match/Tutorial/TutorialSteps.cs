/*
 * Writes the script of the tutorial match as one list of steps, which TutorialViewController
 * performs from front to back. The local functions of CreateTutorial_0Steps build the recurring
 * steps and name them after the variant, while Explain, Captain and the two positions also serve
 * TrainingSteps. Checkpoints divide the list, so that a saved match can resume in the middle by
 * dropping what comes before.
 */
using System.Numerics;
using static EmberAndOath.Rules.LocKey;

namespace EmberAndOath.Client;

/// <summary>The steps of the tutorial match: three rounds in which the player learns to place troops, to attack and to use a card.</summary>
public sealed class TutorialSteps(MapViewController map)
{
    /// <summary>
    /// Ids of territories on the map. They serve both to look up names for the texts and to tell
    /// the steps which land they concern.
    /// </summary>
    private const int WEST_AUSTRALIA = 8, EAST_AUSTRALIA = 9, INDONESIA = 11, BRAZIL = 25;
    private const int CONGO = 37, SOUTH_AFRICA = 38, ALGERIA = 40, EGYPT = 41, ETHIOPIA = 42;
    /// <summary>
    /// Ids of continents, not of territories: they go to GetContinentName and continentsSpokenOf.
    /// </summary>
    private const int EAST = 5, WEST = 6;

    /// <summary>Where the captain stands: in the upper and in the lower half.</summary>
    public static readonly Vector2 tutorial0Position = new(350, 450), tutorial1Position = new(400, -457);

    /// <summary>
    /// Sets no stepName, and the run logs a step only if its name isn't empty. The values fill the
    /// text in the order given.
    /// </summary>
    public static TutorialExplanationNode Explain(LocKey words, params string[] values) =>
        new() { explanationKey = words, generalArgs = values };

    /// <summary>
    /// The land is given as ids and the values as finished names, so a caller who speaks of a
    /// territory passes it in both forms.
    /// </summary>
    public static ShowCaptainNode Captain(Vector2 position, LocKey words, int[] land, params string[] values) =>
        new() { position = position, useCutout = false, explanationKey = words, landSpokenOf = land, generalArgs = values };

    /// <summary>
    /// Begin uses this for every variant up to 11, so a player with variant 10, or with 0, also
    /// gets step names that start with 11_0_.
    /// </summary>
    public List<TutorialNode> CreateTutorial11_0Steps() => CreateTutorial_0Steps(TutorialViewController.VARIANT_11);

    /// <summary>
    /// The first step must stay first, because resuming keeps it and removes everything after it up
    /// to and including the checkpoint. Checkpoint 1 has index 8, so the steps 1 to 8 go, and the
    /// explanation of the attack follows directly on the enabling of the computer players. A step
    /// that a resumed match needs must therefore come after its checkpoint.
    /// </summary>
    public List<TutorialNode> CreateTutorial_0Steps(int variant)
    {
        // Later rounds build on earlier ones: Algeria, attacked from Brazil in the first round, is
        // where the attack on Egypt starts in the third, after the air strike there. Where two
        // attacks leave from the same territory, the first has a fixed number, 4 from South Africa
        // and 5 from West Australia, and the second is OPEN.
        return
        [
            new TutorialEnableOrDisableAi { enable = true },
            new WaitMatchStart(),
            new TutorialExplanationNode { stepName = Name("welcome"), explanationKey = TUTORIAL_4_INTRO },
            Explain(TUTORIAL_SHORT_MATCH, "3"),
            new TutorialExplanationNode
            {
                explanationKey = TUTORIAL_4_ENERGY, widgetSpokenOf = match => match.CardDeckView.GetEnergyLabelContainer(),
            },
            Captain(tutorial0Position, TUTORIAL_4_DRAFT, [BRAZIL], map.GetNationName(BRAZIL)),
            Place("place_initial_troops", BRAZIL),
            new HideCaptainNode(),
            CheckPoint(1),
            new TutorialExplanationNode
            {
                explanationKey = TUTORIAL_4_ATTACK, generalArgs = [map.GetNationName(ALGERIA)], landSpokenOf = [BRAZIL, ALGERIA],
            },
            Attack("attack_algeria", BRAZIL, ALGERIA),
            CheckPoint(2),
            new TutorialExplanationNode { explanationKey = TUTORIAL_11_CONFIRM_ACTIONS, widgetSpokenOf = match => match.endTurnButton.Rect },
            new TutorialEndTurnNode { stepName = Name("end_turn_1") },
            CheckPoint(3),

            new TutorialStartTurnNode { stepName = Name("start_turn_2"), explanationKey = TUTORIAL_START_TURN_TROOPS },
            new ShowCaptainNode
            {
                position = tutorial0Position, useCutout = false, explanationKey = TUTORIAL_2_EXPAND, landSpokenOf = [SOUTH_AFRICA],
                continentsSpokenOf = [WEST, EAST], generalArgs = [map.GetContinentName(WEST), map.GetContinentName(EAST)],
            },
            Place("placeSouthAfrica", SOUTH_AFRICA),
            new HideCaptainNode(),
            CheckPoint(4),
            Attack("attackCongo", SOUTH_AFRICA, CONGO, troops: 4),
            Attack("attackEthiopia", SOUTH_AFRICA, ETHIOPIA),
            CheckPoint(5),
            new TutorialEndTurnNode { stepName = Name("endTurn"), showTooltip = true },

            new TutorialStartTurnNode { stepName = Name("startTurn3") },
            CheckPoint(6),
            Captain(tutorial0Position, TUTORIAL_CONQUER_NATIONS_TO_COMPLETE_OBJECTIVE,
                [WEST_AUSTRALIA, EGYPT, INDONESIA, EAST_AUSTRALIA],
                map.GetNationName(EGYPT), map.GetNationName(INDONESIA), map.GetNationName(EAST_AUSTRALIA)),
            Place("place_west_australia_troops", WEST_AUSTRALIA),
            new HideCaptainNode(),
            CheckPoint(7),
            new TutorialUnlockCard
            {
                stepName = Name("airRaidUnlock"), cardType = CardType.AIR_RAID, explanationKey = TUTORIAL_NEW_AIR_RAID_UNLOCKED,
            },
            new TutorialSelectCardNode
            {
                stepName = Name("selectAirStrike"), cardType = CardType.AIR_RAID, explanationKey = TUTORIAL_EXPLAIN_AIR_STRIKE,
            },
            new TutorialUseAirStrikeNode { stepName = Name("useAirStrike"), nationId = EGYPT },
            CheckPoint(8),
            Attack("attackEastAustralia", WEST_AUSTRALIA, EAST_AUSTRALIA, troops: 5),
            Attack("attackIndonesia", WEST_AUSTRALIA, INDONESIA),
            Attack("attackEgypt", ALGERIA, EGYPT),
            new HideCaptainNode(),
            CheckPoint(9),
            new TutorialEndTurnNode { stepName = Name("endTurn"), showTooltip = true },
            new EndTutorial { allowTurnEnding = true },
        ];

        // For variant 12, "welcome" becomes 12_0_welcome; the 0 sets these names apart from the
        // _1_ of the training matches.
        string Name(string step) => $"{variant}_0_{step}";

        // Ids must be unique, since the search stops at the first match, and not 0, which means
        // starting from the beginning.
        CheckPointNode CheckPoint(int id) => new() { checkpointId = id };

        // Sets neither troops nor focusCamera, so both keep the defaults of the node, unlike the
        // similar helper in TrainingSteps.
        TutorialPlaceTroopNode Place(string step, int where) =>
            new() { stepName = Name(step), nationIds = [where], showTooltip = false, showProgress = true };

        TutorialAttackNode Attack(string step, int from, int to, int troops = TutorialAttackNode.OPEN) =>
            new()
            {
                stepName = Name(step), attackFrom = from, attackTo = to, troops = troops, customOffset = true, offset = new Vector2(0, 75),
            };
    }
}
