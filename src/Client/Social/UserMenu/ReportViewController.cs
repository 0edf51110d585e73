namespace EmberAndOath.Client;

/// <summary>Reports another player to the moderators.</summary>
public sealed class ReportViewController() : UIModalViewController<ReportView>(ReportView.Build)
{
    private const float PRETENDED_ANSWER_SECONDS = 0.5f;

    public long UserId { get; set; }

    /// <summary>The match that the report is about, or 0.</summary>
    public long MatchId { get; set; }

    public void Show(long userId, long matchId, UIViewController parent)
    {
        UserId = userId;
        MatchId = matchId;
        parent.PresentOverAll(this);
    }

    public override void Open()
    {
        base.Open();
        view.reasonAbusiveChatToggle.IsOn = true;
        view.inputField.Text = "";
    }

    public void ButtonClick_Send()
    {
        // Computer players have no account that could be reported. The usual answer hides that this is one.
        if (UserId <= 0)
            StartRoutine(Routines.AfterReal(PRETENDED_ANSWER_SECONDS, () => AlertViewController.Instance.Tell(LocKey.REPORT_THANKS)));
        else
            PolicyService.Report(UserId, MatchId, view.Reason, view.inputField.Text, TellResult);
        Close();
    }

    protected override void Connect() => view.sendButton.onClick += ButtonClick_Send;

    private static void TellResult(PolicyServiceResult result) =>
        AlertViewController.Instance.Tell(result == PolicyServiceResult.SUCCESS ? LocKey.REPORT_THANKS : result.GetLocKey());
}
