/*
 * Assembles the practice menu under one canvas. The two match controllers share the object "Play"
 * and are created first, because the home controller requires both when it is constructed.
 */
namespace EmberAndOath.Client;

/// <summary>The menu for practice, without a connection.</summary>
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
