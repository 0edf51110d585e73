/*
 * Creates the controllers of a match's dialogs, hands each the match, and attaches them to two
 * scene objects. The match gets references to those it opens itself; the statistics are reached
 * through the game-over controller instead. Build expects the match to exist already, and it
 * writes into its fields.
 */
namespace EmberAndOath.Client;

/// <summary>Builds the dialogs of a match. Those that the match calls are stored in it.</summary>
public static class MatchDialogs
{
    public static void Build(SceneObject scene, GameViewController match)
    {
        // The objective and statistics controllers come first because the game-over controller
        // takes both as it is created.
        var objective = new ObjectiveViewController { gameViewController = match, objectiveCameraGo = BuildObjectiveCamera(scene) };
        var statistics = new StatsViewController { gameViewController = match };
        var result = new GameOverViewController
        {
            gameViewController = match, objectiveViewController = objective, statsViewController = statistics,
        };
        var menu = new GameMenuViewController { gameViewController = match };
        var information = new InfoViewController { gameViewController = match };
        // The five controllers share one scene object, and the choosers and the card draft share
        // another below.
        scene.AddChild(new SceneObject("Dialogs", objective, statistics, result, menu, information));
        match.objectiveViewController = objective;
        match.gameOverViewController = result;
        match.gameMenuViewController = menu;
        match.infoViewController = information;

        // These three are needed only by the match, so they are stored in its fields directly and
        // read back for the scene object.
        match.playerChooserViewController = new PlayerChooserViewController { gameViewController = match };
        match.cardsChooserViewController = new CardsChooserViewController { gameViewController = match };
        match.cardDraftViewController = new CardDraftViewController { gameViewController = match };
        scene.AddChild(new SceneObject("Card dialogs",
            match.playerChooserViewController, match.cardsChooserViewController, match.cardDraftViewController));
    }

    /// <summary>
    /// Returns the scene object and not the camera, so that the objective controller can switch the
    /// whole of it on and off. It starts inactive, and the camera draws only the layers of the
    /// mission mask.
    /// </summary>
    private static SceneObject BuildObjectiveCamera(SceneObject scene)
    {
        var camera = new Camera { Layers = GameAssetHelper.Instance.missionLayerMask };
        return scene.AddChild(new SceneObject("Objective camera", camera, new ObjectiveCamera { camera = camera }) { Active = false });
    }
}
