namespace EmberAndOath.Client;

/// <summary>Everything between the start of the program and a match against the computer.</summary>
public static class OfflineMenuScene
{
    public static void Build(Scene scene)
    {
        SceneObject root = scene.Root.AddChild(new Canvas("Offline menu")).SceneObject;
        var setup = new SetupScreens(root);
        var home = new OfflineHomeViewController { createMatchViewController = setup.Creation, playViewController = setup.Play };
        root.AddChild(new SceneObject("Home", home));
    }
}
