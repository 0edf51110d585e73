namespace EmberAndOath.Client;

/// <summary>Is there only in some editions.</summary>
public sealed class DisableOnPlatform : Component
{
    public bool android, ios, tvos, standalone;

    protected override void Start() => SceneObject.Active = !(Edition.PLATFORM switch
    {
        Platform.ANDROID => android,
        Platform.IOS => ios,
        _ => standalone,
    });
}
