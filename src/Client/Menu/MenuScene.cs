namespace EmberAndOath.Client;

/// <summary>The menu with a connection, shown after the start and after every match.</summary>
public static class MenuScene
{
    public static void Build(Scene scene) =>
        scene.Root.AddChild(new Canvas("Menu")).SceneObject.AddChild(new SceneObject("Menu", new MenuViewController()));
}
