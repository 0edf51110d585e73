namespace EmberAndOath.Client;

/// <summary>Everything between the start of the program and a match against the computer.</summary>
public static class OfflineMenuScene
{
    public static void Build(Scene scene)
    {
        SceneObject root = scene.Root.AddChild(new Canvas("Offline menu")).SceneObject;
        var play = new PlayViewController();
        var creation = new CreateMatchViewController();
        root.AddChild(new SceneObject("Play", play, creation));
        var home = new OfflineHomeViewController { createMatchViewController = creation, playViewController = play };
        root.AddChild(new SceneObject("Home", home));
    }
}
