namespace EmberAndOath.Client;

/// <summary>Begins a mail to those who help players.</summary>
public sealed class ContactUsButton : Component
{
    /// <summary>The account that it is about, once the server has told.</summary>
    public Func<long?> UserId { get; init; } = static () => null;

    protected override void Awake() => SceneObject.Get<Button>()!.onClick += () => PlatformServices.Browser.WriteMail(
        ServiceSettings.Current.SUPPORT_ADDRESS,
        UserId() is { } id ? $"User ID: #{Constants.userIdHash.EncodeLong(id)} (do not remove)" : "");
}
