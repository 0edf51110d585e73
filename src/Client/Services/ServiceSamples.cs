/*
 * Each sample first builds the interface in the active scene, since what it opens needs that to
 * lie in, then brings up one case: the ads question, a banned account or the banner.
 */
namespace EmberAndOath.Client;

internal static class ServiceSamples
{
    [Sample]
    public static void PersonalizedAds(TestStage stage)
    {
        UIManager.Build(Scenes.Active.Root);
        UIManager.PresentModal(Screens.Get<PersonalizedAdsViewController>());
    }

    [Sample]
    public static void Ban(TestStage stage)
    {
        UIManager.Build(Scenes.Active.Root);
        stage.SignIn("banned");
        PolicyController.CheckChatBan();
    }

    [Sample]
    public static void OwnBanner(TestStage stage)
    {
        UIManager.Build(Scenes.Active.Root);
        FallbackBannerLayout.Build("Tidewar: rule the seas!", open: () => { });
    }
}
