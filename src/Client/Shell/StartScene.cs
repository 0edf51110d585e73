namespace EmberAndOath.Client;

/// <summary>The scene that is never left: what all others share lives here.</summary>
public static class StartScene
{
    public const string NAME = "Start";

    public static void Build(Scene scene)
    {
        SceneObject root = scene.Root;
        UIManager.Build(root);
        root.AddChild(new SceneObject("Services", new EventsManager(), new InformationController(), new ResourcesController(),
            new SoundController(), new FirebaseManager(), new GamingServicesController(), new FirebaseDynamicLinks()));
        root.AddChild(new SceneObject("Developer", new GameConsole()));
    }
}
