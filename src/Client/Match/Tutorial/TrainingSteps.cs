/*
 * Builds the lists of steps for the two training matches. CreateFirst chooses a list by variant,
 * and the lists share PlaceFirstTroops and PlayUntilReinforcements; the map supplies the names
 * that are spoken. Nothing is performed here: TutorialViewController takes the steps from the
 * front one by one, so their order in a list is the order of play.
 */
using System.Numerics;
using static EmberAndOath.Client.TutorialSteps;
using static EmberAndOath.Rules.LocKey;

namespace EmberAndOath.Client;

/// <summary>The steps of the two training matches. They only guide the player now and then; otherwise he plays freely.</summary>
public sealed class TrainingSteps(MapViewController map)
{
    /// <summary>
    /// Ids of territories on the map; TutorialSteps has its own constant for West Australia, with
    /// the same value.
    /// </summary>
    private const int WEST_AUSTRALIA = 8, CHINA = 12;
    /// <summary>
    /// Ids of continents, which are counted apart from the territories and go only to
    /// GetContinentName.
    /// </summary>
    private const int OCEANIA = 2, ASIA = 3;

    /// <summary>
    /// The variant shapes only the step names, such as 12_1_open_objective for variant 12; the
    /// steps themselves are the same for all.
    /// </summary>
    public static List<TutorialNode> CreateTutorialStepsForFixedMatch_2(int variant) =>
    [
        new WaitMatchStart(),
        Explain(TUTORIAL_SECRET_OBJECTIVE),
        LookAtMission($"{variant}_1_open_objective"),
        new CloseObjective { stepName = $"{variant}_1_close_objective" },
        Explain(TUTORIAL_GOOD_LUCK),
        new EndTutorial { allowTurnEnding = true },
    ];

    /// <summary>
    /// Anything below 10 ends in the last case, including the 0 that Variant returns when no user
    /// is signed in.
    /// </summary>
    public List<TutorialNode> CreateFirst(int variant) => variant switch
    {
        > TutorialViewController.VARIANT_11 => CreateTutorialStepsForFixedMatch_1_Variant12Plus(variant),
        TutorialViewController.VARIANT_11 => CreateTutorialStepsForFixedMatch_1_Variant11(),
        TutorialViewController.VARIANT_10 => CreateTutorialStepsForFixedMatch_1_Variant10(),
        _ => CreateTutorialStepsForFixedMatch_1_Variant8(),
    };

    private static OpenObjective LookAtMission(string step) =>
        new() { stepName = step, cutoutWorldPosition = new Vector2(100, -232), cutoutSize = new Vector2(2900, 1000) };

    /// <summary>
    /// The card step allows the turn to end, so the player can go on through further turns while it
    /// waits for the card to be selected.
    /// </summary>
    private static IEnumerable<TutorialNode> PlayUntilReinforcements(int variant) =>
    [
        new ActivateAttackToolNode(),
        new TutorialSelectCardNode
        {
            stepName = $"{variant}_1_select_reinforcements_when_ready", cardType = CardType.REINFORCEMENTS,
            explanationKey = FIXED_MATCH_1_REINFORCEMENTS_READY, allowTurnEnding = true,
        },
        new TutorialUseReinforcementsNode
        {
            stepName = $"{variant}_1_use_reinforcements", explanationKey = CHOOSE_TERRITORY_FOR_REINFORCEMENTS,
        },
        new EndTutorial { allowTurnEnding = true },
    ];

    private List<TutorialNode> CreateTutorialStepsForFixedMatch_1_Variant12Plus(int variant) =>
    [
        new WaitMatchStart(),
        Explain(TUTORIAL_SHORT_MATCH, "5"),
        .. PlaceFirstTroops(variant, inChina: 6),
        Explain(TUTORIAL_NEW_MAKE_ATTACKS),
        .. PlayUntilReinforcements(variant),
    ];

    /// <summary>
    /// Same steps as for 12 and above; only the prefix of the step names differs, 11_1_ instead of
    /// 12_1_.
    /// </summary>
    private List<TutorialNode> CreateTutorialStepsForFixedMatch_1_Variant11() =>
        CreateTutorialStepsForFixedMatch_1_Variant12Plus(TutorialViewController.VARIANT_11);

    /// <summary>
    /// Unlike the later variants, this one shows the mission first and passes ALL for China instead
    /// of 6.
    /// </summary>
    private List<TutorialNode> CreateTutorialStepsForFixedMatch_1_Variant10() =>
    [
        new WaitMatchStart(),
        Explain(FIXED_MATCH_1_OBJECTIVES),
        LookAtMission("10_1_open_objective"),
        new CloseObjective(),
        .. PlaceFirstTroops(TutorialViewController.VARIANT_10, inChina: TutorialPlaceTroopNode.ALL),
        .. PlayUntilReinforcements(TutorialViewController.VARIANT_10),
    ];

    /// <summary>
    /// The placing step sets no nationIds. When a step has none, PlaceTroopTutorialTool accepts
    /// whatever territory the ordinary tool accepts.
    /// </summary>
    private List<TutorialNode> CreateTutorialStepsForFixedMatch_1_Variant8() =>
    [
        new WaitMatchStart(),
        Explain(FIXED_MATCH_1_OBJECTIVES),
        LookAtMission("8_1_open_objective"),
        new CloseObjective(),
        new TutorialExplanationNode
        {
            stepName = "8_1_conquer_oceania", explanationKey = FIXED_MATCH_1_CONQUER_OCEANIA, generalArgs = [map.GetContinentName(OCEANIA)],
        },
        new TutorialPlaceTroopNode { stepName = "8_1_new_placeAnywhere" },
        new TutorialExplanationNode { stepName = "8_1_open_action_menu", explanationKey = FIXED_MATCH_1_ACTIONS_MENU },
        new EndTutorial { allowTurnEnding = true },
    ];

    /// <summary>
    /// Each request by the captain comes before the step that carries it out, and he is hidden only
    /// after both. The number he speaks is a separate string, so a change to the troops in Place
    /// doesn't change his words.
    /// </summary>
    private IEnumerable<TutorialNode> PlaceFirstTroops(int variant, int inChina)
    {
        return
        [
            Ask(tutorial0Position, "2", WEST_AUSTRALIA, OCEANIA),
            Place("place_west_australia", WEST_AUSTRALIA, 2),
            Ask(tutorial1Position, "6", CHINA, ASIA),
            Place("place_china", CHINA, inChina),
            new HideCaptainNode(),
        ];

        ShowCaptainNode Ask(Vector2 position, string troops, int territory, int continent) =>
            Captain(position, FIXED_MATCH_1_PLACE_X_TROOPS_TO_CONQUER, [territory],
                troops, map.GetNationName(territory), map.GetContinentName(continent));

        // Without focusCamera the tool doesn't zoom in on the single territory, though it still
        // keeps it in sight. showProgress makes it report each placement.
        TutorialPlaceTroopNode Place(string step, int where, int troops) => new()
        {
            stepName = $"{variant}_1_{step}", nationIds = [where], troops = troops, showTooltip = false, showProgress = true,
            focusCamera = false,
        };
    }
}
