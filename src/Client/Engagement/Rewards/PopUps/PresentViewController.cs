namespace EmberAndOath.Client;

/// <summary>A present that waits on the server. The only way past it is to take it, or to give up after that has failed.</summary>
public abstract class PresentViewController() : UIModalViewController<RewardView>(RewardView.Build)
{
    /// <summary>The player gave up on a claim that failed, and isn't asked again in this menu.</summary>
    public bool StartFlowDisabled { get; set; }

    protected static UserInfo User => InformationController.Instance.UserInfo;

    public override void HandleNavigationBack() { }

    protected override void Connect() => view.claimButton.onClick += Claim;

    protected abstract void Claim();

    protected bool WasClaimed(ServerCall call, UserModuleResult result) => call.SucceededOrOfferRetry(result, Claim, cancel: () =>
    {
        StartFlowDisabled = true;
        Close();
    });
}
