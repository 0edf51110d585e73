namespace EmberAndOath.Client;

/// <summary>Everything between the start of the program and a match against the computer.</summary>
public static class OfflineMenuScene
{
    public static void Build(Scene scene)
    {
        SceneObject root = scene.Root.AddChild(new Canvas("Offline menu")).SceneObject;
        var play = new PlayViewController();
        var maps = new MapChooserViewController();
        var lobby = new OfflineLobbyViewController { playViewController = play };
        var creation = new CreateMatchViewController { playViewController = play, offlineLobbyViewController = lobby, mapChooserViewController = maps };
        root.AddChild(new SceneObject("Play", play));
        root.AddChild(new SceneObject("Match setup", maps, lobby, creation));
        root.AddChild(new SceneObject("Home", new OfflineHomeViewController { createMatchViewController = creation, playViewController = play }));
    }
}
