/*
 * Guides one attack or move from the first tap to the planned action. TutorialToolNode activates
 * the tool and calls ConfigureForTutorialNode, which stores the step and points at the first
 * territory. Choosing it runs the NationFrom setter, which moves the guidance on to the target;
 * SetNationTo then opens the wheel or sends the troops at once. CreateAttackOrTransferAction
 * finishes the step and plays the action. Step, the forced territories and attackOnly belong
 * together: InitializeTool sets them and StopGuiding clears them. Without a step, territories can
 * be chosen only while the tutorial leaves the player free.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Lets the player send troops as a step asks: it points at the first territory, then at the target, then at the button that confirms
/// the number.
/// </summary>
public sealed class AttackOrTransferTutorialTool : AttackOrTransferTool, IGuidedTool<TutorialAttackNode>
{
    private static readonly Vector2 AROUND_TERRITORY = new(500, 500), AROUND_WHEEL = new(2676, 350);

    /// <summary>Raised with the number of planned attacks, and with the greatest number that the round allows.</summary>
    public Signal<int, int> OnUpdateProgress = new();

    private readonly TutorialViewController tutorial;
    /// <summary>
    /// Holds what Blink has started, so that StopPointing can end exactly that.
    /// </summary>
    private readonly List<Nation> blinking = [];
    private List<int> nationsAdvised = [];
    /// <summary>
    /// Both are null without a step. During a step a null forcedToNation means that the target is
    /// open.
    /// </summary>
    private Nation? forcedFromNation, forcedToNation;

    /// <summary>
    /// The tool works on the same views as the ordinary one. SetsRequiredMembers turns off the
    /// compiler's check, so a newly required member of the base class must be copied here as well.
    /// </summary>
    [SetsRequiredMembers]
    public AttackOrTransferTutorialTool(TutorialViewController tutorial, AttackOrTransferTool ordinary)
    {
        this.tutorial = tutorial;
        gameViewController = ordinary.gameViewController;
        toolPlate = ordinary.toolPlate;
        hexAttacksToMakeView = ordinary.hexAttacksToMakeView;
        troopAmountWheelSelectorController = ordinary.troopAmountWheelSelectorController;
    }

    public TutorialAttackNode? Step { get; private set; }

    /// <summary>During a step, the territory that it asks for stays chosen, whatever the player taps next.</summary>
    public override Nation? NationFrom
    {
        get => base.NationFrom;
        set
        {
            // This also ignores null, so the first territory can't be cleared until StopGuiding
            // has removed the step.
            if (Step is not null && value != forcedFromNation)
                return;

            base.NationFrom = value;
            if (Step is null)
                return;

            ShowBothLands();
            HighlightNationTo(Step);
        }
    }

    private static GeneralViewController General => GeneralViewController.Instance;

    public void BindController(Action<int, int> updateProgress) => OnUpdateProgress.SetListener(updateProgress);

    /// <summary>
    /// The list is read in OnEnable, so a change shows the next time the tool is enabled.
    /// </summary>
    public void SetNationsAdvised(List<int> nationIds) => nationsAdvised = nationIds;

    public void ConfigureForTutorialNode(TutorialAttackNode step)
    {
        InitializeTool(step);
        PointAt(forcedFromNation, withCutout: true);
        if (step.UsesBalloon)
            ShowBalloon(LocKey.TUTORIAL_ATTACK_SELECT_FROM_TOOLTIP, forcedFromNation, step.customOffset ? step.offset : Vector2.Zero);
        else if (step.selectFromLocKey is { } words)
            General.ShowGeneral(Localization.Say(words), hideOnClick: false, catchClicks: false);
        LookAround(forcedFromNation);
        ShowBothLands();
    }

    /// <summary>
    /// Asks the tutorial for its current node instead of reading Step, which is null whenever the
    /// tool has been put away.
    /// </summary>
    public override bool AllowEndTurn() => tutorial.PeekTutorialNode() is not TutorialAttackNode && base.AllowEndTurn();

    /// <summary>
    /// A guided move to the player's own territory can be cancelled, but a guided attack can't, nor
    /// can a step with an open target.
    /// </summary>
    public override bool CanCancel() => Step is null || forcedToNation?.Owner == LocalPlayer;

    public override bool CanHideBalloon() => forcedFromNation is null;

    public override bool IsSelectedNationValid(Nation? nation, Player localPlayer, out ToolSelectionError selectionError)
    {
        selectionError = ToolSelectionError.INVALID;
        // With a step, the first choice must be forcedFromNation and the second forcedToNation. If
        // the target is open, the nation is compared with itself, so only the base check decides.
        bool isAllowed = Step is null ? tutorial.IsPlayerFree : nation == (NationFrom is null ? forcedFromNation : forcedToNation ?? nation);
        return isAllowed && base.IsSelectedNationValid(nation, localPlayer, out selectionError);
    }

    public override void SetNationTo(Nation? nation, int troops, bool openTroopSelector)
    {
        if (Step is not { } step)
        {
            base.SetNationTo(nation, troops, openTroopSelector: true);
            return;
        }

        // An open target lets any territory but null through here; a named target lets only itself
        // through.
        if (nation is null || nation != (forcedToNation ?? nation))
            return;

        base.SetNationTo(nation, troops, step.allowTroopSelection);
        StopPointing();
        // A step can't send more than is offered: if it asks for 5 and troops is 3, 3 are sent.
        // OPEN is tested first, because as -1 it would otherwise win the minimum.
        int sent = step.troops == TutorialAttackNode.OPEN ? troops : Math.Min(step.troops, troops);
        if (!step.allowTroopSelection)
        {
            CreateAttackOrTransferAction(sent, LocalPlayer);
            // The call above has cleared Step, so the NationFrom setter no longer blocks a reset.
            ReInit();
            return;
        }

        if (!step.UsesBalloon)
            General.Hide();
        if (step.forceGuideTroops)
            troopAmountWheelSelectorController.GuideUserToSelect(sent);
        CutoutViewController.Instance.AnimateCutout(troopAmountWheelSelectorController.selectorTransform, AROUND_WHEEL);
    }

    public override void CreateAttackOrTransferAction(int troops, Player localPlayer)
    {
        // StopGuiding clears Step, but the lines below still need its settings, hence the copy.
        TutorialAttackNode? step = Step;
        StopGuiding();
        // This ends the loop in TutorialToolNode. While the step is still started, that loop would
        // configure the tool again as soon as it finds Step cleared.
        step?.Finish();
        // Without troop selection, SetNationTo returns before it reaches its own General.Hide, so
        // the general is dismissed here.
        if (step is { selectToLocKey: not null, allowTroopSelection: false })
            General.Hide();
        // The action isn't played yet, so it is added by hand: with none used and 3 allowed, the
        // listener gets 1 and 3.
        if (step is { showProgress: true })
            OnUpdateProgress.Invoke(Used + 1, Allowed);
        // Only a step that names the attackers' losses plays an action with a prepared outcome;
        // the others take the ordinary way.
        if (step is null or { attackersLost: TutorialAttackNode.OPEN })
        {
            base.CreateAttackOrTransferAction(troops, localPlayer);
            return;
        }

        var outcome = new AttackOutcome { attackingLosses = step.attackersLost, defensiveLosses = step.defendersLot };
        gameViewController.PlayAction(
            new AttackOrTransferAction(Game, localPlayer.UserId, NationFrom!.NationId, NationTo!.NationId, troops, outcome));
    }

    protected override void OnEnable()
    {
        // Advised territories that the player has taken in the meantime no longer blink.
        Game.Map.GetNations(nationsAdvised).FindAll(nation => nation.Owner != LocalPlayer).ForEach(Blink);
        base.OnEnable();
    }

    protected override void PutAway()
    {
        StopGuiding();
        base.PutAway();
    }

    [MemberNotNull(nameof(forcedFromNation))]
    private void InitializeTool(TutorialAttackNode step)
    {
        Step = step;
        forcedFromNation = Game.Map.GetNationWithId(step.attackFrom);
        forcedToNation = step.attackTo == TutorialAttackNode.OPEN ? null : Game.Map.GetNationWithId(step.attackTo);
        // A named target may be the player's own, as in TutorialFortifyNode, so the restriction
        // applies only to an open one.
        attackOnly = forcedToNation is null;
    }

    private void LookAround(Nation nation)
    {
        Vector3 middle = ViewOf(nation).GetNationIconsPosition();
        // Starts as a single point and grows with each neighbour: from (10, 10), neighbours at (4,
        // 12) and (15, 8) give left 4, top 8, right 15, bottom 12.
        var bounds = new SKRect(middle.X, middle.Y, middle.X, middle.Y);
        foreach (Nation neighbour in nation.ConnectingNations)
        {
            Vector3 place = ViewOf(neighbour).GetNationIconsPosition();
            bounds = new SKRect(MathF.Min(bounds.Left, place.X), MathF.Min(bounds.Top, place.Y),
                MathF.Max(bounds.Right, place.X), MathF.Max(bounds.Bottom, place.Y));
        }

        gameViewController.cameraController.FocusOn(bounds);
    }

    // Must be called after the camera has been sent to the first territory and its neighbours.
    private void ShowBothLands() => tutorial.KeepInSight(forcedFromNation!, forcedToNation ?? forcedFromNation!);

    private void HighlightNationTo(TutorialAttackNode step)
    {
        // Clears the finger, balloon and blinking of the first territory before the target gets
        // its own.
        StopPointing();
        if (forcedToNation is null)
        {
            // No single territory can be pointed at here, so all neighbours that aren't the
            // player's blink, without hand or balloon.
            forcedFromNation!.ConnectingNations.FindAll(nation => nation.Owner != LocalPlayer).ForEach(Blink);
            return;
        }

        // The general speaks again only if the key for the target differs from the first one;
        // otherwise his words simply stay.
        PointAt(forcedToNation, step.useCutout);
        if (step.UsesBalloon)
            ShowBalloon(LocKey.TUTORIAL_ATTACK_SELECT_TO_TOOLTIP, forcedToNation, Vector2.Zero);
        else if (step.selectToLocKey is { } words && words != step.selectFromLocKey)
            General.ShowGeneral(Localization.Say(words), hideOnClick: false, catchClicks: false);
    }

    private void PointAt(Nation nation, bool withCutout)
    {
        tutorial.PointFingerOn(ViewOf(nation));
        Blink(nation);
        Vector3 troops = ViewOf(nation).GetTroopPosition();
        if (withCutout)
            CutoutViewController.Instance.AnimateCutout(new Vector2(troops.X, troops.Y), AROUND_TERRITORY,
                gameViewController.cameraController.camera);
    }

    private void ShowBalloon(LocKey words, Nation nation, Vector2 offset) =>
        mapBalloonHelpViewController.DisplayBesideHand(
            Localization.Say(words, gameViewController.mapViewController.GetNationName(nation.NationId)), ViewOf(nation), offset,
            [.. new[] { forcedFromNation, forcedToNation }.OfType<Nation>().Select(ViewOf)]);

    private void Blink(Nation nation)
    {
        ViewOf(nation).BlinkLight(looped: true, fast: false);
        blinking.Add(nation);
    }

    private void StopPointing()
    {
        blinking.ForEach(nation => ViewOf(nation).StopGlowAnimation(resetValue: true));
        blinking.Clear();
        // Without a step only the blinking ends, and the hand and balloon are left as they are.
        if (Step is null)
            return;

        tutorial.HideHand();
        mapBalloonHelpViewController.Hide();
    }

    private void StopGuiding()
    {
        // Must come before Step is cleared, or StopPointing would leave the hand and balloon on
        // the screen.
        StopPointing();
        Step = null;
        forcedFromNation = null;
        forcedToNation = null;
        attackOnly = false;
    }
}
