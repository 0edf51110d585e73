namespace EmberAndOath.Client;

internal static class ConsoleLayout
{
    private const int ABOVE_ALL = 5000;
    private const float MARGIN = 48;

    /// <summary>On a sheet of its own, above every screen.</summary>
    public static ConsoleView Build(SceneObject parent)
    {
        var view = new ConsoleView();
        parent.AddChild(new Canvas("Console", ABOVE_ALL)).AddChild(new EdgePanel(view, Spot.TOP)
        {
            Place = Place.Fill(MARGIN, MARGIN, MARGIN, 800),
            Content =
            [
                view.scrollRect = new ScrollView
                {
                    Place = Place.Fill(MARGIN, MARGIN, MARGIN, FieldFrame.HEIGHT + 2 * MARGIN),
                    Content = view.outputLabel = new Label
                    {
                        Format = TextStyle.Body(44).Flowing with { MinSize = 0 },
                        FitsHeight = true,
                        Behaviours = [new ConsoleView.Follower(view)],
                    },
                },
                new FieldFrame
                {
                    Place = Place.Bottom(FieldFrame.HEIGHT, MARGIN, MARGIN, MARGIN),
                    Children = [view.commandInput = new CommandLine { Place = Place.Fill(FieldFrame.MARGIN, 0, FieldFrame.MARGIN, 0) }],
                },
            ],
        });
        return view;
    }
}
