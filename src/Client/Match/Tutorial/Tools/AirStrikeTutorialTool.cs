/*
 * Guides one air strike on the territory of a step. TutorialToolNode activates the tool and calls
 * ConfigureForTutorialNode, which moves the camera and points at the target. Check then rejects
 * other territories, CreateAction finishes the step, and PutAway removes the guidance.
 */
using System.Diagnostics.CodeAnalysis;

namespace EmberAndOath.Client;

/// <summary>Lets the player bomb only the territory that a step names.</summary>
public sealed class AirStrikeTutorialTool : AirRaidTool, IGuidedTool<TutorialUseAirStrikeNode>
{
    private const float ZOOM = 0.5f;

    private readonly TutorialViewController tutorial;

    /// <summary>
    /// SetsRequiredMembers turns off the compiler's check, so a member that the base class newly
    /// requires must be copied here by hand.
    /// </summary>
    [SetsRequiredMembers]
    public AirStrikeTutorialTool(TutorialViewController tutorial, AirRaidTool ordinary)
    {
        this.tutorial = tutorial;
        gameViewController = ordinary.gameViewController;
        toolView = ordinary.toolView;
    }

    public TutorialUseAirStrikeNode? Step { get; private set; }

    private Nation? ForcedNationToBombard => Step is null ? null : Game.Map.GetNationWithId(Step.nationId);

    public void ConfigureForTutorialNode(TutorialUseAirStrikeNode step)
    {
        Step = step;
        ShowCancelButtons();
        NationViewController target = ViewOf(ForcedNationToBombard!);
        gameViewController.cameraController.MoveToNation(ForcedNationToBombard!, ZOOM, immediate: false);
        tutorial.KeepInSight(ForcedNationToBombard!);
        target.BlinkLight(looped: true, fast: false);
        string name = gameViewController.mapViewController.GetNationName(step.nationId);
        tutorial.PointFingerOn(target);
        if (step.showTooltip)
            mapBalloonHelpViewController.DisplayBesideHand(Localization.Say(LocKey.TUTORIAL_AIR_STRIKE_TOOLTIP, name), target);
    }

    public override bool CanCancel() => Step is not { IsStarted: true };

    public override void CreateAction(Player localPlayer)
    {
        // The step is finished before the base call, because PutAway clears Step and it could no
        // longer be reached afterwards.
        Step?.Finish();
        base.CreateAction(localPlayer);
    }

    /// <summary>
    /// The tutorial's own rule comes first, and the ordinary check runs only if that rule yields no
    /// error.
    /// </summary>
    protected override ToolSelectionError? Check(Nation nation) =>
        Need(Step is null ? tutorial.IsPlayerFree : nation == ForcedNationToBombard, ToolSelectionError.INVALID) ?? base.Check(nation);

    protected override void PutAway()
    {
        // The target is derived from Step, so the pointing must stop before Step is cleared.
        if (ForcedNationToBombard is { } target)
            tutorial.StopPointing(target);
        Step = null;
        base.PutAway();
    }
}
