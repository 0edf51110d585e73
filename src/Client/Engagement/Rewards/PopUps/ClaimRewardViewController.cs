namespace EmberAndOath.Client;

/// <summary>A pop-up with a reward that must be claimed. It can only be closed by claiming, or by cancelling after that has failed.</summary>
public abstract class ClaimRewardViewController() : UIModalViewController<RewardView>(RewardView.Build)
{
    /// <summary>Set if the player has cancelled after a failed claim. The pop-up isn't shown again until the menu is reloaded.</summary>
    public bool StartFlowDisabled { get; set; }

    protected static UserInfo User => InformationController.Instance.UserInfo;

    public override void HandleNavigationBack() { }

    protected override void Connect() => view.claimButton.onClick += Claim;

    protected abstract void Claim();

    protected bool WasClaimed(ServerCall call, UserModuleResult result) => call.SucceededOrOfferRetry(result, cancel: () =>
    {
        StartFlowDisabled = true;
        Close();
    });
}
