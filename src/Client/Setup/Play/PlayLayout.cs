namespace EmberAndOath.Client;

/// <summary>What the screens before a match have in common.</summary>
public static class PlayLayout
{
    public const float WIDTH = 3840;

    /// <summary>As large as the narrowest and lowest window has room for below the title; others leave a margin.</summary>
    public static readonly Place Sheet = Place.Centre(WIDTH, 2160 - TitleBar.HEIGHT);

    /// <summary>The one that leads on.</summary>
    public static readonly Place MainButton = Place.At(Spot.BOTTOM, 0, 126, 960, 250);

    public static PlayView Build(SceneObject parent)
    {
        var view = new PlayView();
        parent.AddChild(new FullScreen(view, new Box
        {
            Place = Place.Fill(),
            Children =
            [
                view.content = new Box { Place = Place.Fill(0, TitleBar.HEIGHT, 0, 0) },
                view.titleBar = new TitleBar(),
            ],
        }));
        return view;
    }
}
