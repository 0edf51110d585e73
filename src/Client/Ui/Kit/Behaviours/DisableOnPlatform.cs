namespace EmberAndOath.Client;

/// <summary>Hides its object on the chosen platforms.</summary>
public sealed class DisableOnPlatform : Component
{
    public bool android, ios, tvos, standalone;

    /// <summary>
    /// Active is written either way, so a false flag shows the object. Platforms other than Android
    /// and iOS follow standalone.
    /// </summary>
    protected override void Start() => SceneObject.Active = !(Edition.PLATFORM switch
    {
        Platform.ANDROID => android,
        Platform.IOS => ios,
        _ => standalone,
    });
}
