/*
 * Builds the toast for a loading tip on a canvas of its own, ordered above that of the doors, and
 * returns the view that LoadingTipViewController fills and animates.
 */
namespace EmberAndOath.Client;

public sealed class LoadingTipView : View
{
    public Toast loadingTipLabel = null!;
}

public static class LoadingTipLayout
{
    /// <summary>In front of the doors.</summary>
    private const int ORDER = 510;

    public static LoadingTipView Build(SceneObject parent)
    {
        Canvas canvas = parent.AddChild(new Canvas("Loading tip", ORDER));
        var view = new LoadingTipView { loadingTipLabel = new Toast { Place = Place.At(Spot.CENTRE, 0, 840) } };
        canvas.AddChild(new Overlay(view, view.loadingTipLabel));
        return view;
    }
}
