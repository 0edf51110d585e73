namespace EmberAndOath.Client;

/// <summary>The scene that stays loaded as long as the program runs. It has the components that all other scenes share.</summary>
public static class StartScene
{
    public const string NAME = "Start";

    public static void Build(Scene scene)
    {
        BuildServices(scene.Root);
        scene.Root.AddChild(new SceneObject("Start", new StartController(), new DynamicFontInitializer { fontAsset = TextStyle.BODY }));
    }

    /// <summary>For a second copy of the game, which has the same files. It only says so and ends, or each would overwrite the other's.</summary>
    public static void BuildForSecondCopy(Scene scene)
    {
        UIManager.Build(scene.Root);
        scene.Root.AddChild(new SceneObject("Second copy", new SecondCopyNotice()));
    }

    /// <summary>Builds what every screen needs. Tests and samples of other scenes call it, too.</summary>
    public static void BuildServices(SceneObject root)
    {
        UIManager.Build(root);
        var loadingTip = new LoadingTipViewController();
        root.AddChild(new SceneObject("Scene changes", loadingTip, new ChangeSceneController { loadingTipViewController = loadingTip }));
        root.AddChild(new SceneObject("Records", new JsonInitializer(), new InformationController()));
        root.AddChild(new SceneObject("Services", new EventsManager(), new WebSocketManager(),
            new ResourcesController(), new SoundController(), new RequestManager(), new ConnectionManager(), new RecordFetcher(), new GameResetManager(),
            new FirebaseManager(), new GamingServicesController(), new FirebaseDynamicLinks()));
        root.AddChild(new SceneObject("Sign-in", new SocialNetworkManager()));
        GameServices.Build(root);
        root.AddChild(new SceneObject("Purchases", new PurchaseManager()));
        root.AddChild(new SceneObject("Players", new TooltipManager()));
        root.AddChild(new SceneObject("Missions", new MissionManager()));
        root.AddChild(new SceneObject("Chat", new VoiceChatManager(), new ChatInbox(), new ChatViewController()));
        root.AddChild(new SceneObject("Hotkeys", new HotkeysController()));
        root.AddChild(new SceneObject("Developer", new GameConsole(), new ANRSupervisor()));
    }
}
