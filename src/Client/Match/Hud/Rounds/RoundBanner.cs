/*
 * Slides a large line of text into the middle of the map, holds it there and carries it off on the
 * other side. Build makes the widgets and the one animation, "show", a single time. It puts the
 * component on an outer box and the animated view, which starts inactive, inside that box. Play
 * sets the text and restarts the animation, and IsPlaying lets a caller wait for its end.
 */
namespace EmberAndOath.Client;

/// <summary>Shows in large letters over the map which round is about to be played. The playback waits until it is gone.</summary>
public sealed class RoundBanner : Component
{
    private const float WIDTH = 1900, HEIGHT = 260, HOLD = 0.9f, FROM = -700;

    private Ribbon startRoundLabel = null!;
    private AnimController startRoundAnimController = null!;

    public bool IsPlaying => startRoundAnimController.IsPlaying;

    public static RoundBanner Build(SceneObject parent)
    {
        var banner = new RoundBanner
        {
            startRoundLabel = new Ribbon { TextSize = 180, Width = WIDTH, Height = HEIGHT, Place = Place.At(Spot.CENTRE) },
        };
        var group = new Group();
        RectTransform ribbon = banner.startRoundLabel.Rect;
        var view = new Box
        {
            Name = "RoundBanner", Place = Place.Fill(), Behaviours = [group], Children = [banner.startRoundLabel], Active = false,
        };
        // The two closing animations share the delay Motion.SLOW + HOLD, so the ribbon rests for
        // 0.9 after its landing and then moves and fades together. It enters from x = -700 and
        // leaves towards x = 700.
        banner.startRoundAnimController = view.SceneObject.Add(new AnimController
        {
            animations =
            {
                new Anim("show")
                {
                    new FadeAnim { canvasGroup = group, duration = Motion.QUICK },
                    new AnchoredPositionAnim
                    {
                        targetTransform = ribbon, fromPosition = new(FROM, 0), duration = Motion.SLOW, curve = Motion.Landing,
                    },
                    new AnchoredPositionAnim
                    {
                        targetTransform = ribbon, toPosition = new(-FROM, 0), delay = Motion.SLOW + HOLD, duration = Motion.NORMAL,
                        curve = Motion.SpeedingUp,
                    },
                    new FadeAnim
                    {
                        canvasGroup = group, fadeFrom = 1, fadeTo = 0, delay = Motion.SLOW + HOLD, duration = Motion.NORMAL,
                        curve = Motion.SpeedingUp,
                    },
                },
            },
        });
        parent.AddChild(new Box { Name = "RoundBanners", Place = Place.Fill(), Behaviours = [banner], Children = [view] });
        return banner;
    }

    /// <param name="title">As <see cref="Localization.Say"/> returns it.</param>
    public void Play(string title)
    {
        startRoundLabel.Text = title;
        // Starts from the beginning, not from the current state, because an earlier run leaves the
        // ribbon at x = 700 and the group faded out.
        startRoundAnimController.PlayAnimation("show", null, animationFromCurrentState: false, disableOnFinish: true);
    }
}
