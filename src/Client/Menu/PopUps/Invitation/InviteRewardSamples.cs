/*
 * Opens the invitation pop-up with test data, once for an account without a Facebook id, which
 * gets the link step, and once for a linked one, which gets the claim step.
 */
namespace EmberAndOath.Client;

internal static class InviteRewardSamples
{
    [Sample]
    public static void ToLink(TestStage stage) => ShowInvitation(stage, facebookId: null, diamonds: 50);

    [Sample]
    public static void ToClaim(TestStage stage) => ShowInvitation(stage, facebookId: "linked", diamonds: 99_999);

    private static void ShowInvitation(TestStage stage, string? facebookId, int diamonds)
    {
        UIManager.Build(Scenes.Active.Root);
        stage.SignIn("recruit").accountInfo.facebookId = facebookId;
        InformationController.Instance.GameData.referralHardReward = diamonds;
        InviteRewardViewController invitation = Screens.Get<InviteRewardViewController>();
        UIManager.PresentModal(invitation);
        // Must follow the presentation, since Open sets this by whether Facebook is offered.
        invitation.view.linkButton.Interactable = true;
    }
}
