/*
 * Holds the ordinary reinforcement tool to what a tutorial step asks for. ConfigureForTutorialNode
 * stores the step and points at its territory, or lets the general speak if there is none; Check
 * then filters the choice, CreateAction finishes the step, and PutAway clears it.
 */
using System.Diagnostics.CodeAnalysis;

namespace EmberAndOath.Client;

/// <summary>Lets the player use the reinforcements where a step asks for them. If it names no territory, the general explains the choice.</summary>
public sealed class ReinforceTutorialTool : ReinforceTool, IGuidedTool<TutorialUseReinforcementsNode>
{
    private const float ZOOM = 0.5f;

    private readonly TutorialViewController tutorial;

    [SetsRequiredMembers]
    public ReinforceTutorialTool(TutorialViewController tutorial, ReinforceTool ordinary)
    {
        this.tutorial = tutorial;
        gameViewController = ordinary.gameViewController;
        toolView = ordinary.toolView;
    }

    public TutorialUseReinforcementsNode? Step { get; private set; }

    /// <summary>
    /// Null without a step, but also when the step accepts any territory, so Check looks at Step
    /// first.
    /// </summary>
    private Nation? Asked => Step is null or { nationId: TutorialUseReinforcementsNode.ANY } ? null : Game.Map.GetNationWithId(Step.nationId);

    public void ConfigureForTutorialNode(TutorialUseReinforcementsNode step)
    {
        Step = step;
        ShowCancelButtons();
        if (Asked is { } nation)
        {
            string name = gameViewController.mapViewController.GetNationName(step.nationId);
            gameViewController.cameraController.MoveToNation(nation, ZOOM, immediate: false);
            ViewOf(nation).BlinkLight(looped: true, fast: false);
            mapBalloonHelpViewController.DisplayBesideHand(Localization.Say(LocKey.TUTORIAL_REINFORCE_TOOLTIP, name), ViewOf(nation));
            tutorial.PointHand(ViewOf(nation), HandDirection.RIGHT);
        }
        else if (step.Text is { } words)
        {
            GeneralViewController.Instance.ShowGeneral(words, hideOnClick: true, catchClicks: true);
        }
    }

    public override bool CanCancel() => Step is not { IsStarted: true };

    public override void CreateAction(Player localPlayer)
    {
        // The step is finished while Step still holds it, since PutAway sets it to null.
        Step?.Finish();
        base.CreateAction(localPlayer);
    }

    /// <summary>
    /// When the step accepts any territory, the nation is compared with itself and passes. A
    /// refusal here yields INVALID, and the base check runs only if there was none.
    /// </summary>
    protected override ToolSelectionError? Check(Nation nation) =>
        Need(Step is null ? tutorial.IsPlayerFree : nation == (Asked ?? nation), ToolSelectionError.INVALID) ?? base.Check(nation);

    protected override void PutAway()
    {
        // Asked reads Step, so the pointing has to end before Step is cleared.
        if (Asked is { } nation)
            tutorial.StopPointing(nation);
        Step = null;
        base.PutAway();
    }
}
