using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Shows a hand that points at what the player should press. It can follow a moving target.</summary>
public sealed class HandIndicatorViewController : Component
{
    public const int DEFAULT_SORT_ORDER = 1001;

    private const float TIP = 40 / 600f;

    public static HandIndicatorViewController Instance => Screens.Find<HandIndicatorViewController>()!;

    private HandView? view;
    private Canvas canvas = null!;
    private RectTransform handIndicatorTransform = null!;
    private Image picture = null!;
    private AnimController fingerAnimController = null!;
    private bool hideRoutineRunning;
    private SceneObject? target;
    private Camera? camera;
    private Vector2 offset;
    private HandDirection direction;
    private HandPose pose;
    private SKRect pointedAt;

    public delegate bool HideWhen();

    /// <summary>The position of the fingertip on the screen.</summary>
    public Vector2 Tip => handIndicatorTransform.Position.AsVector2();

    /// <param name="direction">The preferred side of the hand. Another one is taken if it would cover something or be cut off there.</param>
    public void PointFingerOn(SceneObject target, HandDirection direction, Vector2 offset, int sortOrder, bool follow, Camera? renderCam = null)
    {
        if (view is null)
            Build();

        this.target = target;
        this.direction = direction;
        this.offset = offset;
        camera = renderCam;
        picture.Sprite = Artwork.Guide("PointingHand");
        canvas.SortingOrder = sortOrder;
        StopAllRoutines();
        hideRoutineRunning = false;
        view!.Show();
        fingerAnimController.PlayAnimation("pointFinger", null, animationFromCurrentState: true, disableOnFinish: false);
        pointedAt = SKRect.Empty;
        Point();
        if (follow)
            StartRoutine(Follow());
    }

    /// <summary>The areas of the hand and its target, which other overlays should leave free. Empty while the hand is hidden.</summary>
    public IEnumerable<SKRect> FindShape()
    {
        if (!IsOpen())
            return [];

        Point();   // the target may have moved in this frame
        return [pointedAt, .. pose.GetShape(pointedAt)];
    }

    /// <summary>Points at a button until a condition is true. The hand is hidden while the button is hidden or covered.</summary>
    /// <param name="withHand">Is called with true when the hand appears, and with false when it is hidden.</param>
    public IEnumerator PointAt(SceneObject button, HandDirection direction, Func<bool> until, Func<bool> isCovered, Action<bool>? withHand = null)
    {
        bool isPointing = false;
        while (!until())
        {
            Point(button.ActiveInHierarchy && !isCovered());
            yield return null;
        }

        Point(false);

        void Point(bool isInSight)
        {
            if (isPointing == isInSight)
                return;

            isPointing = isInSight;
            if (isPointing)
                PointFingerOn(button, direction, Vector2.Zero, DEFAULT_SORT_ORDER, follow: true);
            else
                Hide();
            withHand?.Invoke(isPointing);
        }
    }

    /// <summary>Hides the hand as soon as the condition is true, unless it points at another target by then.</summary>
    public void HideOn(HideWhen hide) => StartRoutine(WaitToHide(hide));

    public void Hide() => view?.Hide(null);

    public bool IsOpen() => view is { SceneObject.ActiveInHierarchy: true };

    protected override void Start()
    {
        WhileAlive.Listen(Screen.Resized, FollowWindow);
        WhileAlive.Listen(Scenes.Unloaded, Hide);
        WhileAlive.Listen(Scenes.Loaded, Hide);
    }

    // Widgets are arranged at the end of the frame.
    private void FollowWindow()
    {
        if (IsOpen())
            StartRoutine(Routines.NextFrame(Point));
    }

    private void Build()
    {
        view = new HandView();
        // The picture shows a hand from the right, and is mirrored here. Its pivot is the fingertip.
        picture = new Image { Touchable = false, Place = Place.Centre(HandPose.SIZE, HandPose.SIZE) };
        picture.Rect.Pivot = new Vector2(TIP, 1 - TIP);
        picture.Transform.LocalScale = new Vector3(-1, 1, 1);
        var tapping = new Box { Place = Place.Centre(0, 0), Children = [picture] };
        fingerAnimController = tapping.SceneObject.Add(new AnimController
        {
            animations =
            {
                new Anim("pointFinger")
                {
                    new AnchoredPositionAnim
                    {
                        targetTransform = tapping.Rect, fromPosition = new(-46, -46), toPosition = new(-46, -46), duration = Motion.NORMAL,
                    },
                    new AnchoredPositionAnim
                    {
                        targetTransform = tapping.Rect, fromPosition = new(-46, -46), toPosition = Vector2.Zero, duration = 0.9f,
                        curve = Motion.ThereAndBack,
                    },
                },
            },
        });
        fingerAnimController.Animations["pointFinger"].loop = true;
        var hand = new Box { Place = Place.Centre(0, 0), Children = [tapping] };
        handIndicatorTransform = hand.Rect;
        var steady = new Box { Place = Place.Fill(), Children = [hand] };
        canvas = Scenes.All[0].Root.AddChild(new Canvas("Hand", DEFAULT_SORT_ORDER));
        canvas.AddChild(new Overlay(view, steady));
    }

    private void Point()
    {
        if (target == null)
            return;

        SKRect place = FindTarget(target);
        if (place == pointedAt)
            return;

        pointedAt = place;
        SKRect[] tools = camera is null ? [] : OnScreen.FindTools();   // in a dialog, most of them are behind it
        pose = OnScreen.ChoosePlace(HandPose.StartingWith(direction), hand => hand.GetShape(place), FindSubjects(), tools);
        Vector3 scale = handIndicatorTransform.LocalScale;
        handIndicatorTransform.LocalScale = scale with { X = MathF.Abs(scale.X) * (pose.IsFromRight ? -1 : 1) };
        handIndicatorTransform.LocalEuler = new Vector3(0, 0, pose.Turn);
        handIndicatorTransform.AnchoredPosition = pose.FindTip(place) - canvas.Rect.Size / 2;
    }

    private SKRect FindTarget(SceneObject target)
    {
        // Works for a hidden target too, so that the hand stays in place while it fades out.
        SKRect place = camera is null ? OnScreen.FindPlace(target.Rect!) : OnScreen.FindTroops(target.Transform.Position, camera);
        place.Offset(offset.X, offset.Y);
        if (camera is null)
            return place;

        // The player may have moved the map. Then the hand points to the edge of the screen that the territory is behind.
        SKRect screen = OnScreen.Whole;
        place.Offset(Math.Clamp(place.MidX, 0, screen.Width) - place.MidX, Math.Clamp(place.MidY, 0, screen.Height) - place.MidY);
        return place;
    }

    private static List<SKRect> FindSubjects() =>
        [.. CaptainViewController.Instance.Subjects, .. GeneralViewController.Instance.Subjects];

    private IEnumerator Follow()
    {
        while (target != null)
        {
            Point();
            yield return null;
        }
    }

    private IEnumerator WaitToHide(HideWhen hide)
    {
        hideRoutineRunning = true;
        while (!hide())
            yield return null;
        if (hideRoutineRunning)
            Hide();
    }

    private sealed class HandView : View;
}
