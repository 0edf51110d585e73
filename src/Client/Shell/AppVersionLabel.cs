namespace EmberAndOath.Client;

/// <summary>Shows the game's version on its label.</summary>
public sealed class AppVersionLabel : Component
{
    protected override void Start() => SceneObject.Get<Label>()!.Text = $"v{VersionUtils.ApplicationVersion}";
}
