/*
 * Shows and hides the button that ends the turn, following the match's OffersEndTurn. Build nests
 * an animated view in an outer box that carries this component. Awake subscribes Follow to three
 * events of the match, and Follow compares the offer with isShown and plays an animation only if
 * they differ. A click goes to the match first and is then followed by the same check.
 */
namespace EmberAndOath.Client;

/// <summary>The button that ends the turn, in the hexagonal layout. It appears whenever the turn can be ended.</summary>
public sealed class EndTurnSeal : Component
{
    private const float RIGHT = HeaderPlayerListViewController.ROOM, BOTTOM = 50, STAMPED_FROM = 1.35f, STAMP_SECONDS = 0.18f, SHAKE = 6;

    private Seal button = null!;
    private AnimController endTurnButtonAnimationController = null!;
    /// <summary>
    /// The state that was last animated to, not what is visible at the moment: it is already false
    /// while the button fades out. It starts as false to match the inactive view.
    /// </summary>
    private bool isShown;

    public required GameViewController GameViewController { get; init; }

    public static EndTurnSeal Build(SceneObject parent, GameViewController match)
    {
        var seal = new EndTurnSeal { GameViewController = match };
        var group = new Group();
        seal.button = new Seal
        {
            Text = Localization.Say(LocKey.END_TURN), Radius = Seal.END_TURN_RADIUS, Place = Place.At(Spot.CENTRE),
        };
        match.endTurnButton = seal.button;
        var view = new Box { Place = Place.Fill(), Behaviours = [group], Children = [seal.button], Active = false };
        // The button shrinks from 1.35 times its size within 0.18 seconds while it fades in. The
        // shaking is delayed by the same 0.18 seconds, so it begins just as the button lands.
        seal.endTurnButtonAnimationController = view.SceneObject.Add(new AnimController
        {
            animations =
            {
                new Anim(AnimConstants.OpenKey)
                {
                    new FadeAnim { canvasGroup = group, duration = Motion.QUICK },
                    new ScaleAnim
                    {
                        targetTransform = seal.button.Transform, fromScale = STAMPED_FROM, duration = STAMP_SECONDS,
                        curve = Motion.SpeedingUp,
                    },
                    new PositionNoiseAnim
                    {
                        targetTransform = seal.button.Transform, from = SHAKE, delay = STAMP_SECONDS, duration = Motion.QUICK,
                    },
                },
                new Anim(AnimConstants.CloseKey)
                {
                    new FadeAnim { canvasGroup = group, fadeFrom = 1, fadeTo = 0, duration = Motion.LEAVING },
                    new ScaleAnim { targetTransform = seal.button.Transform, fromScale = 1, toScale = 0.9f, duration = Motion.LEAVING },
                },
            },
        });
        // The component and the map cover belong to the outer box, not to the view, so hiding the
        // button leaves both in place. The box is a square with sides of twice the seal's radius.
        parent.AddChild(new Box
        {
            Name = "EndTurn", Behaviours = [seal], Children = [new MapCover(match.cameraController) { Place = Place.Fill() }, view],
            Place = Place.At(Spot.BOTTOM_RIGHT, RIGHT, BOTTOM, 2 * Seal.END_TURN_RADIUS, 2 * Seal.END_TURN_RADIUS),
        });
        return seal;
    }

    protected override void Awake()
    {
        button.onClick += EndTurn;
        // Each of these events may change whether the turn can be ended. The button stays hidden
        // until one of them finds that it can.
        WhileAlive.Listen(GameViewController.ActionCountChanged, Follow);
        WhileAlive.Listen(GameViewController.MapModeChanged, Follow);
        WhileAlive.Listen(GameViewController.ToolChanged, Follow);
    }

    private void EndTurn()
    {
        GameViewController.ButtonClick_NextPhase(button.Rect);
        // Checks at once whether the click has withdrawn the offer, without waiting for an event.
        Follow();
    }

    private void Follow()
    {
        bool canEnd = GameViewController.OffersEndTurn;
        // Several events may come without a change in the offer. If another action is planned
        // while the button is shown, for example, it must not be stamped again.
        if (isShown == canEnd)
            return;

        isShown = canEnd;
        if (canEnd)
            endTurnButtonAnimationController.Play(AnimConstants.OpenKey);
        else
            endTurnButtonAnimationController.Out();   // from its present state: between two tools, it has only just begun to appear
    }
}
