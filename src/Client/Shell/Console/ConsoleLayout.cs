/*
 * Puts together the console's scrolling output and its input field, and fills the fields of
 * ConsoleView within the same expression.
 */
namespace EmberAndOath.Client;

internal static class ConsoleLayout
{
    private const int ABOVE_ALL = 5000;
    /// <summary>
    /// Also separates output and input: the scroll view ends TextField.HEIGHT + 2 * MARGIN above
    /// the panel's bottom, which leaves one margin below the field and one above it.
    /// </summary>
    private const float MARGIN = 48;
    /// <summary>
    /// The input field's filter replaces this character with '\0', so the key isn't typed into the
    /// command.
    /// </summary>
    private const char OPENING_KEY = '`';

    /// <summary>The console has a canvas of its own, above every screen.</summary>
    public static ConsoleView Build(SceneObject parent)
    {
        // Created before the panel, because the panel, the assignments and the label's Follower
        // all need it.
        var view = new ConsoleView();
        parent.AddChild(new Canvas("Console", ABOVE_ALL)).AddChild(new EdgePanel(view, Spot.TOP)
        {
            Place = Place.Fill(MARGIN, MARGIN, MARGIN, 800),
            Content =
            [
                view.scrollRect = new ScrollView
                {
                    Place = Place.Fill(MARGIN, MARGIN, MARGIN, TextField.HEIGHT + 2 * MARGIN),
                    Content = view.outputLabel = new Label
                    {
                        Format = TextStyle.Body(44).Flowing with { MinSize = 0 },
                        FitsHeight = true,
                        Behaviours = [new ConsoleView.Follower(view)],
                    },
                },
                view.commandInput = new TextField
                {
                    Place = Place.Bottom(TextField.HEIGHT, MARGIN, MARGIN, MARGIN),
                    StaysOnSubmit = true,
                    Filter = static (_, _, character) => character == OPENING_KEY ? '\0' : character,
                },
            ],
        });
        return view;
    }
}
