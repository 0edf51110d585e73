/*
 * Guides the placing of troops for one tutorial step at a time. ConfigureForTutorialNode stores
 * the step, lights up its territories and shows the hints; from then on the overrides for
 * selecting, tapping and the wheel consult Step before they turn to the ordinary tool. Each
 * placement arrives in CreatePlaceTroopAction, which reports progress and finishes the step once
 * CanFinishTutorialNode agrees. StopGuiding, called from there or from PutAway, clears the hints
 * and then Step.
 */
using System.Diagnostics.CodeAnalysis;

namespace EmberAndOath.Client;

/// <summary>Lets the player place as many troops as a step asks for, in the territories that it names.</summary>
public sealed class PlaceTroopTutorialTool : PlaceTroopTool, IGuidedTool<TutorialPlaceTroopNode>
{
    private const float ZOOM_DISTANCE = -650, HESITATION_SECONDS = 5;

    /// <summary>Raised with the number of placed troops, and with the number that the step asks for.</summary>
    public Signal<int, int> OnUpdateProgress = new();

    private readonly TutorialViewController tutorial;

    /// <summary>
    /// Both tools work on the same views. Because of the attribute, the compiler doesn't check that
    /// each required member is set, so one that is added to the base must be copied here by hand.
    /// </summary>
    [SetsRequiredMembers]
    public PlaceTroopTutorialTool(TutorialViewController tutorial, PlaceTroopTool ordinary)
    {
        this.tutorial = tutorial;
        gameViewController = ordinary.gameViewController;
        breakdown = ordinary.breakdown;
        toolPlate = ordinary.toolPlate;
        hexTroopsToDeployView = ordinary.hexTroopsToDeployView;
        troopAmountWheelSelectorViewController = ordinary.troopAmountWheelSelectorViewController;
    }

    public TutorialPlaceTroopNode? Step { get; private set; }

    /// <summary>
    /// Empty both without a step and for a step that names no territory; code that must tell these
    /// cases apart checks Step itself.
    /// </summary>
    private List<Nation> Asked => gameViewController.Game.Map.GetNations(Step?.nationIds ?? []);

    public void BindController(Action<int, int> updateProgress) => OnUpdateProgress.SetListener(updateProgress);

    public void ConfigureForTutorialNode(TutorialPlaceTroopNode step)
    {
        Step = step;
        CameraController camera = gameViewController.cameraController;
        Asked.ForEach(nation => ViewOf(nation).BlinkLight(looped: true, fast: false));
        if (step.useCutout && Asked.Count > 0)
            CutoutViewController.Instance.AnimateCutout(step.cutoutWorldPosition, step.cutoutSize, camera.camera);
        // Several territories move the camera whatever focusCamera says; a single one does so only
        // if focusCamera is set.
        if (Asked.Count > 1)
            camera.MoveToNations([.. Asked]);
        else if (Asked is [var only] && step.focusCamera)
            camera.FocusOn(ViewOf(only).GetNationIconsPosition(), ZOOM_DISTANCE);
        // KeepInSight joins the bounds with an Aggregate that has no seed and throws on an empty
        // sequence, hence the check.
        if (Asked.Count > 0)
            tutorial.KeepInSight(Asked);
        PointAtTerritory();

        if (step.Text is { } words)
            GeneralViewController.Instance.ShowGeneral(words, hideOnClick: false, catchClicks: false);
        ShowTooltip();
        if (step is TutorialHintedPlaceTroopNode hinted)
            StartRoutine(Routines.After(HESITATION_SECONDS, () => Suggest(hinted)));
    }

    /// <summary>
    /// With placeAllTroops only the remaining pool counts. Otherwise the number must match exactly:
    /// if the step asks for 6, neither 5 nor 7 finishes it. Step must not be null here.
    /// </summary>
    public bool CanFinishTutorialNode(int troops) => Step!.placeAllTroops ? Troops.Left == 0 : troops == Step.troops;

    public override bool CanCancel() => Step is not { troops: > 0 };

    public override bool CanHideBalloon() => Asked.Count == 0;

    public override bool IsSelectedNationValid(Nation? nation, Player? localPlayer, out ToolSelectionError selectionError)
    {
        // The base is not called when the step refuses the territory, so the error needs its value
        // beforehand.
        selectionError = ToolSelectionError.INVALID;
        bool isAllowed = Step is null ? tutorial.IsPlayerFree : Asked.Count == 0 || Asked.Contains(nation!);
        return isAllowed && base.IsSelectedNationValid(nation, localPlayer, out selectionError);
    }

    public override void OnTap(Nation? nation)
    {
        // A territory that already has exactly the number asked for ignores further taps: if the
        // step asks for 2, a tap at 1 passes and a tap at 2 does not.
        if (Step is null || nation is null || GetPlannedTroops(nation) != Step.troops)
            base.OnTap(nation);
    }

    public override void OnLongPress(Nation? nation)
    {
        if (Step is { allowWheel: false })
            OnTap(nation);
        else
            base.OnLongPress(nation);
    }

    public override void SetSelectedNation(Nation? nation)
    {
        base.SetSelectedNation(nation);
        // Deselecting brings the finger back. For a selected territory, the wheel's target can't
        // exceed what is available: if the step asks for 6, with 3 troops left and 1 planned here,
        // it is 4.
        if (nation is null)
            PointAtTerritory();
        else if (Asked.Count == 1)
            troopAmountWheelSelectorViewController.GuideUserToSelect(Math.Min(Step!.troops, Troops.Left + GetPlannedTroops(nation)));
    }

    public override void CreatePlaceTroopAction(Nation nation, Player localPlayer, int troops)
    {
        TutorialPlaceTroopNode? step = Step;   // placing the last troop disables this tool, which clears its step
        base.CreatePlaceTroopAction(nation, localPlayer, troops);
        if (step is null)
            return;

        if (step.showProgress)
            OnUpdateProgress.Invoke(troops, step.troops);
        // The base call may have cleared Step, but CanFinishTutorialNode reads it, and StopGuiding
        // would return early without it.
        Step = step;
        if (!CanFinishTutorialNode(troops))
        {
            ShowTooltip();
            return;
        }

        StopGuiding();
        step.Finish();
    }

    public override void PopulateBreakdown(List<(string title, string value)> items, out int totalReinforcements)
    {
        base.PopulateBreakdown(items, out totalReinforcements);
        // Shows the part of the step's troops that the ordinary reinforcements don't cover: 6
        // asked for and 4 counted give 2. Without a step the difference is null and nothing is
        // added.
        if (Step?.troops - totalReinforcements is > 0 and var gift)
            items.Add((Localization.Say(LocKey.START_TURN_TUTORIAL_BONUS), Formats.Number(gift)));
    }

    protected override void PutAway()
    {
        StopGuiding();
        base.PutAway();
    }

    private void PointAtTerritory()
    {
        if (Asked is [var only])
            tutorial.PointFingerOn(ViewOf(only));
    }

    private void ShowTooltip()
    {
        if (Step is { explanationKey: null, showTooltip: true } && Asked is [var only])
            mapBalloonHelpViewController.DisplayBesideHand(Localization.Say(LocKey.TUTORIAL_PLACE_TROOP_TOOLTIP, Troops.Left), ViewOf(only));
    }

    private void Suggest(TutorialHintedPlaceTroopNode step)
    {
        Nation nation = gameViewController.Game.Map.GetNationWithId(step.hintNationId);
        string name = gameViewController.mapViewController.GetNationName(nation.NationId);
        // The player may have acted during the delay, so the hint appears only if the same step is
        // current and its full number is still unplaced.
        if (Step == step && Troops.Left == step.troops)
            mapBalloonHelpViewController.Display(Localization.Say(LocKey.TUTORIAL_PLACE_TROOPS, name), ViewOf(nation), 0, 0);
    }

    private void StopGuiding()
    {
        if (Step is null)
            return;

        // Asked depends on Step, so the lights must go out before Step is cleared. A second call,
        // as when the tool is put away after finishing, returns at the check above.
        tutorial.StopPointing(Asked);
        if (Step.explanationKey is not null)
            GeneralViewController.Instance.Hide();
        Step = null;
    }
}
