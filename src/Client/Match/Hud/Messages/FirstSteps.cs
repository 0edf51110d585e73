/*
 * Runs a one-time lesson as a coroutine during a player's first local match. Begin starts it when
 * a match starts, and Teach then goes through the steps in order, watching the active tool and the
 * planned actions to see when each is possible or done. Show keeps a balloon on the map until its
 * step is done, while Point puts one beside a control of the HUD. A saved flag, written at the
 * end, keeps the lesson from starting again.
 */
using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// Leads somebody who has never planned a round through his first one: the mission, new troops, an attack, the seal. Each
/// balloon waits until its step can be made and goes with it.
/// </summary>
public sealed class FirstSteps : Component
{
    private const float WIDTH = 1300, READING_SECONDS = 7;

    private static readonly Vector2 BESIDE_TOOLS = new(70, 0), NEAR_SEAL = new(0, -33);

    private Routine? lesson;

    public required GameViewController GameViewController { get; init; }

    public required RectTransform Seal { get; init; }

    private Game Game => GameViewController.Game;

    /// <summary>
    /// The lesson starts only if there is a local player, which is what permits the null-forgiving
    /// operator.
    /// </summary>
    private Player Player => Game.GetLocalPlayer()!;

    /// <summary>
    /// Read anew on each access, so the waiting conditions below see actions as soon as they are
    /// planned or taken back.
    /// </summary>
    private List<PlayerAction> Planned => GameViewController.GetTurnActionsForLocalPlayer();

    private bool HasAttacks => Planned.Exists(action => action is AttackOrTransferAction);

    protected override void Awake() => EventsManager.Instance.OnMatchStarted += Begin;

    protected override void OnDestroy()
    {
        // At shutdown the events manager may be gone first; asking for Instance without this check
        // could touch a manager that no longer exists.
        if (EventsManager.HasInstance)
            EventsManager.Instance.OnMatchStarted -= Begin;
    }

    private void Begin(Game game)
    {
        // Teaches only in local games, to a local player who hasn't lost, and only until the flag
        // is saved. The ??= keeps a second start event from running two lessons at once.
        if (game.GameContext == GameContext.LOCAL && game.GetLocalPlayer() is { Lost: false } && !PersistentData.GetBool(Variables.HAS_PLANNED_A_ROUND, false))
            lesson ??= StartRoutine(Teach());
    }

    private IEnumerator Teach()
    {
        // Balloons would otherwise appear over the opening animation.
        yield return Wait.Until(() => GameViewController.MatchStartAnimationDone);
        // Without objectives, or without the control that the balloon points at, the lesson goes
        // straight on to the troops.
        if (Game.gameSettings.objectives && GameViewController.objectiveShinyEffect is { } mission)
        {
            UIBalloonHelpViewController balloon = Point(LocKey.TUTORIAL_SECRET_OBJECTIVE, mission.SceneObject.Rect!, TooltipSide.RIGHT, BESIDE_TOOLS);
            // Ends when the balloon closes by itself or by a tap, when the player opens the
            // mission, or when a modal comes up. Hide then covers the cases in which the balloon
            // is still there.
            yield return Wait.While(() => balloon.IsOpen() && !GameViewController.ObjectiveInfoMode && !GameViewController.IsPresentingModal());
            balloon.Hide();
            // The next step waits until the player has left the mission view.
            yield return Wait.While(() => GameViewController.ObjectiveInfoMode);
        }

        // Either tool will do, because a round may begin without troops to place. The troop
        // balloon's condition is then met at once and Show displays nothing.
        yield return Wait.Until(() => GameViewController.ActiveTool is PlaceTroopTool or AttackOrTransferTool);
        yield return Show(LocKey.LOADING_TIP_1, () => GameViewController.ActiveTool is not PlaceTroopTool || Planned.Exists(action => action is PlaceTroopAction));
        yield return Wait.Until(() => GameViewController.ActiveTool is AttackOrTransferTool);
        // Picking the nation to attack from is enough to take the balloon away, so it doesn't
        // cover the choice of a target. The next line still waits for the attack itself.
        yield return Show(LocKey.TUTORIAL_ATTACK, () => HasAttacks || GameViewController.IsSimulating || GameViewController.ActiveTool is AttackOrTransferTool { NationFrom: not null });
        yield return Wait.Until(() => HasAttacks || GameViewController.IsSimulating);
        // Once the round is being simulated there is no plan left to seal, so the last balloon is
        // skipped, but the lesson still counts as done.
        if (!GameViewController.IsSimulating)
            Point(LocKey.TUTORIAL_END_TURN_1, Seal, TooltipSide.TOP_LEFT, NEAR_SEAL);
        // Reached only at the end, so a lesson broken off earlier starts again in a later match.
        PersistentData.SetBool(Variables.HAS_PLANNED_A_ROUND, true);
        PersistentData.Save();
    }

    // Balloons lie in front of everything, so this one makes room for a menu and comes back.
    private IEnumerator Show(LocKey text, Func<bool> isDone)
    {
        // Each pass shows the balloon once. If a modal interrupts it, the condition is still false
        // and the loop waits for the modal to close before showing it again; if the step is done,
        // the loop ends.
        while (!isDone())
        {
            yield return Wait.While(GameViewController.IsPresentingModal);
            PointAtMap(text);
            yield return Wait.Until(() => isDone() || GameViewController.IsPresentingModal());
            GameViewController.mapBalloonHelpViewController.Hide();
        }
    }

    private static UIBalloonHelpViewController Point(LocKey text, RectTransform at, TooltipSide side, Vector2 offset)
    {
        UIBalloonHelpViewController balloon = Scenes.FindFirst<UIBalloonHelpViewController>()!;
        balloon.Display(Localization.Say(text), at, side, offset, READING_SECONDS, WIDTH, dismissWithTap: true, onClose: null);
        return balloon;
    }

    // At the troops that can do most: as many as there are, with enemies around them.
    private void PointAtMap(LocKey text)
    {
        // The tuple compares troops first, counted after the planned actions, and attackable
        // neighbours only on a tie: 5 troops with one enemy beat 4 troops with three. Nations
        // without an attackable neighbour are left out; if none remains, no balloon is shown.
        Nation? best = Game.Map.Nations.Where(nation => nation.Owner == Player && nation.ConnectingNations.Exists(Player.CanAttackNationFromGround))
            .MaxBy(nation => (NationUtils.GetTroopsAfterActions(Game, Planned, nation.NationId), nation.ConnectingNations.Count(Player.CanAttackNationFromGround)));
        if (best != null)
            GameViewController.mapBalloonHelpViewController.Display(Localization.Say(text), GameViewController.mapViewController.GetNationViewController(best.NationId)!, autoHideTimer: 0, WIDTH);
    }
}
