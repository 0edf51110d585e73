namespace EmberAndOath.Client;

public sealed class GuidanceMenuArea : MenuArea
{
    public override void Join(MenuViewController menu) => Screens.Get<UserOnboardingController>();
}
