namespace EmberAndOath.Client;

/// <summary>Opens an e-mail to the support address, with the user's id in its text.</summary>
public sealed class ContactUsButton : Component
{
    protected override void Awake() => SceneObject.Get<Button>()!.onClick += () => PlatformServices.Browser.WriteMail(
        ServiceSettings.Current.SUPPORT_ADDRESS,
        InformationController.SignedInUser is { } user
            ? $"User ID: #{Constants.userIdHash.EncodeLong(user.accountInfo.userId)} (do not remove)"
            : "");
}
