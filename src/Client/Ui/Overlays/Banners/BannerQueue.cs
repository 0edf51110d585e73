using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Shows banners at the upper edge of the screen, one after the other, in any scene.</summary>
public abstract class BannerQueue<TNews> : Component
{
    private const float SECONDS = 3.5f;

    private readonly Queue<TNews> notificationQueue = [];
    private BannerView? built;
    private Routine? showing;

    protected BannerView View => built ??= BannerView.Build(UIManager.Instance.overlayUI, Top);

    /// <summary>
    /// The distance from the screen's upper edge. It differs, so that two kinds of banners can be seen at the same time.
    /// </summary>
    protected abstract float Top { get; }

    protected void Enqueue(TNews news)
    {
        notificationQueue.Enqueue(news);
        if (showing is null or { IsFinished: true })
            showing = StartRoutine(ShowAll());
    }

    protected abstract void Fill(TNews news);

    protected virtual void OnShown(TNews news) { }

    private IEnumerator ShowAll()
    {
        while (notificationQueue.TryDequeue(out TNews? news))
        {
            Fill(news);
            View.Show();
            yield return Wait.While(() => View.animController.IsPlaying);
            OnShown(news);
            yield return Wait.RealSeconds(SECONDS);
            View.Hide(null);
            yield return Wait.While(() => View.animController.IsPlaying);
        }
    }
}
