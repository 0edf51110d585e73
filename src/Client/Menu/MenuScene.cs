namespace EmberAndOath.Client;

/// <summary>The menu with a connection, shown after the start and after every match.</summary>
public static class MenuScene
{
    public static void Build(Scene scene)
    {
        Canvas canvas = scene.Root.AddChild(new Canvas("Menu"));
        canvas.SceneObject.AddChild(new SceneObject("Menu", new MenuViewController()));
    }
}
