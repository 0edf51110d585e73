/*
 * Queues short texts and plays them one at a time over the map. Show adds a message and starts the
 * routine ShowAll unless one is still running; ShowAll takes messages from the front until the
 * queue is empty. Both share the queue, which holds only waiting messages and not the one on
 * screen. Build wires one label and one animation that all messages reuse.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Shows short messages over the map, one after the other. When too many wait, the second of them is dropped, so that the oldest and
/// the newest are shown.
/// </summary>
public sealed class GameToastViewController : Component
{
    private const int MOST_WAITING = 3;
    private const float PAUSE = 0.1f;

    private readonly List<(string text, float duration)> queue = [];
    /// <summary>
    /// Holds the fade-out, whose delay is rewritten for each message and so decides how long the
    /// message stays.
    /// </summary>
    private readonly List<BaseAnim> animsToSetDelayOn = [];
    private AnimController animController = null!;
    private Toast label = null!;
    private Routine? showRoutine;

    public static GameToastViewController Build(SceneObject parent)
    {
        var controller = new GameToastViewController { label = new Toast { Place = Toast.ABOVE_BANNERS } };
        var group = new Group();
        var fadeOut = new FadeAnim { canvasGroup = group, fadeFrom = 1, fadeTo = 0, duration = Motion.LEAVING, curve = Motion.SpeedingUp };
        controller.animsToSetDelayOn.Add(fadeOut);
        // The view starts inactive while the controller sits on its active parent, so the routine
        // doesn't depend on the view that is switched off after each message.
        var view = new Box { Name = "GameToast", Place = Place.Fill(), Behaviours = [group], Children = [controller.label], Active = false };
        controller.animController = view.SceneObject.Add(new AnimController
        {
            animations =
            {
                new Anim("show")
                {
                    new FadeAnim { canvasGroup = group, duration = Motion.QUICK },
                    new LandingAnim { targetTransform = controller.label.Transform, fromScale = 0.94f },
                    fadeOut,
                },
            },
        });
        parent.AddChild(new Box { Name = "GameToasts", Place = Place.Fill(), Behaviours = [controller], Children = [view] });
        return controller;
    }

    public void Show(LocKey locKey, float duration) => Show(Localization.Say(locKey), duration);

    public void Show(string text, float duration)
    {
        // Compares only with the last one waiting. The same text is accepted again while it is on
        // screen, or when another message waits behind it.
        if (queue.Count > 0 && queue[^1].text == text)
            return;

        queue.Add((text, duration));
        // With A, B and C waiting, adding D makes four, and B at index 1 goes: A, C and D remain.
        if (queue.Count > MOST_WAITING)
            queue.RemoveAt(1);
        // A running routine picks up the new message by itself, as it checks the queue again after
        // each pause. A second one would play over the first on the same label.
        if (showRoutine is null or { IsFinished: true })
            showRoutine = StartRoutine(ShowAll());
    }

    private IEnumerator ShowAll()
    {
        while (queue.Count > 0)
        {
            (string text, float duration) = queue[0];
            // Removed before it is shown, so the message on screen doesn't count towards the
            // limit.
            queue.RemoveAt(0);
            label.Text = text;
            // Must be set before the animation starts. The requested duration is added to
            // Motion.NORMAL, which leaves the message time to appear.
            animsToSetDelayOn.ForEach(clip => clip.delay = Motion.NORMAL + duration);
            animController.PlayAnimation("show", null, animationFromCurrentState: false, disableOnFinish: true);
            yield return Wait.While(() => animController.IsPlaying);
            yield return Wait.Seconds(PAUSE);
        }
    }
}
