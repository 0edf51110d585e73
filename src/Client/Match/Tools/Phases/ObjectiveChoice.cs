/*
 * Offers objectives as a row of large buttons at the bottom of the screen and reports the id of
 * the tapped one. Build creates the empty row once; each call of Show with a list replaces its
 * buttons and then makes the view visible.
 */
namespace EmberAndOath.Client;

/// <summary>Shows objectives side by side. The player takes one with a tap.</summary>
public sealed class ObjectiveChoice : View
{
    private const float HEIGHT = 250, WIDTH = 980, BOTTOM = 60;

    public Row choices = null!;

    public static ObjectiveChoice Build(SceneObject parent)
    {
        var choice = new ObjectiveChoice();
        parent.AddChild(new Slide(choice, Spot.BOTTOM)
        {
            Children = [choice.choices = new Row { Place = Place.At(Spot.BOTTOM, 0, BOTTOM), FitsWidth = true, Height = HEIGHT, Spacing = 40 }],
        });
        return choice;
    }

    public void Show(List<Objective> objectives, MapViewController map, Action<int> chosen)
    {
        // Works on a copy of the list, because destroying a child may change the collection being
        // walked.
        foreach (SceneObject old in choices.SceneObject.Children.ToArray())
            old.Destroy();
        foreach (Objective objective in objectives)
        {
            // Each conquest target takes one line, so an objective with two targets gets two
            // lines.
            var button = new EmberButton
            {
                Symbol = "Objective", Kind = ButtonKind.IRON, TextSize = 50, Width = WIDTH, Height = HEIGHT,
                Text = Localization.Prepare(string.Join("\n",
                    objective.ConquestTargets.Select(target =>
                        ObjectiveTexts.Write(map.GetContinentName(target.ContinentId), target.TerritoryCount)))),
            };
            // Each button captures its own objective, since the loop variable is new in every
            // pass.
            button.onClick += () => chosen(objective.Id);
            choices.AddChild(button);
        }

        Show();
    }
}
