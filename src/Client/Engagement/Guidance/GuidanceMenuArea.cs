namespace EmberAndOath.Client;

public sealed class GuidanceMenuArea : MenuArea
{
    /// <summary>Creates the controller at once, since it must notice every opened chest and upgraded card.</summary>
    public override void Join(MenuViewController menu) => Screens.Get<UserOnboardingController>();
}
