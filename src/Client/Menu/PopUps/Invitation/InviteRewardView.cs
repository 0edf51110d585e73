/*
 * Holds the widgets that InviteRewardLayout.Build fills in, and lets ShowLinked activate either
 * the link step or the claim step.
 */
namespace EmberAndOath.Client;

public sealed class InviteRewardView : View
{
    public AmountLabel rewardAmountLabel = null!;
    public Widget linkContainer = null!, claimContainer = null!;
    public EmberButton linkButton = null!, claimButton = null!, notInterestedButton = null!;

    public void ShowLinked(bool isLinked)
    {
        linkContainer.Active = !isLinked;
        claimContainer.Active = isLinked;
    }
}
