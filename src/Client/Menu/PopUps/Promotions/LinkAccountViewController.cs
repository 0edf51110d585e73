/*
 * Decides whether to suggest linking, and fills the view with buttons for the current LinkMode.
 * ShouldShow needs a connection, a signed-in user without a linked account, enough ranked matches,
 * a date that isn't ahead and at least one provider button. Each opening moves the date 48 hours
 * ahead, whether or not the player links.
 */
namespace EmberAndOath.Client;

/// <summary>Asks guests every two days to link their account, and lets players change to another account.</summary>
public sealed class LinkAccountViewController() : UIModalViewController<LinkAccountView>(LinkAccountView.Build), IHomePopUp
{
    public const double LINK_SHOW_DELAY_H = 48;
    private const int MATCHES = 3;

    private readonly StoredDate next = new(Variables.LINK_ACCOUNT_SHOW_TIME);

    public LinkMode LinkMode { get; set; }

    /// <summary>Creates a button for each available sign-in provider. The buttons do the linking themselves.</summary>
    public Func<LinkMode, IReadOnlyList<Widget>> Buttons { get; set; } = _ => [];

    public bool ShouldShow()
    {
        if (!ConnectionManager.Instance.IsConnected || InformationController.SignedInUser is not { accountInfo: var account } user)
            return false;

        // One non-empty id of the four is enough to count as linked.
        bool isLinked = new[] { account.facebookId, account.googlePlayId, account.appleUserId, account.email }.Any(id => !string.IsNullOrEmpty(id));
        return user.statsInfo.RankedMatchPlayed < MATCHES ? ShowRule.Skip("Skip link account (not enough matches)")
            : isLinked ? ShowRule.Skip("Skip link account (already linked)")
            : next.IsAhead ? ShowRule.Skip("Skip link account (time)")
            : Buttons(LinkMode).Count > 0 || ShowRule.Skip("Skip link account (no provider)");
    }

    public override void Open()
    {
        base.Open();
        view.Show(LinkMode, Buttons(LinkMode));
        next.SetFromNow(TimeSpan.FromHours(LINK_SHOW_DELAY_H));
    }

    protected override void Awake()
    {
        base.Awake();
        // A date set to now isn't ahead, so the first prompt doesn't wait 48 hours.
        next.SetToNowIfMissing();
    }
}
