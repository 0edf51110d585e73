/*
 * Queues texts and shows them in a single toast widget. Show adds a text and starts the ShowAll
 * routine unless it is already running, and that routine empties the queue, opening and closing
 * the toast for each text.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Shows short messages, one after the other, that disappear by themselves.</summary>
public sealed class ToastViewController : Singleton<ToastViewController>
{
    private const float SECONDS = 2;

    private readonly Queue<string> queue = [];
    private ToastView view = null!;
    private Toast toast = null!;
    private Routine? showing;

    public void Show(LocKey locKey) => Show(Localization.Say(locKey));

    public void Show(string text)
    {
        queue.Enqueue(text);
        // A running routine also takes texts queued meanwhile; a second one would overwrite the
        // toast while it is being read. The field isn't cleared at the end, hence the check for a
        // finished routine.
        if (showing is null or { IsFinished: true })
            showing = StartRoutine(ShowAll());
    }

    protected override void Awake()
    {
        base.Awake();
        view = new ToastView();
        toast = new Toast { Place = Toast.ABOVE_BANNERS };
        UIManager.Instance.overlayUI.AddChild(new Overlay(view, toast));
    }

    private IEnumerator ShowAll()
    {
        while (queue.TryDequeue(out string? text))
        {
            toast.Text = text;
            view.animController.PlayAnimation(AnimConstants.OpenKey, null, animationFromCurrentState: false, disableOnFinish: false);
            yield return Wait.While(() => view.animController.IsPlaying);
            yield return Wait.RealSeconds(SECONDS);
            view.Hide(null);
            // The next text must wait until the toast has closed, or it would replace the old one
            // while that is still fading.
            yield return Wait.While(() => view.animController.IsPlaying);
        }
    }

    private sealed class ToastView : View;
}
