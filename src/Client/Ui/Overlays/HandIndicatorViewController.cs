using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The side that the hand comes from, slanting or level.</summary>
public enum HandDirection { LEFT = 0, LEFT_HORIZONTAL = 1, RIGHT = 2, RIGHT_HORIZONTAL = 3 }

/// <summary>A hand that taps where the player should press. It can follow what moves, and goes when it isn't needed.</summary>
public sealed class HandIndicatorViewController : Component
{
    public const int DEFAULT_SORT_ORDER = 1001;

    private const float SIZE = 540, TIP = 40 / 600f;

    public static HandIndicatorViewController Instance => Screens.Find<HandIndicatorViewController>()!;

    private HandView? view;
    private Canvas canvas = null!;
    private RectTransform handIndicatorTransform = null!;
    private Image picture = null!;
    private AnimController fingerAnimController = null!;
    private bool hideRoutineRunning;
    private Action? point;

    public delegate bool HideWhen();

    /// <summary>Where it points, on the screen.</summary>
    public Vector2 Tip => handIndicatorTransform.Position.AsVector2();

    public void PointFingerOn(SceneObject target, HandDirection direction, Vector2 offset, int sortOrder, bool follow, Camera? renderCam = null)
    {
        if (view is null)
            Build();

        picture.Sprite = Artwork.Guide("PointingHand");
        bool comesFromRight = direction is HandDirection.RIGHT or HandDirection.RIGHT_HORIZONTAL;
        Vector3 scale = handIndicatorTransform.LocalScale;
        handIndicatorTransform.LocalScale = scale with { X = MathF.Abs(scale.X) * (comesFromRight ? -1 : 1) };
        handIndicatorTransform.LocalEuler = new Vector3(0, 0, direction switch
        {
            HandDirection.LEFT_HORIZONTAL => -45,
            HandDirection.RIGHT_HORIZONTAL => 45,
            _ => 0,
        });
        canvas.SortingOrder = sortOrder;
        StopAllRoutines();
        hideRoutineRunning = false;
        view!.Show();
        fingerAnimController.PlayAnimation("pointFinger", null, animationFromCurrentState: true, disableOnFinish: false);
        point = () => PointAt(target, offset, renderCam);
        point();
        if (follow)
            StartRoutine(Follow(target, offset, renderCam));
    }

    /// <summary>Hides the hand as soon as something is true, unless it points elsewhere by then.</summary>
    public void HideOn(HideWhen hide) => StartRoutine(WaitToHide(hide));

    public void Hide() => view?.Hide(null);

    public bool IsOpen() => view is { SceneObject.ActiveInHierarchy: true };

    protected override void Start()
    {
        Scenes.Loaded += OnSceneLoaded;
        Screen.Resized += FollowWindow;
    }

    protected override void OnDestroy()
    {
        Scenes.Loaded -= OnSceneLoaded;
        Screen.Resized -= FollowWindow;
    }

    private void OnSceneLoaded(string scene)
    {
        if (IsOpen())
            Hide();
    }

    // Everything has its new place once the frame is over.
    private void FollowWindow()
    {
        if (IsOpen())
            StartRoutine(Routines.NextFrame(() => point?.Invoke()));
    }

    private void Build()
    {
        view = new HandView();
        // The picture comes from the right; the finger's tip is the point that everything turns about.
        picture = new Image { Touchable = false, Place = Place.Centre(SIZE, SIZE) };
        picture.Rect.Pivot = new Vector2(TIP, 1 - TIP);
        picture.Transform.LocalScale = new Vector3(-1, 1, 1);
        var tapping = new Box { Place = Place.Centre(0, 0), Children = [picture] };
        tapping.SceneObject.Add(fingerAnimController = new AnimController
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
        Scenes.All[0].Root.AddChild(canvas = new Canvas("Hand", DEFAULT_SORT_ORDER));
        canvas.AddChild(new Overlay(view, steady));
    }

    private void PointAt(SceneObject target, Vector2 offset, Camera? camera)
    {
        if (target == null)
            return;

        if (camera is not null)
        {
            handIndicatorTransform.AnchoredPosition = canvas.WorldToCanvas(target.Transform.Position, camera) + offset;
            return;
        }

        Vector3 place = canvas.Transform.ToLocal(target.Rect?.MiddleInWorld() ?? target.Transform.Position);
        handIndicatorTransform.AnchoredPosition = new Vector2(place.X, place.Y) + offset / canvas.Transform.LocalScale.X;
    }

    private IEnumerator Follow(SceneObject target, Vector2 offset, Camera? camera)
    {
        while (target != null)
        {
            PointAt(target, offset, camera);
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
