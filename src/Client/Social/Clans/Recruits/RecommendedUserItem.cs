/*
 * Shows a suggested player with trophies, season results and the action that fits their standing
 * with the clan. Rows are pooled, so Initialize refills them, and Data keeps the last values for
 * the view to copy with a changed request. The buttons only act once the controller has connected
 * them.
 */
namespace EmberAndOath.Client;

/// <param name="clanRequestType">The player's request to join, or the clan's invitation; null without either.</param>
public sealed record RecommendedUserItemData(RecommendedUser user, ClanRequestType? clanRequestType, bool member);

public sealed class RecommendedUserItem : CandidateRow, IPoolObject<RecommendedUserItemData>
{
    /// <summary>
    /// The width of each button and of the cell around them, so a member's empty cell keeps the
    /// columns aligned.
    /// </summary>
    private const float BUTTON = 472;

    public readonly YesNo answer = new();
    public readonly EmberButton inviteButton = new() { Kind = ButtonKind.VERDIGRIS, Text = Localization.Say(LocKey.INVITE), Width = BUTTON };
    public readonly EmberButton cancelButton = new()
    {
        Kind = ButtonKind.IRON, Symbol = "Hourglass", Text = Localization.Say(LocKey.CLAN_WITHDRAW), Width = BUTTON,
    };

    private readonly PictureCount seasonPointsLabel = new(52) { Width = 260, Along = Align.START };
    private readonly Caption seasonMatchesLabel = new() { Format = TextStyle.BODY.In(Palette.TEXT_QUIET), Width = 380 };

    public RecommendedUserItem()
    {
        Height = 170;
        Arrange(
            new Caption { Text = Localization.Say(LocKey.SEASON), Format = TextStyle.BODY.In(Palette.TEXT_FAINT).AtRight, Width = 280 },
            seasonPointsLabel,
            seasonMatchesLabel,
            new Row { Width = BUTTON, Along = Align.END, Children = [answer, inviteButton, cancelButton] });
    }

    public RecommendedUserItemData Data { get; private set; } = null!;

    public void Initialize(RecommendedUserItemData data)
    {
        Data = data;
        Show(data.user, data.user.points);
        seasonPointsLabel.Count = data.user.seasonPoints;
        seasonMatchesLabel.Text = Localization.Say(LocKey.X_MATCHES, data.user.seasonMatches);
        IsGain = data.member;
        // At most one of these three is active: REQUEST shows the answer, INVITATION the cancel
        // button, null the invite button. A member gets none, even if a request is still on
        // record.
        answer.Active = data is { member: false, clanRequestType: ClanRequestType.REQUEST };
        cancelButton.Active = data is { member: false, clanRequestType: ClanRequestType.INVITATION };
        inviteButton.Active = data is { member: false, clanRequestType: null };
    }
}
