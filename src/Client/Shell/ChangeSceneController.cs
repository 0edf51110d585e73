namespace EmberAndOath.Client;

/// <summary>Leads from one scene to the next.</summary>
public sealed class ChangeSceneController : Singleton<ChangeSceneController>
{
    /// <summary>Raised with the new scene's name while the old one is still there.</summary>
    public Signal<string> startSceneChange = new();
}
