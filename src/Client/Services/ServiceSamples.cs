namespace EmberAndOath.Client;

internal static class ServiceSamples
{
    [Sample]
    public static void Invitation(TestStage stage) => ShowInvitation(stage, facebookId: null, diamonds: 50);

    [Sample]
    public static void InvitationToClaim(TestStage stage) => ShowInvitation(stage, facebookId: "linked", diamonds: 99_999);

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

    private static void ShowInvitation(TestStage stage, string? facebookId, int diamonds)
    {
        UIManager.Build(Scenes.Active.Root);
        stage.SignIn("recruit").accountInfo.facebookId = facebookId;
        InformationController.Instance.GameData.referralHardReward = diamonds;
        InviteRewardViewController invitation = Screens.Get<InviteRewardViewController>();
        UIManager.PresentModal(invitation);
        invitation.view.linkButton.Interactable = true;
    }
}
