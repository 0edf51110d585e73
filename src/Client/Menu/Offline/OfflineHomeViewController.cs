namespace EmberAndOath.Client;

/// <summary>The first page of the game without a server.</summary>
public sealed class OfflineHomeViewController : UIViewController
{
    public static void Build(Scene scene) => scene.Root.AddChild(new SceneObject("Offline home", new OfflineHomeViewController()));

    protected override void Start() => ChangeSceneController.Instance.FinishedLoading();
}
