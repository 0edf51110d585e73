namespace EmberAndOath.Client;

/// <summary>The way out of the match. There is no way back in once it has begun.</summary>
public sealed partial class GameViewController
{
    private bool goingToMenu;

    /// <summary>Leaves the match as it is.</summary>
    public void Quit() => GoToMenu();

    public void GoToMenu()
    {
        if (goingToMenu)
            return;

        goingToMenu = true;
        DestroyActions();
        ActivatePlayerTool(null);
        if (mapViewController != null)
            mapViewController.Stop();
        GameTime.Scale = 1;
        Scenes.FindFirst<StartController>()?.LoadPractice();
    }

    public void DestroyActions()
    {
        actionQueue.ForEach(view => view.SceneObject.Destroy());
        actionQueue.Clear();
        DestroyPreviews();
    }
}
