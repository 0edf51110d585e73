/*
 * Plays a pretend advertisement and reports whether it was watched to the end. Show builds the
 * card on a canvas of its own and starts Play, which fills the bar frame by frame. The countdown
 * and the close button both finish in End, which tells the caller and removes the card. The banner
 * is separate and has no countdown.
 */
using System.Collections;

namespace EmberAndOath.Local;

/// <summary>Shown in place of an advertisement, over the whole game, with a countdown. Closing it early earns no reward.</summary>
public sealed class PretendAdCard : View
{
    /// <summary>
    /// The caption in Show spells out the three seconds, so it has to change together with SECONDS.
    /// </summary>
    private const int SECONDS = 3, OVER_THE_OVERLAYS = 2000;
    private const string TITLE = "Advertisement";

    public readonly EmberButton closeButton = new() { Text = "Close early", Kind = ButtonKind.IRON, Width = 640 };

    private readonly ProgressBar bar = new() { Width = 1400, Height = ProgressBar.THIN };
    private Action<bool>? ended;

    public static void Show(Action<bool> ended)
    {
        var card = new PretendAdCard { ended = ended };
        UIManager.Instance.SceneObject.Parent!.AddChild(new Canvas(TITLE, OVER_THE_OVERLAYS)).AddChild(new Modal(card)
        {
            Title = TITLE,
            CanClose = false,
            Content =
            [
                new Caption { Text = "This is only pretend. It is over in three seconds.", Format = TextStyle.MESSAGE.Centred },
                card.bar,
                card.closeButton,
            ],
        });
        card.closeButton.onClick += () => card.End(isWatched: false);
        card.Show();
        card.StartRoutine(card.Play());
    }

    /// <summary>
    /// Nothing here takes the banner away again; the caller gets the widget and has to do that.
    /// </summary>
    public static Widget ShowBanner() => UIManager.Instance.overlayUI.AddChild(new Panel
    {
        Place = Place.At(Spot.BOTTOM),
        Width = 1100,
        Height = 170,
        Children = [new Caption { Text = TITLE, Format = TextStyle.MESSAGE.Centred, Place = Place.Fill() }],
    });

    private IEnumerator Play()
    {
        float start = GameTime.RealNow;
        while (GameTime.RealNow - start < SECONDS)
        {
            // The share runs from 0 towards 1: after 1.5 of 3 seconds it is 0.5.
            bar.Share = (GameTime.RealNow - start) / SECONDS;
            yield return null;
        }

        End(isWatched: true);
    }

    private void End(bool isWatched)
    {
        ended?.Invoke(isWatched);
        // Once this is cleared, a later call of End reports nothing more.
        ended = null;
        SceneObject.Parent!.Destroy();
    }
}
