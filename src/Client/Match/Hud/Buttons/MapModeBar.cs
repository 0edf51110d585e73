namespace EmberAndOath.Client;

/// <summary>
/// Stands at the lower edge while the map shows an objective: a button that ends this mode, and the goal in words if the match doesn't
/// use the map's objectives.
/// </summary>
public sealed class MapModeBar : View
{
    public Toast goal = null!;
    public EmberButton closeObjectiveButton = null!;

    public required GameViewController GameViewController { get; init; }

    public static MapModeBar Build(SceneObject parent, GameViewController match)
    {
        Place closePlace = Place.At(Spot.BOTTOM, 0, 80, 640, 168);
        var bar = new MapModeBar
        {
            GameViewController = match, goal = new Toast { Place = Place.At(Spot.BOTTOM, 0, 290) },
            closeObjectiveButton = new EmberButton { Text = Localization.Say(LocKey.CLOSE), Place = closePlace },
        };
        Slide frame = parent.AddChild(new Slide(bar, Spot.BOTTOM) { Children = [bar.goal, bar.closeObjectiveButton] });
        frame.AddChild(new MapCover(match.cameraController) { Place = closePlace });

        // Not in Awake, which runs only when the bar is first shown.
        bar.closeObjectiveButton.onClick += match.ButtonClick_NormalMode;
        bar.WhileAlive.Listen(match.MapModeChanged, bar.Follow);
        return bar;
    }

    private void Follow()
    {
        // The objective's dialog has a text and a close button of its own.
        if (!GameViewController.ObjectiveInfoMode || GameViewController.objectiveViewController.IsOpen())
        {
            Hide(null);
            return;
        }

        Game game = GameViewController.Game;
        bool isChallenge = game.GameContext == GameContext.CHALLENGE;
        goal.Active = isChallenge || !game.gameSettings.objectives || game.Map.Objectives.Count == 0;
        goal.Text = Localization.Say(isChallenge ? LocKey.CHALLENGE_STALINGRAD_OBJECTIVE : LocKey.DESTROY_ALL_ENEMIES);
        Show();
    }
}
